// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { AssetLoader, getSpriteSize } from './assets.ts';
import { renderBackground } from './background.ts';
import { canvasSizeFor } from './canvasSize.ts';
import { audioTypeOf, deviceOf } from './device.ts';
import { type AssetData, drawPart, gridFrame, type Picture } from './frames.ts';
import { sheetsOf } from './pictures.ts';
import { AnimSprite, checkSpriteCollision } from './sprites.ts';

test.each([
  [1280, 720, 1244, 700, 0.9722],
  [640, 360, 888, 500, 1.3889],
  [600, 600, 600, 600, 1],
  [360, 640, 500, 888, 1.3889],
  [1024, 1366, 700, 933, 0.6836],
])('a window of %i x %i is drawn with %i x %i', (w, h, width, height, scale) => {
  expect(canvasSizeFor(w, h)).toEqual({ width, height, canvasScale: expect.closeTo(scale, 4) });
});

test('what can not be had is replaced, and the game starts once all the rest is in', async () => {
  const canvas = { fillRect: () => undefined, strokeRect: () => undefined } as unknown as CanvasRenderingContext2D;
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(canvas as never);
  const ready = vi.fn();
  const button = { x: 10, y: 20, width: 60, height: 30 };
  const loader = new AssetLoader(
    [
      { id: 'coins', file: 'images/coins_48x56.png', oAnims: { spin: [0, 1] } },
      { id: 'buttons', file: 'images/buttons.png', oAtlasData: { id0: button } },
      { id: 'more', file: 'of/the/host.png', otherwise: 'images/coins_48x56.png' },
      { id: 'level', file: 'data/level.json' },
      { id: 'broken', file: 'data/broken.json' },
    ],
    {
      image: async (file) => (file.includes('coins') ? ({ width: 480, height: 112 } as Picture) : null),
      text: async (file) => (file.includes('level') ? '{"length":3}' : '{'),
    },
  );
  loader.onReady(ready);
  await vi.waitFor(() => expect(ready).toHaveBeenCalledOnce());
  expect(loader.textData).toEqual({ level: { length: 3 }, broken: null });
  const coins = loader.getData('coins');
  expect(coins.oData.oAtlasData).toEqual({ none: { x: 0, y: 0, width: 48, height: 56 } });
  expect(gridFrame(coins, 13)).toEqual({ x: 144, y: 56, width: 48, height: 56 });
  expect(loader.getData('buttons').oData.oAtlasData).toEqual({ id0: button });
  expect(loader.getImg('more').width).toBe(480);
  expect(loader.getImg('buttons')).toMatchObject({ width: 70, height: 50 });
  expect(['smoke_50x51.png', 'uiButs.png', 'a_5x.png'].map(getSpriteSize)).toEqual([
    [50, 51],
    [0, 0],
    [0, 0],
  ]);
});

test("a picture from elsewhere holds the game up for a moment only, and shows when it's there", async () => {
  vi.useFakeTimers();
  let arrive: (img: Picture) => void = () => undefined;
  const slow = new Promise<Picture>((done) => {
    arrive = done;
  });
  const loader = new AssetLoader([{ id: 'more', file: 'https://host/more.png', otherwise: 'images/more.png' }], {
    image: (file) => (file.startsWith('https') ? slow : Promise.resolve({ width: 60, height: 28 } as Picture)),
    text: async () => null,
  });
  const ready = vi.fn();
  loader.onReady(ready);
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(ready).toHaveBeenCalledOnce();
  const more = loader.getData('more');
  expect(more.oData.oAtlasData.none).toMatchObject({ width: 60, height: 28 });
  arrive({ width: 90, height: 40 } as Picture);
  await slow;
  expect(more.oData.oAtlasData.none).toMatchObject({ width: 90, height: 40 });
});

test('a picture that arrives while its replacement loads keeps its place', async () => {
  vi.useFakeTimers();
  const after = (milliseconds: number, width: number) =>
    new Promise<Picture>((done) => setTimeout(done, milliseconds, { width, height: 28 }));
  const loader = new AssetLoader([{ id: 'more', file: 'https://host/more.png', otherwise: 'images/more.png' }], {
    image: (file) => (file.startsWith('https') ? after(4500, 90) : after(1000, 60)),
    text: async () => null,
  });
  await vi.advanceTimersByTimeAsync(6000);
  vi.useRealTimers();
  expect([loader.assetsLoaded, loader.getImg('more').width]).toEqual([1, 90]);
});

test('a trimmed picture is drawn in its place, also in part', () => {
  const { oAtlasData, oImageIds } = sheetsOf({ sheet: { cup: [100, 200, 20, 30, 5, 10, 40, 60] } });
  const drawImage = vi.fn();
  const ctx = { drawImage } as unknown as CanvasRenderingContext2D;
  const frame = oAtlasData.sheet![oImageIds.cup]!;
  const img = {} as Picture;
  drawPart(ctx, img, frame, [0, 0, 40, 60], 0, 0, 80, 120);
  expect(drawImage).toHaveBeenLastCalledWith(img, 100, 200, 20, 30, 10, 20, 40, 60);
  // The lower half of the cup.
  drawPart(ctx, img, frame, [0, 30, 40, 30], 0, 30, 40, 30);
  expect(drawImage).toHaveBeenLastCalledWith(img, 100, 220, 20, 10, 5, 30, 20, 10);
});

test.each([
  [1244, 700, [0, 218.65, 1000, 562.7]],
  [500, 1000, [250, 0, 500, 1000]],
])('a background covers %i x %i without being squeezed', (width, height, cut) => {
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
const STOCK = 'Mozilla/5.0 (Linux; U; Android 4.0; SO-04E) AppleWebKit/534.30 Mobile Safari/534.30';
const CHROME = 'Mozilla/5.0 (Linux; Android 13; SO-04E) AppleWebKit/537.36 Chrome/120.0 Mobile Safari/537.36';
test.each([
  [IPHONE, true, false, 1],
  [STOCK, true, true, 0],
  [CHROME, true, false, 1],
  ['Mozilla/5.0 (compatible; MSIE 10.0; Windows NT 6.2)', false, false, 0],
  ['Mozilla/5.0 (X11; Linux x86_64) Chrome/120.0', false, false, 1],
])('%s', (agent, isMobile, isBugBrowser, audioType) => {
  expect(deviceOf(agent)).toMatchObject({ isMobile, isBugBrowser });
  expect(audioTypeOf(agent, true)).toBe(audioType);
});

test('an animation ends once, or begins again', () => {
  const anims = { explode: Array.from({ length: 13 }, (_, i) => i + 2) };
  const data = {
    img: {},
    oData: { spriteWidth: 10, spriteHeight: 10, oAtlasData: {}, oAnims: anims },
  } as unknown as AssetData;
  const sprite = new AnimSprite(data, 20, 10, 'explode');
  const run = (seconds: number) => {
    for (let frame = 0; frame < seconds * 60; frame++) sprite.updateAnimation(1 / 60);
  };
  run(0.65);
  expect(sprite.frameNum).toBe(2);
  sprite.animEndedFunc = vi.fn();
  sprite.setAnimType('once', 'explode');
  run(0.63);
  expect(sprite.animEndedFunc).not.toHaveBeenCalled();
  run(1);
  expect(sprite.animEndedFunc).toHaveBeenCalledOnce();
  expect(sprite.frameNum).toBe(14);
  const at = (x: number) => ({ x, y: 0, radius: 10 });
  expect([checkSpriteCollision(at(0), at(9.9)), checkSpriteCollision(at(0), at(10))]).toEqual([true, false]);
});
