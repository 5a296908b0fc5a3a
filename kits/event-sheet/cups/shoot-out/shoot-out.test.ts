import { expect, test } from 'vitest';
import { newCupState } from '../rules/state.ts';
import { Flight, type Met } from './flight.ts';
import { Keeper, reaches } from './keeper.ts';
import { chooseDive, learn } from './keeper-choice.ts';
import { endKick, isDecided, nextKick } from './order.ts';
import { beginShootOut, newShootOut } from './state.ts';

test.each([
  [7, 3, 0, true],
  [10, 3, 4, true],
  [10, 4, 3, false],
  [11, 3, 3, false],
  [12, 4, 3, false],
  [13, 4, 3, true],
  [13, 4, 4, false],
  [21, 9, 9, false],
])('before kick %i, at a score of %i:%i, the shoot-out is decided: %s', (shot, player, cpu, decided) => {
  expect(isDecided(shot, player, cpu)).toBe(decided);
});

test('the sides take turns, the results start again after ten kicks, and later rounds bring more points', () => {
  const match = newShootOut();
  const state = newCupState();
  Object.assign(state, { areWeHostsLocal: 0, COMPETITION_ROUND: 6 });
  beginShootOut(match);
  for (let i = 0; i < 10; i++) {
    expect(nextKick(match, state)).toBe(true);
    expect([match.whoShoots, match.guestShoots]).toEqual(i % 2 === 0 ? ['player', 1] : ['cpu', 0]);
    expect(endKick(match, state, i % 2 === 0 ? 'goal' : i === 1 ? 'saved' : 'goal').points).toBe(
      i % 2 === 0 || i === 1 ? 350 : 0,
    );
    if (i === 1) state.tempResultCPU++;
  }
  expect([state.tempResultPlayer, state.tempResultCPU, state.savesMade]).toEqual([5, 5, 1]);
  expect(nextKick(match, state)).toBe(true);
  expect(match.shotResultsArray.rowOf(2)).toBe(-1);
});

const STEP = 1 / 60;

/** Returns what a shot at `aim` hits. If `dive` is given, a keeper dives there after `late` seconds. */
function shoot(aim: { x: number; y: number }, dive?: { x: number; y: number }, late = 0): Met | undefined {
  const keeper = new Keeper();
  const flight = new Flight((ball, radius) => dive !== undefined && reaches(keeper, ball, radius));
  flight.kick(aim);
  let met: Met | undefined;
  for (let time = 0; time < 2 && !met; time += STEP) {
    if (dive && !keeper.hasDived && time >= late) keeper.dive(dive, true);
    keeper.step(STEP);
    met = flight.step(STEP);
  }
  return met;
}

test('a shot ends in the goal, at the boards, at the frame or over the bar, depending on its aim', () => {
  const aims = { goal: [300, 60], boards: [120, 150], frame: [400, 0], over: [600, 0] } as const;
  for (const [met, [x, y]] of Object.entries(aims)) expect([x, y, shoot({ x, y })]).toEqual([x, y, met]);
  expect(shoot({ x: 166, y: 170 })).toBe('frame');
});

test('a dive in time holds the ball in the middle and in the corners, and a late dive doesn’t reach a corner', () => {
  for (const aim of [
    { x: 400, y: 100 },
    { x: 230, y: 60 },
    { x: 570, y: 170 },
  ]) {
    expect([aim, shoot(aim, aim)]).toEqual([aim, 'keeper']);
    if (aim.x !== 400) expect([aim, shoot(aim, aim, 0.45)]).toEqual([aim, 'goal']);
  }
  // A finger low on the grass also means a side of the goal.
  expect(shoot({ x: 190, y: 150 }, { x: 190, y: 390 }, 0.3)).toBe('keeper');
});

test('the computer’s keeper often knows the aim in later rounds, or dives where the player has aimed before', () => {
  const match = newShootOut();
  const always = () => 0.99;
  const never = () => 0.1;
  expect(chooseDive(match, 6, { x: 250, y: 40 }, () => 0.5)).toEqual({ x: 250, y: 25 });
  expect(chooseDive(match, 0, { x: 250, y: 40 }, never)).toEqual({ x: 224, y: 32.5 });
  match.shotNumber = 1;
  learn(match, { x: 300, y: 100 });
  expect(chooseDive(match, 0, { x: 0, y: 0 }, never)).toEqual({ x: 150, y: 50 });
  match.shotNumber = 3;
  learn(match, { x: 600, y: 80 });
  expect(chooseDive(match, 0, { x: 0, y: 0 }, never)).toEqual({ x: 300, y: 80 });
  expect(chooseDive(match, 0, { x: 500, y: 90 }, always)).toEqual({ x: 500, y: 70 });
});
