import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync, mkdirSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { ROOT } from '../games.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** A browser that is there: named in CHROMIUM, or on the PATH. */
function installed(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of NAMES)
      try {
        const file = join(folder, name);
        accessSync(file, constants.X_OK);
        return file;
      } catch {
        // Not here.
      }
  return undefined;
}

/**
 * The browser that came with the packages, unpacked at its first use. Test files start side by side: each unpacks into
 * a folder of its own, and the first that is done gives it its name, so that nobody ever starts half a browser.
 */
function unpacked(): string {
  const cache = join(ROOT, '.cache');
  const folder = join(cache, 'browser');
  const file = join(folder, 'chromium');
  if (existsSync(file)) return file;
  mkdirSync(cache, { recursive: true });
  const own = mkdtempSync(join(cache, 'unpacking-'));
  const unpack = `import('@sparticuz/chromium').then(({ default: packed }) => packed.executablePath())`;
  execFileSync(process.execPath, ['-e', unpack], { cwd: ROOT, env: { ...process.env, TMPDIR: own } });
  try {
    renameSync(own, folder);
  } catch (error) {
    rmSync(own, { recursive: true, force: true });
    if (!existsSync(file)) throw error;
  }
  return file;
}

/** Starts a browser without a window; where none is installed, one that came with the packages. */
export async function openBrowser(): Promise<Browser> {
  const args = [
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-quic',
    '--no-first-run',
    '--autoplay-policy=no-user-gesture-required',
    // Software drawing: the machine may have no graphics card.
    '--use-gl=angle',
    '--use-angle=swiftshader',
    '--enable-unsafe-swiftshader',
    '--ignore-gpu-blocklist',
  ];
  // The packages have one for Linux only; elsewhere Chrome has its usual place, which isn't on the PATH.
  const executablePath = installed() ?? (process.platform === 'linux' ? unpacked() : undefined);
  return chromium.launch({ args, ...(executablePath ? { executablePath } : { channel: 'chrome' }) });
}

let shared: Promise<Browser> | undefined;

/** One browser for all test files that run in this process, one after the other. It ends with the process. */
export function sharedBrowser(): Promise<Browser> {
  shared ??= openBrowser();
  return shared;
}
