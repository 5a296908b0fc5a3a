import type { Browser, ConsoleMessage, Page } from 'playwright-core';
import type { HostCall } from '../../host/sdk/calls.ts';
import { holdTime } from './held-time.ts';

export interface OpenOptions {
  width?: number;
  height?: number;
  /** A touch screen instead of a mouse. */
  touch?: boolean;
  /** Device pixels per page pixel. */
  density?: number;
  /** Draws as on a device with a graphics card. Where there is none, it is emulated, which is slower. */
  card?: boolean;
  /** Simulates a connection of 1.6 Mbit/s with 150 ms of latency, as phones have on a train. */
  slowLine?: boolean;
  /** Added to the page's address: how the host behaves (`ads=none`, `sdk=absent` …). */
  query?: string;
  /** Script text that replaces the host's stand-in for the SDK's loader. */
  loader?: string;
  /** Texts that are already in localStorage. */
  stored?: Record<string, string>;
  /** Address of the room server, as the host app sets it. */
  roomServer?: string;
  /** Runs in the page before anything else. */
  before?: () => void;
  /** What happens to a file that the page requests: it is missing, never answered, or this many seconds late. */
  fate?: (address: string) => 'missing' | 'unanswered' | number | undefined;
  /**
   * Simulates game time: it passes only while the test waits, in frames of this many seconds, and as fast as the
   * machine can. A match then takes seconds, and a slow machine doesn't change its course. Use at most 0.25, because
   * clocks ignore the rest of a longer frame.
   */
  frame?: number;
}

/** A game in the browser, for tests that do what players do. */
export interface OpenGame {
  page: Page;
  /** What went wrong on the page: errors, and files that the game could not load. */
  faults: string[];
  tap(x: number, y: number): Promise<void>;
  /** Presses, moves in steps and releases. */
  drag(from: [number, number], to: [number, number], milliseconds?: number): Promise<void>;
  key(code: string): Promise<void>;
  wait(seconds: number): Promise<void>;
  /** Reads a global variable of the page, or any expression. */
  read<T>(expression: string): Promise<T>;
  /** Waits until an expression is true on the page. */
  until(expression: string, seconds?: number): Promise<void>;
  /** All calls between game and host. */
  calls(): Promise<HostCall[]>;
  /** A screenshot; also written to `file`, if that is given. */
  shot(file?: string): Promise<Buffer>;
  close(): Promise<void>;
}

const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };

// Browsers log this for any page that uses an emulated graphics card.
const NOISE = /GPU stall|WebGL|swiftshader|Autofill|AudioContext was not allowed/i;

const isFault = (message: ConsoleMessage) =>
  (message.type() === 'error' || /^no (picture|sound|file)/.test(message.text())) && !NOISE.test(message.text());

/** Runs in the page before the game: hides that the graphics card is emulated. */
function hideCardName(): void {
  const { getParameter } = WebGL2RenderingContext.prototype;
  WebGL2RenderingContext.prototype.getParameter = function (asked) {
    const told = getParameter.call(this, asked);
    return typeof told === 'string' ? told.replace(/swiftshader/gi, 'card') : told;
  };
}

export async function openGame(browser: Browser, address: string, options: OpenOptions = {}): Promise<OpenGame> {
  const {
    width = 844,
    height = 390,
    touch = false,
    density = 1,
    query = '',
    stored = {},
    loader,
    roomServer,
    before,
    card,
    fate,
    frame,
    slowLine,
  } = options;
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: density,
    hasTouch: touch,
    isMobile: touch,
  });
  const page = await context.newPage();
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.stack || String(error)));
  page.on('console', (message) => isFault(message) && faults.push(`${message.text()} ${message.location().url}`));
  // tsx wraps named functions in a helper that the page doesn't have.
  await page.addInitScript('window.__name = (named) => named');
  await page.addInitScript((texts) => {
    try {
      for (const [key, text] of Object.entries(texts))
        if (localStorage.getItem(key) === null) localStorage.setItem(key, text);
    } catch {
      // This page has no access to its storage.
    }
  }, stored);
  if (card) await page.addInitScript(hideCardName);
  if (roomServer !== undefined) await page.addInitScript(`window.roomServer = ${JSON.stringify(roomServer)}`);
  if (before) await page.addInitScript(before);
  if (frame) await page.addInitScript(holdTime);
  if (slowLine) {
    const tools = await context.newCDPSession(page);
    await tools.send('Network.enable');
    await tools.send('Network.emulateNetworkConditions', SLOW_LINE);
  }
  if (loader !== undefined)
    await page.route('**/gameapi/v1.js*', (route) => route.fulfill({ contentType: 'text/javascript', body: loader }));
  if (fate)
    await page.route('**/*', async (route) => {
      const met = fate(route.request().url());
      if (met === 'unanswered') return;
      if (met === 'missing') return route.fulfill({ status: 404 });
      if (met) await new Promise((done) => setTimeout(done, met * 1000));
      // The page may have been closed meanwhile.
      await route.fallback().catch(() => undefined);
    });
  // A file that never arrives would delay the page's load event for ever.
  await page.goto(`${address}${query ? `?${query}` : ''}`, { waitUntil: fate ? 'domcontentloaded' : 'load' });
  const wait = async (seconds: number): Promise<void> =>
    frame ? page.evaluate(`passTime(${seconds}, ${frame})`) : page.waitForTimeout(seconds * 1000);
  return {
    page,
    faults,
    wait,
    async tap(x, y) {
      if (touch) {
        // Wait first, like a person who looks: taps in quick succession would belong to one row.
        await wait(0.3);
        return page.touchscreen.tap(x, y);
      }
      await page.mouse.move(x, y);
      await page.mouse.down();
      await wait(0.04);
      await page.mouse.up();
    },
    async drag([x, y], [toX, toY], milliseconds = 160) {
      const steps = Math.max(2, Math.round(milliseconds / 16));
      await page.mouse.move(x, y);
      await page.mouse.down();
      for (let i = 1; i <= steps; i++) {
        await page.mouse.move(x + ((toX - x) * i) / steps, y + ((toY - y) * i) / steps);
        await wait(milliseconds / 1000 / steps);
      }
      await page.mouse.up();
    },
    key: (code) => page.keyboard.press(code, { delay: 40 }),
    read: (expression) => page.evaluate(expression),
    async until(expression, seconds = frame ? 60 : 15) {
      // The test polls, because a content security policy may forbid `eval` on the page.
      const end = Date.now() + seconds * 1000;
      // A variable that the page doesn't have yet counts as false.
      const asked = `(() => { try { return !!(${expression}); } catch { return false; } })()`;
      while (!(await page.evaluate(asked))) {
        if (Date.now() > end) throw new Error(`not true after ${seconds} s: ${expression}`);
        if (frame) await page.evaluate(`passTime(3, ${frame}, () => ${asked})`);
        else await wait(0.05);
      }
    },
    calls: () => page.evaluate('window.hostRecord ? window.hostRecord.calls : []'),
    async shot(file) {
      if (frame) {
        // Simulated frames aren't all drawn, so a picture that no longer changes may be missing: draw it again.
        await page.evaluate('dispatchEvent(new Event("resize"))');
        await wait(frame);
      }
      return page.screenshot({ path: file });
    },
    close: () => context.close(),
  };
}
