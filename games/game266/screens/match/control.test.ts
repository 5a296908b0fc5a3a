// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { GameScreen } from '../../../../kits/event-sheet/scene/screen.ts';
import { touchScreen } from '../../../../platform/touch-screen.fixture.ts';
import { control } from './control.ts';

test.each(['first', 'last'])('gloves follow a finger while a thumb that came %s holds the phone', (comes) => {
  const screen = Object.assign(new GameScreen('match', 800, 450), { buttons: [] }) as unknown as CupScreen;
  const wanted = control(screen, screen.layer('gloves'));
  const { press, move, release } = touchScreen(screen.touches);
  const rest = () => press(5, 80, 300);
  if (comes === 'first') rest();
  press(1, 600, 200);
  if (comes === 'last') rest();
  const seen: number[] = [];
  for (const x of [500, 400, 395]) {
    move(1, x, 200);
    seen.push(wanted(1 / 60).x);
  }
  release(1, 395, 200);
  move(5, 82, 300);
  seen.push(wanted(1 / 60).x);
  expect(seen).toEqual([500, 400, 395, 395]);
});
