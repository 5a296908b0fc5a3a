import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';

/** A boosted match with a resting ball in the middle. Player 1 touched it last, or no player if `touched` is false. */
function start(touched = true) {
  const match = new TestMatch({ boosted: true });
  const ball = match.send(560, 700, 0, 0);
  if (touched) ball.setUserData({ color: 0 });
  const take = (kind: number) => {
    match.lay(kind, 560, 700);
    match.play(TICK);
  };
  const width = () => match._aPlayersStick.map((stick) => stick.getEdges()[0]!.getModel().getLength());
  return { match, ball, take, width, rules: match.rules };
}

test('power-ups appear every 10 to 15 s and fade after 7 s, but never appear in a classic match', () => {
  const match = new TestMatch({ boosted: true, random: seeded('tokens') });
  match.send(560, 20, 0, 0);
  match._bGoalCheck = false;
  match.play(9900);
  expect(match.log).toEqual([]);
  match.play(5100, () => match._oPowerUP !== null);
  match.play(7000);
  expect(match._oPowerUP).not.toBeNull();
  match.play(600);
  expect(match._oPowerUP).toBeNull();
  match.play(300_000);
  const kinds = match.log.filter((line) => line.startsWith('token'));
  expect(new Set(kinds).size).toBe(5);

  const classic = new TestMatch();
  classic.send(560, 20, 0, 0);
  classic._bGoalCheck = false;
  classic.play(30_000);
  expect(classic.log).toEqual([]);
});

test('power-ups change the size of a paddle step by step, and the next kick-off resets it', () => {
  const { match, take, width, rules, ball } = start();
  const widths = [rules.LARGE_BONUS, rules.LARGE_BONUS, rules.SHORT_MALUS, rules.SHORT_MALUS, rules.SHORT_MALUS].map(
    (kind) => {
      take(kind);
      return width()[0];
    },
  );
  expect(widths).toEqual([180, 180, 140, 100, 100]);
  ball.setUserData({ color: 1 });
  take(rules.LARGE_BONUS);
  expect(width()).toEqual([100, 180]);
  match.send(560, -10, 0, 0);
  match.play(1700);
  expect(width()).toEqual([140, 140]);
});

test("super shots end 6 s after the last power-up of their kind, and don't change the speed of other hits", () => {
  const { match, take, ball, rules } = start();
  const [one] = match._aPlayersStick;
  take(rules.SUPER_SHOT);
  take(rules.LARGE_BONUS);
  expect(one!._iCurrentFrame).toBe(5);
  match.play(3000);
  take(rules.SUPER_SHOT);
  match.play(5500);
  const before = match._iProgressiveBallVelocity;
  match.collideBallWithPlayer(match.send(560, 1250, 0, 1), [one!]);
  expect([ball.vCurForce().length(), match._iProgressiveBallVelocity]).toEqual([4, before]);
  match.send(560, 700, 0, 0);
  match.play(600);
  expect([one!._iCurrentFrame, one!.getStrongShotPowerUP()]).toEqual([2, false]);
});

test('a crazy ball weaves for 6 s, even after a second power-up, and then never flies almost horizontally', () => {
  const { match, take, ball, rules } = start();
  take(rules.CRAZY_BALL);
  ball.vCurForce().set(0, -0.01);
  const turns: number[] = [];
  for (let tick = 0; tick < 60; tick++) {
    match.play(TICK);
    turns.push(Math.round((Math.atan2(ball.vCurForce().getX(), -ball.vCurForce().getY()) * 180) / Math.PI));
  }
  expect([Math.max(...turns), Math.min(...turns)]).toEqual([40, -40]);
  ball.vCurForce().set(0, 0);
  ball.vPos().set(560, 700);
  match.play(TICK);
  take(rules.CRAZY_BALL);
  match.play(3800);
  expect(match._bCrazyBall).toBe(true);
  ball.vCurForce().set(-1, 0);
  match.play(200);
  expect(match._bCrazyBall).toBe(false);
  const [x, y] = [ball.vCurForce().getX(), ball.vCurForce().getY()];
  expect([Math.hypot(x, y), Math.abs(y / x)]).toEqual([expect.closeTo(1), expect.closeTo(0.5)]);
});

test('a ball that no player has touched gives no player its power-ups, but can still be doubled', () => {
  const { match, take, width, rules, ball } = start(false);
  for (const kind of [rules.LARGE_BONUS, rules.SHORT_MALUS, rules.SUPER_SHOT]) take(kind);
  expect(width()).toEqual([140, 140]);
  ball.vCurForce().set(0, 0.1);
  take(rules.DOUBLE_BALLS);
  expect(match._aBall[1]!.vCurForce().getY()).toBe(-0.1);
  expect(match.log.filter((line) => line.startsWith('taken'))).toEqual([
    'taken 0 2',
    'taken 1 2',
    'taken 2 2',
    'taken 3 2',
  ]);
});

test('a boosted match without any kind of power-up works like a classic one', () => {
  const none = {
    large_bonus_occurrences: 0,
    short_malus_occurrences: 0,
    super_shots_occurrences: 0,
    double_balls_occurrences: 0,
    crazy_ball_occurrences: 0,
  };
  const match = new TestMatch({ boosted: true, tuning: none });
  match.send(560, 20, 0, 0);
  match._bGoalCheck = false;
  match.play(40_000);
  expect(match.log).toEqual([]);
});
