// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { AssetLoader, getSpriteSize } from './assets.ts';
import { gridFrame, type Picture } from './frames.ts';

test("files that can't be loaded are replaced, and the game starts when all others are there", async () => {
  const canvas = { fillRect: () => undefined, strokeRect: () => undefined } as unknown as CanvasRenderingContext2D;
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(canvas as never);
  const ready = vi.fn();
  const button = { x: 10, y: 20, width: 60, height: 30 };
  const loader = new AssetLoader(
    [
      { id: 'coins', file: 'images/coins_48x56.png', oAnims: { spin: [0, 1] } },
      { id: 'buttons', file: 'images/buttons.png', oAtlasData: { id0: button } },
      { id: 'level', file: 'data/level.json' },
      { id: 'broken', file: 'data/broken.json' },
    ],
    {
      image: async (file) => (file.includes('coins') ? ({ width: 480, height: 112 } as Picture) : null),
      text: async (file) => (file.includes('level') ? '{"length":3}' : '{'),
    },
  );
  loader.onReady(ready);
  // Asked for before its picture is there, the sheet gives a provisional record. Loading must fill
  // that same object, which `toBe` checks below.
  const early = loader.getData('coins');
  await vi.waitFor(() => expect(ready).toHaveBeenCalledOnce());
  // The text "{" isn't valid JSON, so its entry is null, and the game starts all the same.
  expect(loader.textData).toEqual({ level: { length: 3 }, broken: null });
  const coins = loader.getData('coins');
  expect(early).toBe(coins);
  expect(coins.oData.oAtlasData).toEqual({ none: { x: 0, y: 0, width: 48, height: 56 } });
  // The sheet is 480 wide with frames of 48, so it has 10 columns. Frame 13 is in column 3 of row
  // 1: x = 3 * 48 = 144, y = 56.
  expect(gridFrame(coins, 13)).toEqual({ x: 144, y: 56, width: 48, height: 56 });
  expect(loader.getData('buttons').oData.oAtlasData).toEqual({ id0: button });
  // The replacement just reaches the far edges of its only frame: 10 + 60 = 70 and 20 + 30 = 50.
  expect(loader.getImg('buttons')).toMatchObject({ width: 70, height: 50 });
  expect(['smoke_50x51.png', 'uiButs.png', 'a_5x.png'].map(getSpriteSize)).toEqual([
    [50, 51],
    [0, 0],
    [0, 0],
  ]);
});

test.each(['first', 'last'])(
  "the game doesn't wait for a picture from the host, but shows it if it arrives %s",
  async (when) => {
    // Holds the function that completes each request, so that the test decides which picture
    // arrives first.
    const come: Record<string, (img: Picture) => void> = {};
    const image = (file: string) =>
      new Promise<Picture>((done) => {
        come[file] = done;
      });
    const list = [{ id: 'more', file: 'more.png', better: 'https://host/more.png' }];
    const loader = new AssetLoader(list, { image, text: async () => null });
    const ready = vi.fn();
    loader.onReady(ready);
    const own = async () => {
      come['more.png']!({ width: 60, height: 28 } as Picture);
      await vi.waitFor(() => expect(ready).toHaveBeenCalledOnce());
    };
    const better = () => come['https://host/more.png']!({ width: 90, height: 40 } as Picture);
    // Here `ready` is called while the host's picture is still outstanding, which shows that the
    // game doesn't wait for it.
    if (when === 'last') await own();
    // Undefined in the 'first' case, where nothing has arrived yet; the last check is then
    // skipped.
    const more = loader.oAssetData.more;
    better();
    // The game's own picture, 60 wide, now comes second and must not replace the better one.
    if (when === 'first') await own();
    await vi.waitFor(() => expect(loader.getImg('more').width).toBe(90));
    // Buttons keep a reference to this record, so it must change, too.
    if (more) expect(more.oData.oAtlasData.none).toMatchObject({ width: 90, height: 40 });
  },
);
