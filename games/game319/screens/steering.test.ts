// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { openTestPage } from '../../../kits/class-per-file-studio/test-page.fixture.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { touchScreen } from '../../../platform/touch-screen.fixture.ts';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { createSteering } from './steering.ts';

test('the gloves follow the mouse or the last finger on the pitch, but no finger on a button', () => {
  const { pointers } = openTestPage(handFrames());
  const layer = new Layer();
  const seen = new Set<number>();
  createSteering(layer, ({ x }) => seen.add(x));
  new CGfxButton(50, 50, getSprite('pause'), layer);
  pointers.hover({ id: 1, x: 300, y: 300 });
  const { press, move, release } = touchScreen(pointers);
  press(2, 60, 50);
  release(2, 60, 50);
  press(3, 400, 300);
  press(4, 500, 300);
  move(3, 410, 300);
  move(4, 510, 300);
  expect([...seen]).toEqual([300, 400, 500, 510]);
  // Finger 4 now only holds the phone, even after finger 3 is released.
  for (const x of [430, 450, 455]) move(3, x, 300);
  move(4, 512, 300);
  release(3, 455, 300);
  move(4, 513, 300);
  expect([...seen].slice(4)).toEqual([430, 450, 455]);
});
