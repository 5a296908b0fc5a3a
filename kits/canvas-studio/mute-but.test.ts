/*
 * Draws a mute button with a fake stage, before and after the stage hides it. Hiding must stop the
 * drawing only, and leave the button registered.
 */
import { expect, test, vi } from 'vitest';
import type { AssetData } from './frames.ts';
import { MuteBut } from './mute-but.ts';

test("a hidden mute button isn't drawn, but can still be pressed", () => {
  const frame = { x: 0, y: 0, width: 59, height: 59 };
  const sheet = { img: {}, oData: { oAtlasData: { on: frame, off: frame } } } as unknown as AssetData;
  const stage = {
    hidesMute: false,
    audio: { muted: false, audioType: 1 },
    assetLib: { getData: () => sheet },
    addButton: vi.fn((_: string, button: unknown) => button),
  };
  // Without `stays`, `render` would draw nothing even while the button is visible, because the
  // panel would have to draw it.
  const look = { sheet: 'muteBut', on: 'on', off: 'off', aPos: [0, 0], stays: true } as const;
  const mute = new MuteBut(look, stage as unknown as ConstructorParameters<typeof MuteBut>[1]);
  const drawImage = vi.fn();
  const draw = () => mute.render({ drawImage, canvas: { width: 700, height: 450 } } as never);
  mute.add([]);
  draw();
  expect(drawImage).toHaveBeenCalledTimes(1);
  stage.hidesMute = true;
  draw();
  // The second `draw` adds no picture, and the button is neither added again nor marked as gone.
  expect([drawImage.mock.calls.length, stage.addButton.mock.calls.length, mute.isThere]).toEqual([1, 1, true]);
});
