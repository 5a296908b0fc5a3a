import { execFile } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { cpus } from 'node:os';
import { basename, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs, promisify } from 'node:util';
import { ROOT } from '../games.ts';
import { contactSheet, picturesIn } from './contact-sheet.ts';
import { keepFaults, lastFaults } from './last-check.ts';
import { renew } from './make.ts';
import { readFolder, staleOf } from './recipes.ts';
import { drawSamples } from './samples.ts';

// npm run art -- game132                     makes what has changed, and a sheet of all pictures below .cache/
// npm run art -- game132 balls.ts ball.png   makes the recipes of these modules or pictures, changed or not
// npm run art -- game132 --no-sheet          leaves the sheet out
// npm run art -- --check [game132 …]         lists recipes that no longer match their results
// npm run art -- samples [people.ts …]       draws the samples of art/samples/ on a sheet below .cache/
// npm run art -- sounds [family …]           writes a page for listening to the sounds, below .cache/

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { check: { type: 'boolean' }, 'no-sheet': { type: 'boolean' } },
});
const [name = '', ...asked] = positionals;
const run = promisify(execFile);

/** `shell` has pictures too, which all pages share. */
const homeOf = (name: string) => (name === 'shell' ? join(ROOT, name) : resolve(ROOT, 'games', name));
const hasArt = (name: string) => existsSync(join(homeOf(name), 'art'));
const folderOf = (name: string) => readFolder(join(homeOf(name), 'art'), join(homeOf(name), 'assets'));

function writeSheet(name: string, sheet: Buffer): void {
  mkdirSync(join(ROOT, '.cache'), { recursive: true });
  writeFileSync(join(ROOT, '.cache', `${name}.png`), sheet);
  console.log(`all pictures: .cache/${name}.png`);
}

/** Lists what is wrong with one game's recipes, a line each. */
async function check(name: string): Promise<void> {
  const folder = await folderOf(name);
  const faults = [
    ...staleOf(folder).map(({ recipe }) => `${name}: ${recipe.file}`),
    ...folder.broken.map((fault) => `${name}/art/${fault}`),
  ];
  keepFaults(name, homeOf(name), faults);
  for (const fault of faults) console.log(fault);
}

/**
 * Checks only the games whose files have changed since the last check. Each one gets its own process, because caches
 * that shared code has filled for one game would look like a change in the next.
 */
async function checkAll(names: string[]): Promise<void> {
  const known = names.map((name) => lastFaults(name, homeOf(name)));
  const waiting = names.filter((_, i) => !known[i]);
  const faults = known.flatMap((found) => found ?? []);
  const look = async () => {
    for (let name = waiting.shift(); name; name = waiting.shift()) {
      const { stdout } = await run(process.execPath, [
        '--import',
        'tsx',
        fileURLToPath(import.meta.url),
        '--check',
        name,
      ]);
      faults.push(...stdout.split('\n').filter(Boolean));
    }
  };
  await Promise.all(Array.from({ length: Math.max(1, cpus().length / 2) }, look));
  for (const fault of faults.sort()) console.log(fault);
  console.log(faults.length ? `${faults.length} recipes don't match their results` : 'all recipes match their results');
}

async function make(name: string): Promise<void> {
  const folder = await folderOf(name);
  const isAsked = (path: string) => asked.includes(basename(path));
  const wanted = folder.recipes.filter(({ source, recipe }) => isAsked(source) || isAsked(recipe.file));
  if (!(await renew(folder, asked.length ? wanted : undefined))) process.exitCode = 1;
  if (!values['no-sheet']) writeSheet(basename(name), await contactSheet(await picturesIn(folder)));
}

if (values.check && positionals.length === 1) await check(name);
else if (values.check)
  await checkAll(positionals.length ? positionals : ['shell', ...readdirSync(join(ROOT, 'games'))].filter(hasArt));
else if (name === 'samples') writeSheet(name, await contactSheet(await drawSamples(asked), 700));
else if (name === 'sounds') {
  // Imported only here, because it reads all sounds.
  const { writeSoundsPage } = await import('./sounds-page.ts');
  console.log(await writeSoundsPage(asked));
} else if (name && hasArt(name)) await make(name);
else throw new Error(`which game? shell, ${readdirSync(join(ROOT, 'games')).filter(hasArt).join(', ')}`);
