import { expect, test } from 'vitest';
import { memoryStore, type TextStore } from '../../../platform/storage.ts';
import { CountryFlags, SELECTABLE_COUNTRIES } from './countries.ts';
import { TourRecord } from './record.ts';
import { advanceTour, isTourComplete, levelNumber, opponentOf } from './tour.ts';

const KEY = 'pellinorv3';

test('a new player starts at the first match without a country, and this record is stored at once', () => {
  const store = memoryStore();
  const record = new TourRecord(KEY, store);
  expect(store.read(KEY)).toBe('1,0,0,0,0,0,0,0,0,0,1234,0');
  expect([record.getCurCupId(), record.getCurGameId(), record.getUserId(), record.getControlState()]).toEqual([
    0, 0, 1234, 0,
  ]);
});

test('every position of the tour is the same after it was stored and read', () => {
  const store = memoryStore();
  const position = { cupId: 0, gameId: 0 };
  for (let match = 0; match < 60; match++) {
    expect(levelNumber(position)).toBe(match);
    expect(advanceTour(position)).toBe(match % 6 === 5);
    const record = new TourRecord(KEY, store);
    record.setGameData(position);
    record.saveData();
    const again = new TourRecord(KEY, store);
    expect({ cupId: again.getCurCupId(), gameId: again.getCurGameId() }).toEqual(position);
  }
  expect(isTourComplete(position)).toBe(true);
  expect(store.read(KEY)).toBe('7,7,7,7,7,7,7,7,7,7,1234,0');
});

test.each([
  ['7,7,3', '7,7,3,0,0,0,0,0,0,0,1234,0'],
  ['7,x,0,0,0,0,0,0,0,0,53,1', '7,1,0,0,0,0,0,0,0,0,53,1'],
  ['7,3.5,0,0,0,0,0,0,0,0,53 ,1x', '7,3,0,0,0,0,0,0,0,0,53,1'],
  ['7,x,7,7,3,0,0,0,0,0,53,1', '7,7,7,3,0,0,0,0,0,0,53,1'],
  ['99,-4,,,,,,,,,9999,7', '1,0,0,0,0,0,0,0,0,0,1234,0'],
  ['1,0,0,0,0,0,0,0,0,0,27,0', '1,0,0,0,0,0,0,0,0,0,1234,0'],
  ['1,0,0,0,0,0,0,0,0,0,1,0', '1,0,0,0,0,0,0,0,0,0,1,0'],
  ['nonsense', '1,0,0,0,0,0,0,0,0,0,1234,0'],
])('from the damaged record %s all valid fields are kept', (stored, sound) => {
  const record = new TourRecord(KEY, memoryStore({ [KEY]: stored }));
  expect(record.aLevelStore.join()).toBe(sound);
});

test('if the store refuses a record, it stays in memory', () => {
  const refusing: TextStore = { read: () => null, write: () => false, remove: () => undefined };
  const record = new TourRecord(KEY, refusing);
  record.setUserId(53);
  record.saveData();
  expect(record.getUserId()).toBe(53);
});

test('each country code has its place in the flag sheet, and no player meets their own country', () => {
  const flags = new CountryFlags(SELECTABLE_COUNTRIES);
  expect(flags.aIds.slice(0, 16)).toEqual([53, 87, 19, 76, 47, 153, 168, 51, 73, 84, 197, 105, 200, 12, 68, 0]);
  expect(flags.aIds.slice(16)).toEqual([
    120, 119, 42, 149, 159, 4, 130, 50, 14, 75, 60, 62, 72, 160, 182, 54, 138, 78, 5, 129, 147, 29, 131, 49,
  ]);
  expect(['GN', 'CH', 'XX'].map((code) => flags.getIdFromISO(code))).toEqual([35, 161, 204]);
  expect(flags.getBData(161)).toEqual({ bX: 650.5, bY: 1125.5, bWidth: 85.5, bHeight: 59 });
  expect(opponentOf({ cupId: 0, gameId: 4 }, 53, flags)).toBe(161);
  expect(opponentOf({ cupId: 0, gameId: 4 }, 149, flags)).toBe(53);
});
