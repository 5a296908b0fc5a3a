// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { onWindowSize, windowSize } from './window-size.ts';

test('the host reports the size of its view, and all listeners are told when it changes', () => {
  const size = { width: 640, height: 360 };
  let changed = () => {};
  const iOSjs = {
    getCurSize: () => size,
    setResFunction: (listener: () => void) => {
      changed = listener;
    },
  };
  Object.assign(window, { iOSjs });
  const heard: string[] = [];
  // The second call finds the host already told and returns early. The host therefore holds one
  // function, which calls both listeners in the order they were added.
  for (const name of ['display', 'notice']) onWindowSize(() => heard.push(`${name} ${windowSize().width}`));
  size.width = 800;
  changed();
  expect(heard).toEqual(['display 800', 'notice 800']);
});

test('if a web view updates its size only after the resize event, listeners are told the new size', () => {
  vi.useFakeTimers();
  Object.assign(window, { iOSjs: undefined, innerWidth: 390 });
  const heard: number[] = [];
  onWindowSize(() => heard.push(windowSize().width));
  window.dispatchEvent(new Event('resize'));
  Object.assign(window, { innerWidth: 844 });
  // The resize event stored 390. The check after 500 ms measures 844 and dispatches another
  // resize, which stores the new size, so the later checks find no difference and nothing is
  // reported twice.
  vi.advanceTimersByTime(5000);
  expect(heard).toEqual([390, 844]);
  vi.useRealTimers();
});
