import { type ChildProcess, spawn } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as after } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { holdTime } from './held-time.ts';
import type { OpenGame, OpenOptions } from './open-game.ts';

// Half of all phones have web views of another make than Chromium. Where WebKit's driver is installed (on Debian the
// packages webkit2gtk-driver and xvfb), WEBKIT=1 lets tests and tools open games in it. Not for tests that need a browser's
// inner parts; windows are at least 447 wide.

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

/** Stands before the host and writes scripts into its pages: the driver can't add any that run first. */
async function serveWith(scripts: readonly string[], address: string, fate: OpenOptions['fate']) {
  const head = `<head>${scripts.map((script) => `<script>${script.replace(/<\/script/g, '<\\/script')}</script>`).join('')}`;
  const server = createServer(async (asked, answer) => {
    const met = fate?.(String(new URL(asked.url!, address)));
    if (met === 'unanswered') return;
    if (met === 'missing') return void answer.writeHead(404).end();
    if (met) await after(met * 1000);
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

/** Ends what tests that failed have left open. */
export const endWebKit = () => {
  for (const driver of running) driver.end();
};

class Driver {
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
    const script = `const done = arguments[1];
      Promise.resolve().then(() => ${typeof what === 'string' ? `(${what})` : `(${what})(arguments[0])`})
        .then((value) => done({ value }), (error) => done({ error: String(error) + (error && error.stack) }));`.replaceAll(
      'arguments[0]',
      'given',
    );
    const { value: told, error } = await this.post<{ value: T; error?: string }>('execute/async', {
      script: `const given = arguments[0]; ${script}`,
      args: [value ?? null],
    });
    if (error) throw new Error(error);
    return told;
  }

  async close(): Promise<void> {
    await this.ask('DELETE', `/session/${this.session}`).catch(() => undefined);
    this.end();
  }

  end(): void {
    if (running.delete(this)) process.kill(-this.process.pid!);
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
  } = options;
  if (loader !== undefined) throw new Error('not in WebKit: a loader of its own');
  const { server, own } = await serveWith(
    [
      'window.__name = (named) => named',
      `(${collectFaults})()`,
      `for (const [key, text] of Object.entries(${JSON.stringify(stored)})) if (localStorage.getItem(key) === null) localStorage.setItem(key, text)`,
      ...(roomServer === undefined ? [] : [`window.roomServer = ${JSON.stringify(roomServer)}`]),
      ...(before ? [`(${before})()`] : []),
      ...(frame ? [`(${holdTime})()`] : []),
    ],
    address,
    fate,
  );
  const driver = await Driver.start();
  const faults: string[] = [];
  const resize = async (size: { width: number; height: number }) => {
    await driver.post('window/rect', { x: 0, y: 0, ...size });
    const [w, h] = await driver.run<[number, number]>('[innerWidth, innerHeight]');
    await driver.post('window/rect', { x: 0, y: 0, width: 2 * size.width - w, height: 2 * size.height - h });
    view = await driver.run('({ width: innerWidth, height: innerHeight })');
  };
  let view = { width, height };
  await resize(view);
  await driver.post('url', { url: `${own}${new URL(address).pathname}${query ? `?${query}` : ''}` });
  const wait = async (seconds: number): Promise<void> =>
    frame ? driver.run(`passTime(${seconds}, ${frame})`) : void (await after(seconds * 1000));
  const pointer = (...actions: object[]) =>
    driver.post<void>('actions', {
      actions: [{ type: 'pointer', id: 'finger', parameters: { pointerType: touch ? 'touch' : 'mouse' }, actions }],
    });
  const keys = (...actions: object[]) =>
    driver.post<void>('actions', { actions: [{ type: 'key', id: 'keys', actions }] });
  const mouse = {
    move: (x: number, y: number) =>
      pointer({ type: 'pointerMove', x: Math.round(x), y: Math.round(y), duration: 0, origin: 'viewport' }),
    down: () => pointer({ type: 'pointerDown', button: 0 }),
    up: () => pointer({ type: 'pointerUp', button: 0 }),
  };
  const keyboard = {
    down: (code: string) => keys({ type: 'keyDown', value: keyOf(code) }),
    up: (code: string) => keys({ type: 'keyUp', value: keyOf(code) }),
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
    waitForTimeout: (milliseconds: number) => after(milliseconds),
  } as unknown as Page;
  return {
    page,
    faults,
    wait,
    async tap(x, y) {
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
    calls: () => driver.run('structuredClone(window.hostRecord ? window.hostRecord.calls : [])'),
    async shot(file) {
      const picture = await driver.picture();
      if (file) writeFileSync(file, picture);
      return picture;
    },
    async close() {
      faults.push(...(await driver.run<string[]>('window.pageFaults ?? []').catch(() => [])));
      await driver.close();
      server.closeAllConnections();
      server.close();
    },
  };
}
