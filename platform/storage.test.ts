/*
 * Drives the storage wrappers through failures that change in mid-test: stores that fill up, calls
 * that throw, and a host's store that is swapped for another. The order of calls matters, because
 * `guardedStore` remembers what was read for a key and `firstWorking` keeps a text that no store
 * took. Several checks put calls into one array; its items run from left to right, so a read there
 * affects the write after it.
 */
import { expect, test } from 'vitest';
import { testStore } from '../tools/bed/fakes.ts';
import { firstWorking, guardedStore, type RawStore, type TextStore, wholeNumber } from './storage.ts';

/**
 * The result of `write` is dropped, so `guardedStore` would count a refusal here as a success: it
 * notices a failing `setItem` by its exception.
 */
const rawOf = (store: TextStore): RawStore => ({
  getItem: store.read,
  setItem: (key, text) => void store.write(key, text),
  removeItem: store.remove,
});

test('a text is read from the first store that has it, and written to the first store that accepts it', () => {
  const host = testStore({ score: '3' });
  const page = testStore({ muted: 'true' });
  const store = firstWorking(host, page);
  expect([store.read('score'), store.read('muted'), store.read('none')]).toEqual(['3', 'true', null]);

  store.write('score', '4');
  host.full = true;
  store.write('muted', 'false');
  // The host still holds '4' and is asked first, so the new '5' can be read back from the page's
  // store because `write` also removes the host's text.
  store.write('score', '5');
  expect([page.texts.get('muted'), page.texts.get('score'), store.read('score')]).toEqual(['false', '5', '5']);

  // A text that no store accepts is kept while the page is open, and the stored text stays as it was.
  page.full = true;
  expect([store.write('score', '6'), store.read('score'), page.texts.get('score')]).toEqual([false, '6', '5']);
  host.full = false;
  // The success also deletes the unsaved '6', which would otherwise be read before the host's '7'.
  store.write('score', '7');
  expect([store.read('score'), host.texts.get('score')]).toEqual(['7', '7']);
});

test('if a store throws, reading returns null and writing returns false', () => {
  const store = guardedStore(() => {
    throw new Error('refused');
  });
  store.remove('key');
  expect([store.read('key'), store.write('key', 'text')]).toEqual([null, false]);
});

test("a number in the host's store is read as text, and any other value that isn't text as null", () => {
  const values: Record<string, unknown> = { rating: 4, list: [4], gone: undefined };
  // `String([4])` would give '4' as well, so the list becomes null because its type is checked
  // before the conversion.
  const store = guardedStore(() => ({ getItem: (key) => values[key], setItem() {}, removeItem() {} }));
  expect(Object.keys(values).map((key) => store.read(key))).toEqual(['4', null, null]);
});

test("a record isn't overwritten as long as the game can't read it", () => {
  const texts = new Map([['record', 'ten cups']]);
  let broken = true;
  const store = guardedStore(() => ({
    getItem(key) {
      if (broken) throw new Error('not now');
      return texts.get(key);
    },
    setItem: (key, text) => texts.set(key, text),
    removeItem: (key) => texts.delete(key),
  }));
  expect([store.read('record'), store.write('record', 'none'), texts.get('record')]).toEqual([null, false, 'ten cups']);
  broken = false;
  // `find` builds a new object on each call, so the stores never compare as equal. The write is
  // allowed because the text there, 'ten cups', equals the one just read.
  expect([store.read('record'), store.write('record', 'eleven cups')]).toEqual(['ten cups', true]);
});

test("if the host's store appears late, a game that started without its record doesn't overwrite it", () => {
  const early = testStore({ shared: 'here' });
  const late = testStore({ record: 'ten cups', shared: 'here' });
  let raw: RawStore | null = rawOf(early);
  const store = guardedStore(() => raw);
  // Reading is what makes `guardedStore` track a key. Without this loop, the later write of 'one
  // cup' would go through and replace the record.
  for (const key of ['record', 'shared', 'new']) store.read(key);
  expect(store.write('record', 'none')).toBe(true);
  raw = rawOf(late);
  expect([store.write('record', 'one cup'), late.read('record')]).toEqual([false, 'ten cups']);
  store.remove('record');
  expect(late.read('record')).toBe('ten cups');
  // A key may be written if the new store has no text for it, or the text that the game knows.
  expect([store.write('shared', 'there'), store.write('new', '1'), store.write('new', '2')]).toEqual([
    true,
    true,
    true,
  ]);
  // Once the game has read the record from the new store, it may write it.
  expect([store.read('record'), store.write('record', 'eleven cups')]).toEqual(['ten cups', true]);
});

test.each([
  ['12', 12],
  [' 7 ', 7],
  ['7.5', -1],
  ['1e3', -1],
  ['', -1],
  ['101', -1],
  [null, -1],
])("the stored text %j is read as %i (-1 if it isn't a whole number from 0 to 100)", (text, number) => {
  // -1 lies outside 0 to 100, so it can't be mistaken for a number that was read.
  expect(wholeNumber(text, -1, 0, 100)).toBe(number);
});
