import { angleTo, cosine, distance, type Point, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import { clamp } from '../../../platform/numbers.ts';
import { turned } from './control.ts';
import type { Match, Player } from './match.ts';
import { PITCH, STEP, TUNE } from './tune.ts';

/** How well the computer plays. */
export interface Skill {
  /** Reaction time in seconds, and the usual error in the timing of a press, also in seconds. */
  late: number;
  timing: number;
  /** The usual error of the aim, in degrees. */
  aim: number;
  /** 0: runs to where the ball is. 1: runs to where it will be. */
  ahead: number;
  /** 0: always aims at the middle of the goal. 1: also aims at its corners and off the boards, and avoids opponents. */
  sense: number;
  /** Longest pause in seconds before the next press. */
  rest: number;
}

/** The computer's rivals, from the weakest to the strongest. */
export const RIVALS: readonly Skill[] = [
  { late: 0.3, timing: 0.09, aim: 9, ahead: 0, sense: 0, rest: 1.5 },
  { late: 0.26, timing: 0.07, aim: 7, ahead: 0.4, sense: 0, rest: 0.5 },
  { late: 0.22, timing: 0.05, aim: 5, ahead: 0.7, sense: 0.5, rest: 0.25 },
  { late: 0.19, timing: 0.04, aim: 4, ahead: 0.9, sense: 1, rest: 0.17 },
  { late: 0.09, timing: 0.008, aim: 1, ahead: 1, sense: 1, rest: 0 },
];

interface Seen {
  ball: Point & { vx: number; vy: number };
  players: (Point & { way: number; speed: number })[];
  owner: number;
}

const apart = (a: number, b: number) => Math.abs(turned(a - b + 180) - 180);

/** Whether a player at `at` blocks the direction `way` from the place `from`. */
function isInWay(from: Point, way: number, at: Point, room: number): boolean {
  const [dx, dy, c, s] = [at.x - from.x, at.y - from.y, cosine(way), sine(way)];
  return dx * c + dy * s > 0 && Math.abs(dy * c - dx * s) < room;
}

/** Presses one player's button for the computer, which sees the match a moment late. */
export class Thumb {
  isDown = false;
  private due = -1;
  private rest = 0;
  private seen: Seen[] = [];

  constructor(
    private readonly match: Match,
    private readonly number: number,
    private readonly skill: Skill,
  ) {}

  /** Returns whether the button is down. Call it once per step. */
  press(): boolean {
    const { match, skill, seen } = this;
    const me = match.players[this.number - 1]!;
    seen.push({
      ball: { ...match.ball },
      owner: match.owner?.player_no ?? 0,
      players: match.players.map(({ x, y, way, speed }) => ({ x, y, way, speed })),
    });
    if (match.phase !== 'play') {
      seen.length = 0;
      this.due = -1;
      this.rest = match.random() * skill.rest;
      this.isDown = false;
      return false;
    }
    if (seen.length > skill.late / STEP + 1) seen.shift();
    this.rest -= STEP;
    if (this.due >= 0) this.wait();
    else if (this.isDown) this.thinkOfLettingGo(me, seen[0]!);
    else if (this.rest <= 0) this.thinkOfPressing(me, seen[0]!);
    return this.isDown;
  }

  private get stray(): number {
    const { random } = this.match;
    return (random() + random() + random() + random() - 2) * 1.73;
  }

  private wait(): void {
    this.due -= STEP;
    if (this.due >= 0) return;
    this.isDown = !this.isDown;
    if (!this.isDown) this.rest = this.skill.rest * this.match.random();
  }

  private thinkOfLettingGo(me: Player, seen: Seen): void {
    const { match, skill } = this;
    if (!this.shouldLetGo(me, seen)) return;
    const late = (match.owner === me ? 0.5 : 1) * skill.late;
    this.due = Math.max(0, late + this.stray * skill.timing);
  }

  private thinkOfPressing(me: Player, seen: Seen): void {
    const { match, skill } = this;
    const way = match.owner === me ? this.wayToShoot(me, seen) : this.wayToRun(me, seen);
    if (way === undefined) return;
    const wait = this.secondsTo(me, way);
    if (wait > Math.max(skill.late, STEP)) return;
    this.due = Math.max(0, wait + this.stray * (skill.timing + skill.aim / match.speeds.speed_rotate));
  }

  /** Seconds until the turning player looks in the direction `way`. */
  private secondsTo(me: Player, way: number): number {
    return turned((way - me.angle) * (me.spin_dir === 'right' ? 1 : -1)) / this.match.speeds.speed_rotate;
  }

  /**
   * Direction of the best spot in the goal. A spot is worse if a player blocks the way, or if turning there takes long.
   */
  private wayToShoot(me: Player, seen: Seen): number {
    const { match, skill } = this;
    const x = me.side > 0 ? PITCH.right : PITCH.left;
    const r = match.ball.radius;
    const spots = [PITCH.y];
    if (skill.sense > 0) spots.push(PITCH.y - 17, PITCH.y + 17);
    if (skill.sense >= 1) spots.push(2 * (PITCH.top + r) - PITCH.y, 2 * (PITCH.bottom - r) - PITCH.y);
    let best = { way: 0, cost: Infinity };
    spots.forEach((y, i) => {
      const way = angleTo(me, { x, y });
      let cost = this.secondsTo(me, way) + (i > 2 ? 0.5 : i > 0 ? 0.05 : 0);
      match.players.forEach((other, j) => {
        if (other !== me && isInWay(me, way, seen.players[j]!, 16)) cost += 1.2 * skill.sense;
      });
      if (cost < best.cost) best = { way, cost };
    });
    return best.way;
  }

  /**
   * Direction in which a player without the ball runs to reach it. If a team-mate is nearer to the ball, the player
   * guards the goal instead.
   */
  private wayToRun(me: Player, seen: Seen): number | undefined {
    const { match, skill } = this;
    const mate = match.players.find((one) => one !== me && one.side === me.side);
    if (mate && (match.owner === mate || distance(mate, match.ball) < distance(me, match.ball))) {
      const home = { x: PITCH.x - me.side * 105, y: PITCH.y + (seen.ball.y - PITCH.y) * 0.4 };
      return distance(me, home) < 18 ? undefined : angleTo(me, home);
    }
    let spot = this.meet(seen, 0);
    for (let i = 0; i < 3; i++) {
      const wait = this.secondsTo(me, angleTo(me, spot));
      spot = this.meet(seen, skill.late + wait + distance(me, spot) / TUNE.topSpeed);
    }
    return this.around(me, spot, seen);
  }

  /** Direction to a spot, past a player who is in the way. */
  private around(me: Player, spot: Point, seen: Seen): number {
    const way = angleTo(me, spot);
    const far = distance(me, spot);
    for (const [i, other] of seen.players.entries()) {
      const gap = distance(me, other);
      if (this.match.players[i] === me || gap > far - 4 || !isInWay(me, way, other, 13)) continue;
      const past = (Math.asin(Math.min(1, 17 / Math.max(gap, 1))) * 180) / Math.PI;
      const to = angleTo(me, other);
      return apart(to + past, way) < apart(to - past, way) ? to + past : to - past;
    }
    return way;
  }

  /** Where the ball, or the player who has it, will be. */
  private meet({ ball, owner, players }: Seen, seconds: number): Point {
    const time = seconds * this.skill.ahead;
    const carrier = players[owner - 1];
    const speed = carrier ? carrier.speed : Math.hypot(ball.vx, ball.vy);
    if (speed < 5) return ball;
    const rolls = Math.min(time, speed / TUNE.drag);
    const far = carrier ? speed * Math.min(time, 0.5) : speed * rolls - (TUNE.drag * rolls ** 2) / 2;
    const [c, s] = carrier ? [cosine(carrier.way), sine(carrier.way)] : [ball.vx / speed, ball.vy / speed];
    return {
      x: clamp(ball.x + c * far, PITCH.left + 6, PITCH.right - 6),
      y: clamp(ball.y + s * far, PITCH.top + 6, PITCH.bottom - 6),
    };
  }

  private shouldLetGo(me: Player, seen: Seen): boolean {
    const { match, skill } = this;
    if (me.bump_count > 0) return true;
    if (match.owner !== me) return apart(angleTo(me, this.meet(seen, skill.late)), me.angle) > 50;
    const x = me.side > 0 ? PITCH.right : PITCH.left;
    const c = cosine(me.angle);
    const y = me.y + ((x - me.x) * sine(me.angle)) / c;
    const isGood = c * me.side > 0.2 && Math.abs(y - PITCH.y) < match.mouth + 8;
    // The player stops early, keeps the ball and turns.
    if (!isGood && match.carried < TUNE.keep * 0.5) return true;
    const isPressed =
      skill.sense > 0 &&
      seen.players.some((one, i) => {
        const isFoe = match.players[i]!.side !== me.side;
        return isFoe && distance(one, me) < 34 && isInWay(me, me.angle, one, 20);
      });
    return match.carried + TUNE.topSpeed * skill.late * 0.5 >= (isPressed ? TUNE.keep + 4 : TUNE.full);
  }
}
