import { cosine, distance, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { Happening, Match, Player } from './match.ts';
import { PITCH, STEP, TUNE } from './tune.ts';

/** Force of a shot at this moment, from 0 to 1. */
export const forceOf = ({ carried }: Match) => clamp((carried - TUNE.keep) / (TUNE.full - TUNE.keep), 0, 1);

function free(match: Match, way: number, speed: number, off: number): void {
  match.last = match.owner;
  match.lastOff = off;
  match.owner = null;
  match.ball.vx = cosine(way) * speed;
  match.ball.vy = sine(way) * speed;
}

/** The ball springs loose from its owner after a bump, roughly in the direction `way`. */
export function spill(match: Match, way: number): void {
  free(match, way + (match.random() - 0.5) * 120, 90, 0.15);
}

export function shoot(match: Match, player: Player, happened: Happening[]): void {
  free(match, player.run_angle, TUNE.softShot + (TUNE.hardShot - TUNE.softShot) * forceOf(match), 0.3);
  happened.push('shot');
}

/** The ball stays at its owner's feet, and turns with the owner. */
export function carry(match: Match, player: Player, happened: Happening[]): void {
  const { ball } = match;
  const reach = TUNE.body + ball.radius;
  const pull = Math.min(1, 16 * STEP);
  const along = player.speed * STEP * (1 - pull);
  ball.x += (player.x + cosine(player.angle) * reach - ball.x) * pull + cosine(player.way) * along;
  ball.y += (player.y + sine(player.angle) * reach - ball.y) * pull + sine(player.way) * along;
  ball.y = clamp(ball.y, PITCH.top + ball.radius, PITCH.bottom - ball.radius);
  if (Math.abs(ball.y - PITCH.y) > match.mouth - ball.radius / 2)
    ball.x = clamp(ball.x, PITCH.left + ball.radius, PITCH.right - ball.radius);
  ball.vx = ball.vy = 0;
  if (player.isPressed) match.carried += player.speed * STEP;
  else match.idle += STEP;
  const runsAway = match.carried > TUNE.lose && player.isPressed;
  if (!runsAway && match.idle <= TUNE.idle) return;
  free(match, player.angle, runsAway ? TUNE.push : 70, runsAway ? 0.3 : 0.5);
  happened.push('push');
}

export function roll(match: Match, seconds: number, happened: Happening[]): void {
  const { ball, mouth } = match;
  const speed = Math.hypot(ball.vx, ball.vy);
  const slower = speed ? Math.max(0, speed - TUNE.drag * seconds) / speed : 0;
  ball.vx *= slower;
  ball.vy *= slower;
  ball.x += ball.vx * seconds;
  ball.y += ball.vy * seconds;
  const { radius: r } = ball;
  const off = Math.abs(ball.y - PITCH.y);
  if (match.phase === 'goal') {
    // The net stops the ball.
    ball.x = clamp(ball.x, PITCH.left - 15 + r, PITCH.right + 15 - r);
    ball.y = clamp(ball.y, PITCH.y - mouth + r, PITCH.y + mouth - r);
  } else if ((ball.x < PITCH.left + r || ball.x > PITCH.right - r) && off > mouth - r / 2) {
    const isRight = ball.x > PITCH.x;
    ball.x = isRight ? PITCH.right - r : PITCH.left + r;
    ball.vx = Math.abs(ball.vx) * TUNE.wall * (isRight ? -1 : 1);
    happened.push(off < mouth + r ? 'post' : 'wall');
  }
  if (ball.y >= PITCH.top + r && ball.y <= PITCH.bottom - r) return;
  const isLow = ball.y > PITCH.y;
  ball.y = isLow ? PITCH.bottom - r : PITCH.top + r;
  ball.vy = Math.abs(ball.vy) * TUNE.wall * (isLow ? -1 : 1);
  happened.push('wall');
}

/** A player who touches the ball takes it or steals it. A fast ball bounces off. */
export function touches(match: Match, happened: Happening[]): void {
  const { ball } = match;
  for (const player of match.players) {
    const gap = distance(player, ball);
    const reach = TUNE.body + ball.radius + 0.5 + (player.isPressed ? 0 : TUNE.sweep);
    if (player === match.owner || gap > reach || (player === match.last && match.lastOff > 0)) continue;
    if (match.owner) {
      if (match.owner.side === player.side || match.safe > 0) continue;
      if (player.bump_count > 0 || !player.isPressed || player.speed < 20) continue;
      match.safe = TUNE.safe;
      happened.push('steal');
    } else if (Math.hypot(ball.vx, ball.vy) * ball.pace > TUNE.trap || player.bump_count > 0) {
      bounceOff(match, player, gap, happened);
      continue;
    } else happened.push('take');
    match.owner = player;
    match.carried = match.idle = 0;
  }
}

function bounceOff({ ball }: Match, player: Player, gap: number, happened: Happening[]): void {
  const nx = (ball.x - player.x) / (gap || 1);
  const ny = (ball.y - player.y) / (gap || 1);
  const into = ball.vx * nx + ball.vy * ny;
  if (into >= 0) return;
  ball.vx = (ball.vx - 2 * into * nx) * TUNE.block;
  ball.vy = (ball.vy - 2 * into * ny) * TUNE.block;
  happened.push('block');
}

export function inGoal(match: Match, happened: Happening[]): void {
  const { ball } = match;
  const isRight = ball.x > PITCH.right + ball.radius / 2;
  if (!isRight && ball.x > PITCH.left - ball.radius / 2) return;
  match.score[isRight ? 0 : 1]++;
  match.conceded = isRight ? -1 : 1;
  if (match.owner) free(match, isRight ? 0 : 180, 60, 9);
  match.phase = 'goal';
  match.time = 0;
  happened.push('goal');
}
