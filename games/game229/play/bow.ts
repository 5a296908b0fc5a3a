import { back, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import type { PictureName } from '../assets.ts';
import { Aim } from '../rules/aim.ts';
import { Steps, shownBetween } from '../rules/steps.ts';
import type { Archery } from '../world.ts';

/** The archer's bow in the foreground, with its sight. Each shot has a new bow. */
export class Bow extends Aim {
  /** X of the sight's left edge and y of its middle, on the canvas. */
  x = 0;
  y = 0;
  scale = 0.5;
  /** Pixels from the sight's left edge to the screen's middle. Hosts' pages use the name as it is spelled. */
  readonly tartgDistX = 66;
  /** Random offset of the sight, because no archer holds the bow in exactly the same place. */
  startX: number;
  startY: number;
  initialTweenX = 200;
  initialTweenY = 200;
  /** Movement and scale of the arrow while it leaves the string. */
  arrowFireX = 0;
  arrowFireY = 0;
  arrowScale = 1;
  readonly bowId = 0;
  /** Pixels from the sight's left edge to the point at which it aims. */
  readonly aScopeOffset = [{ x: 60.5 }];
  private readonly steps = new Steps();
  private before = { x: 0, y: 0 };
  private intro: Tween[] = [];

  constructor(
    private readonly game: Archery,
    /** Called when the arrow has left the string. */
    private readonly fired: () => void,
  ) {
    super();
    const { random } = game.studio.world;
    this.startX = 25 * random();
    this.startY = 25 * random();
    if (!game.firstRun) this.introTween();
  }

  introTween(): void {
    const { tweens } = this.game;
    this.intro = [
      tweens.to(this, { initialTweenX: 0 }, 1, { ease: quad.out }),
      tweens.to(this, { initialTweenY: 0 }, 1, { ease: back.out }),
    ];
  }

  zoomIn(): void {
    for (const tween of this.intro) tween.stop();
    this.initialTweenX = this.initialTweenY = 0;
    this.game.tweens.to(this, { scale: 1 }, 0.5, { ease: quad.inOut });
  }

  fireArrow(): void {
    this.isAiming = false;
    const away = { arrowFireX: -100, arrowFireY: -100, arrowScale: 0.2 };
    this.game.tweens.to(this, away, 0.1, { ease: quad.in, done: this.fired });
  }

  /** The point at which the sight aims. */
  get aim(): { x: number; y: number } {
    return { x: this.x + this.aScopeOffset[this.bowId]!.x, y: this.y };
  }

  update(): void {
    if (!this.isAiming) return;
    const { canvas, delta } = this.game.studio;
    const { width, height } = canvas;
    this.steps.advance(delta, (seconds) => {
      this.before = { x: this.dragX, y: this.dragY };
      this.steer(seconds, width, height);
    });
    const { between } = this.steps;
    const dragX = shownBetween(this.before.x, this.dragX, between);
    const dragY = shownBetween(this.before.y, this.dragY, between);
    this.x = width / 2 - this.tartgDistX * this.scale + this.startX + dragX + this.initialTweenX;
    this.y = height / 2 + this.startY + dragY + this.initialTweenY;
  }

  render(): void {
    const { x, y, scale: k, initialTweenX: late, arrowFireX, arrowFireY } = this;
    const { pictures, studio } = this.game;
    const put = (name: PictureName, left: number, top: number, size = 1) => {
      const { width, height } = pictures.frame(name);
      pictures.at(name, x + left * k, y + top * k, width * k * size, height * k * size);
    };
    put('scope0', 0, -pictures.frame('scope0').height / 2);
    put('bowTop', 174, -pictures.frame('bowTop').height - 338);
    put('bowMiddle', 170, -340);
    put('bowBottom', 171, pictures.frame('bowMiddle').height - 342);
    put('arrowInBow', 220 - late / 2 + arrowFireX, 100 - late / 2 + arrowFireY, this.arrowScale);
    const { ctx } = studio;
    ctx.strokeStyle = 'rgba(50,50,50, 1)';
    ctx.lineWidth = 2;
    ctx.beginPath();
    ctx.moveTo(x + 250 * k, y - 1130 * k);
    ctx.lineTo(x + (610 - late / 2 - arrowFireX) * k, y + (475 - late / 2 - arrowFireY) * k);
    ctx.lineTo(x + 250 * k, y + 1423 * k);
    ctx.stroke();
  }
}
