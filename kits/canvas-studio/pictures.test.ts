// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { renderBackground } from './background.ts';
import { fillWindow, fixedCanvas } from './canvas-size.ts';
import { audioTypeOf, deviceOf } from './device.ts';
import { type AssetData, drawPart, type Picture } from './frames.ts';
import { sheetAssets, sheetsOf } from './pictures.ts';
import { AnimSprite, checkSpriteCollision } from './sprites.ts';

// In these rows the shorter side stays within 500 to 700 pixels, and the longer side follows with
// its fraction dropped: 640 x 360 is scaled by 500 / 360, and 640 * 1.3889 = 888.9 gives 888.
test.each([
  [1280, 720, 1244, 700, 0.9722],
  [640, 360, 888, 500, 1.3889],
  [600, 600, 600, 600, 1],
  [360, 640, 500, 888, 1.3889],
  [1024, 1366, 700, 933, 0.6836],
])('a window of %i x %i gets a canvas of %i x %i pixels', (w, h, width, height, scale) => {
  const canvasScale = expect.closeTo(scale, 4);
  expect(fillWindow(w, h)).toMatchObject({ width, height, canvasScale, canvasX: 0, shownWidth: w, shownHeight: h });
});

test.each([
  // First a window with free space at the sides, then one with free space above and below. If a window is wider than
  // 480 pixels, one pixel stays unused.
  [845, 391, 700 / 606.67, 118.67, 0],
  [390, 844, 700 / 390, 0, 296.64],
])('a canvas of 700 x 450 lies in the middle of a window of %i x %i', (w, h, scale, x, y) => {
  const close = (value: number) => expect.closeTo(value, 2);
  const place = { canvasScale: close(scale), canvasX: close(x), canvasY: close(y) };
  expect(fixedCanvas(700, 450)(w, h)).toMatchObject({ width: 700, height: 450, ...place });
});

test('a picture whose borders were cut off is drawn in the right place, whole or in part', () => {
  // The cup is 20 x 30 pixels at (100, 200) in the sheet. It belongs at (5, 10) in a whole picture
  // of 40 x 60.
  const { oAtlasData, oImageIds } = sheetsOf({ sheet: { cup: [100, 200, 20, 30, 5, 10, 40, 60] } });
  const drawImage = vi.fn();
  const ctx = { drawImage } as unknown as CanvasRenderingContext2D;
  const frame = oAtlasData.sheet![oImageIds.cup]!;
  const img = {} as Picture;
  drawPart(ctx, img, frame, [0, 0, 40, 60], 0, 0, 80, 120);
  // Drawn at twice its size, the offset doubles to (10, 20) and the cup to 40 x 60.
  expect(drawImage).toHaveBeenLastCalledWith(img, 100, 200, 20, 30, 10, 20, 40, 60);
  // The lower half of the cup.
  drawPart(ctx, img, frame, [0, 30, 40, 30], 0, 30, 40, 30);
  // The cup fills rows 10 to 40 of the whole picture, so only rows 30 to 40 fall into the lower
  // half. They begin 20 rows down in the sheet, at 220.
  expect(drawImage).toHaveBeenLastCalledWith(img, 100, 220, 20, 10, 5, 30, 20, 10);
  // The ninth number selects a further file of the same sheet. Ids keep counting across the files.
  expect(sheetAssets(sheetsOf({ sheet: { cup: [0, 0, 9, 9], wall: [0, 0, 9, 9, 0, 0, 9, 9, 1] } }))).toMatchObject([
    { id: 'sheet', file: 'images/sheet.png', oAtlasData: { id0: { width: 9 } } },
    { id: 'sheet-1', file: 'images/sheet-1.png', oAtlasData: { id1: { width: 9 } } },
  ]);
  // Ids are looked up by picture name alone, so a name may not occur in two sheets.
  expect(() => sheetsOf({ car0: { body: [0, 0, 9, 9] }, car1: { body: [0, 0, 9, 9] } })).toThrow('body');
});

// The picture is cut to the canvas's proportions around its middle: 1000 * 700 / 1244 = 562.7 rows
// remain, and (1000 - 562.7) / 2 = 218.65 are cut off at the top.
test.each([
  [1244, 700, [0, 218.65, 1000, 562.7]],
  [500, 1000, [250, 0, 500, 1000]],
])('a background fills a canvas of %i x %i without distortion', (width, height, cut) => {
  const drawImage = vi.fn();
  renderBackground(
    { canvas: { width, height }, drawImage } as unknown as CanvasRenderingContext2D,
    {
      width: 1000,
      height: 1000,
    } as Picture,
  );
  expect(drawImage.mock.calls[0]!.slice(1)).toEqual([...cut.map((n) => expect.closeTo(n, 1)), 0, 0, width, height]);
});

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0) AppleWebKit/605.1.15 Safari/604.1';
/**
 * This and the next string name the same phone model, so the model can't decide the result. Only
 * the browser parts differ.
 */
const STOCK = 'Mozilla/5.0 (Linux; U; Android 4.0; SO-04E) AppleWebKit/534.30 Mobile Safari/534.30';
const CHROME = 'Mozilla/5.0 (Linux; Android 13; SO-04E) AppleWebKit/537.36 Chrome/120.0 Mobile Safari/537.36';
test.each([
  [IPHONE, true, false, 1],
  [STOCK, true, true, 0],
  [CHROME, true, false, 1],
  ['Mozilla/5.0 (compatible; MSIE 10.0; Windows NT 6.2)', false, false, 0],
  ['Mozilla/5.0 (X11; Linux x86_64) Chrome/120.0', false, false, 1],
])('the device and its sound support are read from the user agent %s', (agent, isMobile, isBugBrowser, audioType) => {
  expect(deviceOf(agent)).toMatchObject({ isMobile, isBugBrowser });
  expect(audioTypeOf(agent, true)).toBe(audioType);
});

test('an animation plays once and reports its end, or repeats', () => {
  const anims = { explode: Array.from({ length: 13 }, (_, i) => i + 2) };
  const data = {
    img: {},
    oData: { spriteWidth: 10, spriteHeight: 10, oAtlasData: {}, oAnims: anims },
  } as unknown as AssetData;
  const sprite = new AnimSprite(data, 20, 10, 'explode');
  const run = (seconds: number) => {
    // The number of steps is rounded up: 0.63 seconds take 38 steps, or 0.633 seconds.
    for (let frame = 0; frame < seconds * 60; frame++) sprite.updateAnimation(1 / 60);
  };
  run(0.65);
  // Thirteen pictures in 0.65 seconds make 20 a second, so the animation has just returned to its
  // first picture, 2.
  expect(sprite.frameNum).toBe(2);
  sprite.animEndedFunc = vi.fn();
  sprite.setAnimType('once', 'explode');
  run(0.63);
  expect(sprite.animEndedFunc).not.toHaveBeenCalled();
  run(1);
  expect(sprite.animEndedFunc).toHaveBeenCalledOnce();
  // After its end, the animation stays on its last picture instead of starting again.
  expect(sprite.frameNum).toBe(14);
  const at = (x: number) => ({ x, y: 0, radius: 10 });
  // With two radii of 10, the limit is a distance of 10, not 20, and exactly 10 is already a miss.
  expect([checkSpriteCollision(at(0), at(9.9)), checkSpriteCollision(at(0), at(10))]).toEqual([true, false]);
});
