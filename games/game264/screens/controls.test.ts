import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { playedCup } from '../../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from '../plan.ts';
import { atRest, type Input } from '../rules/body.ts';
import { Match } from '../rules/match.ts';
import { Controls } from './controls.ts';

beforeAll(() => void vi.stubGlobal('navigator', { maxTouchPoints: 0, userAgent: 'Test' }));
afterAll(() => void vi.unstubAllGlobals());

/** Starts a match in which the test controls the left side. That side has the ball. */
function steered() {
  const screen = new CupScreen(playedCup(plan).cup, 'controls', { isBare: true });
  const controls = new Controls(screen);
  const match = new Match(() => 10);
  while (match.phase !== 'play') match.step([atRest(), atRest()]);
  match.take(0);
  const pressed = () => {
    const input = controls.read(match, 0);
    return (Object.keys(input) as (keyof Input)[]).filter((control) => input[control]).join(' ');
  };
  const { touches, keys } = screen;
  return { screen, touches, keys, match, pressed };
}

test('a thumb presses the nearer button of its half and may slide, and even a short tap counts', () => {
  const { touches, keys, pressed } = steered();
  touches.press({ id: 1, x: 20, y: 300 });
  touches.move({ id: 1, x: 21, y: 300 });
  expect(pressed()).toBe('left');
  touches.move({ id: 1, x: 180, y: 340 });
  touches.press({ id: 2, x: 600, y: 420 });
  expect(pressed()).toBe('right jump');
  touches.move({ id: 2, x: 770, y: 420 });
  expect(pressed()).toBe('right throw');
  touches.release({ id: 1, x: 180, y: 340 }, false);
  touches.release({ id: 2, x: 770, y: 420 }, false);
  expect(pressed()).toBe('');
  touches.press({ id: 3, x: 640, y: 400 });
  touches.release({ id: 3, x: 640, y: 400 }, false);
  keys.press('Space');
  keys.release('Space');
  expect([pressed(), pressed()]).toEqual(['jump throw', '']);
  // Touches at the upper edge don't press these buttons.
  touches.press({ id: 4, x: 39, y: 42 });
  expect(pressed()).toBe('');
});

test('with the mouse, the creature runs to the pointer, jumps at a press, and throws at the release', () => {
  const { screen, touches, match, pressed } = steered();
  const me = match.bodies[0];
  const at = { id: 1, x: me.x + 100, y: 200 };
  touches.hover(at);
  // During a pause, a click is meant for a button of the pause panel.
  screen.timeScale = 0;
  touches.press(at);
  touches.release(at, false);
  screen.timeScale = 1;
  expect(pressed()).toBe('');
  touches.press(at);
  expect(pressed()).toBe('right jump');
  touches.move({ ...at, x: at.x + 40 });
  expect(pressed()).toBe('right');
  me.air = 0.38;
  touches.release(at, false);
  expect([pressed(), pressed()]).toEqual(['right throw', 'right']);
});
