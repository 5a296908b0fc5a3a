import { cpSync, existsSync, mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import { type BuildContext, type BuildOptions, context, type Plugin } from 'esbuild';
import { pageOf } from '../shell/page.ts';
import { DIST, findGames, type Game, isFinished, ROOT } from './games.ts';

// The oldest web views that are supported. Older ones can't run pixi.js anyway.
const TARGET = ['chrome80', 'safari14.1'];

/**
 * By default, pixi.js adds its own input handling, elements for screen readers and more to every game. The platform
 * handles input, so we include only the parts that draw.
 */
const onlyWhatDraws: Plugin = {
  name: 'only-what-draws',
  setup(build) {
    const unused = /pixi\.js[\\/]lib[\\/](accessibility|dom|events|spritesheet)[\\/]init\.mjs$/;
    build.onLoad({ filter: unused }, () => ({ contents: '' }));
  },
};

export const bundleOptions = (entry: string, outfile: string, minify = true): BuildOptions => ({
  entryPoints: [entry],
  outfile,
  bundle: true,
  // A classic script: the host's loader adds it to a page, and the page calls what it defines.
  format: 'iife',
  target: TARGET,
  minify,
  legalComments: 'none',
  logLevel: 'silent',
  loader: { '.xml': 'text', '.txt': 'text' },
  define: { 'process.env.NODE_ENV': '"production"' },
  plugins: [onlyWhatDraws],
});

/** Makes a script do nothing when it runs a second time: a late host may load it again. */
const runsOnce = (script: string): BuildOptions => ({
  banner: {
    js: `(function () { "use strict"; var ran = window.gameScripts = window.gameScripts || {}; if (ran["${script}"]) return; ran["${script}"] = true;`,
  },
  footer: { js: '})();' },
});

/** Copies the assets that the game's page loads. Tables are left out, because they are part of the bundle. */
export function copyAssets(game: Game, to: string): void {
  const from = join(game.path, 'assets');
  const tables = join(from, 'tables');
  if (!existsSync(from)) return;
  cpSync(from, to, { recursive: true, filter: (file) => file !== tables && !file.startsWith(tables + sep) });
}

export function writePage(game: Game, to: string): void {
  mkdirSync(to, { recursive: true });
  writeFileSync(join(to, 'index.html'), pageOf(game));
}

/** A game's scripts outside its bundle: workers, and scripts that the game loads only when it needs them. */
const BESIDE = /\.(worker|extra)\.ts$/;
export const scriptsBeside = ({ path }: Game) =>
  readdirSync(path)
    .filter((name) => BESIDE.test(name))
    .map((name) => ({ entry: join(path, name), file: `js/${name.replace(BESIDE, '.js')}` }));

/** All bundles of a game, ready to be built once or again after each change. */
export async function bundlesOf(game: Game, to: string, more: BuildOptions = {}): Promise<BuildContext[]> {
  const bundle = (entry: string, file: string) =>
    context({ ...bundleOptions(entry, join(to, file)), ...runsOnce(file), ...more });
  const bundles = [bundle(join(game.path, 'main.ts'), 'js/all.js')];
  if (game.page.kind === 'sdk') {
    bundles.push(bundle(join(ROOT, 'shell/inert-sdk.ts'), 'js/inert-sdk.js'));
    // One game's page loads a second script.
    if ('script' in game.page.start) bundles.push(bundle(join(game.path, 'boot.ts'), game.page.start.script));
  }
  // Without `runsOnce`, because a worker has no `window`.
  for (const { entry, file } of scriptsBeside(game))
    bundles.push(context({ ...bundleOptions(entry, join(to, file)), ...more }));
  return Promise.all(bundles);
}

/** Builds a game; returns the source files of its scripts. */
export async function buildGame(game: Game, to = join(DIST, game.folder)): Promise<string[]> {
  writePage(game, to);
  copyAssets(game, to);
  const bundles = await bundlesOf(game, to, { metafile: true });
  try {
    const built = await Promise.all(bundles.map((bundle) => bundle.rebuild()));
    return built.flatMap(({ metafile }) => Object.keys(metafile!.inputs));
  } finally {
    await Promise.all(bundles.map((bundle) => bundle.dispose()));
  }
}

/** Copies the files that several pages use. */
export const copyShared = (to: string) => cpSync(join(ROOT, 'shell/assets'), to, { recursive: true });

/** Builds the whole collection. `dist/` is replaced only at the end, so a server never has half a collection. */
export async function buildAll(): Promise<Game[]> {
  const games = (await findGames()).filter(isFinished);
  // Built beside `dist/`, so that one rename replaces it. That doesn't work from another disk, where `.cache/` may be.
  const made = `${DIST}.new`;
  rmSync(made, { recursive: true, force: true });
  copyShared(made);
  const sources = await Promise.all(games.map((game) => buildGame(game, join(made, game.folder))));
  // Imported only here: tests build games too, but don't need the code that draws.
  const { notices } = await import('../art/notices.ts');
  writeFileSync(join(made, 'notices.txt'), notices(sources.flat().map((file) => join(ROOT, file))));
  rmSync(DIST, { recursive: true, force: true });
  renameSync(made, DIST);
  return games;
}
