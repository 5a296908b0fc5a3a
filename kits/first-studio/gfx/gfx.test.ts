// @vitest-environment happy-dom
import { Matrix, type Sprite, Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { Atlas } from './atlas.ts';
import { BatchCanvas } from './batch-canvas.ts';
import { Batching } from './batching.ts';
import { describedAtlas } from './described-atlas.ts';
import { DisplayObjectBatch } from './display-object-batch.ts';
import { DisplayObjectContainerBatch } from './display-object-container-batch.ts';
import { inRows } from './packed-pictures.ts';
import { pixelsMeet } from './pixels.ts';

/**
 * Each entry is x, y, width and height in the sheet, then for a trimmed picture its offset and
 * full size: `trimmed` is a 241 by 241 cut that sits 5 right and 4 down in a picture of 250 by
 * 250.
 */
const TABLE = { plain: [0, 0, 40, 20], trimmed: [1, 912, 241, 241, 5, 4, 250, 250] };

let canvas: BatchCanvas;
let sheet: Batching;
let other: Batching;
// Both sheets draw to the same canvas, so a test can mix their images in one frame. A new canvas
// for each test keeps sprites of an earlier one out of the counts.
beforeEach(() => {
  canvas = new BatchCanvas();
  sheet = new Batching(canvas, new Atlas('', TABLE).images);
  other = new Batching(canvas, { tile: Texture.WHITE });
});

const painted = () => (canvas.children as Sprite[]).filter((sprite) => sprite.visible);
/**
 * Draws count only between `begin` and `end`. An object may be passed twice to be drawn twice.
 */
const frame = (...objects: DisplayObjectBatch[]) => {
  canvas.begin();
  for (const object of objects) object.render();
  canvas.end();
};

test('a trimmed image keeps its full size and the position of its pixels', () => {
  const { width, height } = sheet.getImgRect('trimmed');
  // The id follows the order of the table, so the second entry has 1, and an unknown name gives
  // -1.
  expect([width, height, sheet.getImgId('trimmed'), sheet.getImgId('none')]).toEqual([250, 250, 1, -1]);
  const { trim, frame: cut } = sheet.getTexture('trimmed');
  expect([trim!.x, trim!.y, cut.x, cut.y]).toEqual([5, 4, 1, 912]);
});

test('images are drawn in the order of the calls, even from several sheets, and only for one frame', () => {
  const [a, b] = [new DisplayObjectBatch(sheet, 'plain'), new DisplayObjectBatch(other, 'tile')];
  b.alpha = 0.5;
  // The image of the other sheet lies between two draws of `a`, so grouping the draws by sheet
  // would break the expected order.
  frame(a, b, a);
  expect(painted().map((sprite) => [sprite.texture === sheet.getTexture('plain'), sprite.alpha])).toEqual([
    [true, 1],
    [false, 0.5],
    [true, 1],
  ]);
  b.visible = false;
  frame(b, a);
  expect(painted()).toHaveLength(1);
  expect(painted()[0]!.alpha).toBe(1);
});

test('an image that is missing in the sheet draws nothing', () => {
  const missing = new DisplayObjectBatch(sheet, 'missing');
  frame(missing);
  expect([painted().length, missing.width]).toEqual([0, 0]);
});

// In the first case the pivot (10, 5) must land on (100, 50), so the matrix moves by 100 - 10 * 2
// = 80 and 50 - 5 = 45. In the second, the height of 20 extends to the left, so the box begins at
// 10 - 20 = -10.
test.each([
  ['scaled about its pivot', { x: 100, y: 50, tx: 10, ty: 5, scaleX: 2 }, [2, 0, 0, 1, 80, 45], [80, 45, 80, 20]],
  ['turned by 90 degrees', { x: 10, y: 10, rotation: Math.PI / 2 }, [0, 1, -1, 0, 10, 10], [-10, 10, 20, 40]],
])('an object %s has the right matrix and bounds', (_, place, matrix, bounds) => {
  const object = Object.assign(new DisplayObjectBatch(sheet, 'plain'), place);
  const { a, b, c, d, tx, ty } = object.prepareTransformMatrix();
  // Rounding removes the tiny error of cos(π / 2), and adding 0 turns -0 into 0, which `toEqual`
  // tells apart.
  expect([a, b, c, d, tx, ty].map((n) => Math.round(n * 1e6) / 1e6 + 0)).toEqual(matrix);
  const { x, y, width, height } = object.getBounds();
  expect([x, y, width, height].map(Math.round)).toEqual(bounds);
  expect(object.hitTestPointSimple(x + 0.5, y + 0.5)).toBe(true);
  // The right edge is already outside: the first box reaches from 80 up to, but not including,
  // 160.
  expect(object.hitTestPointSimple(x + width, y + 0.5)).toBe(false);
});

test('a container places and hides its children, and then gives each child its own visibility back', () => {
  const container = Object.assign(new DisplayObjectContainerBatch(), { x: 100, scaleX: 2, scaleY: 2 });
  const child = container.addChild(new DisplayObjectBatch(sheet, 'plain'));
  const hidden = container.addChild(new DisplayObjectBatch(sheet, 'plain'));
  child.x = 10;
  hidden.visible = false;
  // The child's x goes through the container's scale: 100 + 10 * 2 = 120.
  expect(child.prepareTransformMatrix().equals(new Matrix(2, 0, 0, 2, 120, 0))).toBe(true);
  container.visible = false;
  // A child added to a hidden container is hidden at once, but its own visibility is remembered
  // first.
  const late = container.addChild(new DisplayObjectBatch(sheet, 'plain'));
  expect([child.visible, late.visible]).toEqual([false, false]);
  container.visible = true;
  expect([child.visible, hidden.visible, late.visible]).toEqual([true, false, true]);
});

test('pictures are packed in rows, and the XML descriptions of other packing tools can be read', () => {
  const places = inRows(
    [
      { width: 500, height: 50 },
      { width: 600, height: 100 },
      { width: 424, height: 10 },
      { width: 1, height: 1 },
    ],
    1024,
  );
  // The third picture would end at 601 + 424 = 1025, one pixel too far because of the gap, so it
  // starts a new row at 51 + 100 + 1 = 152.
  expect(places.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [0, 51],
    [0, 152],
    [425, 152],
  ]);
  const table = describedAtlas(`<TextureAtlas imagePath="any.png"><!-- packed --><Other name="plain"/>
    <SubTexture name="plain" x="1" y="2" width="40" height="20"/>
    <SubTexture name="cut" x="1" y="912" width="241" height="241" frameX="-5" frameY="-4" frameWidth="250" frameHeight="250"/>
    <SubTexture name="cut" x="9" y="9" width="241" height="241"/></TextureAtlas>`);
  // `Other` is skipped despite its name. The second `cut` replaces the place but has no frame, so
  // the earlier one stays, with the signs of its offsets reversed.
  expect(table).toEqual({ plain: [1, 2, 40, 20], cut: [9, 9, 241, 241, 5, 4, 250, 250] });
});

test('two pictures touch only where both are opaque', () => {
  // Opaque on the left, transparent on the right.
  const pixels = { width: 2, height: 1, data: new Uint32Array([0xff000000, 0]) };
  // The first picture stays at the origin, and only the second is moved or mirrored. The area is
  // wide enough for every placement used below.
  const meet = (x: number, scale = 1, threshold = 255) => {
    const placed = [new Matrix(), new Matrix(scale, 0, 0, 1, x, 0)].map((place) => ({ pixels, place }));
    return pixelsMeet(placed, { x: -2, y: 0, width: 8, height: 1 }, threshold);
  };
  // The first picture is opaque only at x = 0, so the second must have its opaque pixel there too.
  // With `meet(1)` that pixel lies at x = 1, where the first is transparent.
  expect([meet(0), meet(1), meet(-1), meet(2, -1), meet(1, -1)]).toEqual([true, false, false, false, false]);
  // With a threshold of 0 even transparent points count. Mirroring about x = 0 leaves the opaque
  // pixel where it was.
  expect([meet(1, 1, 0), meet(0, -1)]).toEqual([true, true]);
});
