import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as after } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { holdTime } from './held-time.ts';
import type { OpenGame, OpenOptions } from './open-game.ts';

// Half of all phones have web views based on WebKit, not Chromium. If WebKit's driver is installed (on Debian the
// packages webkit2gtk-driver and xvfb), WEBKIT=1 lets tests and tools open games in it. Tests that use Chromium's
// developer tools don't work there.

const BROWSER = process.env.WEBKIT_BROWSER ?? '/usr/lib/x86_64-linux-gnu/webkit2gtk-4.1/MiniBrowser';
const KEYS: Record<string, string> = {
  ArrowLeft: '\uE012',
  ArrowUp: '\uE013',
  ArrowRight: '\uE014',
  ArrowDown: '\uE015',
  Enter: '\uE007',
  Escape: '\uE00C',
  Space: ' ',
};
const SHIFT = '\uE008';
const keyOf = (code: string) => KEYS[code] ?? code.replace(/^(Key|Digit)/, '').toLowerCase();

function collectFaults(): void {
  const faults: string[] = [];
  const tell = (text: string) => /^no (picture|sound|file)|Error/.test(text) && faults.push(text);
  Object.assign(window, { pageFaults: faults });
  addEventListener('error', ({ message, filename, lineno }) => tell(`Error ${message} ${filename}:${lineno}`));
  addEventListener('unhandledrejection', ({ reason }) => tell(`Error ${reason} ${reason?.stack}`));
  for (const name of ['error', 'warn'] as const) {
    const { [name]: said } = console;
    console[name] = (...values) => {
      tell(values.join(' '));
      said(...values);
    };
  }
}

/** Runs in the page before the game: reports the graphics card as emulated, which WebKit hides. */
function tellImitated(): void {
  for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
    const { getParameter } = prototype;
    prototype.getParameter = function (asked) {
      const told = getParameter.call(this, asked);
      return told === 'Apple GPU' ? 'software' : told;
    };
  }
}

/** Runs in the page before the game: makes it as narrow as a phone. WebKit's windows are at least 447 pixels wide. */
function narrow(asked: number): void {
  const { get } = Object.getOwnPropertyDescriptor(window, 'innerWidth')!;
  let most = asked;
  const keepTo = () => {
    const style = document.documentElement?.style;
    // With any transform, elements with a fixed position keep to this width too.
    if (style) Object.assign(style, { width: `${innerWidth}px`, transform: 'translateX(0)' });
  };
  Object.defineProperty(window, 'innerWidth', { get: () => Math.min(most, get!.call(window)) });
  addEventListener('resize', keepTo, true);
  Object.assign(window, {
    narrowTo(width: number) {
      most = width;
      dispatchEvent(new Event('resize'));
    },
  });
  keepTo();
}

/** Runs in the page before the game: simulates a phone with a touch screen, which the driver doesn't have. */
function giveFingers(): void {
  const phone =
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile';
  const told = { userAgent: phone, platform: 'iPhone', maxTouchPoints: 5 };
  for (const [name, value] of Object.entries(told)) Object.defineProperty(navigator, name, { value });
  const down = new Map<number, { target: Element; x: number; y: number }>();
  const tell = (type: string, id: number) => {
    const { target, x, y } = down.get(id)!;
    const about = {
      pointerId: id + 2,
      pointerType: 'touch',
      isPrimary: id === 0,
      clientX: x,
      clientY: y,
      bubbles: true,
    };
    const buttons = /down|move/.test(type) ? 1 : 0;
    target.dispatchEvent(new PointerEvent(type, { ...about, buttons, cancelable: true, composed: true }));
  };
  Object.assign(window, {
    /**
     * Takes the same arguments as Chromium's developer tools: all fingers that are down, or at an end, those that are
     * lifted. An empty list means all.
     */
    touchWith(type: string, points: { id?: number; x: number; y: number }[]) {
      for (const { id = 0, x, y } of points) {
        const before = down.get(id);
        const target = before?.target ?? document.elementFromPoint(x, y) ?? document.body;
        down.set(id, { target, x, y });
        if (!before) tell('pointerdown', id);
        else if (before.x !== x || before.y !== y) tell('pointermove', id);
      }
      if (!/End|Cancel/.test(type)) return;
      for (const id of points.length ? points.map(({ id = 0 }) => id) : [...down.keys()]) {
        tell(type === 'touchCancel' ? 'pointercancel' : 'pointerup', id);
        const { target, x, y } = down.get(id)!;
        down.delete(id);
        const where = { clientX: x, clientY: y, bubbles: true, cancelable: true };
        if (type === 'touchEnd') target.dispatchEvent(new MouseEvent('click', where));
      }
    },
  });
}

