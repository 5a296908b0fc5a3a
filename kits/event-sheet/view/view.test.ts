// @vitest-environment happy-dom
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { FontText } from '../scene/font-text.ts';
import { fontNode } from './font-text.ts';
import { Pictures } from './pictures.ts';
import { fitPixels } from './pixels.ts';

test('an object’s pictures come from several sheets, and a new picture replaces the old one with the same name', () => {
  const texture = (name: string) => ({ name }) as unknown as Texture;
  const pictures = new Pictures(() => undefined);
  const names = (animation?: string) => pictures.frames('man', animation).map((one) => (one as { name?: string }).name);
  pictures.add({ 'man/run/01': texture('b'), 'man/lie/00': texture('c'), woman: texture('d') });
  expect(names('run')).toEqual(['b']);
  const { state } = pictures;
  // 'man/run/00' is added last but has to come first: frames follow the numbers in their names,
  // not the order of arrival.
  pictures.add({ 'man/run/00': texture('a'), 'man/run/01': texture('B') });
  // An animation that doesn't exist yields the frames of 'lie' here. The higher `state` shows that
  // the pictures have changed.
  expect([names('run'), names('none'), pictures.state > state]).toEqual([['a', 'B'], ['c'], true]);
});

test('an empty text draws no letters, and a later text is drawn at once', () => {
  const pictures = new Pictures(() => undefined);
  pictures.font = () => ({ w: 10, h: 10, characters: '7', letters: new Map([['7', Texture.WHITE]]) });
  const score = new FontText('score', 0, 0);
  const { display, update } = fontNode(score, pictures);
  update();
  expect(display.children).toHaveLength(0);
  score.text = '77';
  update();
  expect(display.children).toHaveLength(2);
});

// The height decides on the phones: at scale 2, 190 units take 380 of the 390 pixels, but 210
// would take 420. So the larger size may be cut off, the smaller one may not. In the last window
// even scale 1 doesn't fit, and it stays 1.
test.each([
  ['a phone', 844, 390, 2, 2],
  ['a phone with a sharper screen', 844, 390, 3, 2],
  ['a desktop', 1280, 720, 1, 3],
  ['a window that is too small', 300, 150, 1, 1],
])('game pixels on %s cover whole device pixels, and the screen is centred', (_, width, height, density, scale) => {
  const view = fitPixels(width, height, { width: 351, height: 210 }, { width: 351, height: 190 }, density);
  expect(view.scale).toBe(scale);
  for (const edge of [view.left, view.top]) expect((edge / scale) % 1).toBeCloseTo(0);
  // The edges lie on whole game pixels, so the middle may be off by up to one of them.
  expect(Math.abs(width / 2 - (view.left + 175.5 * scale))).toBeLessThanOrEqual(scale);
});
