import { expect, test } from 'vitest';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../measures.ts';
import { thumbs } from './thumbs.ts';

const CORNERS = [
  { id: 1, x: 20, y: 190 },
  { id: 2, x: 330, y: 190 },
  { id: 3, x: 20, y: 20 },
  { id: 4, x: 330, y: 20 },
];

test('with four players, each finger presses the button in its corner', () => {
  const screen = new GameScreen('match', WIDTH, HEIGHT);
  const isDown = thumbs(screen, [1, 2, 3, 4], []);
  const pressed = () => [1, 2, 3, 4].filter(isDown);
  for (const [i, finger] of CORNERS.entries()) {
    screen.touches.press(finger);
    expect(pressed()).toHaveLength(i + 1);
  }
  screen.touches.release(CORNERS[1]!, false);
  expect(pressed()).toEqual([1, 3, 4]);
  // A finger that slides into another corner no longer presses.
  screen.touches.move({ ...CORNERS[0]!, x: 330 });
  expect(pressed()).toEqual([3, 4]);
});

test('a finger or key that was already down before the match counts only after it is pressed again', () => {
  const screen = new GameScreen('match', WIDTH, HEIGHT);
  const isDown = thumbs(screen, [1], []);
  screen.touches.down = [{ id: 1, x: 20, y: 20, from: { x: 20, y: 20 } }];
  screen.keys.down = new Set(['Space']);
  expect(isDown(1)).toBe(false);
  screen.keys.release('Space');
  screen.keys.press('Space');
  expect(isDown(1)).toBe(true);
  screen.keys.release('Space');
  screen.touches.release({ id: 1, x: 20, y: 20 }, false);
  screen.touches.press({ id: 1, x: 20, y: 20 });
  expect(isDown(1)).toBe(true);
});

test('a thumb that holds the phone doesn’t keep the button down, and touching another button changes nothing', () => {
  const screen = new GameScreen('match', WIDTH, HEIGHT);
  const button = screen.layer('GUI').picture('sound', 225, 20, 20, 20);
  const isDown = thumbs(screen, [1], [button]);
  const [thumb, rests, taps] = [CORNERS[0]!, CORNERS[1]!, { id: 5, x: 225, y: 20 }];
  screen.touches.press(rests);
  screen.touches.press(thumb);
  screen.touches.press(taps);
  expect(isDown(1)).toBe(true);
  screen.touches.release(taps, false);
  expect(isDown(1)).toBe(true);
  screen.touches.release(thumb, false);
  expect(isDown(1)).toBe(false);
  // The mouse has the same id in each press.
  screen.touches.press({ ...taps, id: thumb.id });
  expect(isDown(1)).toBe(false);
});
