/*
 * These tests play whole throws through the rules and compare the order of reported events, the
 * points, the lives and the board's position with fixed values. A match from the fixture takes
 * swipes, passes time and writes each event as a line of text into a log. Settings and the random
 * source are replaced where a test needs a certain turn to come out the same way each time.
 */
import { expect, test } from 'vitest';
import { countOf, startMatch } from './test-match.fixture.ts';

const UP = [0, -300] as const;
const MISS = [200, -300] as const;

test('a swipe of at least 100 px throws the ball, and only its direction counts', () => {
  const forceOf = (dx: number, dy: number) => {
    const { match, ball, swipe } = startMatch();
    swipe(dx, dy);
    const force = ball.vCurForce();
    return match.isLaunched() ? [force.getX(), force.getY(), force.getZ()].map((n) => +n.toFixed(2)) : 'no throw';
  };
  expect(forceOf(0, -99.9)).toBe('no throw');
  expect(forceOf(0, -100)).toEqual([0, -37, 0.37]);
  // The sideways and upward parts are the same as for 100 px. Only the part away from the viewer
  // gets smaller with the longer swipe.
  expect(forceOf(0, -300)).toEqual([0, -37, 0.12]);
  expect(forceOf(0, 300)).toEqual([0, -26.16, 26.16]);
  expect(forceOf(400, -20)).toEqual([35.15, -37, 37]);
  expect(forceOf(-400, 20)).toEqual([-35.15, -37, 37]);
});

test('a straight throw rises, falls through the hoop and touches nothing', () => {
  const { ball, log, play, match } = startMatch();
  play(...UP);
  // The score is reported while the ball is still falling. The last two lines come only when it
  // has dropped below its resting height.
  expect(log).toEqual([
    'ballThrown',
    'ballRisen',
    'basketScored true',
    'pointsAdded 2 false',
    'newBestScore true',
    'scoreBonusHidden',
    'turnStarted',
  ]);
  expect(match.getLives()).toBe(3);
  expect([ball.getX(), ball.getY(), ball.getScale()]).toEqual([384, 1050, 1]);
});

test('the third perfect shot in a row and all further ones score double, until the ball touches the hoop', () => {
  // These limits keep ball and board in place, so that the same swipe scores in each turn.
  const { log, play, scores } = startMatch({ random_ball_start_limit: 99, board_horizontal_movement_limit: 99 });
  for (let i = 0; i < 3; i++) play(...UP);
  // This throw touches the hoop, so the basket is worth 1 instead of 2. The bonus from the shots
  // before still doubles it to 2.
  play(4, -300);
  expect(log.filter((line) => line.startsWith('points'))).toEqual([
    'pointsAdded 2 false',
    'pointsAdded 2 false',
    'pointsAdded 4 false',
    'pointsAdded 2 false',
  ]);
  expect(log.at(-2)).toBe('scoreBonusHidden');
  expect(countOf(log, 'scoreBonusShown')).toBe(2);
  expect(countOf(log, 'newBestScore true')).toBe(1);
  expect(scores.s_iBestScore).toBe(10);
});

test('three misses end the game once, and its score is added to the total', () => {
  const { log, play, scores, match, swipe, wait } = startMatch();
  scores.s_iTotalScore = 40;
  play(...UP);
  play(...MISS);
  // A downward swipe also throws the ball, but too weakly to score, so it costs a life.
  play(0, 300);
  expect(match.getLives()).toBe(1);
  play(...MISS);
  expect(log.slice(-3)).toEqual(['scoreBonusHidden', 'lifeLost', 'gameEnded 2']);
  expect(scores.s_iTotalScore).toBe(42);
  // The question about leaving the game starts play again when it closes. That must not revive a finished game.
  match._bStartGame = true;
  swipe(...UP);
  wait(3000);
  expect(countOf(log, 'gameEnded')).toBe(1);
});

test('a throw made before the ball has arrived at its starting point waits for the ball and costs no life', () => {
  // With a limit of 0 every new starting point is random, and a draw of 0.5 puts it exactly in the
  // middle, from where a straight throw scores.
  const { log, ball, match, wait, play, swipe } = startMatch({ random_ball_start_limit: 0 }, () => 0.5);
  play(...MISS);
  swipe(...MISS);
  while (!ball.isStopped()) match.update(33);
  expect(match.getLives()).toBe(1);
  swipe(...UP);
  // The ball needs 250 ms to reach its starting point, so after 200 ms it must still be at rest.
  wait(200);
  expect(ball.isStopped()).toBe(true);
  wait(4000);
  expect(countOf(log, 'basketScored')).toBe(1);
  expect(match.getLives()).toBe(1);
});

test('the board starts to move in the turn after the score reaches the limit, and later also up and down', () => {
  const { board, match, play, wait } = startMatch({
    ball_points: 5,
    random_ball_start_limit: 99,
    board_vertical_movement_limit: 10,
  });
  match.press({ x: 384, y: 1050 });
  match.drag({ x: 384, y: 700 });
  match.release();
  wait(1100);
  expect(match.getScore()).toBe(10);
  // The score has reached the limit, but the board is checked only when the next turn is set up.
  expect(board.isUpdate()).toBe(false);
  wait(500);
  expect(board.isUpdate()).toBe(true);
  expect(board.getY()).toBe(500);
  expect(board.getX()).toBeGreaterThan(384);
  wait(2600);
  const legs: number[][] = [];
  for (let leg = 0; leg < 8; leg++) {
    legs.push([board.getX(), board.getY()].map((n) => Math.round(n / 50) * 50));
    wait(3000);
  }
  expect(legs.map(([x]) => x)).toEqual([550, 400, 250, 400, 550, 400, 250, 400]);
  // The first leg stays at 500, since it began before the vertical movement was switched on. The
  // later legs also go up and down.
  expect(legs.map(([, y]) => y)).toEqual([500, 500, 400, 500, 400, 500, 600, 500]);
  expect(board.getBasketTop().getPointA().getX()).toBeCloseTo(board.getX() - 60);
  for (let i = 0; i < 3; i++) play(...MISS);
  expect(board.isUpdate()).toBe(false);
});

test.each([
  ['the random number 30 places a star', 0.301, 1],
  ['the random number 31 places no star', 0.311, 0],
])('%s, and only a falling ball collects stars', (_, draw, stars) => {
  const { log, play, match } = startMatch({}, () => draw);
  play(...UP);
  play(...UP);
  // The star brings 5 and not 10 points, because it is taken before the second perfect basket
  // switches the bonus on.
  expect(countOf(log, 'pointsAdded 5 true')).toBe(stars);
  if (stars) expect(log.indexOf('starCollected')).toBeGreaterThan(log.lastIndexOf('ballRisen'));
  expect(match.getScore()).toBe(4 + 5 * stars);
});
