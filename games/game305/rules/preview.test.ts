import { expect, test } from 'vitest';
import { previewThrow } from './preview.ts';
import { countOf, startMatch } from './test-match.fixture.ts';
import { throwForce } from './throw.ts';

test('the preview of a throw has the same path and the same result as the throw', () => {
  let baskets = 0;
  for (let dx = -12; dx <= 12; dx += 0.5) {
    const { ball, board, settings, log, play, match, swipe } = startMatch();
    const force = throwForce({ x: 0, y: 0 }, { x: dx, y: -300 }, settings)!;
    const { scores, path } = previewThrow(force, { x: ball.getX(), y: ball.getY() }, board, settings);
    play(dx, -300);
    expect(countOf(log, 'basketScored')).toBe(scores ? 1 : 0);
    baskets += Number(scores);

    swipe(dx, -300);
    match.update(33);
    match.update(33);
    expect([ball.getX(), ball.getY()]).toEqual([path[3]!.x, path[3]!.y]);
  }
  expect(baskets).toBeGreaterThan(10);
});

/** Finds the swipe that brings the guide's mark closest to the rim, as a player does who watches only these two. */
function aimByMark({ ball, board, settings }: ReturnType<typeof startMatch>): number {
  const miss = (dx: number) => {
    const force = throwForce({ x: 0, y: 0 }, { x: dx, y: -400 }, settings)!;
    const { path, rim } = previewThrow(force, { x: ball.getX(), y: ball.getY() }, board, settings);
    return rim ? Math.abs(path[rim.step]!.x - rim.at.x) : Infinity;
  };
  const swipes = Array.from({ length: 301 }, (_, i) => i - 150);
  return swipes.reduce((best, dx) => (miss(dx) < miss(best) ? dx : best));
}

test.each([
  ["doesn't move", 99],
  ['moves', 0],
])('a player who brings the mark over the rim scores from every starting point, while the board %s', (_, limit) => {
  const tuning = {
    random_ball_start_limit: 0,
    random_bonus_occurrency: -1,
    board_horizontal_movement_limit: limit,
    board_vertical_movement_limit: limit,
  };
  for (let start = 0; start < 1; start += 0.07) {
    const match = startMatch(tuning, () => start);
    match.play(300, -300);
    match.wait(start * 20_000);
    match.play(aimByMark(match), -400);
    expect(countOf(match.log, 'basketScored'), `from ${match.ball.getX()}`).toBe(1);
  }
});
