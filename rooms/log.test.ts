/*
 * Checks with fake timers how CalmLog groups messages that differ only in numbers or quoted text.
 */
import { expect, test, vi } from 'vitest';
import { CalmLog } from './log.ts';

test('a repeated message is logged once a minute, with the number of its repeats', () => {
  vi.useFakeTimers();
  const lines: string[] = [];
  const log = new CalmLog((line) => lines.push(line));
  for (let i = 0; i < 500; i++) log.error(`Redis: connect ECONNREFUSED 127.0.0.1:${6000 + i}`);
  log.error(new RangeError('no such room "abc"'));
  expect(lines).toHaveLength(2);
  vi.advanceTimersByTime(60_000);
  expect(lines[2]).toBe('Redis: connect ECONNREFUSED 127.0.0.1:6000 (499 more in a minute)');
  // The minute's end deleted the count, so this is a first message again and is logged at once.
  log.error('Redis: connect ECONNREFUSED 127.0.0.1:1');
  expect(lines).toHaveLength(4);
  vi.useRealTimers();
});
