import { fileURLToPath } from 'node:url';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from './collection.ts';

let pages: Collection;
beforeAll(async () => {
  pages = await openCollection(undefined, fileURLToPath(new URL('pages', import.meta.url)));
});
afterAll(() => pages?.close());

test('the host gets the full address of a canvas page, starts its game, and can pause and resume it', async () => {
  const game = await pages.open('canvas', { query: 'a=1&b=x%20y&adSeconds=0.4#part' });
  await game.until('window.answer');
  const address = await game.read<string>('location.href');
  expect(address).toContain('?a=1&b=x%20y&adSeconds=0.4#part');
  // The answer comes while the host still pauses the game.
  expect(await game.read('[started, answer, qorvela_gameID]')).toEqual([1, 'true true', 'canvas']);
  await game.until('hostRecord.calls.some(({ call }) => call === "qorvela_onResumeRequested")');
  expect(await game.calls()).toEqual([
    { call: 'loader', values: [address] },
    { call: 'trackScreen', values: ['SCREEN_HOME'], answer: 'taken' },
    { call: 'trackEvent', values: ['EVENT_LEVELSUCCESS', { levelName: '1' }], answer: 'taken' },
    { call: 'showAd', values: [false] },
    { call: 'qorvela_onPauseRequested', values: [] },
    { call: 'qorvela_onResumeRequested', values: [] },
  ]);
  await game.read('hostPause()');
  const stopped = await game.read<number>('frames');
  await game.wait(0.3);
  expect(await game.read('frames')).toBe(stopped);
  await game.read('hostResume()');
  await game.until(`frames > ${stopped}`);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('simulated time passes only while a test waits, and a minute takes less than 30 seconds', async () => {
  const game = await pages.open('canvas', { query: 'ads=none', frame: 0.1 });
  await game.until('window.started && frames > 0');
  const frames = await game.read<number>('frames');
  const from = Date.now();
  await game.wait(60);
  expect(Date.now() - from).toBeLessThan(30_000);
  expect(await game.read<number>('frames')).toBe(frames + 600);
  await game.page.waitForTimeout(100);
  expect(await game.read<number>('frames')).toBe(frames + 600);
  await game.close();
});

test.each(['absent', 'broken'])('a game starts even if the SDK is %s and storage is refused', async (sdk) => {
  const game = await pages.open('canvas', {
    query: `sdk=${sdk}`,
    before: () =>
      Object.defineProperty(window, 'localStorage', {
        get() {
          throw new Error('refused');
        },
      }),
  });
  await game.until('window.started === 1 && window.answer');
  expect(game.faults.filter((fault) => !/404|Unexpected token '<'/.test(fault))).toEqual([]);
  await game.close();
});

test.each([
  ['has no analytics', 'loadGame()'],
  ['starts it twice', 'loadGame(); loadGame()'],
  ['stops with an error before it starts the game', 'window.qorvela_analytics = {}; throw new Error("half-way")'],
  ['does nothing', ''],
  [
    'requests a missing bundle',
    `const script = document.createElement('script');
      script.src = 'lost/js/all.js';
      document.head.appendChild(script)`,
  ],
  ['starts it after the page has stopped waiting', 'setTimeout(loadGame, 20000)'],
])('a game starts exactly once if the host %s', async (_, does) => {
  const game = await pages.open('canvas', {
    loader: `window.qorvela = {};
      function loadGame() {
        const [path, start] = qorvela_gameJS;
        if (!path) return;
        const script = document.createElement('script');
        script.src = path;
        script.onload = start;
        document.head.appendChild(script);
      }
      ${does}`,
    // Timers run fifty times as fast.
    before: () => {
      const wait = window.setTimeout;
      Object.assign(window, { setTimeout: (call: () => void, time = 0) => wait(call, time / 50) });
    },
  });
  await game.until('window.started');
  // A late start by the host must not start it again.
  await game.wait(1);
  expect(await game.read('window.started')).toBe(1);
  await game.close();
});

test('if the host pauses a game before it has loaded, the game starts paused', async () => {
  const game = await pages.open('canvas', {
    query: 'ads=none',
    // The page's own script sets this variable. The host asks for a pause right after that script.
    before: () =>
      Object.defineProperty(window, 'qorvela_gameID', {
        set: () =>
          queueMicrotask(() => (window as unknown as { qorvela_onPauseRequested(): void }).qorvela_onPauseRequested()),
      }),
  });
  await game.until('window.started');
  await game.wait(0.2);
  expect(await game.read('frames')).toBe(0);
  await game.read('hostResume()');
  await game.until('frames > 0');
  await game.close();
});

/** Runs in the page: simulates a browser that returns noise for pixels, against fingerprinting. */
function giveNoise(): void {
  CanvasRenderingContext2D.prototype.getImageData = (_x: number, _y: number, w: number, h: number) =>
    new ImageData(new Uint8ClampedArray(4 * w * h).fill(97), w, h);
}

test.each([
  ['with a graphics card', true, () => undefined],
  ['without a graphics card', false, () => undefined],
  ['without a graphics card, even if the browser returns noise for pixels', false, giveNoise],
])('a display-list page gets its size and background colour, and draws %s', async (_, card, before) => {
  const game = await pages.open('display', { width: 600, height: 400, card, before });
  await game.until('window.embedded');
  expect(await game.read('embedded')).toEqual([0, 0, '000000']);
  expect(await colourAt(game.page, 300, 200)).toEqual([255, 122, 20]);
  // A tinted picture.
  expect(await colourAt(game.page, 150, 16)).toEqual([255, 122, 20]);
  expect(await colourAt(game.page, 20, 20)).toEqual([0, 0, 0]);
  expect(await game.read('document.querySelector("canvas").getContext("2d") === null')).toBe(card);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('after its start delay, a page starts the game once, even if the first download fails', async () => {
  for (const query of ['', 'sdk=absent']) {
    let asked = 0;
    const fate = (address: string) => (/all\.js/.test(address) && asked++ === 0 ? 'missing' : undefined);
    const game = await pages.open('late', { query, fate });
    expect(await game.read('window.started')).toBeUndefined();
    await game.until('window.started');
    await game.wait(0.3);
    expect(await game.read('started')).toBe(1);
    expect(await game.read<number>('startedAt')).toBeGreaterThan(1990);
    await game.close();
  }
});

test('after a code change, the host reloads visible pages at once and hidden ones when they are shown', async () => {
  const game = await pages.open('canvas', { query: 'ads=none' });
  const hide = (hidden: boolean) =>
    game.read(`Object.defineProperty(document, 'hidden', { configurable: true, value: ${hidden} });
      document.dispatchEvent(new Event('visibilitychange'))`);
  for (const hidden of [false, true]) {
    await hide(hidden);
    await game.read('void Object.assign(window, { isOld: true })');
    pages.host.changed();
    if (hidden) await hide(false);
    // `read` fails while the page reloads.
    const isNew = () => game.read('!window.isOld').catch(() => false);
    await expect.poll(isNew, { timeout: 15_000 }).toBe(true);
  }
  await game.close();
});

async function colourAt(page: Page, x: number, y: number): Promise<number[]> {
  const shot = await page.screenshot({ clip: { x, y, width: 1, height: 1 } });
  return [...(await sharp(shot).removeAlpha().raw().toBuffer())];
}
