import { expect, test } from 'vitest';
import { testStore } from '../../../tools/bed/fakes.ts';
import { ArcheryRecord } from './record.ts';

const KEY = 'fnkqorvelav1';
const fresh = ['0', '1', ...Array<string>(99).fill('0')].join();
const open = (text?: string, page: object = {}) => {
  const store = testStore(text === undefined ? {} : { [KEY]: text });
  return { store, record: new ArcheryRecord(KEY, store, page) };
};

test('the first start stores a new record, and a level keeps its best score but only its latest stars', () => {
  const { store, record } = open();
  expect(store.texts.get(KEY)).toBe(fresh);
  expect([record.getTotalScore(), record.getLastUnlockedLevel()]).toEqual([0, 0]);
  record.setLevelData(1, 1, 0);
  record.setLevelData(0, 4, 10);
  record.setLevelData(0, 2, 6);
  record.setLevelData(50, 2, 6);
  expect(store.texts.get(KEY)).toBe(fresh.replace('0,1,0,0', '0,2,10,1'));
  expect([record.getTotalScore(), record.getLastUnlockedLevel()]).toEqual([10, 1]);
  record.resetData();
  expect(store.texts.get(KEY)).toBe(fresh);
});

const won = (levels: number) => Array.from({ length: levels }, () => '4,10').join();
test.each([
  ['no valid field', 'NaN,,{},-3', 0, 0],
  ['some damaged fields', '0,3,8,4,abc,99,12,1,0', 3, 20],
  ['no open level', `0,${won(3)}`, 3, 30],
  ['all levels won', `0,${won(50)}`, -1, 500],
  ['more levels than the game has', `0,${won(60)}`, -1, 500],
])('a stored record is repaired: %s', (_, text, next, total) => {
  const { record } = open(text);
  expect(record.aLevelStore).toHaveLength(101);
  expect([record.getLastUnlockedLevel(), record.getTotalScore()]).toEqual([next, total]);
});

test('the player can play even if the store refuses the record', () => {
  const { store, record } = open();
  store.full = true;
  record.setLevelData(0, 3, 8);
  expect(record.getLevelData(0)).toEqual({ levelState: 3, score: 8 });
});

test("missing and invalid numbers in the host's highscores are read as 0", () => {
  let answer: unknown = { stats: { ever: { highscore: 12, rank: '7', total: 1e99 }, day: null } };
  const offered: number[] = [];
  const service = {
    get: (callback: (record: unknown) => void) => callback(answer),
    set: (score: number, callback: (record: unknown) => void) => {
      offered.push(score);
      callback(answer);
    },
  };
  const { record } = open(undefined, { simpleHighscoreAPI: service });
  expect(record.oHighscoreData.stats).toEqual({
    day: { highscore: 0, rank: 0, total: 0 },
    week: { highscore: 0, rank: 0, total: 0 },
    month: { highscore: 0, rank: 0, total: 0 },
    ever: { highscore: 12, rank: 7, total: 0 },
  });
  answer = null;
  record.setChallengeHighscore(5);
  expect([offered, record.challengeBest]).toEqual([[5], 0]);
  // Without the service there are no highscores, but the game doesn't fail.
  const { record: alone } = open();
  alone.setChallengeHighscore(5);
  expect(alone.challengeBest).toBe(0);
});
