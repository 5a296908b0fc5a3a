import { expect, test } from 'vitest';
import { ballMarks, hasAnotherBall, runningTotals, signOf, winnerOf } from './scoring.ts';

const frames = (...pins: number[][]) => pins.map((counts) => ({ pins: counts }));

test.each([
  ['twelve strikes', [...Array(9).fill([10]), [10, 10, 10]], [30, 60, 90, 120, 150, 180, 210, 240, 270, 300]],
  ['seven strikes', [...Array(4).fill([10]), [10, 10, 10]], [30, 60, 90, 120, 150]],
  ['only gutters', Array(5).fill([0, 0]), [0, 0, 0, 0, 0]],
  ['strike, spare, open', [[10], [7, 3], [9, 0]], [20, 39, 48]],
  ["bonus balls that haven't been thrown", [[10], [7]], [17, 24]],
  ["a last frame that isn't finished", [[10], [10, 4]], [24, 38]],
  ['a spare without its bonus ball', [[0, 10]], [10]],
])('totals: %s', (_, balls, totals) => {
  expect(runningTotals(frames(...(balls as number[][])))).toEqual(totals);
});

test('the totals skip a frame without a record and count the other frames', () => {
  expect(runningTotals([undefined, { pins: [3, 4] }, { pins: [10] }])).toEqual([undefined, 7, 17]);
});

test.each([
  [[10], false, ['', 'x'], 11, false],
  [[7], false, ['7'], 7, true],
  [[0, 10], false, ['-', '/'], 10, false],
  [[7, 2], false, ['7', '2'], 2, false],
  [[10], true, ['x'], 11, true],
  [[10, 10], true, ['x', 'x'], 11, true],
  [[10, 0, 10], true, ['x', '-', 'x'], 10, false],
  [[10, 7, 3], true, ['x', '7', '3'], 3, false],
  [[7, 3], true, ['7', '/'], 10, true],
  [[7, 3, 5], true, ['7', '/', '5'], 5, false],
  [[7, 3, 10], true, ['7', '/', '10'], 11, false],
  [[7, 2], true, ['7', '2'], 2, false],
])('balls %j, last frame %s: cells show %j, sign is %i, another ball: %s', (pins, isLast, marks, sign, more) => {
  const record = { pins };
  expect(ballMarks(record, isLast)).toEqual(marks);
  expect(signOf(record)).toBe(sign);
  expect(hasAnotherBall(record, isLast)).toBe(more);
});

test('the higher score wins, and a player without an opponent always wins', () => {
  expect([[50, 40], [40, 50], [0, 0], [0]].map(winnerOf)).toEqual([0, 1, -1, 0]);
});
