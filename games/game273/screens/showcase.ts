import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { back } from '../../../platform/ease.ts';

const SIZE = 230;
/** The middle of the ball while it lies, in the middle of the shop. */
const PLACE = { x: 1237, y: 330 };
/** Seconds from one hop to the next, and how high it goes. */
const BEAT = 1.1;
const HIGH = 74;
/** A ball that isn't won yet stands in the dark. */
const DARK = 0x8a90bd;

/** One ball, large, above the shelves: it hops for those who look at it. */
export class Showcase {
  private readonly ball: Thing;
  private readonly lock: Thing;
  private time = 0;

  constructor(
    private readonly screen: GameScreen,
    layer: Layer,
    pin: <T extends Thing>(thing: T) => T,
  ) {
    const { x, y } = PLACE;
    pin(layer.picture('glow', x, y, 640, 640));
    const shadow = pin(layer.picture('ballshadow', x, y + SIZE / 2 - 2, SIZE * 1.5, 34));
    this.ball = pin(layer.picture('ball', x, y, SIZE, SIZE));
    const gleam = pin(layer.picture('ballgleam', x, y, SIZE, SIZE));
    this.lock = pin(layer.picture('lock', x + 74, y + 70, 96, 96, { visible: false }));
    const { ball, lock } = this;
    ball.does({
      step: (seconds) => {
        this.time += seconds;
      },
      follow: () => {
        const part = (this.time / BEAT) % 1;
        const high = lock.visible ? 0 : 4 * part * (1 - part) * HIGH;
        ball.y -= high;
        ball.angle = Math.sin(this.time) * 14;
        // Pressed flat for a moment where it lands.
        ball.stretch = lock.visible ? 1 : 1 - 0.12 * Math.max(0, 1 - high / 14);
        shadow.opacity = 100 - high * 0.6;
      },
    });
    gleam.does({ follow: () => Object.assign(gleam, { y: ball.y, zoom: ball.zoom, stretch: ball.stretch }) });
  }

  show(frame: number, unlocked: boolean): void {
    const { ball, lock, screen } = this;
    ball.frame = frame;
    ball.tint = unlocked ? 0xffffff : DARK;
    lock.visible = !unlocked;
    this.time = 0;
    ball.zoom = 0.6;
    screen.time.to(ball, { zoom: 1 }, 0.35, { ease: back.out });
  }
}
