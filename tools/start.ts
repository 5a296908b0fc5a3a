import { type FSWatcher, watch } from 'node:fs';
import { join, sep } from 'node:path';
import { startHost } from '../host/server.ts';
import { findStale, makeFiles } from './art/make.ts';
import { Pool } from './art/pool.ts';
import { buildAll, bundlesOf, copyAssets, writePage } from './build.ts';
import { DIST, type Game } from './games.ts';
import { buildHostScripts } from './host-scripts.ts';

// Serves the collection and shows each change in the open game: code, pictures and sounds.

const [games, scripts] = await Promise.all([buildAll(), buildHostScripts()]);
const host = await startHost({ dist: DIST, scripts, games: () => games, port: Number(process.env.PORT ?? 8080) });

for (const game of games)
  for (const bundle of await bundlesOf(game, join(DIST, game.folder), false))
    await bundle.watch({ delay: 50 }).catch((error) => console.error(error.message));

let waiting: NodeJS.Timeout | undefined;
/** One reload for all that changes at once. */
function changed(): void {
  clearTimeout(waiting);
  waiting = setTimeout(() => host.changed(), 60);
}

const pool = new Pool();
let drawing = Promise.resolve();
/** Makes the pictures and sounds whose recipes have changed; they then come back as changed assets. */
function makeAgain(game: Game): void {
  const art = join(game.path, 'art');
  const assets = join(game.path, 'assets');
  drawing = drawing
    .then(async () => makeFiles(pool, art, assets, await findStale(art, assets)))
    .catch((error) => console.error(`${game.folder}: ${error.message}`));
}

const inFolder = (file: string, folder: string) => file.startsWith(folder + sep);
const watchers: FSWatcher[] = games.map((game) =>
  watch(game.path, { recursive: true }, (_, file) => {
    if (!file) return;
    if (inFolder(file, 'assets')) copyAssets(game, join(DIST, game.folder));
    else if (inFolder(file, 'art') && file.endsWith('.ts')) return makeAgain(game);
    else if (file === 'manifest.ts') writePage(game, join(DIST, game.folder));
    else return;
    changed();
  }),
);
watchers.push(watch(DIST, { recursive: true }, (_, file) => void (file?.endsWith('all.js') && changed())));

console.log(
  `\n  ${games.length} games at ${host.address}\n  (in a game, add ?panel to its address to pause it and to see what it tells the host)\n`,
);
