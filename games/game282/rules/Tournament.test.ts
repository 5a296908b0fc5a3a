import { expect, test } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { chooseFriendly, createSettings, readTuning } from './settings.ts';
import { Tournament } from './Tournament.ts';
import { PAGE_TUNING } from './tuning.ts';

const LEVELS = [1, 2, 3].map((n) => ({ points_to_win: n + 2, cpu_speed_sticks: n * 3 }));

function open(stored: Record<string, string> = {}) {
  const store = memoryStore(stored);
  const settings = createSettings();
  const tournament = new Tournament(LEVELS, settings, {
    getItem: store.read,
    saveItem: (key, value) => void store.write(key, String(value)),
    removeItem: store.remove,
  });
  return { tournament, settings, stored: () => Object.fromEntries(store.texts) };
}

test('a win opens the next level, and never locks a level that is open', () => {
  const { tournament, settings, stored } = open();
  expect(tournament.readUnlocked()).toBe(1);
  tournament.loadLevel(0);
  tournament.unlockNext(1);
  tournament.storeScore(250);
  tournament.nextLevel();
  expect([settings.POINTS_TO_WIN, settings.CPU_SPEED_STICKS, tournament.getCurrentLevel()]).toEqual([4, 6, 1]);
  tournament.nextLevel();
  tournament.unlockNext(1);
  tournament.nextLevel();
  expect([tournament.getCurrentLevel(), tournament.isLast()]).toEqual([2, true]);
  expect(stored()).toEqual({ level_wendlecroft: '4', score_wendlecroft_0: '250' });
  tournament.loadLevel(0);
  // The player chose this level before another window opened more levels.
  tournament.unlockNext(1);
  expect(tournament.readUnlocked()).toBe(4);
});

test('scores add up, damaged scores count as 0, and erasing the progress sets scores to 0', () => {
  const { tournament, stored } = open({
    level_wendlecroft: 'undefined',
    score_wendlecroft_0: '300',
    score_wendlecroft_1: '{"x":1}',
    score_wendlecroft_2: '150',
  });
  expect([tournament.readUnlocked(), tournament.totalScore()]).toEqual([1, 450]);
  tournament.erase();
  expect(stored()).toEqual({ score_wendlecroft_0: '0', score_wendlecroft_1: '0', score_wendlecroft_2: '0' });
});

test("a friendly match has an end even if the page leaves out some of the game's numbers", () => {
  const settings = createSettings();
  readTuning(settings, { fullscreen: true, num_goal_friendly: 2 });
  chooseFriendly(settings);
  expect([settings.POINTS_TO_WIN, settings.CPU_SPEED_STICKS]).toEqual([2, PAGE_TUNING.cpu_speed_stick_friendly]);
});
