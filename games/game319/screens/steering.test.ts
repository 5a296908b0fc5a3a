// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { openTestPage } from '../../../kits/class-per-file-studio/test-page.fixture.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { createSteering } from './steering.ts';

test('the gloves follow the mouse or the last finger on the pitch, not one that presses a button', () => {
  const { pointers } = openTestPage(handFrames());
  const layer = new Layer();
  const seen = new Set<number>();
  createSteering(layer, ({ x }) => seen.add(x));
  new CGfxButton(50, 50, getSprite('pause'), layer);
  pointers.hover({ id: 1, x: 300, y: 300 });
  pointers.press({ id: 2, x: 60, y: 50 });
  pointers.release({ id: 2, x: 60, y: 50 }, false);
  pointers.press({ id: 3, x: 400, y: 300 });
  pointers.press({ id: 4, x: 500, y: 300 });
  pointers.move({ id: 3, x: 410, y: 300 });
  pointers.move({ id: 4, x: 510, y: 300 });
  expect([...seen]).toEqual([300, 400, 500, 510]);
  // The last one only holds the phone.
  for (const x of [430, 450, 455]) pointers.move({ id: 3, x, y: 300 });
  pointers.move({ id: 4, x: 512, y: 300 });
  expect([...seen].slice(4)).toEqual([450, 455]);
});
