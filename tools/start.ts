import { spawn } from 'node:child_process';
import { join, sep } from 'node:path';
import type { Plugin } from 'esbuild';
import { startHost } from '../host/server.ts';
import { bundlesOf, clearDist, copyAssets, writePage } from './build.ts';
import { watchFiles } from './changes.ts';
import { findGames, type Game, ROOT } from './games.ts';
import { buildHostScripts } from './host-scripts.ts';

// Serves the collection and shows each change in the open game: code, pictures and sounds.

// Apart from `dist/`, which holds what is released.
const served = join(ROOT, '.cache/served');
let games = await findGames();
clearDist(served);
const host = await startHost({
  dist: served,
  scripts: await buildHostScripts(),
  games: () => games,
  port: Number(process.env.PORT ?? 8080),
});

/** Tells what is wrong with the code and goes on; else shows the new bundle. */
const report = (game: Game): Plugin => ({
  name: 'report',
  setup(build) {
    build.onEnd(({ errors }) => {
      for (const { text, location } of errors)
        console.error(`${game.folder}: ${text} ${location ? `${location.file}:${location.line}` : ''}`);
      if (errors.length === 0) host.changed();
    });
  },
});

for (const game of games) {
  const to = join(served, game.folder);
  writePage(game, to);
  copyAssets(game, to);
  for (const bundle of await bundlesOf(game, to, { minify: false, plugins: [report(game)] })) await bundle.watch();
}

let drawing = Promise.resolve();
/** Makes what has changed of a game's pictures and sounds: in a new process, for this one keeps the code it has read. */
function makeAgain(folder: string): void {
  const run = () =>
    new Promise<void>((done) => {
      const args = ['--import', 'tsx', join(ROOT, 'tools/art/index.ts'), folder, '--no-sheet'];
      spawn(process.execPath, args, { stdio: 'inherit' }).on('close', () => done());
    });
  drawing = drawing.then(run);
}

watchFiles([join(ROOT, 'games'), join(ROOT, 'art')], async (files) => {
  const inside = (folder: string) => files.some((file) => file.startsWith(folder + sep));
  // The drawing library serves all games: only the one that is looked at is drawn anew.
  if (inside(join(ROOT, 'art')) && host.opened) makeAgain(host.opened);
  for (const game of games) {
    const art = join(game.path, 'art');
    if (files.some((file) => file.startsWith(art + sep) && file.endsWith('.ts'))) makeAgain(game.folder);
    if (inside(join(game.path, 'assets'))) {
      copyAssets(game, join(served, game.folder));
      host.changed();
    }
    if (files.includes(join(game.path, 'manifest.ts'))) {
      games = await findGames();
      writePage(games.find(({ folder }) => folder === game.folder) ?? game, join(served, game.folder));
      host.changed();
    }
  }
});

console.log(`
  ${games.length} games at ${host.address}
  (in a game, add ?panel to its address to pause it and to see what it tells the host)
`);
