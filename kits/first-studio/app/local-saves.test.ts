/*
 * Checks the text format of stored values, and how `LocalSaves` keeps its record in step with a
 * store that may be broken, refuse writes or be changed by another window. The stores are in
 * memory, so the tests can compare the exact text.
 */
import { expect, test } from 'vitest';
import { serialise, unserialise } from '../../../platform/serialiser.ts';
import { memoryStore } from '../../../platform/storage.ts';
import { LocalSaves } from './local-saves.ts';

// Strings carry the length of their encoded form, and a repeated string becomes a reference by
// index: in the second case 'a' is 0 and 'x' is 1, so the other 'x' is R1. Several nulls in a row
// are counted, as in u3, while a single one is n.
test.each([
  [
    { muted: 'false', bw_selectedDifficulty: 2, cameraBtn: false },
    'oy5:mutedy5:falsey21:bw_selectedDifficultyi2y9:cameraBtnfg',
  ],
  [{ a: 'x', b: 'x' }, 'oy1:ay1:xy1:bR1g'],
  [[0, 2], 'azi2h'],
  [[null, null, null, 'Größe (1)', null], 'au3y21:Gr%C3%B6%C3%9Fe%20(1)nh'],
  [[0.5, 0.0000001, -7, 3e9, 1e21, true], 'ad0.5d1e-7i-7d3000000000d1e+21th'],
  [[Infinity, -Infinity, { deep: {} }], 'apmoy4:deepoggh'],
])('%j is stored as %s', (value, text) => {
  expect(serialise(value)).toBe(text);
  expect(JSON.stringify(unserialise(text))).toBe(JSON.stringify(value));
});

test('a record is stored under the page address without its query, and is still there after a restart', () => {
  const store = memoryStore();
  const open = (address: string) => new LocalSaves(store, 'chess', address);
  open('https://host/game/?a=1#x').setVar('muted', 'true');
  expect([...store.texts]).toEqual([['https://host/game/:chess', 'oy5:mutedy4:trueg']]);
  expect(open('https://host/game/?b=2').getVar('muted')).toBe('true');
  expect(open('https://host/other/').getVar('muted')).toBeNull();
});

// 'azi2h' can be read, but it is an array and not a record. 'oy5:mutedR7g' refers to a string that
// never came.
test.each(['', 'garbage', 'oy5:mut', 'oy5:mutedR7g', 'azi2h', 'ozg', 'og '])(
  'a broken record (%s) counts as empty',
  (text) => {
    const store = memoryStore({ 'page:chess': text });
    const saves = new LocalSaves(store, 'chess', 'page');
    expect(saves.getVar('muted')).toBeNull();
    saves.setVar('muted', 'false');
    expect(store.read('page:chess')).toBe('oy5:mutedy5:falseg');
  },
);

test('if the store refuses a write, the game keeps the new value and the store keeps the old one', () => {
  const store = memoryStore({ 'page:chess': 'oy9:highscorei5g' });
  const saves = new LocalSaves({ ...store, write: () => false }, 'chess', 'page');
  saves.setVar('highscore', 9);
  // The stored text is still the one that was read last, so it isn't read again and can't replace
  // the 9.
  expect(saves.getVar('highscore')).toBe(9);
  expect(store.read('page:chess')).toBe('oy9:highscorei5g');
});

test('a window keeps the values that another window of the game has stored', () => {
  const store = memoryStore();
  const [one, other] = [1, 2].map(() => new LocalSaves(store, 'chess', 'page')) as [LocalSaves, LocalSaves];
  one.setVar('highscore', 0);
  other.setVar('highscore', 9);
  // This write has to take in the other window's 9 first. Otherwise it would store the old 0 again
  // with the whole record.
  one.setVar('muted', 'true');
  expect([one.getVar('highscore'), other.getVar('muted')]).toEqual([9, 'true']);
  expect(store.read('page:chess')).toBe('oy9:highscorei9y5:mutedy4:trueg');
  // If the store is emptied during play, the page stores all known values again.
  store.texts.clear();
  // An empty store is no reason to forget: the record in memory stays and is written as a whole.
  one.setVar('muted', 'false');
  expect(store.read('page:chess')).toBe('oy9:highscorei9y5:mutedy5:falseg');
});
