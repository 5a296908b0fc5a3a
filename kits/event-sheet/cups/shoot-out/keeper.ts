import type { Point } from '../../geometry/angles.ts';
import { diveImpulse } from './keeper-choice.ts';
import { GOAL_LINE } from './pitch.ts';

/** The keeper's position before a kick. It is the position of the hips. */
const START: Point = { x: 400, y: 136 };
/** The y of the hips when the keeper lies on the ground. */
const GROUND = 166;
/** The smallest and the greatest x of the keeper. From there, a dive reaches the post. */
const WALLS = [215, 595] as const;
const MASS = 0.25;
/** With this damping, a push of one unit moves the keeper by 50 pixels. */
const DAMPING = 4;
const METRE = 50;
/** Gravity is weaker during the first `HANGS` seconds of a dive, so that the keeper stays in the air for longer. */
const HANGS = 0.62;
const FALL = { first: 600, later: 900 };

export type KeeperPose = 'Idle' | 'MidParade' | 'HighParade' | 'MidCatch' | 'LowCatch';

/** The body of the computer's or the player's keeper. It moves sideways, and dives once. */
export class Keeper {
  x = START.x;
  y = START.y;
  pose: KeeperPose = 'Idle';
  /** Whether the keeper dives to the right. */
  mirrored = false;
  private vx = 0;
  private vy = 0;
  /** Seconds since the dive began. Negative before the dive. */
  private time = -1;

  get hasDived(): boolean {
    return this.time >= 0;
  }

  /** Pushes the keeper towards a place for this many seconds. */
  push(force: number, to: Point, seconds: number): void {
    const [x, y] = this.towards(to);
    this.move((force * x * seconds) / MASS, (force * y * seconds) / MASS);
  }

  /**
   * Dives towards a place. At the exact limit between a high and a low dive, only the computer's keeper dives high. To
   * a place straight ahead, only the computer's keeper dives to the right.
   */
  dive({ x: toX, y: toY }: Point, isPlayer: boolean): void {
    const { x, y } = this;
    // A finger on the grass also means a side of the goal, but the keeper can't dive into the ground.
    const to = { x: toX, y: Math.min(GOAL_LINE, toY) };
    const isHigh = isPlayer ? to.y < 70 : to.y <= 70;
    this.mirrored = isPlayer ? x < to.x : x <= to.x;
    this.pose = isHigh ? 'HighParade' : 'MidParade';
    if (!isHigh && Math.abs(x - to.x) <= 30) this.pose = to.y > 150 ? 'LowCatch' : 'MidCatch';
    this.time = 0;
    const impulse = diveImpulse(Math.hypot(to.x - x, to.y - y)) / MASS;
    const [dx, dy] = this.towards(to);
    this.move(impulse * dx, impulse * dy);
  }

  step(seconds: number): void {
    if (this.hasDived) {
      this.time += seconds;
      this.vy += (this.time < HANGS ? FALL.first : FALL.later) * seconds;
    } else this.vy = 0; // Until the dive the feet stay on the ground, even if the keeper follows a high aim.
    const slower = 1 / (1 + DAMPING * seconds);
    this.vx *= slower;
    this.vy *= slower;
    this.x = Math.min(WALLS[1], Math.max(WALLS[0], this.x + this.vx * seconds));
    // After a dive to the side the keeper lies, so the hips are lower than in the other poses.
    const ground = this.pose === 'MidParade' || this.pose === 'HighParade' ? GROUND : START.y;
    this.y = Math.min(ground, this.y + this.vy * seconds);
    if (this.y === ground) this.vy = Math.min(0, this.vy);
  }

  private towards({ x, y }: Point): [number, number] {
    const far = Math.hypot(x - this.x, y - this.y) || 1;
    return [(x - this.x) / far, (y - this.y) / far];
  }

  private move(dx: number, dy: number): void {
    this.vx += dx * METRE;
    this.vy += dy * METRE;
  }
}

/** Outline of the area that holds the ball in each pose: in pixels from the hips, for dives to the left. */
const REACH: Record<KeeperPose, readonly (readonly [x: number, y: number])[]> = {
  Idle: [
    [-34, -58],
    [34, -58],
    [28, 48],
    [-28, 48],
  ],
  MidParade: [
    [-92, -26],
    [-20, -30],
    [58, -16],
    [62, 20],
    [-30, 22],
    [-92, 12],
  ],
  HighParade: [
    [-84, -62],
    [-44, -72],
    [36, -30],
    [60, 12],
    [48, 46],
    [8, 40],
    [-88, -30],
  ],
  MidCatch: [
    [-30, -84],
    [30, -84],
    [26, 50],
    [-26, 50],
  ],
  LowCatch: [
    [-32, -34],
    [32, -34],
    [34, 50],
    [-34, 50],
  ],
};

export function reaches({ x, y, pose, mirrored }: Keeper, ball: Point, radius: number): boolean {
  const side = mirrored ? -1 : 1;
  const at = { x: (ball.x - x) * side, y: ball.y - y };
  const corners = REACH[pose];
  let isInside = false;
  for (let i = 0, j = corners.length - 1; i < corners.length; j = i++) {
    const [ax, ay] = corners[i]!;
    const [bx, by] = corners[j]!;
    if (ay > at.y !== by > at.y && at.x < ((bx - ax) * (at.y - ay)) / (by - ay) + ax) isInside = !isInside;
    const along = Math.min(
      1,
      Math.max(0, ((at.x - ax) * (bx - ax) + (at.y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2)),
    );
    if (Math.hypot(ax + along * (bx - ax) - at.x, ay + along * (by - ay) - at.y) < radius) return true;
  }
  return isInside;
}
