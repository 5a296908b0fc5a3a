import { Container, Graphics } from 'pixi.js';
import type { Spot } from '../rules/throw.ts';
import type { AimGuide } from './AimGuide.ts';

/** A hand shows the throw: it goes up from the ball a little askew, straightens until the guide lights up, and lets go. */
const STEPS: readonly { until: number; x: number; y: number }[] = [
  { until: 0.5, x: 0, y: 0 },
  { until: 1.3, x: 60, y: -330 },
  { until: 1.6, x: 60, y: -330 },
  { until: 2.3, x: 0, y: -380 },
  { until: 3, x: 0, y: -380 },
];
const LIFTED = 3.3;
const LENGTH = 4;

export class ThrowLesson {
  private readonly hand = createHand();
  private time = 0;

  constructor(
    parent: Container,
    private readonly guide: AimGuide,
    private readonly ball: Spot,
  ) {
    parent.addChild(this.hand);
  }

  advance(seconds: number): void {
    this.time = (this.time + seconds) % LENGTH;
    const { time, hand, ball, guide } = this;
    const next = STEPS.findIndex((step) => time < step.until);
    const to = STEPS[next] ?? STEPS.at(-1)!;
    const from = STEPS[next - 1] ?? STEPS[next < 0 ? STEPS.length - 1 : 0]!;
    const part = to === from ? 1 : (time - from.until) / (to.until - from.until);
    const smooth = part * part * (3 - 2 * part);
    const finger = { x: ball.x + from.x + (to.x - from.x) * smooth, y: ball.y + from.y + (to.y - from.y) * smooth };

    hand.position.set(finger.x, finger.y);
    hand.alpha = Math.min(1, time * 4, Math.max(0, (LIFTED - time) * 4));
    const isDown = time > 0.4 && time < STEPS.at(-1)!.until;
    hand.scale.set(isDown ? 0.92 : 1.05);
    if (isDown) guide.show({ press: ball, finger, ball }, true);
    else guide.hide();
  }

  end(): void {
    this.guide.hide();
    this.hand.destroy({ children: true });
  }
}

/** A white glove whose fingertip is the origin. */
function createHand(): Container {
  const shape = (grow: number) => (g: Graphics) =>
    g
      .roundRect(-15 - grow, -14 - grow, 30 + 2 * grow, 92 + 2 * grow, 15 + grow)
      .roundRect(-16 - grow, 42 - grow, 88 + 2 * grow, 78 + 2 * grow, 26 + grow)
      .roundRect(-42 - grow, 62 - grow, 44 + 2 * grow, 32 + 2 * grow, 16 + grow);
  const hand = new Container();
  const ink = shape(6)(new Graphics()).fill(0x1a1d42);
  const glove = shape(0)(new Graphics()).fill(0xfffdf6);
  const fingers = new Graphics();
  for (const x of [16, 36, 54]) fingers.moveTo(x, 50).lineTo(x, 72);
  fingers.stroke({ width: 5, color: 0xb9c2d0, cap: 'round' });
  const cuff = new Graphics()
    .roundRect(-8, 112, 74, 26, 10)
    .fill(0x1a1d42)
    .roundRect(-3, 117, 64, 16, 6)
    .fill(0xf4513f);
  for (const part of [cuff, ink, glove, fingers]) part.context.batchMode = 'batch';
  hand.addChild(cuff, ink, glove, fingers);
  hand.rotation = -0.12;
  return hand;
}
