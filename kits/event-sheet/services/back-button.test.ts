// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { screenOpened } from '../../../platform/pointers.ts';
import { BackButton } from './back-button.ts';

test('two quick presses of the back button go back only one screen', () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  // Each press that counts opens another screen.
  const pressed = vi.fn(screenOpened);
  new BackButton(pressed);
  // Gaps are in milliseconds between presses. The third press comes 500 after the one that
  // counted, yet is ignored, because a gap of 250 continues the row; only the gap of 350 ends it.
  const counted = [1000, 250, 250, 350].map((gap) => {
    vi.advanceTimersByTime(gap);
    window.dispatchEvent(new KeyboardEvent('keydown', { code: 'Escape' }));
    return pressed.mock.calls.length;
  });
  expect(counted).toEqual([1, 1, 1, 2]);
  vi.useRealTimers();
});
