import type { Random } from '../../../platform/random.ts';
import { carry, inGoal, roll, touches } from './ball.ts';
import { control } from './control.ts';
import { bodyOf } from './kinds.ts';
import { PITCH, STEP, TUNE } from './tune.ts';

export interface Player {
  player_no: number;
  /** 1 plays to the right (blue), −1 to the left (red). */
  side: 1 | -1;
  x: number;
  y: number;
  /** Degrees: where he looks, where he moves, and where he last ran. */
  angle: number;
  way: number;
  run_angle: number;
  speed: number;
  /** The computer presses for him; `cpu_rival` where he stands in for somebody on another device. */
  is_cpu: boolean;
  cpu_rival: boolean;
  /** His kit: 1 blue, 2 red. */
  anim_suffix: 1 | 2;
  /** Clockwise or not. */
  spin_dir: 'right' | 'left';
  /** Counts down after a bump. */
  bump_count: number;
  /** Whether his button is down, and whether that press counts. */
  isPressed: boolean;
  isHeld: boolean;
  isAtWall: boolean;
  isNear: boolean;
}

export interface Ball {
  x: number;
  y: number;
  vx: number;
  vy: number;
  kind: number;
  radius: number;
  /** How many times as fast as others it flies. */
  pace: number;
}

export type Happening =
  'whistle' | 'take' | 'steal' | 'shot' | 'push' | 'bump' | 'wall' | 'post' | 'block' | 'wider' | 'goal' | 'over';

/** What the page sets for all matches. */
interface Speeds {
  speed_rotate: number;
  speed_move: number;
}

export interface Match {
  players: Player[];
  ball: Ball;
  owner: Player | null;
  /** How far the owner has run with the ball, and how long he has turned on the spot with it. */
  carried: number;
  idle: number;
  safe: number;
  /** Who had it last, and for how long he can't take it back. */
  last: Player | null;
  lastOff: number;
  phase: 'ready' | 'play' | 'goal' | 'over';
  /** In this phase. */
  time: number;
  beat: number;
  score: [blue: number, red: number];
  /** The side that let the last goal in. */
  conceded: number;
  /** Half the height of both goals now. */
  mouth: number;
  /** Follows the match on another device, which decides about phases and goals. */
  isEcho: boolean;
  readonly speeds: Speeds;
  readonly random: Random;
}

export function newMatch(random: Random, speeds: Speeds, count = 2, kind = 0): Match {
  const players = Array.from({ length: count }, (_, i): Player => {
    return {
      player_no: i + 1,
      side: i % 2 ? -1 : 1,
      x: 0,
      y: 0,
      angle: 0,
      way: 0,
      run_angle: 0,
      speed: 0,
      is_cpu: false,
      cpu_rival: false,
      anim_suffix: i % 2 ? 2 : 1,
      spin_dir: 'right',
      bump_count: 0,
      isPressed: false,
      isHeld: false,
      isAtWall: false,
      isNear: false,
    };
  });
  const match: Match = {
    players,
    ball: { x: 0, y: 0, vx: 0, vy: 0, kind, ...bodyOf(kind) },
    owner: null,
    carried: 0,
    idle: 0,
    safe: 0,
    last: null,
    lastOff: 0,
    phase: 'ready',
    time: 0,
    beat: 0,
    score: [0, 0],
    conceded: 0,
    mouth: PITCH.mouth,
    isEcho: false,
    speeds,
    random,
  };
  kickOff(match);
  return match;
}

/**
 * All look in the same chance direction, mirrored, so that no first press can be learnt by heart. Whoever let the goal in
 * stands a little nearer to the ball.
 */
export function kickOff(match: Match): void {
  const { players, ball, conceded, random } = match;
  const start = random() * 360;
  for (const player of players) {
    const { side, player_no } = player;
    const isSecond = player_no > 2;
    const back = isSecond ? TUNE.farBack : TUNE.back - (conceded === side ? 6 : 0);
    player.x = PITCH.x - side * back;
    player.y = PITCH.y + (players.length === 2 ? 0 : (isSecond ? -26 : 26) * side);
    player.angle = (side > 0 ? start : start + 180) % 360;
    player.spin_dir = 'right';
    player.speed = player.bump_count = 0;
    player.isHeld = player.isPressed = player.isAtWall = player.isNear = false;
  }
  Object.assign(ball, { x: PITCH.x, y: PITCH.y, vx: 0, vy: 0 });
  match.owner = match.last = null;
  match.phase = 'ready';
  match.time = match.safe = 0;
  match.mouth = PITCH.mouth;
}

/** One step. `pressed` tells for each player whether his button is down. */
export function advance(match: Match, pressed: readonly boolean[]): Happening[] {
  const happened: Happening[] = [];
  match.time += STEP;
  if (!match.isEcho && referee(match, happened)) return happened;
  if (match.phase === 'ready' || match.phase === 'over') return happened;
  match.beat += STEP;
  const isBeat = match.beat >= 0.2;
  if (isBeat) match.beat -= 0.2;
  for (const [i, player] of match.players.entries())
    control(match, player, match.phase === 'play' && pressed[i] === true, isBeat, happened);
  match.lastOff -= STEP;
  match.safe -= STEP;
  if (match.owner) carry(match, match.owner, happened);
  // A fast ball moves in small parts: it passes through nobody.
  const parts = Math.ceil(match.ball.pace);
  for (let i = 0; i < parts; i++) {
    if (!match.owner) roll(match, (STEP * match.ball.pace) / parts, happened);
    if (match.phase !== 'play') continue;
    touches(match, happened);
    if (!match.isEcho) inGoal(match, happened);
  }
  return happened;
}

/** Whistles, lets cheer, and ends the match. True if nobody moves in this step. */
function referee(match: Match, happened: Happening[]): boolean {
  const isDecided = Math.max(...match.score) >= TUNE.goals;
  if (match.phase === 'ready' && match.time >= TUNE.ready) {
    match.phase = 'play';
    match.time = 0;
    // The page may have taken another ball.
    Object.assign(match.ball, bodyOf(match.ball.kind));
    happened.push('whistle');
  }
  if (isDecided && (match.phase === 'play' || (match.phase === 'goal' && match.time >= TUNE.show))) {
    match.phase = 'over';
    match.time = 0;
    happened.push('over');
    return true;
  }
  if (match.phase === 'goal' && match.time >= TUNE.show) {
    kickOff(match);
    return true;
  }
  const patience = match.players.length > 2 ? TUNE.widenTeams : TUNE.widen;
  if (match.phase === 'play' && match.time > patience && match.mouth < PITCH.wide) {
    match.mouth = PITCH.wide;
    happened.push('wider');
  }
  return false;
}
