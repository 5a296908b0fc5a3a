/*
 * Takes a picture of a page, makes its WebGL context fail and come back, and expects a second
 * picture to equal the first.
 */
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../tools/bed/collection.ts';

let pages: Collection;
beforeAll(async () => {
  const folder = fileURLToPath(new URL('../tools/bed/pages', import.meta.url));
  pages = await openCollection((game) => game.folder === 'display', folder);
});
afterAll(() => pages?.close());

test('a game shows the same picture after its graphics context was lost and restored', async () => {
  const game = await pages.open('display', { card: true });
  await game.until('window.embedded');
  const before = await game.shot();
  await game.read(`(async () => {
    const card = document.querySelector('canvas').getContext('webgl2').getExtension('WEBGL_lose_context');
    card.loseContext();
    await new Promise((done) => setTimeout(done, 100));
    card.restoreContext();
  })()`);
  // Restoring is asynchronous, and the display redraws in a timeout after the event, so a picture
  // taken at once could still show the lost canvas.
  await game.wait(0.3);
  expect((await game.shot()).equals(before)).toBe(true);
  await game.close();
});
