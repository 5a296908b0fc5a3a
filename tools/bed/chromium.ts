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
function unpacked(): { executablePath: string; env: NodeJS.ProcessEnv } {
  const cache = join(ROOT, '.cache');
  const folder = join(cache, 'browser');
  const file = join(folder, 'chromium');
  const browser = { executablePath: file, env: { ...process.env, LD_LIBRARY_PATH: join(folder, 'al2023/lib') } };
  if (existsSync(file)) return browser;
  mkdirSync(cache, { recursive: true });
  const own = mkdtempSync(join(cache, 'unpacking-'));
  const unpack = `import('@sparticuz/chromium').then(({ default: packed }) => packed.executablePath())`;
  // Told that this is a bare machine, the package adds the few libraries that such a one lacks.
  const env = { ...process.env, TMPDIR: own, AWS_EXECUTION_ENV: '22.x' };
  execFileSync(process.execPath, ['-e', unpack], { cwd: ROOT, env });
  try {
    renameSync(own, folder);
  } catch (error) {
    rmSync(own, { recursive: true, force: true });
    if (!existsSync(file)) throw error;
  }
  return browser;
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
  const executablePath = installed();
  const isPacked = process.platform === 'linux' && process.arch === 'x64';
  try {
    // Where the packages have none, Chrome has its usual place, which isn't on the PATH.
    const browser = executablePath ? { executablePath } : isPacked ? unpacked() : { channel: 'chrome' };
    return await chromium.launch({ args, ...browser });
  } catch (cause) {
    throw new Error('No browser starts here. Install Chrome or Chromium, or name one in CHROMIUM.', { cause });
  }
}

let shared: Promise<Browser> | undefined;

/** One browser for all test files that run in this process, one after the other. It ends with the process. */
export function sharedBrowser(): Promise<Browser> {
  shared ??= openBrowser();
  return shared;
}
