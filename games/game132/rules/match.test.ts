import { expect, test } from 'vitest';
import { Tweens } from '../../../platform/tweens.ts';
import { BEGINNER, type Hand, playMatch, SKILLED } from './hand.fixture.ts';
import { type GameData, Match, type Side } from './match.ts';
import { project, type View } from './projection.ts';

function newMatch(position = { cupId: 0, gameId: 0 }, random = () => 0.5) {
  const tweens = new Tweens();
  const sounds: string[] = [];
  const winners: Side[] = [];
  const game: GameData = { ...position, userId: 53, enemyId: 0, userScore: 0, enemyScore: 0 };
  const match = new Match(game, {
    view: { width: 888, height: 500 },
    tweens,
    random,
    playSound: (clip) => sounds.push(clip),
    pointWon: (side) => winners.push(side),
    matchOver: () => undefined,
  });
  const run = (seconds: number, rate = 60, each = () => {}) => {
    for (let frame = 0; frame < seconds * rate; frame++) {
      tweens.advance(1 / rate);
      each();
      match.update(1 / rate);
    }
  };
  return { match, game, sounds, winners, run };
}

/** Serves with a bat that moves at this speed, in pixels per second. Up is negative. */
function serve(speed: { x: number; y: number }, rate = 60) {
  const it = newMatch();
  const { match, run } = it;
  const bounces: [number, number][] = [];
  match.userBat.targY = 460;
  run(0.6, rate);
  let before = 0;
  const watch = () => {
    if (match.ball.bounceNum > before) bounces.push([match.ball.bounceX, match.ball.bounceY]);
    before = match.ball.bounceNum;
  };
  run(0.1, rate, () => {
    match.userBat.targX += speed.x / rate;
    match.userBat.targY += speed.y / rate;
  });
  return { ...it, bounces, fly: (seconds: number) => run(seconds, rate, watch) };
}

test('the rules place the table where its picture is drawn', () => {
  const view = { width: 888, height: 500 };
  const rest = { offsetX: 0, offsetY: 0 };
  expect(project(0, 1, view, rest)).toEqual({ x: 444, y: 360, scale: 0.27 + 235 / 600 });
  expect(project(1, 0, view, rest)).toEqual({ x: 560.5, y: 125, scale: 0.27 });
});

test.each([60, 120, 30])('a straight serve bounces on both halves, at %i frames per second', (rate) => {
  const { bounces, fly } = serve({ x: 0, y: -2250 }, rate);
  fly(1.2);
  expect(bounces[0]![1]).toBeCloseTo(0.82, 1);
  expect(bounces[1]![1]).toBeCloseTo(0.3, 1);
});

test('the direction and speed of the swipe decide the shot', () => {
  const { match } = newMatch();
  match.ball.servingState = 2;
  const swipe = (x: number, y: number, ball: number) => {
    const bat = match.userBat;
    bat.targX = 444;
    bat.targY = 400;
    match.update(1 / 60);
    bat.targX += x / 60;
    bat.targY += y / 60;
    match.update(1 / 60);
    const { x: across, y: depth, speed, spin } = bat.getHitData(ball);
    return [across, depth, speed, spin].map((value) => Math.round(value * 1000) / 1000 + 0);
  };
  expect(swipe(0, 0, 0.5)).toEqual([0.4, 0.4, 0.3, 0]);
  expect(swipe(0, -4500, 0)).toEqual([0, 0, 0.6, 0]);
  expect(swipe(3500, 0, 0)).toEqual([1.2, 0.4, 0.3, -1]);
  expect(swipe(-3500, 0, 0)).toEqual([-1, 0.4, 0.3, 1]);
  expect(swipe(9000, -4500, -1)).toEqual([1.2, 0, 0.6, 0]);
  // The speed of a swipe is the same on a display that draws twice as often as the finger reports its place.
  const bat = match.userBat;
  for (let frame = 0; frame < 6; frame++) {
    if (frame % 2) bat.targY -= 2250 / 60;
    bat.update(1 / 120);
    if (frame > 1) expect(bat.getHitData(0).speed).toBeCloseTo(0.45);
  }
  // A frame of 0 seconds counts as rest, not as infinite speed.
  bat.targY += 100;
  bat.update(0);
  expect(bat.getHitData(0).speed).toBe(0.3);
});

test('the player serves only with an upward movement, once the ball is in place', () => {
  const { match, run } = newMatch();
  match.userBat.targY = 350;
  run(2);
  expect(match.ball.servingState).toBe(0);
  run(0.3, 60, () => {
    match.userBat.targY -= 5;
  });
  expect(match.ball.servingState).toBe(1);
});

