import { Animation } from '../../../kits/event-sheet/behaviours/animation.ts';
import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { quad } from '../../../platform/ease.ts';
import { OPPONENT, type Side } from '../rules/globals.ts';
import type { World } from '../world.ts';
import { CORNER_SPARKS, FOUNTAIN, PADDLE_SPARKS, throwSparks } from './sparks.ts';

/** Opacity of the scores in percent. They look as if they were painted under the ice. */
const FAINT = 30;

/** Seconds in which a light runs once around the table. */
const LAP = 0.6;

/** Shows the table: the goal lines, the scores and the light along the walls. */
export class TablePicture {
  private readonly ground: Layer;
  private readonly glows: Thing[];
  private readonly wickets: Record<Side, Thing>;
  private readonly counts: Record<Side, FontText>;

  constructor(
    private readonly world: World,
    private readonly screen: GameScreen,
  ) {
    const ground = screen.layer('Background');
    const light = screen.layer('Glow');
    this.ground = ground;
    ground.picture('background', 360, 640, 720, 1280);
    ground.picture('hockey', 360, 640, 666, 1033);
    this.wickets = {
      cpu: ground.picture('wicket', 360, 124, 268, 8),
      player: ground.picture('wicket', 357, 1157, 268, 8),
    };
    const count = (y: number) => ground.add(new FontText('goalcount', 360, y, { opacity: FAINT }));
    this.counts = { cpu: count(561), player: count(720) };
    const glow = (frame: number, x: number, y: number) =>
      light.picture('iglow', x, y, 310, 626, { frame, opacity: 0, additive: true });
    this.glows = [glow(0, 115, 377), glow(1, 594, 379), glow(2, 124, 908), glow(3, 603, 917)];
    light.picture('glow', 360, 640, 793, 1159, { additive: true });
    this.update();
  }

  /** Shows the current scores, each in the half of its side. `GoalPlayer` counts the goals against the player. */
  update(): void {
    const { globals } = this.world;
    this.counts.cpu.text = String(globals.GoalPlayer);
    this.counts.player.text = String(globals.GoalCPU);
  }

  /** Makes the new score of `side` light up. */
  showChange(side: Side): void {
    const count = this.counts[side];
    spring(this.screen, count, 1.8, 0.5);
    count.opacity = 100;
    fade(this.screen, count, 0.4, { wait: 0.6, to: FAINT });
  }

  /** Lights up a corner, and throws sparks where the puck has touched it. */
  flash(frame: number, at: Point): void {
    this.light(frame);
    throwSparks(this.world, this.ground, CORNER_SPARKS[frame]!, at);
  }

  /** Shows that a paddle has hit the puck: sparks, and a ring that spreads over the ice. */
  strike(side: Side, at: Point): void {
    throwSparks(this.world, this.ground, PADDLE_SPARKS[side], at);
    this.ring(at, 60, 170, 0.3);
  }

  /** Shows a ring that grows over the ice from one width to another, in pixels. */
  ring({ x, y }: Point, from: number, to: number, seconds: number): void {
    const ring = this.ground.picture('ballring', x, y, from, from, { opacity: 70 });
    this.screen.time.to(ring, { width: to, height: to }, seconds, { ease: quad.out });
    fade(this.screen, ring, seconds, { remove: true });
  }

  /**
   * Shows a goal at `x` that `side` has conceded: its goal line blinks until the next point, and the walls beside it
   * light up.
   */
  letIn(side: Side, x: number): void {
    const wicket = this.wickets[side];
    this.strike(OPPONENT[side], { x, y: wicket.y });
    wicket.does(new Animation(wicket)).play('', { frames: 2, speed: 10, loop: true });
    for (const frame of side === 'cpu' ? [0, 1] : [2, 3]) this.light(frame);
  }

  /** A light runs around the walls for some seconds, because the match is over. */
  runLights(seconds: number): void {
    const round = [0, 1, 3, 2];
    for (let i = 0; i * LAP < seconds * 4; i++) this.screen.wait((i * LAP) / 4, () => this.light(round[i % 4]!));
  }

  /** Sparks spray out of the goal of `side`, in the colour of the side that has scored there. */
  celebrate(side: Side): void {
    const towards = side === 'cpu' ? 90 : 270;
    throwSparks(this.world, this.ground, PADDLE_SPARKS[OPPONENT[side]], this.wickets[side], { ...FOUNTAIN, towards });
  }

  private light(frame: number): void {
    const glow = this.glows[frame]!;
    fade(this.screen, glow, 0.25, { to: 100, done: () => fade(this.screen, glow, 0.25) });
  }
}
