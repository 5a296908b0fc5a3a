// @vitest-environment happy-dom
import { type Matrix, Sprite, Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { fitHeight } from '../../../platform/fit.ts';
import { Localization } from '../app/localization.ts';
import { Main } from '../app/main.ts';
import { atlasOf, handsOf, testServices } from '../app/services.fixture.ts';
import { Atlas } from '../gfx/atlas.ts';
import { Batching } from '../gfx/batching.ts';
import { BitmapNumFont } from '../gfx/bitmap-num-font.ts';
import { FrameClip } from '../gfx/frame-clip.ts';
import { Menu } from './menu.ts';

/**
 * Every picture is 20 by 20, and the positions expected in the tests follow from that. The glow
 * pictures skip number 2, which the animation test relies on.
 */
const numbers = Object.fromEntries(
  ['n_01', 'n_02', 'n_06', 'n_11', 'glow0000', 'glow0001', 'glow0003', 'up', 'down', 'off'].map((name) => [
    name,
    [20, 20] as const,
  ]),
);

let main: Main;
let batch: Batching;
let hands: ReturnType<typeof handsOf>;
// ScrollContainer reads Main.current when it is created, so a new Main has to exist before a test
// makes a list. The screen is 1000 wide, so its middle is at 500.
beforeEach(() => {
  main = new Main(testServices((w, h) => fitHeight(w, h, 600), { width: 1000, height: 600 }).services);
  main.start(() => {});
  batch = new Batching(main.canvas, new Atlas('', atlasOf(numbers)).images);
  hands = handsOf(main);
});

/**
 * Joins the tree of the current main, because a list converts the finger's position from main's
 * coordinates to its own.
 */
class Book extends Menu {
  constructor() {
    super(batch);
    main.addChild(this);
  }
}

test('a number is shown in pictures of its digits, aligned within its width', () => {
  const number = new BitmapNumFont(batch, 'n_');
  Object.assign(number, { x: 5, width: 200, align: 'RIGHT', gapX: 4 });
  number.text = '10:5';
  // A digit's picture has the digit's number plus one, so 1 is n_02 and 5 is n_06. The colon comes
  // after the ten digits, as n_11.
  expect(number.displayObjects.map(({ imgName }) => imgName)).toEqual(['n_02', 'n_01', 'n_11', 'n_06']);
  // Four pictures of 20 with three gaps of 4 take 92, so the first x is 5 + 200 − 92 = 113. Each
  // next one is 24 further.
  expect(number.displayObjects.map(({ x }) => x)).toEqual([113, 137, 161, 185]);
});

test('a frame clip plays its frames, finds them by their labels, and stops at its stop frames', () => {
  const place = { a: 1, b: 0, c: 0, d: 1, tx: 5, ty: 0 };
  // The later tx replaces the one from place, so each frame's tx is its own index and shows which
  // frame was drawn.
  const frames = [0, 1, 2, 3, 4].map((f) => ({ i: 'up', ...place, tx: f, f }));
  const labels = [['a'], ['a'], ['b'], [], ['b']];
  const clip = new FrameClip({ framesData: { totalFrames: 5, frames }, labels }, [batch]);
  expect(clip.currentLabels).toEqual([
    { name: 'a', frame: 0 },
    { name: 'b', frame: 2 },
  ]);
  clip.stopFrames.push(3);
  clip.update(1000);
  // Stop frames and label frames count from 0, but currentFrame counts from 1: stop frame 3 is
  // reported as 4.
  expect([clip.currentFrame, clip.isPlaying]).toEqual([4, false]);
  clip.gotoAndStop('b');
  clip.x = 100;
  const draw = vi.spyOn(main.canvas, 'draw');
  clip.render();
  // Label b leads to its first frame, index 2, whose tx of 2 is added to the clip's x of 100.
  expect((draw.mock.calls[0]![1] as Matrix).tx).toBe(102);
  clip.gotoAndStop(99);
  // A frame beyond the end becomes the last one.
  expect(clip.currentFrame).toBe(5);
  expect([clip.frameHasLabelName('b'), clip.numChildren, clip.currentLabel]).toEqual([false, 1, 'b']);
  // An added object belongs only to the current frame.
  const added = { parent: null, render: vi.fn() };
  clip.addChildAt(added, 0);
  clip.render();
  clip.prevFrame();
  clip.render();
  expect([added.render.mock.calls.length, added.parent, clip.getChildAt(0) === added]).toEqual([1, clip, false]);
});

test('an animation repeats the previous picture where a number is missing, and waits before it starts again', () => {
  const clip = new Book().addMovieClip('glow', 1, 0, 0, true, 0, 500);
  // The missing number 2 still counts as a frame, so numbers 0 to 3 make four.
  expect(clip.totalFrames).toBe(4);
  clip.update(40);
  expect(clip.texture).toBe(batch.getTexture('glow0001'));
  clip.update(40);
  // The counter is already back at 0 while the last picture stays visible.
  expect([clip.texture, clip.currentFrame]).toEqual([batch.getTexture('glow0003'), 0]);
  clip.update(300);
  expect(clip.currentFrame).toBe(0);
  clip.update(300);
  expect(clip.texture).toBe(batch.getTexture('glow0003'));
});

test('scrolling a list presses no button, and an inactive button blocks presses on things below it', async () => {
  const book = new Book();
  const below = vi.fn();
  const pressed = vi.fn();
  const list = book.getScrollContainer(200, 400);
  list.contSprite.addChild(new Sprite(Texture.WHITE)).setSize(400, 600);
  book.getBimap('up', below, list.contSprite);
  const button = book.addThreeStateBtn(['up', 'down', 'off'], pressed);
  button.position.set(0, 0);
  hands.tap(10, 10);
  button.isActive = false;
  hands.tap(10, 10);
  expect([pressed.mock.calls.length, below.mock.calls.length]).toEqual([1, 0]);
  button.visible = false;
  main.press(10, 150);
  // The list notices a press only in an update. Without this run, the drag would start at the
  // second point and its way would be 0.
  await hands.run(0.05);
  main.press(10, 10);
  await hands.run(0.05);
  // The way is 10 − 150 = −140. That is more than the 8 units of a press, so the content follows
  // the finger.
  expect(list.contSprite.y).toBe(-140);
  main.release(10, 10);
  // Each second leaves 0.04 of the gliding speed, so almost nothing remains after three.
  await hands.run(3);
  expect(below).not.toHaveBeenCalled();
  expect(list.contSprite.y).toBeGreaterThanOrEqual(-400);
  hands.tap(10, 300);
  expect(below).not.toHaveBeenCalled();
});

test('pictures are placed in the middle, in rows or below each other, and a handler can get values', () => {
  const book = new Book();
  const pressed = vi.fn();
  const line = book.addButtonsInLine(
    [{ id: 'up', cb: { callBack: pressed, params: ['a', 2] } }, { id: 'down' }],
    50,
    10,
    true,
  );
  // The second picture follows the first one's width and the gap: 480 + 20 + 10 = 510.
  expect(line.map(({ x }) => x)).toEqual([480, 510]);
  const below = book.addAfterLastButton('off', undefined, true, 30);
  // A single picture of 20 is centred at (1000 − 20) / 2 = 490. Its y is the row's 50, plus the
  // height of 20 and the distance of 30.
  expect([below.x, below.y]).toEqual([490, 100]);
  hands.tap(485, 55);
  expect(pressed.mock.calls).toEqual([['a', 2]]);
  // The replacement is taken literally. As a plain string argument of String.replace, $$ would
  // turn into a single $.
  expect(book.replaceTxtWith('$1 of $2', '$1', '$$')).toBe('$$ of $2');
  book.allClickFunction = () => book.close();
  hands.tap(485, 55);
  // The count stays at 1, so the second tap ran allClickFunction instead of the button's own
  // handler.
  expect([book.destroyed, pressed.mock.calls.length]).toEqual([true, 1]);
});

test('a horizontal list scrolls only sideways', async () => {
  const list = new Book().getScrollContainer(200, 400, false, true);
  list.contSprite.addChild(new Sprite(Texture.WHITE)).setSize(900, 600);
  main.press(300, 150);
  await hands.run(0.05);
  main.press(100, 10);
  await hands.run(0.05);
  // The finger also moves up by 140, but y isn't among the list's axes, so the content's y stays
  // 0.
  expect([list.contSprite.x, list.contSprite.y]).toEqual([-200, 0]);
  main.release(100, 10);
  await hands.run(3);
  expect(list.contSprite.x).toBeGreaterThanOrEqual(-500);
});

test('a text is found by its key or a part of it, and a missing text is empty', async () => {
  const words = new Localization();
  expect(words.getString('x')).toBe('');
  Object.assign(words, { data: { tap_to_start_text: 'Tap to start', empty: '', empty_undefined: 'instead' } });
  // The last key is a property that plain objects inherit, and it must not count as a text.
  expect([
    words.getString('tap_to_start'),
    words.getString('tap_to_start', false, true),
    words.getString('empty'),
    words.getString('empty', true),
    words.getString('constructor'),
  ]).toEqual(['', 'Tap to start', '', 'instead', '']);
});