test("turning the phone doesn't count as a swipe", () => {
  const { match, run } = newMatch();
  match.userBat.targY = 270;
  run(1);
  for (const height of [1000, 500]) {
    const down = (height - match.view.height) / 4;
    match.view.height = height;
    match.moveBy(0, down);
    run(0.1);
  }
  expect(match.ball.servingState).toBe(0);
});

test('a serve that misses the other half loses the point', () => {
  const { match, winners, fly } = serve({ x: 0, y: -2250 });
  match.ball.tableVX = 4;
  fly(3);
  expect(winners).toEqual(['enemy']);
});

test.each([0, 1.1])("a shot onto the player's own half, aimed at %f, hits the net once and loses the point", (x) => {
  const { match, winners, sounds, run } = newMatch();
  match.ball.servingState = 2;
  Object.assign(match.ball, { tablePosY: 1.1, height: 0 });
  match.ball.setBouncePoint({ x, y: 0.4, speed: 0.3, spin: 0 });
  run(5);
  expect(sounds.filter((clip) => clip === 'hitNet')).toHaveLength(1);
  expect(winners[0]).toBe('enemy');
});

test.each([
  [10, 9, true],
  [10, 10, false],
  [11, 10, true],
  [9, 3, false],
  [98, 98, true],
])('a point at %i to %i ends the match: %s', (userScore, enemyScore, over) => {
  const { match, game } = newMatch();
  Object.assign(game, { userScore, enemyScore });
  match.updateScore('user');
  expect(match.over).toBe(over);
});

test('the serve changes every two points, and after each point from 10-10 on', () => {
  const { match, game, run } = newMatch({ cupId: 0, gameId: 0 }, () => 0.1);
  const servers: string[] = [];
  while (servers.length < 24) {
    servers.push(match.ball.lastHit === 'user' ? 'u' : 'e');
    // The ball falls beside the table, so that the side that is ahead loses the point and the scores stay level.
    Object.assign(match.ball, { servingState: 2, offSide: true, height: -300, bounceNum: 0 });
    match.ball.lastHit = game.userScore > game.enemyScore ? 'user' : 'enemy';
    run(1 / 60);
  }
  expect(servers.join('')).toBe('uueeuueeuueeuueeuueeueue');
});

test('the crowd cheers louder after a longer rally', () => {
  const cheers = (rallyHits: number, draw: number) => {
    const { match, sounds } = newMatch({ cupId: 0, gameId: 0 }, () => draw);
    match.rallyHits = rallyHits;
    match.updateScore('user');
    return sounds;
  };
  expect(cheers(3, 0.4)).toEqual(['userPoint']);
  expect(cheers(3, 0.6)).toEqual(['cheer1', 'userPoint']);
  expect(cheers(7, 0.4)).toEqual(['cheer1', 'userPoint']);
  expect(cheers(12, 0.4)).toEqual(['cheer3', 'userPoint']);
  expect(cheers(12, 0.6)).toEqual(['cheer4', 'userPoint']);
});

test('beginners win the first cup, skilled players seldom the last, and players who only wave the bat none', () => {
  const play = (cupId: number, gameId: number, hand: Hand, view?: View) => {
    const reports = Array.from({ length: 16 }, (_, seed) => playMatch({ cupId, gameId }, hand, seed, view));
    for (const { seconds, score } of reports) {
      expect(seconds).toBeLessThan(1200);
      expect(score).toMatch(/^(11-\d|\d-11|1[2-9]-1\d|1\d-1[2-9])$/);
    }
    return { won: reports.filter(({ winner }) => winner === 'user').length, reports };
  };
  const first = play(0, 0, BEGINNER);
  expect(first.won).toBeGreaterThan(12);
  expect(Math.max(...first.reports.flatMap(({ rallies }) => rallies))).toBeGreaterThan(10);
  expect(play(0, 0, BEGINNER, { width: 500, height: 1082 }).won).toBeGreaterThan(10);
  expect(play(0, 5, BEGINNER).won).toBeGreaterThan(9);
  expect(play(4, 0, BEGINNER).won).toBeLessThan(4);
  expect(play(4, 0, SKILLED).won).toBeGreaterThan(12);
  const last = play(9, 5, SKILLED).won;
  expect(last).toBeGreaterThan(0);
  expect(last).toBeLessThan(8);
  expect(play(0, 0, { ...BEGINNER, miss: 300 }).won).toBe(0);
});
