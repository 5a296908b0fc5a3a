import { cosine, distance, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import { clamp, wrapped } from '../../../platform/numbers.ts';
import { shoot, spill } from './ball.ts';
import type { Happening, Match, Player } from './match.ts';
import { PITCH, STEP, TUNE } from './tune.ts';

export const turned = (degrees: number) => wrapped(degrees, 360);

/**
 * Moves a player, who has one button. While it is up, the player turns on the spot. While it is down, the player runs
 * straight on. When it is released, the player slows down and then turns the other way.
 */
export function control(
  match: Match,
  player: Player,
  isPressed: boolean,
  isBeat: boolean,
  happened: Happening[],
): void {
  const { speed_move: gain, speed_rotate: spin } = match.speeds;
  const begins = isPressed && !player.isPressed;
  player.isPressed = isPressed;
  if (!isPressed && player.isHeld) {
    player.bump_count = 0;
    player.spin_dir = player.spin_dir === 'right' ? 'left' : 'right';
    player.isHeld = false;
    if (match.owner === player && match.carried >= TUNE.keep) shoot(match, player, happened);
  }
  if (player.bump_count === 0 && isPressed && player.isHeld) {
    player.speed = player.speed < TUNE.topSpeed ? player.speed + gain * STEP : TUNE.topSpeed;
    player.way = player.run_angle = player.angle;
  }
  if (player.bump_count === 1) player.speed = 0;
  const slower = () => (player.speed > 2 ? Math.max(0, player.speed - gain * STEP) : 0);
  if (!isPressed) player.speed = slower();
  if (player.bump_count > 0) player.speed = slower();
  bumpIntoThings(match, player, happened);
  if (isBeat && player.bump_count > 0) player.bump_count--;
  if (begins) {
    player.speed = 0;
    player.isHeld = true;
    if (match.owner === player) match.carried = 0;
  }
  if (!isPressed) player.angle = turned(player.angle + (player.spin_dir === 'right' ? spin : -spin) * STEP);
  const { body } = TUNE;
  player.x = clamp(player.x + cosine(player.way) * player.speed * STEP, PITCH.left + body - 1, PITCH.right - body + 1);
  player.y = clamp(player.y + sine(player.way) * player.speed * STEP, PITCH.top + body - 1, PITCH.bottom - body + 1);
}

/**
 * A runner who hits a board or another player is thrown back. The runner loses the ball, and so does an opponent who is
 * hit.
 */
function bumpIntoThings(match: Match, player: Player, happened: Happening[]): void {
  const { body, bumps } = TUNE;
  const { x, y } = player;
  const isAtWall = x < PITCH.left + body || x > PITCH.right - body || y < PITCH.top + body || y > PITCH.bottom - body;
  if (isAtWall && !player.isAtWall && player.speed > 0) throwBack(match, player, happened);
  player.isAtWall = isAtWall;
  const other = match.players.find((one) => one !== player && distance(player, one) < bumps);
  if (other && !player.isNear && player.speed > 0) {
    if (match.owner === other && other.side !== player.side) spill(match, player.way);
    throwBack(match, player, happened);
  }
  player.isNear = other !== undefined;
}

function throwBack(match: Match, player: Player, happened: Happening[]): void {
  if (match.owner === player) spill(match, player.run_angle + 180);
  player.way = player.run_angle + 180;
  player.speed = TUNE.topSpeed;
  player.bump_count = 3;
  happened.push('bump');
}
