import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import { turned } from '../rules/control.ts';
import { bodyOf, KINDS } from '../rules/kinds.ts';
import type { Match } from '../rules/match.ts';

// How a match goes from the device that plays it to the others: one list of numbers.

const PHASES = ['ready', 'play', 'goal', 'over'] as const;
const OF_MATCH = 14;
const OF_PLAYER = 9;
/** Pixels and degrees: what differs more isn't drawn nearer little by little, but put right at once. */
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

const nearer = (from: number, to: number) => from + (to - from) * 0.4;

/** Follows it; `own` is this device's player, whose turn is taken as seen here. False for what can't be a match. */
export function follow(match: Match, data: unknown, own: number): boolean {
  const length = OF_MATCH + match.players.length * OF_PLAYER;
  if (!Array.isArray(data) || data.length !== length || !data.every(Number.isFinite)) return false;
  const [phase, time, blue, red, conceded, mouth, carried, owner, last, kind, x, y, vx, vy] = data as number[];
  if (!PHASES[phase!] || !KINDS[kind!]) return false;
  const isNew = match.phase !== PHASES[phase!];
  match.phase = PHASES[phase!]!;
  match.score = [blue!, red!];
  match.owner = match.players[owner! - 1] ?? null;
  match.last = match.players[last! - 1] ?? null;
  Object.assign(match, { time, conceded, mouth, carried });
  const { ball } = match;
  const jumps = isNew || distance(ball, { x: x!, y: y! }) > FAR;
  Object.assign(ball, { kind, vx, vy, ...bodyOf(kind!) });
  ball.x = jumps ? x! : nearer(ball.x, x!);
  ball.y = jumps ? y! : nearer(ball.y, y!);
  for (const [i, player] of match.players.entries()) {
    const from = OF_MATCH + i * OF_PLAYER;
    const [px, py, angle, way, run_angle, speed, spin, bump_count, isPressed] = (data as number[]).slice(
      from,
      from + OF_PLAYER,
    );
    const isFar = isNew || distance(player, { x: px!, y: py! }) > FAR;
    player.x = isFar ? px! : nearer(player.x, px!);
    player.y = isFar ? py! : nearer(player.y, py!);
    const off = Math.abs(turned(angle! - player.angle + 180) - 180);
    const isOwn = player.player_no === own;
    if (!isOwn || isNew || off > APART) player.angle = angle!;
    if (isOwn && !isNew && bump_count === 0 && player.bump_count === 0) continue;
    Object.assign(player, { way, run_angle, speed, bump_count });
    if (!isOwn || isNew) Object.assign(player, { spin_dir: spin === 1 ? 'right' : 'left', isPressed: isPressed === 1 });
  }
  return true;
}
