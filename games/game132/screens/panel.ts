import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import { bounce, quad } from '../../../platform/ease.ts';
import type { Side } from '../rules/match.ts';
import { MATCHES_PER_CUP } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';

/** Draws the content of a screen behind its buttons. */
export type Art = (panel: ScreenPanel) => void;

/** The panel that all screens of this game use, with the parts that several screens share. */
export class ScreenPanel extends Panel {
  /** Rotation of the turning lights, in radians. */
  flareRot = 0;
  /** Timer that makes the band of the next match blink. */
  cupFlipInc = 0;
  /** Height of the two score cards, as a share of their full height. */
  userCardScale = 1;
  enemyCardScale = 1;
  /** Light behind the player's score after a point, which fades from 1 to 0. */
  pointLight = 0;
  /** Goes from 0 to 1 after the screen has slid in, while its main picture swells once. */
  arrival = 0;
  /** Pixels from the left edge of a digit to that of the next digit. */
  readonly largeNumberSpace = 68;
  readonly smallNumberSpace = 17;
  readonly scoreNumberSpace = 15;

  constructor(
    readonly game: TableTennis,
    panelType: string,
    aButs: ButtonDescriptor[],
    art: Art,
  ) {
    super(game.studio, panelType, aButs, art);
  }

  /** Lets the score card of one side drop down again. */
  cardTween(side: Side): void {
    const card = side === 'user' ? 'userCardScale' : 'enemyCardScale';
    const { tweens } = this.stage;
    this[card] = 0.25;
    tweens.to(this, { [card]: 1 } as Record<typeof card, number>, 0.5, { ease: bounce.out });
    if (side === 'enemy') return;
    this.pointLight = 1;
    tweens.to(this, { pointLight: 0 }, 0.9, { ease: quad.in });
  }

  override startTween1(): void {
    super.startTween1();
    this.stage.tweens.to(this, { arrival: 1 }, 0.4, { delay: 0.35 });
  }

  /** Scale of the screen's main picture, which swells once after the screen has slid in. */
  get beat(): number {
    return 1 + 0.25 * Math.sin(Math.PI * this.arrival);
  }

  /** Draws the dark band behind the main pictures, across the whole screen. */
  fadeBar(y: number): void {
    const { pictures } = this.game;
    const { height } = pictures.frame('titleFadeBar');
    pictures.at('titleFadeBar', 0, y - height / 2, this.width, height);
  }

  /** Draws two lights that turn and change their shape. */
  flare(x: number, y: number, scale = 1): void {
    const { pictures, studio } = this.game;
    const { ctx } = studio;
    this.flareRot += studio.delta;
    const breath = Math.sin(this.flareRot) / 6;
    ctx.save();
    ctx.globalCompositeOperation = 'lighter';
    ctx.translate(x, y);
    ctx.rotate(this.flareRot);
    ctx.scale(scale * (1 + breath), scale * (1 - breath));
    pictures.centred('flare', 0, 0);
    ctx.scale((1 - breath) ** 2, (1 + breath) ** 2);
    ctx.rotate(-2 * this.flareRot);
    pictures.centred('flare', 0, 0);
    ctx.restore();
  }

  /** Fills a cup from its foot, one band for each won match. (x, y) is the upper left corner of the cup. */
  cupProgress(matchesWon: number, x: number, y: number, scale: number): void {
    this.game.pictures.band('cup3', 1 - matchesWon / MATCHES_PER_CUP, 1, x, y, scale);
  }

  /** Draws a progress such as "3/6", with the first digit at (x, y). */
  count(value: number, total: number, x: number, y: number, scale = 1): void {
    const advance = this.smallNumberSpace * scale;
    for (const [i, glyph] of [value, 10, total].entries())
      this.game.pictures.glyph('smallNumbers', glyph, x + i * advance, y, scale);
  }

  /** Draws the current cup in the corner of the screen, filled by one band for each won match. */
  cornerCup(matchesWon: number): void {
    const { pictures } = this.game;
    const top = 5 - this.posY / 2;
    const { width, height } = pictures.frame('cup0');
    pictures.at('cup0', 5, top, width * 0.8, height * 0.8);
    this.cupProgress(matchesWon, 5, top, 0.8);
  }
}
