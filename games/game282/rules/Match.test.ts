import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { TestMatch, TICK } from './test-match.fixture.ts';
import { PAGE_TUNING } from './tuning.ts';

const round = (value: number) => Math.round(value * 1000) / 1000;
/** Always the middle of a random range, so that kicks have no random angle. */
const even = () => 0.5;
const middleOf = (match: TestMatch, side: 0 | 1, role: number, figure = 0) =>
  [match._aPlayer1Stick, match._aPlayer2Stick][side]![role]!.getEdges()[figure]!.getModel().m_pCenter();

test('a kick-off sends the ball up the field, slightly to the left or right, and works only once', () => {
  const random = seeded('kick-off');
  const ways = new Set<boolean>();
  for (let i = 0; i < 30; i++) {
    const match = new TestMatch({ random });
    match.onMouseDown();
    const force = match._oBall.vCurForce();
    const [x, y] = [force.getX(), force.getY()];
    match.onMouseDown();
    expect([force.getX(), force.getY()]).toEqual([x, y]);
    expect(force.length()).toBeCloseTo(1.5);
    expect(Math.abs(x / y)).toBeGreaterThan(0.049);
    expect(Math.abs(x / y)).toBeLessThan(0.101);
    expect(y).toBeLessThan(0);
    ways.add(x > 0);
  }
  expect(ways.size).toBe(2);
});

test.each([
  ['blue, with its middle', 0, 0, [4.6, 0]],
  ['blue, with its lower end', 0, 19.5, [1.992, -1.15]],
  ['blue, with its upper end', 0, -19.5, [1.992, 1.15]],
  ['red, with its middle', 1, 0, [-4.6, 0]],
  ['red, with its lower end', 1, 19.5, [-1.992, -1.15]],
  ['red, with its upper end', 1, -19.5, [-1.992, 1.15]],
] as const)('a figure kicks towards the goal that it attacks: %s', (_, side, below, force) => {
  const match = new TestMatch({ random: even });
  const middle = middleOf(match, side, 0);
  const ball = match.send(middle.getX() + (side ? -20 : 20), middle.getY() + below, 0, 0);
  match.collideBallWithPlayer(ball, side ? match._aPlayer2Stick : match._aPlayer1Stick);
  const given = ball.vCurForce();
  expect([round(given.getX()), round(given.getY()) + 0]).toEqual(force);
});

test('figures kick in front of their rods, on the side of the goal that they attack', () => {
  const { _aPlayer1Stick: blue, _aPlayer2Stick: red } = new TestMatch();
  const ahead = (sticks: typeof blue) =>
    sticks.map((stick) => stick.getEdges()[0]!.getModel().m_pCenter().getX() - stick.getX());
  expect([ahead(blue), ahead(red)]).toEqual([
    [15, 15, 15, 15],
    [-15, -15, -15, -15],
  ]);
});

test('a weak computer ignores a ball beside its figure, but not if nobody touches the ball for a while', () => {
  const match = new TestMatch({ level: { points_to_win: 3, cpu_speed_sticks: 4 } });
  const keeper = middleOf(match, 1, 0);
  const from = keeper.getY();
  match.send(keeper.getX() - 60, from + 50, 0, 0);
  match.play(2.5);
  expect(keeper.getY()).toBe(from);
  match.play(1.5);
  expect(keeper.getY()).toBeGreaterThan(from + 20);
});

test('rods gain speed, glide to rest and stop at their limits, and their figures move with them', () => {
  const match = new TestMatch();
  match.send(960, 506, 0, 0);
  const keeper = middleOf(match, 0, 0);
  const others = middleOf(match, 0, 2, 3);
  const [from, fromOthers] = [keeper.getY(), others.getY()];
  match.setBooleanUp1(true);
  match.play(TICK);
  expect(from - keeper.getY()).toBeCloseTo(1.91);
  match.play(2);
  expect([from - keeper.getY(), fromOthers - others.getY()].map(round)).toEqual([130, 35]);
  match.setBooleanUp1(false);
  match.setBooleanDown1(true);
  match.play(TICK);
  expect(130 - (from - keeper.getY())).toBeCloseTo(1.91);
  match.play(0.4);
  match.setBooleanDown1(false);
  // The rod still glides while the match is paused.
  match.setPause(true);
  const letGoAt = keeper.getY();
  match.play(3);
  expect(keeper.getY() - letGoAt).toBeGreaterThan(50);
  expect(keeper.getY() - from).toBeLessThanOrEqual(130);
});

