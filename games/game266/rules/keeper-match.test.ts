import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { HOME, type Point } from './goal.ts';
import { type Happening, KeeperMatch } from './keeper-match.ts';

const STEP = 1 / 60;
type Hand = (match: KeeperMatch) => Point;

function begin(round = 0, seed = 'keeper') {
  const score = { tempResultPlayer: 0, tempResultCPU: 0, savesMade: 0, totalPointsInTheCup: 0 };
  return { score, match: new KeeperMatch({ round, strength: 65, random: seeded(seed), score }) };
}

/** Plays until one of these events happens. Returns all events. */
function until(match: KeeperMatch, ends: readonly Happening[], hand: Hand, wantsMarker = true): Happening[] {
  const news: Happening[] = [];
  for (let i = 0; i < 60 * 300 && !news.some((one) => ends.includes(one)); i++)
    news.push(...match.step(STEP, hand(match), wantsMarker));
  return news;
}
const OVER = ['save', 'catch', 'post', 'goalAgainst'] as const;

const waiting: Hand = ({ aim }) => aim;
/** Moves the gloves to the ball at the last moment. */
const late: Hand = ({ aim, way }) => (way > 0.75 ? aim : HOME);
const away: Hand = ({ aim }) => ({ x: aim.x < HOME.x ? 740 : 60, y: 200 });

test('gloves that wait for the ball catch it, late gloves save it, and three gloves on the board are a goal', () => {
  const { match, score } = begin();
  const shoot = (hand: Hand) => {
    until(match, ['run'], hand);
    match.shot = { kind: 'straight', target: { x: 250, y: 260 }, bow: { x: 0, y: 0 } };
    return until(match, OVER, hand).slice(1);
  };
  expect(shoot(waiting)).toEqual(['catch']);
  expect([match.row, score.savesMade, score.totalPointsInTheCup]).toEqual([2, 1, 1]);
  expect(shoot(late)).toEqual(['save', 'goalFor']);
  expect([match.row, score.savesMade, score.totalPointsInTheCup]).toEqual([0, 2, 3]);
  expect([score.tempResultPlayer, score.tempResultCPU]).toEqual([1, 0]);
});

test('a goal by the other team takes all gloves from the board', () => {
  const { match, score } = begin();
  until(match, OVER, late);
  expect(match.row).toBeGreaterThan(0);
  while (score.tempResultCPU === 0) until(match, OVER, away);
  expect(match.row).toBe(0);
});

test.each([
  [0, true, 1],
  [3, true, 4],
  [3, false, 8],
])('in round %i, with the target on: %s, a save gives %i points', (round, wantsMarker, points) => {
  const { match, score } = begin(round);
  until(match, ['save', 'catch'], waiting, wantsMarker);
  expect(score.totalPointsInTheCup).toBe(points);
});

test('the target can only be turned off before the run-up, so doing it later doesn’t double the points', () => {
  const { match, score } = begin();
  until(match, ['kick'], waiting, true);
  until(match, ['save', 'catch'], waiting, false);
  expect(score.totalPointsInTheCup).toBe(1);
});

test('a match with a level score goes on until one team leads', () => {
  const { match, score } = begin();
  until(match, ['extraTime', 'end'], (now) => {
    score.tempResultCPU = score.tempResultPlayer;
    return away(now);
  });
  expect(match.isExtraTime).toBe(true);
  const news = until(match, ['end'], away);
  expect(news.at(-1)).toBe('end');
  expect(score.tempResultCPU).toBe(score.tempResultPlayer + 1);
  expect(match.step(STEP, HOME, true)).toEqual([]);
});

test('a player who only waits in the middle, or taps all over the goal, loses', () => {
  const random = seeded('drummer');
  let finger = HOME;
  const drumming: Hand = () => {
    if (random() < 0.12) finger = { x: 30 + 744 * random(), y: 170 + 190 * random() };
    return finger;
  };
  for (const hand of [drumming, () => HOME])
    for (let i = 0; i < 12; i++) {
      const { match, score } = begin(0, `match ${i}`);
      until(match, ['end'], hand);
      expect(score.tempResultPlayer).toBeLessThan(score.tempResultCPU);
    }
});

test('the gloves follow a finger at once, but need a moment to reach a tap that is far away', () => {
  const { gloves } = begin().match;
  const middle = () => ({ x: (gloves.left.x + gloves.right.x) / 2, y: gloves.left.y });
  gloves.move({ x: HOME.x + 30, y: HOME.y - 10 }, STEP);
  expect(middle()).toEqual({ x: HOME.x + 30, y: HOME.y - 10 });
  gloves.move({ x: 60, y: 200 }, STEP);
  expect(middle().x).toBeGreaterThan(300);
  for (let i = 0; i < 12; i++) gloves.move({ x: 60, y: 200 }, STEP);
  expect(middle()).toEqual({ x: 60, y: 200 });
});
