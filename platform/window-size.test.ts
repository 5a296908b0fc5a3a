// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { onWindowSize, windowSize } from './window-size.ts';

test('the host tells the size of its view, and all who asked hear of a change', () => {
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
  for (const name of ['display', 'notice']) onWindowSize(() => heard.push(`${name} ${windowSize().width}`));
  size.width = 800;
  changed();
  expect(heard).toEqual(['display 800', 'notice 800']);
});
