import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { HoppingBall } from './hopping-ball.ts';

const SIZE = 230;
/** Centre of the resting ball, in the middle of the shop. */
const PLACE = { x: 1237, y: 330 };
/** Tint of a ball that isn't unlocked yet. */
const DARK = 0x8a90bd;

/** One large ball above the shelf: the one that the player has tapped last. It hops if it is unlocked. */
export class Showcase {
  private readonly hopping: HoppingBall;
  private readonly lock: Thing;

  constructor(
    private readonly screen: GameScreen,
    layer: Layer,
    pin: <T extends Thing>(thing: T) => T,
  ) {
    const { x, y } = PLACE;
    pin(layer.picture('glow', x, y, 640, 640));
    pin(layer.picture('stand', x, 514, 380, 190));
    this.hopping = new HoppingBall(layer, pin(layer.picture('ballshadow', x, y + SIZE / 2 - 2, 0, 0)), SIZE);
    this.lock = pin(layer.picture('lock', x + 74, y + 70, 96, 96, { visible: false }));
  }

  show(frame: number, unlocked: boolean): void {
    const { hopping, lock, screen } = this;
    const { ball } = hopping;
    ball.frame = frame;
    ball.tint = unlocked ? 0xffffff : DARK;
    lock.visible = !unlocked;
    hopping.lively = unlocked ? 1 : 0;
    hopping.start();
    spring(screen, ball, 0.6, 0.35);
  }
}
