// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { RunningGame } from '../../../platform/running-game.ts';
import { followOneFinger, PolledPointer } from './pointer.ts';

test('the newest finger plays, even while an older one still rests on the screen', () => {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const running = new RunningGame({ clock: { start() {}, stop() {} } });
  const heard: string[] = [];
  const toGame = (x: number, y: number) => ({ x, y });
  // Each callback adds one word and an x to `heard`, so the final string checks both the order of
  // the calls and whether a release was a cancellation.
  followOneFinger(
    running,
    { canvas, toGame },
    {
      press: ({ x }) => heard.push(`press ${x}`),
      move: (x) => heard.push(`move ${x}`),
      release: (x, _y, cancelled) => heard.push(`${cancelled ? 'cancel' : 'release'} ${x}`),
    },
  );
  const send = (type: string, pointerId: number, clientX: number) =>
    canvas.dispatchEvent(new PointerEvent(type, { pointerId, clientX, pointerType: 'touch', bubbles: true }));
  send('pointerdown', 1, 10);
  send('pointerdown', 2, 20);
  send('pointermove', 2, 21);
  // Finger 1 lost its role when finger 2 came down, so neither this move nor its later release
  // leaves an entry.
  send('pointermove', 1, 11);
  send('pointerup', 2, 21);
  // Finger 2 has lifted and nothing is followed now, so this press isn't preceded by a cancel,
  // although finger 1 still rests.
  send('pointerdown', 3, 30);
  send('pointerup', 1, 11);
  send('pointerup', 3, 30);
  expect(heard.join()).toBe('press 10,cancel 10,press 20,move 21,release 21,press 30,release 30');
});

test('each press lasts for at least one frame, even if the next press follows at once', () => {
  const pointer = new PolledPointer();
  // Reads the state before `endFrame`, which replaces it with the next waiting one.
  const frame = () => {
    const { isDown, x } = pointer;
    pointer.endFrame();
    return isDown ? x : null;
  };
  pointer.press(1, 2);
  pointer.release();
  expect([frame(), frame()]).toEqual([1, null]);
  pointer.press(3, 4);
  expect(frame()).toBe(3);
  // Another finger comes down before the next frame.
  pointer.release();
  // No frame has noticed the release yet, so this press waits behind it: one frame sees null, the
  // next sees 5.
  pointer.press(5, 6);
  expect([frame(), frame(), frame()]).toEqual([null, 5, 5]);
  pointer.release();
  expect(frame()).toBeNull();
});
