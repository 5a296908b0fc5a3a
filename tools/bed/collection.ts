import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { type Host, startHost } from '../../host/server.ts';
import { buildGame, copyShared } from '../build.ts';
import { findGames, type Game, isFinished } from '../games.ts';
import { buildHostScripts } from '../host-scripts.ts';
import { openBrowser, sharedBrowser } from './chromium.ts';
import { type OpenGame, type OpenOptions, openGame } from './open-game.ts';
import { endWebKit, openInWebKit } from './webkit.ts';

/** Built games, the host that serves them, and a browser to open them in. */
export interface Collection {
  games: Game[];
  host: Host;
  browser: Browser;
  open(folder: string, options?: OpenOptions): Promise<OpenGame>;
  close(): Promise<void>;
}

/** Builds the games that `wanted` picks into a folder of their own and serves them. */
export async function openCollection(wanted: (game: Game) => boolean = isFinished, from?: string): Promise<Collection> {
  const games = (await findGames(from)).filter(wanted);
  if (games.length === 0) throw new Error('no such game');
  const folder = mkdtempSync(join(tmpdir(), 'games-'));
  const dist = join(folder, 'dist');
  copyShared(dist);
  const [scripts] = await Promise.all([
    buildHostScripts(join(folder, 'host')),
    ...games.map((game) => buildGame(game, join(dist, game.folder))),
  ]);
  const host = await startHost({ dist, scripts, games: () => games });
  const isTest = Boolean(process.env.VITEST);
  const browser = await (isTest ? sharedBrowser() : openBrowser());
  return {
    games,
    host,
    browser,
    open: (folder, options) =>
      process.env.WEBKIT
        ? openInWebKit(`${host.address}${folder}/`, options)
        : openGame(browser, `${host.address}${folder}/`, options),
    async close() {
      endWebKit();
      if (!isTest) await browser.close();
      await host.close();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}
