// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { RunningGame } from '../../../platform/running-game.ts';
import { followOneFinger, PolledPointer } from './pointer.ts';

test('a second finger counts for nothing while the first is down', () => {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const running = new RunningGame({ clock: { start() {}, stop() {} } });
  const heard: string[] = [];
  const toGame = (x: number, y: number) => ({ x, y });
  followOneFinger(
    running,
    { canvas, toGame },
    {
      press: (x) => heard.push(`press ${x}`),
      move: (x) => heard.push(`move ${x}`),
      release: (x) => heard.push(`release ${x}`),
    },
  );
  const send = (type: string, pointerId: number, clientX: number) =>
    canvas.dispatchEvent(new PointerEvent(type, { pointerId, clientX, pointerType: 'touch', bubbles: true }));
  send('pointerdown', 1, 10);
  send('pointerdown', 2, 20);
  send('pointermove', 2, 21);
  send('pointerup', 2, 21);
  send('pointermove', 1, 11);
  send('pointerup', 1, 11);
  send('pointerdown', 2, 20);
  expect(heard).toEqual(['press 10', 'move 11', 'release 11', 'press 20']);
});

test('a tap shorter than a frame is seen by one frame', () => {
  const pointer = new PolledPointer();
  pointer.press(1, 2);
  pointer.release();
  expect(pointer.isDown).toBe(true);
  pointer.endFrame();
  expect(pointer.isDown).toBe(false);
});
