import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { ROOT } from '../games.ts';
import { contactSheet } from './contact-sheet.ts';
import { findStale, makeFiles } from './make.ts';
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
const folderOf = (name: string) => join(ROOT, name === 'shell' ? 'shell' : `games/${name}`);
const all = () =>
  ['shell', ...readdirSync(join(ROOT, 'games'))].filter((name) => existsSync(join(folderOf(name), 'art')));

if (values.check) {
  let count = 0;
  for (const name of positionals.length ? positionals : all()) {
    const stale = await findStale(join(folderOf(name), 'art'), join(folderOf(name), 'assets'));
    for (const file of stale) console.log(`${name}/art/${file}`);
    count += stale.length;
  }
  console.log(count ? `${count} recipe files don't match their results` : 'all recipes match their results');
} else {
  const [name, ...files] = positionals;
  if (!name || !existsSync(join(folderOf(name), 'art'))) throw new Error(`which game? ${all().join(', ')}`);
  const art = join(folderOf(name), 'art');
  const assets = join(folderOf(name), 'assets');
  const pool = new Pool();
  try {
    await makeFiles(pool, art, assets, files.length ? files : await findStale(art, assets));
  } finally {
    pool.close();
  }
  if (!values['no-sheet']) {
    mkdirSync(join(ROOT, '.cache'), { recursive: true });
    writeFileSync(join(ROOT, '.cache', `${name}.png`), await contactSheet(art, assets));
    console.log(`all pictures: .cache/${name}.png`);
  }
}
