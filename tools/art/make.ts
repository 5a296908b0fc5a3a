import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Recipe } from '../../art/recipe.ts';
import { fingerprint } from './fingerprint.ts';
import { framesOf, type Pixels, recipesOf } from './jobs.ts';
import type { Pool } from './pool.ts';
import { encodePicture, makeAtlas, makeGrid, tableOf } from './sheets.ts';

/** What was made from which state of a recipe file. */
type MadeRecord = Record<string, { code: string; files: string[] }>;

const RECORD = 'made.json';

const readRecord = (art: string): MadeRecord => {
  const file = join(art, RECORD);
  return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as MadeRecord) : {};
};

/** The recipe files of a folder whose results are missing or were made by other code, and those that are no more. */
export async function findStale(art: string, assets: string): Promise<string[]> {
  const record = readRecord(art);
  const names = readdirSync(art).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'));
  const stale = await Promise.all(
    names.map(async (name) => {
      const made = record[name];
      const fresh =
        made?.code === (await fingerprint(join(art, name))) &&
        made.files.every((file) => existsSync(join(assets, file)));
      return fresh ? [] : [name];
    }),
  );
  return [...stale.flat(), ...Object.keys(record).filter((name) => !names.includes(name))];
}

/** Makes one recipe and says which files came of it. */
async function makeRecipe(pool: Pool, file: string, index: number, recipe: Recipe): Promise<[string, Uint8Array][]> {
  const job = { file, recipe: index };
  if (recipe.kind === 'sound') {
    const made = (await pool.make(job)) as Uint8Array[];
    return recipe.formats.map((format, i) => [`${recipe.file}.${format}`, made[i]!]);
  }
  if (recipe.kind === 'data') return [[recipe.file, ((await pool.make(job)) as Uint8Array[])[0]!]];
  const frames = framesOf(recipe);
  const drawn = await Promise.all(frames.map(async (_, frame) => (await pool.make({ ...job, frame }))[0] as Pixels));
  if (recipe.kind === 'picture') return [[recipe.file, await encodePicture(recipe.file, drawn[0]!, recipe)]];
  if (recipe.kind === 'grid') return [[recipe.file, await encodePicture(recipe.file, makeGrid(recipe, drawn), recipe)]];
  const { sheet, table } = makeAtlas(recipe, frames, drawn);
  return [
    [recipe.file, await encodePicture(recipe.file, sheet, recipe)],
    [tableOf(recipe), Buffer.from(table)],
  ];
}

/** Makes what a recipe file describes and puts it into `assets`; what nobody makes any more goes. Returns the files' sizes. */
export async function makeFile(pool: Pool, art: string, assets: string, name: string): Promise<number[]> {
  const file = join(art, name);
  // Before anything is made: a file that changes meanwhile must count as changed.
  const code = existsSync(file) ? await fingerprint(file) : undefined;
  const recipes = code ? await recipesOf(file) : [];
  const made = (await Promise.all(recipes.map((recipe, i) => makeRecipe(pool, file, i, recipe)))).flat();
  const record = readRecord(art);
  const before = record[name]?.files ?? [];
  if (code) record[name] = { code, files: made.map(([path]) => path).sort() };
  else delete record[name];
  // A recipe may have moved to another file, which has made it already.
  const kept = new Set(Object.values(record).flatMap((made) => made.files));
  for (const old of before) if (!kept.has(old)) rmSync(join(assets, old), { force: true });
  for (const [path, bytes] of made) {
    mkdirSync(dirname(join(assets, path)), { recursive: true });
    writeFileSync(join(assets, path), bytes);
  }
  const sorted = Object.fromEntries(Object.entries(record).sort(([a], [b]) => a.localeCompare(b)));
  writeFileSync(join(art, RECORD), `${JSON.stringify(sorted, null, 2)}\n`);
  return made.map(([, bytes]) => bytes.length);
}
