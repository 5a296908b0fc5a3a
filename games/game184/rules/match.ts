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
  /** Directions in degrees: where the player looks, where they move, and where they last ran. */
  angle: number;
  way: number;
  run_angle: number;
  speed: number;
  /** Whether the computer controls this player. `cpu_rival`: whether it replaces a person on another device. */
  is_cpu: boolean;
  cpu_rival: boolean;
  /** The player's kit: 1 blue, 2 red. */
  anim_suffix: 1 | 2;
  /** Direction in which the player turns. 'right' is clockwise. */
  spin_dir: 'right' | 'left';
  /** Counts down after a bump. The player can run again at 0. */
  bump_count: number;
  /** Whether the player's button is down, and whether this press makes the player run. */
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
  /** Speed relative to the first ball. */
  pace: number;
}

export type Happening =
  'whistle' | 'take' | 'steal' | 'shot' | 'push' | 'bump' | 'wall' | 'post' | 'block' | 'wider' | 'goal' | 'over';

/** Speeds that the page sets for all matches. */
interface Speeds {
  speed_rotate: number;
  speed_move: number;
}

export interface Match {
  players: Player[];
  ball: Ball;
  owner: Player | null;
  /** Pixels that the owner has run with the ball, and seconds that the owner has turned on the spot with it. */
  carried: number;
  idle: number;
  /** Seconds until the ball can be stolen again. */
  safe: number;
  /** The player who had the ball last, and seconds until that player can take it again. */
  last: Player | null;
  lastOff: number;
  phase: 'ready' | 'play' | 'goal' | 'over';
  /** Seconds since the phase began. */
  time: number;
  /** Counts up to 0.2 seconds. Then every `bump_count` decreases by 1. */
  beat: number;
  score: [blue: number, red: number];
  /** The side that conceded the last goal: 1 blue, −1 red. */
  conceded: number;
  /** Half the current height of both goals. */
  mouth: number;
  /** Whether this match follows the match on another device, which decides about phases and goals. */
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
 * Prepares a kick-off. All players look in the same random direction, mirrored for red, so that nobody can learn the
 * first press by heart. The side that conceded the last goal starts a little nearer to the ball.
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

/** Advances the match by one step. `pressed` contains for each player whether the button is down. */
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
  // A fast ball moves in several small parts, so that it can't pass through a player.
  const parts = Math.ceil(match.ball.pace);
  for (let i = 0; i < parts; i++) {
    if (!match.owner) roll(match, (STEP * match.ball.pace) / parts, happened);
    if (match.phase !== 'play') continue;
    touches(match, happened);
    if (!match.isEcho) inGoal(match, happened);
  }
  return happened;
}

/**
 * Starts play, the next kick-off and the end of the match, and widens the goals. Returns true if nobody moves in this
 * step.
 */
function referee(match: Match, happened: Happening[]): boolean {
  const isDecided = Math.max(...match.score) >= TUNE.goals;
  if (match.phase === 'ready' && match.time >= TUNE.ready) {
    match.phase = 'play';
    match.time = 0;
    // The page may have changed the ball.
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
