import { Press } from '../../../kits/event-sheet/behaviours/press.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { quad } from '../../../platform/ease.ts';
import type { World } from '../world.ts';
import { HoppingBall } from './hopping-ball.ts';

/** Where the last line of the menu ends: the grass below it is the ball's. */
const FREE = 1062;
const LARGEST = 230;
/** Seconds from one show to the next. */
const PAUSE = 3;
/** The ball as play begins: where its shadow lies, and its size. */
const IN_PLAY = { x: 418, y: 1166, size: 150 };

/** The chosen ball hops on the grass in front of the menu, larger where a long window leaves it more room. */
export class Greeter {
  /** How far it is on its way into play. */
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
      // Some are faster than it, and kick the ball in play first.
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

  /** It runs onto its place for play. */
  leave(seconds: number): void {
    const walk = (gone: number) => {
      this.gone = gone;
    };
    this.screen.time.value(0, 1, seconds, walk, { ease: quad.inOut });
  }
}