test('two players steer their own rods, and the arrow keys do nothing against the computer', () => {
  const two = new TestMatch();
  two.send(960, 506, 0, 0);
  two.setBooleanDown2(true);
  const [blue, red] = [middleOf(two, 0, 1), middleOf(two, 1, 1)];
  const [blueFrom, redFrom] = [blue.getY(), red.getY()];
  two.play(0.2);
  expect(blue.getY()).toBe(blueFrom);
  expect(red.getY()).toBeGreaterThan(redFrom + 5);

  const one = new TestMatch({ level: PAGE_TUNING.levels[0] });
  // The ball is at the height of the computer's keeper, so the computer has no reason to move.
  one.send(1500, middleOf(one, 1, 0).getY(), 0, 0);
  one.setBooleanDown2(true);
  const keeper = middleOf(one, 1, 0).getY();
  one.play(0.2);
  expect(middleOf(one, 1, 0).getY()).toBe(keeper);
});

test.each([
  ['the keeper up', 1500, 0, 400],
  ['the keeper down', 1500, 0, 600],
  ['a defender', 1300, 1, 300],
  ['a midfielder', 1000, 2, 450],
  ['a distant striker', 400, 3, 540],
])('the computer moves %s to the height of the ball at x %i', (_, x, role, y) => {
  const match = new TestMatch({ level: PAGE_TUNING.levels.at(-1) });
  match.send(x, y, 0, 0);
  match.play(4);
  const ways = match._aPlayer2Stick[role]!.getEdges().map((edge) => Math.abs(edge.getModel().m_pCenter().getY() - y));
  expect(Math.min(...ways)).toBeLessThan(42);
});

test('a ball in play gets slower but never stops, and leaves the table only through a goal', () => {
  const random = seeded('walls');
  const match = new TestMatch({ random });
  match._bGoalCheck = false;
  match._aHalfLeftSticks = match._aHalfRightSticks = [];
  for (let shot = 0; shot < 300; shot++) {
    const angle = random() * 2 * Math.PI;
    const ball = match.send(960, 506, 4.6 * Math.cos(angle), 4.6 * Math.sin(angle));
    for (let tick = 0; tick < 120; tick++) {
      match.play(TICK);
      const [x, y] = [ball.getX(), ball.getY()];
      if (x < 309 || x > 1608) {
        expect(y).toBeGreaterThan(355);
        expect(y).toBeLessThan(644);
        break;
      }
      expect(y).toBeGreaterThan(210);
      expect(y).toBeLessThan(798);
    }
  }
  const slow = match.send(960, 506, 1, 0);
  match.play(20);
  expect(slow.vCurForce().length()).toBeGreaterThan(0.28);
});

test('after a goal the match waits for the next kick-off, and the last goal ends the match', () => {
  const match = new TestMatch({ level: { points_to_win: 2, cpu_speed_sticks: 5 } });
  match.log.length = 0;
  match.send(1619, 500, 0, 0);
  match.play(1.9);
  expect([match._bBallSpin, match._bInputUpdate]).toEqual([false, false]);
  match.play(0.2);
  expect([match._bBallSpin, match._oBall.getX(), match._oBall.getY()]).toEqual([true, 960, 770]);
  match.send(298, 500, 0, 0);
  match.play(2.4);
  expect(match._bBallSpin).toBe(false);
  match.play(0.2);
  match.send(1619, 500, 0, 0);
  match.play(2.4);
  expect(match._bInputUpdate).toBe(true);
  match.play(5);
  const steps = match.log.filter((entry) => entry !== 'wall');
  expect(steps).toEqual(['goal 0', 'awaited', 'goal 1', 'awaited', 'goal 0', 'won 0', 'over 0 150']);
});
