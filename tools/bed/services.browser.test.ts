import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from './collection.ts';

let pages: Collection;
beforeAll(async () => {
  pages = await openCollection((game) => game.folder === 'services', fileURLToPath(new URL('pages', import.meta.url)));
});
afterAll(() => pages?.close());

test('a mouse press or key press ends on release, even outside the area, or when the page loses focus', async () => {
  const game = await pages.open('services');
  const { mouse, keyboard } = game.page;
  const told = () => game.read<string[]>('told.splice(0)');
  await mouse.move(50, 60);
  await mouse.down();
  await mouse.move(700, 300);
  await mouse.up();
  expect(await told()).toEqual(['press 50,60', 'move 700,300', 'release 700,300']);

  await mouse.move(50, 60);
  await mouse.down();
  await keyboard.down('ArrowLeft');
  await game.read('window.dispatchEvent(new Event("blur"))');
  await mouse.up();
  await keyboard.up('ArrowLeft');
  expect(await told()).toEqual(['press 50,60', 'key ArrowLeft', 'lost 50,60', 'up ArrowLeft']);

  // A key press shorter than a frame is still reported.
  await keyboard.press('Space');
  expect(await told()).toEqual(['key Space', 'up Space']);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('two fingers on the screen count as two separate touches', async () => {
  const game = await pages.open('services', { touch: true });
  const session = await game.page.context().newCDPSession(game.page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [id: number, x: number, y: number][]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([id, x, y]) => ({ id, x, y })) });
  await touch('touchStart', [1, 20, 30]);
  await touch('touchStart', [1, 20, 30], [2, 200, 100]);
  expect(await game.read('pointers.touches.map(({ x, y }) => [x, y])')).toEqual([
    [20, 30],
    [200, 100],
  ]);
  await touch('touchEnd', [2, 200, 100]);
  expect(await game.read('pointers.touches.map(({ x, y }) => [x, y])')).toEqual([[20, 30]]);
  await touch('touchEnd');
  expect(await game.read('pointers.touches.length')).toBe(0);
  await game.close();
});

test('a long computation runs in a worker, or in the page if the web view has no workers', async () => {
  for (const [where, before] of [
    ['beside', undefined],
    ['on', () => Object.assign(window, { Worker: undefined })],
  ] as const) {
    const game = await pages.open('services', { before });
    expect(await game.read('thinker.ask("thought")')).toBe(`thought ${where} the page`);
    expect(game.faults).toEqual([]);
    await game.close();
  }
});
