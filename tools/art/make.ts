import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Recipe } from '../../art/recipe.ts';
import { fingerprint } from './fingerprint.ts';
import { framesOf, type Pixels, recipesOf } from './jobs.ts';
import type { Pool } from './pool.ts';
import { encodePicture, makeAtlas, makeGrid } from './sheets.ts';

/** What was made from which state of a recipe file. */
type MadeRecord = Record<string, { code: string; files: string[] }>;

const RECORD = 'made.json';

const readRecord = (art: string): MadeRecord => {
  const file = join(art, RECORD);
  return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as MadeRecord) : {};
};

const recipeFiles = (art: string) =>
  existsSync(art) ? readdirSync(art).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts')) : [];

/** The recipe files of a folder whose results are missing or were made by other code. */
export async function findStale(art: string, assets: string): Promise<string[]> {
  const record = readRecord(art);
  const stale = await Promise.all(
    recipeFiles(art).map(async (name) => {
      const made = record[name];
      const fresh =
        made?.code === (await fingerprint(join(art, name))) &&
        made.files.every((file) => existsSync(join(assets, file)));
      return fresh ? [] : [name];
    }),
  );
  return stale.flat();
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
  const { sheet, file: table, text } = makeAtlas(recipe, frames, drawn);
  return [
    [recipe.file, await encodePicture(recipe.file, sheet, recipe)],
    [table, Buffer.from(text)],
  ];
}

/** Makes what the named recipe files describe and puts it into `assets`. */
export async function makeFiles(pool: Pool, art: string, assets: string, names: readonly string[]): Promise<void> {
  for (const name of names) {
    const from = Date.now();
    const file = join(art, name);
    const code = await fingerprint(file);
    const recipes = await recipesOf(file);
    const made = (await Promise.all(recipes.map((recipe, i) => makeRecipe(pool, file, i, recipe)))).flat();
    const record = readRecord(art);
    const files = made.map(([path]) => path).sort();
    const gone = record[name]?.files ?? [];
    record[name] = { code, files };
    // A recipe may have moved to another file, which has made it already.
    const kept = new Set(Object.values(record).flatMap((made) => made.files));
    for (const old of gone) if (!kept.has(old)) rmSync(join(assets, old), { force: true });
    for (const [path, bytes] of made) {
      mkdirSync(dirname(join(assets, path)), { recursive: true });
      writeFileSync(join(assets, path), bytes);
    }
    const sorted = Object.fromEntries(Object.entries(record).sort(([a], [b]) => a.localeCompare(b)));
    writeFileSync(join(art, RECORD), `${JSON.stringify(sorted, null, 2)}\n`);
    const weight = made.reduce((sum, [, bytes]) => sum + bytes.length, 0);
    if (made.length)
      console.log(
        `${name}: ${made.length} files, ${Math.ceil(weight / 1000)} kB, ${((Date.now() - from) / 1000).toFixed(1)} s`,
      );
  }
}
