import { Press } from '../../../kits/event-sheet/behaviours/press.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { quad } from '../../../platform/ease.ts';
import type { World } from '../world.ts';
import { HoppingBall } from './hopping-ball.ts';

/** Y where the menu's last line ends. The ball hops below it. */
const FREE = 1062;
const LARGEST = 230;
/** Seconds that the ball rests after every two hops. */
const PAUSE = 3;
/** Where the ball's shadow is when play begins, and the size of the ball. */
const IN_PLAY = { x: 418, y: 1166, size: 150 };

/** The chosen ball, which hops on the grass below the menu. It is larger in a taller window, which has more room. */
export class Greeter {
  /** How far the ball has moved from the menu to its place in play: from 0 to 1. */
  private gone = 0;
  private readonly hopping: HoppingBall;

  constructor(
    world: World,
    private readonly screen: GameScreen,
    layer: Layer,
    pin: (thing: Thing) => Thing,
  ) {
    const shadow = pin(layer.picture('ballshadow', 360, FREE, 0, 0));
    const hopping = new HoppingBall(layer, shadow, 0, PAUSE);
    this.hopping = hopping;
    const { ball } = hopping;
    shadow.follows(() => {
      const room = screen.seen.y + screen.seen.h - FREE;
      const { gone } = this;
      const onTheWay = (from: number, to: number) => from + (to - from) * gone;
      // A fast player may already have kicked the ball in play. Then this one disappears.
      const kicked = gone > 0 && world.globals.score > 0;
      hopping.size = kicked ? 0 : onTheWay(Math.min(LARGEST, room * 0.62), IN_PLAY.size);
      hopping.lively = 1 - gone;
      shadow.x = onTheWay(shadow.x, IN_PLAY.x);
      shadow.y = onTheWay(FREE + room * 0.86, IN_PLAY.y);
      ball.frame = world.globals.ball;
    });
    ball.does(new Press(screen, ball));
    screen.touches.onStart(ball, () => {
      if (this.gone > 0) return;
      world.sound.play('ballhit');
      this.hop();
    });
  }

  hop(): void {
    this.hopping.start();
  }

  /** The ball moves to its place in play. */
  leave(seconds: number): void {
    const walk = (gone: number) => {
      this.gone = gone;
    };
    this.screen.time.value(0, 1, seconds, walk, { ease: quad.inOut });
  }
}
