import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from './collection.ts';

let pages: Collection;
beforeAll(async () => {
  pages = await openCollection((game) => game.folder === 'services', fileURLToPath(new URL('pages', import.meta.url)));
});
afterAll(() => pages?.close());

test('a press counts until it is let go, wherever that is; losing the page lets go of everything', async () => {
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

  // A tap shorter than a frame is still told.
  await keyboard.press('Space');
  expect(await told()).toEqual(['key Space', 'up Space']);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('two fingers are kept apart', async () => {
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

test('sound waits for the first gesture, then only a loop is heard late; any reason but the player stops time', async () => {
  const game = await pages.open('services');
  await game.read('loaded');
  await game.read('window.music = sounds.play("tone", { loop: true }); window.early = sounds.play("tone"); 0');
  expect(await game.read('[music.playing, early.playing]')).toEqual([true, false]);
  await game.tap(100, 100);
  await game.until('sounds.context.state === "running"');

  await game.read('sounds.silence.add("player")');
  expect(await game.read('[sounds.context.state, sounds.out.gain.value]')).toEqual(['running', 0]);
  await game.read('sounds.silence.add("host")');
  await game.until('sounds.context.state === "suspended"');
  await game.read('sounds.silence.remove("host")');
  await game.until('sounds.context.state === "running"');
  expect(await game.read('sounds.out.gain.value')).toBe(0);
  await game.read('sounds.silence.remove("player")');
  expect(await game.read('[sounds.out.gain.value, music.playing]')).toEqual([1, true]);

  // A single sound ends by itself, a fade to nothing ends the loop, unless another fade follows.
  await game.read('window.short = sounds.play("tone", { rate: 4 }); music.fade(0, 0.2); music.fade(1, 0.1)');
  await game.until('!short.playing');
  await game.wait(0.2);
  expect(await game.read('music.playing')).toBe(true);
  await game.read('music.fade(0, 0.1)');
  await game.until('!music.playing');
  expect(game.faults).toEqual([]);
  await game.close();
});

test('a sound that arrives broken in one format is taken in the next', async () => {
  const game = await pages.open('services');
  const whole = fileURLToPath(new URL('../../games/game230/assets/snd/sprite.m4a', import.meta.url));
  await game.page.route('**/torn.ogg', (route) => route.fulfill({ body: 'OggS' }));
  await game.page.route('**/torn.m4a', (route) => route.fulfill({ path: whole }));
  await game.read('sounds.load("torn")');
  expect(await game.read('sounds.has("torn")')).toBe(true);
  expect(game.faults).toEqual([expect.stringContaining('torn.ogg')]);
  await game.close();
});
