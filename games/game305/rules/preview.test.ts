import { expect, test } from 'vitest';
import { previewThrow } from './preview.ts';
import { countOf, startMatch } from './test-match.fixture.ts';
import { throwForce } from './throw.ts';

test('the preview of a throw knows how it ends, and follows the ball', () => {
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