interface Clip {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Files that a test serves in place of the host's, by the ends of their addresses. */
type Given = Map<string, (route: { fulfill(file: { body?: string | Buffer; path?: string }): void }) => void>;

/** A proxy in front of the host that inserts scripts into its pages: the driver can't add any that run first. */
async function serveWith(scripts: readonly string[], address: string, fate: OpenOptions['fate'], given: Given) {
  const head = `<head>${scripts.map((script) => `<script>${script.replace(/<\/script/g, '<\\/script')}</script>`).join('')}`;
  const server = createServer(async (asked, answer) => {
    const met = fate?.(String(new URL(asked.url!, address)));
    if (met === 'unanswered') return;
    if (met === 'missing') return void answer.writeHead(404).end();
    if (met) await after(met * 1000);
    for (const [ending, give] of given)
      if (asked.url!.split('?')[0]!.endsWith(ending))
        return give({ fulfill: ({ body, path }) => void answer.end(path ? readFileSync(path) : body) });
    const headers = { ...asked.headers, host: new URL(address).host, 'accept-encoding': 'identity' };
    const passed = request(new URL(asked.url!, address), { method: asked.method, headers }, async (got) => {
      const isPage = /html/.test(got.headers['content-type'] ?? '');
      if (!isPage) return void got.pipe(answer.writeHead(got.statusCode!, got.headers));
      let text = '';
      for await (const part of got.setEncoding('utf8')) text += part;
      answer.writeHead(got.statusCode!, { 'content-type': 'text/html' }).end(text.replace(/<head>/i, () => head));
    });
    passed.on('error', () => answer.destroy());
    asked.pipe(passed);
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  return { server, own: `http://localhost:${(server.address() as AddressInfo).port}` };
}

const running = new Set<Driver>();
process.once('exit', () => endWebKit());

/** Ends browsers that failed tests have left open. */
export const endWebKit = () => {
  for (const driver of running) driver.end();
};

class Driver {
  /** What went wrong on the page, up to the last call of `run`. */
  readonly faults: string[] = [];
  private session = '';

  private constructor(
    private readonly process: ChildProcess,
    private readonly address: string,
  ) {}

  static async start(): Promise<Driver> {
    const port = 20_000 + Math.floor(Math.random() * 20_000);
    const started = spawn('xvfb-run', ['-a', '-s', '-screen 0 1600x1200x24', 'WebKitWebDriver', `--port=${port}`], {
      stdio: 'ignore',
      detached: true,
    });
    const driver = new Driver(started, `http://127.0.0.1:${port}`);
    running.add(driver);
    const options = { binary: BROWSER, args: ['--automation'] };
    for (let tries = 0; !driver.session; tries++) {
      await after(200);
      try {
        const wanted = { capabilities: { alwaysMatch: { 'webkitgtk:browserOptions': options } } };
        driver.session = (await driver.ask<{ sessionId: string }>('POST', '/session', wanted)).sessionId;
      } catch (error) {
        if (tries > 50) throw error;
      }
    }
    await driver.post('timeouts', { script: 280_000, pageLoad: 60_000 });
    return driver;
  }

  private async ask<T>(method: string, path: string, body?: object): Promise<T> {
    const answer = await fetch(this.address + path, { method, body: body && JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: T & { error?: string; message?: string } };
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  }

  post = <T>(path: string, body: object = {}) => this.ask<T>('POST', `/session/${this.session}/${path}`, body);

  picture = async () => Buffer.from(await this.ask<string>('GET', `/session/${this.session}/screenshot`), 'base64');

  async run<T>(what: string | ((value: never) => T), value?: unknown): Promise<T> {
    const asked = typeof what === 'string' ? `(0, eval)(${JSON.stringify(what)})` : `(${what})(given)`;
    // As text, because the driver would sort the names in an object.
    const script = `const [given, done] = arguments;
      const tell = (told) => done({ ...told, faults: (window.pageFaults ?? []).splice(0) });
      Promise.resolve().then(() => ${asked}).then(
        (value) => tell({ text: JSON.stringify(value) }),
        (error) => tell({ error: String(error) + (error && error.stack) }));`;
    interface Told {
      text?: string;
      error?: string;
      faults: string[];
    }
    const { text, error, faults } = await this.post<Told>('execute/async', { script, args: [value ?? null] });
    this.faults.push(...faults);
    if (error) throw new Error(error);
    return text ? JSON.parse(text) : (undefined as T);
  }

  async close(): Promise<void> {
    await this.ask('DELETE', `/session/${this.session}`).catch(() => undefined);
    this.end();
  }

  end(): void {
    if (!running.delete(this)) return;
    try {
      process.kill(-this.process.pid!);
    } catch {
      // The process has already ended.
    }
  }
}

/** A game in WebKit; see `OpenGame`. */
export async function openInWebKit(address: string, options: OpenOptions = {}): Promise<OpenGame> {
  const {
    width = 844,
    height = 390,
    query = '',
    stored = {},
    frame,
    before,
    roomServer,
    loader,
    fate,
    touch,
    card,
  } = options;
  const given: Given = new Map();
  if (loader !== undefined) given.set('/gameapi/v1.js', ({ fulfill }) => fulfill({ body: loader }));
  const { server, own } = await serveWith(
    [
      'window.__name = (named) => named',
      `(${narrow})(${width})`,
      `(${collectFaults})()`,
      `for (const [key, text] of Object.entries(${JSON.stringify(stored)})) if (localStorage.getItem(key) === null) localStorage.setItem(key, text)`,
      ...(roomServer === undefined ? [] : [`window.roomServer = ${JSON.stringify(roomServer)}`]),
      ...(card ? [] : [`(${tellImitated})()`]),
      ...(touch ? [`(${giveFingers})()`] : []),
      ...(before ? [`(${before})()`] : []),
      ...(frame ? [`(${holdTime})()`] : []),
    ],
    address,
    fate,
    given,
  );
  const driver = await Driver.start();
  // The size of the window's borders and bars around the page.
  await driver.post('window/rect', { x: 0, y: 0, width: 900, height: 900 });
  const [across, down] = await driver.run<[number, number]>('[900 - innerWidth, 900 - innerHeight]');
  let view = { width, height };
  const resize = async (size: { width: number; height: number }) => {
    view = size;
    await driver.post('window/rect', { x: 0, y: 0, width: size.width + across, height: size.height + down });
    await driver.run(`window.narrowTo?.(${size.width})`);
  };
  await resize(view);
  await driver.post('url', { url: `${own}${new URL(address).pathname}${query ? `?${query}` : ''}` });
  const picture = async ({ x, y, width, height }: Clip = { x: 0, y: 0, ...view }) =>
    sharp(await driver.picture())
      .extract({ left: x, top: y, width, height })
      .png()
      .toBuffer();
  const wait = async (seconds: number): Promise<void> =>
    frame ? driver.run(`passTime(${seconds}, ${frame})`) : void (await after(seconds * 1000));
  const pointer = (...actions: object[]) =>
    driver.post<void>('actions', {
      actions: [{ type: 'pointer', id: 'mouse', parameters: { pointerType: 'mouse' }, actions }],
    });
  const keys = (...actions: object[]) =>
    driver.post<void>('actions', { actions: [{ type: 'key', id: 'keys', actions }] });
  let isTouched = false;
  const finger = async (type: string, touchPoints: object[]) => {
    // Touches from a script aren't user gestures, and without a gesture the browser's "back" would skip the page's own
    // history entries. So press a real key first.
    if (!isTouched) await keys({ type: 'keyDown', value: SHIFT }, { type: 'keyUp', value: SHIFT });
    isTouched = true;
    return driver.run<void>(`touchWith(${JSON.stringify(type)}, ${JSON.stringify(touchPoints)})`);
  };
  const within = (place: number, size: number) => Math.round(Math.min(Math.max(place, 0), size - 1));
  const mouse = {
    // The driver refuses places outside the window.
    move: (x: number, y: number) =>
      pointer({ type: 'pointerMove', x: within(x, view.width), y: within(y, view.height), duration: 0 }),
    down: () => pointer({ type: 'pointerDown', button: 0 }),
    up: () => pointer({ type: 'pointerUp', button: 0 }),
  };
  const held = new Set<string>();
  const keyboard = {
    down(code: string) {
      const isHeld = held.has(code);
      held.add(code);
      // The driver doesn't repeat a key.
      const keyCode = { ArrowLeft: 37, ArrowUp: 38, ArrowRight: 39, ArrowDown: 40, Space: 32 }[code] ?? 0;
      const repeated = JSON.stringify({ code, keyCode, repeat: true, bubbles: true, cancelable: true });
      if (isHeld)
        return driver.run<void>(`void document.body.dispatchEvent(new KeyboardEvent('keydown', ${repeated}))`);
      return keys({ type: 'keyDown', value: keyOf(code) });
    },
    up(code: string) {
      held.delete(code);
      return keys({ type: 'keyUp', value: keyOf(code) });
    },
    async press(code: string) {
      await keyboard.down(code);
      await wait(0.04);
      await keyboard.up(code);
    },
    type: async (text: string) => {
      for (const letter of text) await keyboard.press(letter);
    },
  };
  const page = {
    mouse,
    keyboard,
    viewportSize: () => view,
    setViewportSize: resize,
    evaluate: <T>(what: string | ((value: never) => T), value?: unknown) => driver.run(what, value),
    reload: () => driver.post('refresh'),
    goBack: () => driver.post('back'),
    route: async (pattern: string, give: Parameters<Given['set']>[1]) => given.set(pattern.replace('**', ''), give),
    screenshot: ({ clip }: { clip?: Clip } = {}) => picture(clip),
    waitForTimeout: (milliseconds: number) => after(milliseconds),
    // Of Chromium's developer tools, only touches with several fingers are supported.
    context: () => ({
      newCDPSession: async () => ({
        send: (_: string, { type, touchPoints }: { type: string; touchPoints: object[] }) => finger(type, touchPoints),
      }),
    }),
  } as unknown as Page;
  return {
    page,
    faults: driver.faults,
    wait,
    async tap(x, y) {
      if (touch) {
        await wait(0.3);
        await finger('touchStart', [{ x, y }]);
        return finger('touchEnd', []);
      }
      await mouse.move(x, y);
      await mouse.down();
      await wait(0.04);
      await mouse.up();
    },
    async drag([x, y], [toX, toY], milliseconds = 160) {
      const steps = Math.max(2, Math.round(milliseconds / 16));
      await mouse.move(x, y);
      await mouse.down();
      for (let i = 1; i <= steps; i++) {
        await mouse.move(x + ((toX - x) * i) / steps, y + ((toY - y) * i) / steps);
        await wait(milliseconds / 1000 / steps);
      }
      await mouse.up();
    },
    key: (code) => keyboard.press(code),
    read: (expression) => driver.run(expression),
    async until(expression, seconds = frame ? 60 : 15) {
      const end = Date.now() + seconds * 1000;
      const asked = `(() => { try { return !!(${expression}); } catch { return false; } })()`;
      while (!(await driver.run(asked))) {
        if (Date.now() > end) throw new Error(`not true after ${seconds} s: ${expression}`);
        if (frame) await driver.run(`passTime(3, ${frame}, () => ${asked})`);
        else await wait(0.05);
      }
    },
    calls: () => driver.run('window.hostRecord ? window.hostRecord.calls : []'),
    async shot(file) {
      const shot = await picture();
      if (file) writeFileSync(file, shot);
      return shot;
    },
    async close() {
      await driver.run('0').catch(() => undefined);
      await driver.close();
      server.closeAllConnections();
      server.close();
    },
  };
}
