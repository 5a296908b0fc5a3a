// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LaterFiles } from './later-files.ts';
import { loadInTurn, waitOnQuickLine } from './loading.ts';
import { somethingArrived, whileArriving } from './patience.ts';
import { requestFile } from './request.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const after = <T>(seconds: number, value: T) => new Promise<T>((give) => setTimeout(give, seconds * 1000, value));

test('a file is given up after 12 seconds without any data, but still used if it arrives later', async () => {
  const late: string[] = [];
  const settled: (string | null)[] = [];
  const slow = whileArriving(after(30, 'picture'), (found) => void late.push(found));
  void slow.then((found) => settled.push(found));
  // Data arrives at 5, 10 and 15 seconds. The check at 15.25 notices the last arrival and sets the
  // silence back to 0, so the limit of 12 seconds is reached at 27.25, before the file comes at
  // 30.
  for (let second = 0; second < 15; second += 5) {
    await vi.advanceTimersByTimeAsync(5000);
    somethingArrived();
  }
  expect(settled).toEqual([]);
  await vi.advanceTimersByTimeAsync(12_500);
  expect([settled, late]).toEqual([[null], []]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(late).toEqual(['picture']);
});

test('a request is repeated while offline, but not after a 404 or on a page without an origin', async () => {
  // Each `send` takes the next status from this list, so what is left shows how many requests were
  // made. Status 0 stands for a failed connection.
  const answers = [0, 0, 200, 404, 0];
  class Line {
    status = 0;
    response = 'text';
    onloadend = () => undefined;
    open() {}
    send() {
      this.status = answers.shift()!;
      if (this.status !== 200) this.response = '';
      // The answer comes within `send` itself, so the handler must already be set by then.
      this.onloadend();
    }
  }
  vi.stubGlobal('XMLHttpRequest', Line);
  vi.stubGlobal('self', { origin: 'https://host' });
  const file = requestFile('words.json', 'text');
  await vi.advanceTimersByTimeAsync(1400);
  // Two requests have failed within 1.4 seconds. The third, which gets the 200, follows before
  // 1.6.
  expect(answers).toEqual([200, 404, 0]);
  await vi.advanceTimersByTimeAsync(200);
  expect(await file).toBe('text');
  await expect(requestFile('none.json', 'text')).rejects.toThrow('404');
  // No timer is advanced from here on, so the test passes only if status 0 is rejected without a
  // timed wait for another try.
  vi.stubGlobal('self', { origin: 'null' });
  await expect(requestFile('words.json', 'text')).rejects.toThrow('0');
});

test('groups of files load one after another, and each loaded file advances the progress', async () => {
  const asked: string[] = [];
  const load = (name: string, seconds: number) => () => {
    asked.push(name);
    return after(seconds, name);
  };
  const parts: number[] = [];
  void loadInTurn([[load('a', 1), load('b', 2)], [load('sound', 1)]], (part) => parts.push(Math.round(part * 3)));
  await vi.advanceTimersByTimeAsync(1500);
  // At 1.5 seconds `a` is there but `b` isn't, so the second group must not have been asked for
  // yet.
  expect(asked).toEqual(['a', 'b']);
  await vi.advanceTimersByTimeAsync(2000);
  expect([asked, parts]).toEqual([
    ['a', 'b', 'sound'],
    [0, 1, 2, 3],
  ]);
});

test('the first screen waits up to 1 second for all other files, but only on a fast connection', async () => {
  const open: string[] = [];
  const wait = (name: string, took: number, others: number) =>
    void waitOnQuickLine(took, after(others, '')).then(() => open.push(name));
  // The three open after 0.4 seconds, when the others are there; after 1 second, the longest wait;
  // and at once, because 4000 ms is above the limit of 300.
  wait('quick', 200, 0.4);
  wait('quick, much to come', 200, 9);
  wait('slow', 4000, 0.4);
  await vi.advanceTimersByTimeAsync(10);
  expect(open).toEqual(['slow']);
  await vi.advanceTimersByTimeAsync(500);
  expect(open).toEqual(['slow', 'quick']);
  await vi.advanceTimersByTimeAsync(600);
  expect(open).toHaveLength(3);
});

test("a waiting screen's files are loaded at once, all others in order, and no file is loaded twice", async () => {
  const asked: string[] = [];
  const load = (name: string) => () => {
    asked.push(name);
    return after(2, name);
  };
  const later = new LaterFiles({ menu: [load('menu')], play: [load('play')], result: [load('result')] });
  void later.start();
  let isThere = false;
  void later.want('result').then(() => {
    isThere = true;
  });
  // `start` asks for its first group before it first waits, and `want` doesn't queue behind it, so
  // both are asked for before any time passes.
  expect(asked).toEqual(['menu', 'result']);
  await vi.advanceTimersByTimeAsync(2100);
  expect([isThere, later.has(['menu', 'result']), later.has(['play'])]).toEqual([true, true, false]);
  await vi.advanceTimersByTimeAsync(2100);
  // After `play`, `start` comes to `result` and gets the promise stored by `want`, so the name
  // isn't listed twice.
  expect([asked, later.has(['play'])]).toEqual([['menu', 'result', 'play'], true]);
});
