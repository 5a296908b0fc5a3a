import { spawn } from 'node:child_process';
import { join, resolve, sep } from 'node:path';
import type { BuildContext, BuildFailure } from 'esbuild';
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

/** A script of a game and the files that it was last built from; unknown after a failure. */
interface Script {
  game: Game;
  bundle: BuildContext;
  files?: Set<string>;
  built: Promise<void>;
}

/** Builds a script once the build that may run is over: that one has read the files already. */
function buildAgain(script: Script): void {
  script.built = script.built.then(() => buildScript(script));
}

/** Builds a script and shows it; tells what is wrong with the code and goes on. */
async function buildScript(script: Script): Promise<void> {
  try {
    const { metafile } = await script.bundle.rebuild();
    script.files = new Set(Object.keys(metafile!.inputs).map((file) => resolve(file)));
    host.changed();
  } catch (failure) {
    script.files = undefined;
    for (const { text, location } of (failure as BuildFailure).errors)
      console.error(`${script.game.folder}: ${text} ${location ? `${location.file}:${location.line}` : ''}`);
  }
}

const scripts: Script[] = [];
for (const game of games) {
  const to = join(served, game.folder);
  writePage(game, to);
  copyAssets(game, to);
  for (const bundle of await bundlesOf(game, to, { minify: false, metafile: true }))
    scripts.push({ game, bundle, built: Promise.resolve() });
}
await Promise.all(scripts.map(buildScript));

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

const sources = ['games', 'kits', 'platform', 'shell', 'art'].map((name) => join(ROOT, name));
watchFiles(sources, async (files) => {
  for (const script of scripts) if (!script.files || files.some((file) => script.files?.has(file))) buildAgain(script);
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
