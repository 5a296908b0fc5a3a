import { Bullet } from '../../../kits/event-sheet/behaviours/bullet.ts';
import { angleTo, distance, moveAtAngle, moveTowards, type Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { shapeOf } from '../../../kits/event-sheet/geometry/outline.ts';
import { overlap, shapesOverlap } from '../../../kits/event-sheet/geometry/overlap.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Random } from '../../../platform/random.ts';
import { type Globals, type Side, startOf } from './globals.ts';
import { BOTTOM_GOAL, cornerLines, LEFT, MIDDLE, RIGHT, TOP_GOAL, walls } from './table.ts';

/** Called when something happens on the table, to show it and to play its sound. */
export interface Spectator {
  /** The puck hits the paddle of `side`. */
  hit?(side: Side, puck: Thing): void;
  /** The puck hits a wall. */
  bounce?(): void;
  /** The puck touches the lines of a corner: 0 top left, 1 top right, 2 bottom left, 3 bottom right. */
  corner?(frame: number): void;
  /** `side` concedes a goal. */
  goal?(side: Side): void;
}

/** Where the paddles should go. A paddle whose target is undefined stays where it is. */
export interface Steering {
  player?: Point;
  cpu?: Point;
}

const HOME: Point = { x: 360, y: 256 };
/** Every `LOSS_EVERY` seconds the puck's speed falls by `LOSS`, until it is `FLOOR_SPEED`. */
const FLOOR_SPEED = 400;
const LOSS = 10;
const LOSS_EVERY = 0.1;
/**
 * Seconds after a shot in which the computer still aims at the place where the shot began. Without this delay it would
 * stop nearly every shot. A delay at all times would make it hit the puck into its own goal.
 */
const surprise = (speed: number) => 0.8 * (400 / speed) ** 1.2;
/** Distance from the puck's centre to its front. */
const FRONT = 34;

/** The area in which the centre of a paddle can move. */
interface Zone {
  left: number;
  right: number;
  top: number;
  bottom: number;
}
const BOTTOM: Zone = { left: 109, right: 628, top: MIDDLE, bottom: 1070 };
const TOP: Zone = { left: 109, right: 628, top: 208, bottom: MIDDLE };
const COMPUTER: Zone = { ...TOP, left: 180, right: 527 };

/** The play of one point: the puck, the paddles and the computer's decisions. It ends with a goal. */
export class PlayedPoint {
  readonly ball: Thing;
  readonly player: Thing;
  readonly cpu: Thing;
  readonly flight: Bullet;
  /** The puck's speed. Each step passes it on to `flight`. */
  speed = 0;
  /** 1 while the paddles can't move. */
  frozen = 0;
  /** 1 as soon as the computer is allowed to attack. */
  chase = 0;
  /** The direction in which the computer attacks, in degrees. */
  heading = 0;
  private scored = false;
  private sinceLoss = 0;
  /** The player's last shot: where it began, and for how many more seconds the computer still sees the puck there. */
  private readonly shot = { x: 0, y: 0, surprises: 0 };
  private readonly walls = walls();
  private readonly lines = cornerLines().map((line) => ({ frame: line.frame, shape: shapeOf(line) }));

  constructor(
    private readonly screen: GameScreen,
    private readonly globals: Globals,
    private readonly random: Random,
    private readonly spectator: Spectator = {},
  ) {
    const start = startOf(globals);
    this.ball = new Thing('ball', start.x, start.y, {
      width: 102,
      height: 102,
      angle: 90,
      outline: { radius: 35 / 102 },
    });
    this.player = new Thing('player', 360, 1024, { width: 226, height: 225, outline: { radius: 66 / 226 } });
    this.cpu = new Thing('cpu', HOME.x, HOME.y, { width: 226, height: 226, outline: { radius: 68 / 226 } });
    this.flight = this.ball.does(new Bullet(this.ball, { solids: [this.cpu, this.player, ...this.walls] }));
    if (globals.Goal === 'player') this.chase = 1;
    else
      screen.wait(1, () => {
        this.chase = 1;
      });
  }

  /** The point at the front of the puck, in the direction of its flight. */
  get front(): Point {
    const front = { x: this.ball.x, y: this.ball.y };
    moveAtAngle(front, this.flight.angle, FRONT);
    return front;
  }

  /** Plays one step. Call it after the puck has moved. */
  step(seconds: number, steering: Steering): void {
    const { ball, cpu, player, globals } = this;
    const alone = globals.gamePlayer === 1;
    this.keepOnTable();
    if (!this.frozen) this.shot.surprises -= seconds;
    const seen = this.shot.surprises > 0 ? this.shot : ball;
    if (ball.y <= MIDDLE) this.heading = angleTo(cpu, { x: seen.x, y: seen.y - 70 });
    this.slowDown(seconds);
    if (alone) {
      this.moveComputer(seconds);
      this.steer(player, steering.player, BOTTOM, seconds);
    }
    this.meet();
    this.lookForGoal();
    Object.assign(player, within(player, BOTTOM));
    Object.assign(cpu, within(cpu, alone ? COMPUTER : TOP));
    if (!alone) {
      this.steer(player, steering.player, BOTTOM, seconds);
      this.steer(cpu, steering.cpu, TOP, seconds);
    }
    if (this.flight.speed !== this.speed) this.flight.speed = this.speed;
    if (this.speed > 0) ball.angle = this.flight.angle;
  }

  /** If the puck was squeezed through a side wall, puts it back on the table. */
  private keepOnTable(): void {
    const { ball } = this;
    if (this.scored || (ball.x >= LEFT && ball.x <= RIGHT)) return;
    ball.place(ball.x < LEFT ? LEFT + 36 : RIGHT - 36, ball.y);
  }

  private slowDown(seconds: number): void {
    if (this.speed <= FLOOR_SPEED) return;
    this.sinceLoss += seconds;
    if (this.sinceLoss < LOSS_EVERY - 1e-6) return;
    this.sinceLoss = 0;
    if (!this.frozen) this.speed -= LOSS;
  }

  private moveComputer(seconds: number): void {
    const { ball, cpu, globals } = this;
    const step = globals.CPUspeed * seconds;
    if (ball.y <= MIDDLE) {
      if (cpu.y <= MIDDLE && this.chase && !this.frozen) moveAtAngle(cpu, this.heading, step);
    } else if (distance(cpu, HOME) > 300 * seconds) moveAtAngle(cpu, angleTo(cpu, HOME), step);
  }

  /** Moves a paddle towards a finger. If the finger is outside its zone, the paddle moves along the zone's edge. */
  private steer(paddle: Thing, wanted: Point | undefined, zone: Zone, seconds: number): void {
    if (wanted && !this.frozen) moveTowards(paddle, within(wanted, zone), this.globals.PlayerSpeed * seconds);
  }

  private meet(): void {
    const { ball, flight, globals, spectator } = this;
    const { once } = this.screen;
    for (const side of ['cpu', 'player'] as const) {
      const paddle = this[side];
      // The paddle can also have moved into the puck.
      if (!once.now(paddle, flight.met.has(paddle) || overlap(ball, paddle))) continue;
      this.speed = globals.ballSpeed;
      // The delay varies. Otherwise points would repeat one another.
      if (side === 'player')
        Object.assign(this.shot, {
          x: ball.x,
          y: ball.y,
          surprises: surprise(globals.CPUspeed) * (0.75 + 0.5 * this.random()),
        });
      spectator.hit?.(side, ball);
    }
    const puck = shapeOf(ball);
    for (const line of this.lines) if (once.now(line, shapesOverlap(puck, line.shape))) spectator.corner?.(line.frame);
    for (const wall of this.walls) if (once.now(wall, flight.met.has(wall))) spectator.bounce?.();
  }

  private lookForGoal(): void {
    const { y } = this.ball;
    if (this.scored || (y >= TOP_GOAL && y <= BOTTOM_GOAL)) return;
    this.scored = true;
    this.spectator.goal?.(y < TOP_GOAL ? 'cpu' : 'player');
  }
}

const within = ({ x, y }: Point, { left, right, top, bottom }: Zone): Point => ({
  x: Math.min(right, Math.max(left, x)),
  y: Math.min(bottom, Math.max(top, y)),
});
