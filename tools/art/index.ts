import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { ROOT } from '../games.ts';
import { contactSheet } from './contact-sheet.ts';
import { findStale, makeFile } from './make.ts';
import { Pool } from './pool.ts';

// npm run art -- game132            makes what has changed, and a sheet of all pictures below .cache/
// npm run art -- game132 balls.ts   makes these recipe files, changed or not
// --no-sheet leaves the sheet out
// npm run art -- --check            lists recipes that no longer match their results

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { check: { type: 'boolean' }, 'no-sheet': { type: 'boolean' } },
});

/** The shell has pictures too: what all pages share. */
const homeOf = (name: string) => join(ROOT, name === 'shell' ? name : `games/${name}`);
const NAMES = ['shell', ...readdirSync(join(ROOT, 'games'))].filter((name) => existsSync(join(homeOf(name), 'art')));

/** The recipes of a game, and what they made. */
function foldersOf(name = ''): [art: string, assets: string] {
  if (!NAMES.includes(name)) throw new Error(`which game? ${NAMES.join(', ')}`);
  return [join(homeOf(name), 'art'), join(homeOf(name), 'assets')];
}

if (values.check) {
  let count = 0;
  for (const name of positionals.length ? positionals : NAMES) {
    const stale = await findStale(...foldersOf(name));
    for (const file of stale) console.log(`${name}/art/${file}`);
    count += stale.length;
  }
  console.log(count ? `${count} recipe files don't match their results` : 'all recipes match their results');
} else {
  const [name, ...files] = positionals;
  const [art, assets] = foldersOf(name);
  const pool = new Pool();
  try {
    for (const file of files.length ? files : await findStale(art, assets)) {
      const from = Date.now();
      const sizes = await makeFile(pool, art, assets, file);
      const weight = Math.ceil(sizes.reduce((sum, size) => sum + size, 0) / 1000);
      const seconds = ((Date.now() - from) / 1000).toFixed(1);
      if (sizes.length) console.log(`${file}: ${sizes.length} files, ${weight} kB, ${seconds} s`);
    }
  } finally {
    pool.close();
  }
  if (!values['no-sheet']) {
    mkdirSync(join(ROOT, '.cache'), { recursive: true });
    writeFileSync(join(ROOT, '.cache', `${name}.png`), await contactSheet(art, assets));
    console.log(`all pictures: .cache/${name}.png`);
  }
}
