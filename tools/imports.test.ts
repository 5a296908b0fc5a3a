import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve, sep } from 'node:path';
import { expect, test } from 'vitest';
import { ROOT } from './games.ts';

// Which files may import which, by the beginnings of their paths. Any file may import libraries.
const MAY: [from: RegExp, to: RegExp][] = [
  [/^platform\//, /^platform\//],
  [/^shell\//, /^(shell|platform)\//],
  [/^shell\/art\//, /^art\//],
  [/^kits\//, /^(platform|shell)\//],
  [/^games\/[^/]+\/art\//, /^(art|platform)\//],
  [/^games\//, /^(kits|platform|shell)\//],
  [/\.(test|fixture)\.ts$/, /^(tools\/bed|rooms)\//],
  [/^games\/[^/]+\/way\.ts$/, /^tools\/bed\//],
  [/^art\//, /^(art|platform)\//],
  [/^(art|tools)\//, /^package\.json$/],
  [/^host\//, /^(host|shell|platform)\//],
  [/^rooms\//, /^(rooms|platform)\//],
  [/^tools\//, /^(tools|host|rooms|shell|platform|art)\//],
];

/** The folder within which all files may import each other: one game, one kit, or a top-level folder. */
const home = (path: string) => path.split('/', /^(games|kits)\//.test(path) ? 2 : 1).join('/');

const filesBelow = (folder: string): string[] =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => join(folder, file).replaceAll(sep, '/'));

test('files import only from allowed folders: games use kits and the platform, never the reverse', () => {
  const wrong: string[] = [];
  for (const folder of ['art', 'games', 'host', 'kits', 'platform', 'rooms', 'shell', 'tools'])
    for (const file of filesBelow(folder))
      for (const [, path] of readFileSync(join(ROOT, file), 'utf8').matchAll(/(?:from|import)\s*\(?\s*'(\.[^']+)'/g)) {
        const to = relative(ROOT, resolve(ROOT, dirname(file), path!)).replaceAll(sep, '/');
        // A game's code must not import from its `art/`, which is used only while building. The reverse is allowed.
        const artOfGame = /^games\/[^/]+\/art\//;
        const inside = home(to) === home(file) && (!artOfGame.test(to) || artOfGame.test(file));
        if (!inside && !MAY.some(([a, b]) => a.test(file) && b.test(to))) wrong.push(`${file} → ${to}`);
      }
  expect(wrong).toEqual([]);
});

test('no kit contains the folder name of a game', () => {
  const named = filesBelow('kits').filter((file) => /\bgame\d{2,3}\b/.test(readFileSync(join(ROOT, file), 'utf8')));
  expect(named).toEqual([]);
});

// Exports of these files needn't be imported: tools find recipes and samples by their folder, and `way.ts` by its name.
const FOUND = /^(games|shell)\/([^/]+\/)?art\/[^/]+\.ts$|^art\/samples\/|^games\/[^/]+\/way\.ts$/;
const IMPORT = /^(?:import|export) (?:type )?(?:\w+,? ?)?(\{[^}]*\}|\* as \w+|\*)? ?from '(\.[^']+)'/gm;
const EXPORT = /^export (?:abstract |async )*(?:const|let|function\*?|class|interface|type|enum) ([\w$]+)/gm;

test('every export is imported by another file', () => {
  const files = ['art', 'games', 'kits', 'platform', 'shell'].flatMap(filesBelow);
  const taken = new Set<string>();
  for (const file of [...files, ...['host', 'rooms', 'tools'].flatMap(filesBelow)]) {
    const text = readFileSync(join(ROOT, file), 'utf8');
    for (const [, names = '', path] of text.matchAll(IMPORT)) {
      const from = relative(ROOT, resolve(ROOT, dirname(file), path!)).replaceAll(sep, '/');
      if (names.startsWith('*')) taken.add(from);
      for (const [name] of names.replace(/\btype | as \w+/g, '').matchAll(/[\w$]+/g)) taken.add(`${from} ${name}`);
    }
    for (const [, path] of text.matchAll(/import\(\s*'(\.[^']+)'/g))
      taken.add(relative(ROOT, resolve(ROOT, dirname(file), path!)).replaceAll(sep, '/'));
  }
  const idle = files
    .filter((file) => !FOUND.test(file) && !taken.has(file))
    .flatMap((file) =>
      [...readFileSync(join(ROOT, file), 'utf8').matchAll(EXPORT)].map(([, name]) => `${file} ${name}`),
    )
    .filter((one) => !taken.has(one));
  expect(idle).toEqual([]);
});
