import { distance, type Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { turned } from '../rules/control.ts';
import { bodyOf, KINDS } from '../rules/kinds.ts';
import { advance, type Match, type Player } from '../rules/match.ts';

// The device that runs the match sends its state to the others as one list of numbers.

const PHASES = ['ready', 'play', 'goal', 'over'] as const;
/** How many numbers of the list describe the match, and each player. */
const OF_MATCH = 14;
const OF_PLAYER = 9;
/**
 * If a position is wrong by more than this many pixels, or an angle by more than this many degrees, it is corrected at
 * once. Smaller errors in positions are corrected gradually.
 */
const FAR = 45;
const APART = 60;

const round = (value: number) => Math.round(value * 100) / 100;

export function snapshot(match: Match): number[] {
  const { ball, owner, last } = match;
  const whole = [
    PHASES.indexOf(match.phase),
    match.time,
    ...match.score,
    match.conceded,
    match.mouth,
    match.carried,
    owner?.player_no ?? 0,
    last?.player_no ?? 0,
    ball.kind,
    ball.x,
    ball.y,
    ball.vx,
    ball.vy,
  ];
  const players = match.players.flatMap((one) => [
    one.x,
    one.y,
    one.angle,
    one.way,
    one.run_angle,
    one.speed,
    one.spin_dir === 'right' ? 1 : 0,
    one.bump_count,
    one.isPressed ? 1 : 0,
  ]);
  return [...whole, ...players].map(round);
}

/** Share of its distance to the correct position that an object moves in each step. */
const NEARER = 0.13;

/** What this device's player did in one step. */
export interface Step {
  isDown: boolean;
  angle: number;
}

/** Reads the match from another device's data. Returns undefined if the data is invalid. */
function read(match: Match, data: unknown): Match | undefined {
  const length = OF_MATCH + match.players.length * OF_PLAYER;
  if (!Array.isArray(data) || data.length !== length || !data.every(Number.isFinite)) return undefined;
  const [phase, time, blue, red, conceded, mouth, carried, owner, last, kind, x, y, vx, vy] = data as number[];
  if (!PHASES[phase!] || !KINDS[kind!]) return undefined;
  const players = match.players.map((player, i): Player => {
    const from = OF_MATCH + i * OF_PLAYER;
    const [px, py, angle, way, run_angle, speed, spin, bump_count, isPressed] = (data as number[]).slice(from);
    const spin_dir = spin === 1 ? 'right' : 'left';
    const isDown = isPressed === 1;
    const told = { x: px!, y: py!, angle: angle!, way: way!, run_angle: run_angle!, speed: speed! };
    return { ...player, ...told, spin_dir, bump_count: bump_count!, isPressed: isDown, isHeld: isDown };
  });
  return {
    ...match,
    phase: PHASES[phase!]!,
    time: time!,
    score: [blue!, red!],
    conceded: conceded!,
    mouth: mouth!,
    carried: carried!,
    players,
    owner: players[owner! - 1] ?? null,
    last: players[last! - 1] ?? null,
    ball: { x: x!, y: y!, vx: vx!, vy: vy!, kind: kind!, ...bodyOf(kind!) },
  };
}

/**
 * Shows a match that another device runs. The data from there is old, so the steps that this device's player (`own`)
 * has made since then are repeated. This way the player runs as soon as the button is pressed.
 */
export class Echo {
  /** Distance of each object from its correct position. */
  private readonly gaps = new Map<Point, Point>();

  constructor(
    private readonly match: Match,
    private readonly own: number,
  ) {}

  /** Returns false if the data is invalid. */
  take(data: unknown, since: readonly Step[] = []): boolean {
    const { match, own } = this;
    const told = read(match, data);
    if (!told) return false;
    const isNew = match.phase !== told.phase;
    for (const { isDown, angle } of since) {
      const me = told.players[own - 1]!;
      if (isDown && !me.isPressed) me.angle = angle;
      advance(
        told,
        told.players.map((player) => (player === me ? isDown : player.isPressed)),
      );
    }
    const { phase, time, score, conceded, mouth, carried, owner, last, ball } = told;
    const here = (player: Player | null) => (player ? match.players[player.player_no - 1]! : null);
    Object.assign(match, { phase, time, score, conceded, mouth, carried, owner: here(owner), last: here(last) });
    const { x, y, ...flight } = ball;
    Object.assign(match.ball, flight);
    this.send(match.ball, { x, y }, isNew);
    for (const [i, player] of match.players.entries()) {
      const one = told.players[i]!;
      this.send(player, one, isNew);
      const { way, run_angle, speed, bump_count, spin_dir, isPressed, angle } = one;
      Object.assign(player, { way, run_angle, speed, bump_count });
      const isOwn = player.player_no === own;
      const off = Math.abs(turned(angle - player.angle + 180) - 180);
      if (!isOwn || isNew || off > APART) player.angle = angle;
      if (!isOwn || isNew) Object.assign(player, { spin_dir, isPressed });
    }
    return true;
  }

  /** Moves everything a little nearer to its correct position. Call it in each step. */
  step(): void {
    for (const [thing, gap] of this.gaps) {
      thing.x += gap.x * NEARER;
      thing.y += gap.y * NEARER;
      gap.x *= 1 - NEARER;
      gap.y *= 1 - NEARER;
    }
  }

  private send(thing: Point, { x, y }: Point, isNew: boolean): void {
    const jumps = isNew || distance(thing, { x, y }) > FAR;
    this.gaps.set(thing, jumps ? { x: 0, y: 0 } : { x: x - thing.x, y: y - thing.y });
    if (jumps) Object.assign(thing, { x, y });
  }
}
