import { type ChildProcess, fork } from 'node:child_process';
import { cpSync, existsSync, readdirSync, rmSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { basename, dirname, join, resolve, sep } from 'node:path';
import type { BuildContext, BuildFailure } from 'esbuild';
import { startHost } from '../host/server.ts';
import { openRoomServer } from '../rooms/server.ts';
import { bundlesOf, copyAssets, copyShared, writePage } from './build.ts';
import { watchFiles } from './changes.ts';
import { findGames, type Game, isFinished, ROOT } from './games.ts';
import { buildHostScripts } from './host-scripts.ts';

// Serves the collection and shows each change in the open game: code, pictures and sounds.

/** Each process serves from a folder of its own. Folders of ended processes are removed. */
function ownFolder(): string {
  const all = join(ROOT, '.cache/served');
  for (const name of existsSync(all) ? readdirSync(all) : [])
    try {
      process.kill(Number(name), 0);
    } catch {
      rmSync(join(all, name), { recursive: true, force: true });
    }
  return join(all, String(process.pid));
}

const folder = ownFolder();
const served = join(folder, 'games');
let games = await findGames();
copyShared(served);
for (const game of games) {
  const icon = join(game.path, 'assets/icon.png');
  if (existsSync(icon)) cpSync(icon, join(served, game.folder, 'icon.png'));
}

/** A script of a game and the files that it was last built from; undefined after an error. */
interface Script {
  game: Game;
  bundle: BuildContext;
  files?: Set<string>;
  built: Promise<void>;
}
const scripts: Script[] = [];

/** Builds a script and reloads the open game. Errors in the code are printed, and the server goes on. */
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

/** Builds a script again after the current build, which may have read the old files. */
function buildAgain(script: Script): void {
  script.built = script.built.then(() => buildScript(script));
}

async function buildGame(game: Game): Promise<void> {
  const to = join(served, game.folder);
  writePage(game, to);
  copyAssets(game, to);
  const bundles = await bundlesOf(game, to, { minify: false, metafile: true });
  const own = bundles.map((bundle) => ({ game, bundle, built: Promise.resolve() }));
  scripts.push(...own);
  await Promise.all(own.map(buildScript));
}

/** The games that have been opened in a browser. Only these are built, and built again after changes. */
const opened = new Map<string, Promise<void>>();
async function prepare(folder: string): Promise<void> {
  const game = games.find((game) => game.folder === folder);
  if (!game) return;
  if (!opened.has(folder)) opened.set(folder, buildGame(game));
  await opened.get(folder);
}

const rooms = await openRoomServer();
const host = await startHost({
  dist: served,
  scripts: await buildHostScripts(join(folder, 'host')),
  games: () => games,
  port: Number(process.env.PORT ?? 8080),
  network: true,
  roomPort: Number(new URL(rooms.address).port),
  prepare,
});

const startMaker = () => fork(join(ROOT, 'tools/art/standby.ts'), { execArgv: ['--import', 'tsx'] });
/** This process is already running and waits for work, to save its start-up time. */
let maker: ChildProcess = startMaker();
let made = Promise.resolve();

/** Makes a game's changed pictures and sounds again. */
function makeAgain(game: Game, changed: string[]): void {
  const art = join(game.path, 'art');
  // If only recipe modules have changed, only these are read. Any other file may be used by several of them.
  const isOwn = changed.every((file) => dirname(file) === art);
  made = made.then(
    () =>
      new Promise((done) => {
        if (!maker.connected) maker = startMaker();
        maker.on('exit', () => {
          maker = startMaker();
          done();
        });
        maker.send([art, join(game.path, 'assets'), ...(isOwn ? [changed.map((file) => basename(file))] : [])]);
      }),
  );
}

const sources = ['games', 'kits', 'platform', 'shell', 'art'].map((name) => join(ROOT, name));
watchFiles(sources, async (files) => {
  for (const script of scripts) if (!script.files || files.some((file) => script.files?.has(file))) buildAgain(script);
  const inside = (folder: string) => files.filter((file) => file.startsWith(folder + sep));
  const drawing = inside(join(ROOT, 'art')).filter((file) => file.endsWith('.ts'));
  for (const game of games) {
    // All games use the drawing code in `art/`. When it changes, only the game that was opened last is drawn again.
    const changed = inside(join(game.path, 'art')).filter((file) => file.endsWith('.ts'));
    if (game.folder === host.opened) changed.push(...drawing);
    if (changed.length) makeAgain(game, changed);
    if (!opened.has(game.folder)) continue;
    if (inside(join(game.path, 'assets')).length) {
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

const { port } = new URL(host.address);
const phones = Object.values(networkInterfaces())
  .flatMap((addresses) => addresses ?? [])
  .filter(({ family, internal }) => family === 'IPv4' && !internal)
  .map(({ address }) => `\n  for phones in the same network: http://${address}:${port}/`);
console.log(`
  ${games.filter(isFinished).length} games at ${host.address}${phones.join('')}
  (in a game, add ?panel to its address to pause it and to see what it tells the host)
`);
