// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Tilt } from './tilt.ts';

// The probe waits for a whole second, which the tests skip by moving the fake time.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const turn = (reading: object) =>
  window.dispatchEvent(
    Object.assign(new Event('deviceorientation'), { gamma: null, beta: null, alpha: null }, reading),
  );

test.each([
  ['it sends readings', { beta: -3 }, {}, true],
  ['it sends readings without permission', { beta: -3 }, { requestPermission: () => Promise.reject() }, true],
  ['it sends empty readings', {}, {}, false],
])('the game knows whether the device reports its tilt: %s', async (_, reading, event, hasTilt) => {
  vi.stubGlobal('DeviceOrientationEvent', event);
  // The probe isn't awaited yet: it already listens when it returns its promise, and it can end
  // only after the reading is sent and the time is moved.
  const probe = new Tilt().probe();
  turn(reading);
  await vi.advanceTimersByTimeAsync(1000);
  expect(await probe).toBe(hasTilt);
});

test('if tilting needs permission, the first tap asks for it, and the game is told when it works', async () => {
  const requestPermission = vi.fn(async () => 'granted');
  vi.stubGlobal('DeviceOrientationEvent', { requestPermission });
  const found = vi.fn();
  const tilt = new Tilt(found);
  const probe = tilt.probe();
  await vi.advanceTimersByTimeAsync(1000);
  expect(await probe).toBe(false);
  // The listener for the tap removes itself after its first call, so two taps ask only once.
  for (let tap = 0; tap < 2; tap++) window.dispatchEvent(new Event('touchend'));
  // The answer arrives in a promise. Without this step, the reading would be sent before the
  // second probe listens.
  await vi.advanceTimersByTimeAsync(1);
  turn({ gamma: 12 });
  await vi.advanceTimersByTimeAsync(1000);
  expect([requestPermission.mock.calls.length, found.mock.calls.length, tilt.hasTilt]).toEqual([1, 1, true]);
  // Readings are ignored until `start` is called.
  turn({ gamma: 40 });
  expect(tilt.oTiltData.gamma).toBe(12);
  tilt.start();
  turn({ gamma: 40 });
  expect(tilt.oTiltData.gamma).toBe(40);
});
