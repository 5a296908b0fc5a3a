/*
 * Runs a `Thinker` on a small counting generator, first in slices on the page and then after a
 * worker that stays silent. Both ways end in `thinkOnPage`, so the same generator gives the
 * answer.
 */
import { expect, test, vi } from 'vitest';
import { Thinker } from './thinker.ts';

function* countTo(end: number): Generator<void, string> {
  for (let i = 0; i < end; i++) yield;
  return `counted to ${end}`;
}

test('without workers, the page computes in short slices, and a dropped question is answered with null', async () => {
  const thinker = new Thinker('js/search.js', countTo);
  let frames = 0;
  const frame = setInterval(() => frames++, 1);
  // This count never ends by itself: its promise settles with null when the next `ask` drops it.
  const long = thinker.ask(Number.POSITIVE_INFINITY);
  await vi.waitFor(() => expect(frames).toBeGreaterThan(3), { timeout: 20_000 });
  clearInterval(frame);
  const next = thinker.ask(10);
  expect([await long, await next]).toEqual([null, 'counted to 10']);
  const dropped = thinker.ask(10);
  thinker.drop();
  expect(await dropped).toBeNull();
});

test("if the worker's script never arrives, the page computes the answer", async () => {
  vi.useFakeTimers();
  const asked: unknown[] = [];
  vi.stubGlobal(
    'Worker',
    class {
      postMessage = (question: unknown) => void asked.push(question);
      terminate() {}
    },
  );
  const thinker = new Thinker('js/search.js', countTo);
  const answer = thinker.ask(3);
  // Six seconds pass the five-second wait for 'ready', and the slices that follow run on the same
  // fake timers.
  await vi.advanceTimersByTimeAsync(6000);
  expect([asked, await answer]).toEqual([[3], 'counted to 3']);
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
