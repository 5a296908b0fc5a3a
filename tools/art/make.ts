import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { findDrawn, forgetOldDrawn, keepDrawn } from './drawn.ts';
import { fingerprint } from './fingerprint.ts';
import { type Frame, framesOf, type Job, type Made, makeJob, type Pixels } from './jobs.ts';
import { Pool } from './pool.ts';
import { filesHaveChanged } from './reach.ts';
import { type ArtFolder, goneFrom, type Listed, staleOf } from './recipes.ts';
import { changeRecord } from './record.ts';
import { encodePicture, makeAtlas, makeGrid, sheetFiles } from './sheets.ts';

/** What has to be made for a recipe. */
interface Plan {
  listed: Listed;
  frames: Frame[];
  /** The frames that are in the cache, by index. `codes` holds the name of each frame in the cache. */
  drawn: (Pixels | undefined)[];
  codes: string[];
  readAt: number;
}

function planFor(listed: Listed, readAt: number): Plan {
  const frames = framesOf(listed.recipe);
  const isPacked = listed.recipe.kind === 'atlas' || listed.recipe.kind === 'grid';
  const codes = isPacked ? frames.map(({ w, h, draw }) => fingerprint({ w, h, draw })) : [];
  return { listed, frames, codes, drawn: codes.map(findDrawn), readAt };
}

const countJobs = ({ frames, drawn }: Plan) => Math.max(1, frames.length) - drawn.filter(Boolean).length;

async function makeFiles(
  { listed, frames, drawn, codes, readAt }: Plan,
  make: (job: Job) => Promise<Made[]>,
): Promise<Uint8Array[]> {
  const { source, index, recipe } = listed;
  const job = { file: source, recipe: index };
  if (recipe.kind === 'sound' || recipe.kind === 'data') return (await make(job)) as Uint8Array[];
  const pictures = await Promise.all(
    frames.map(async (_, frame) => {
      if (drawn[frame]) return drawn[frame];
      const [picture] = (await make({ ...job, frame })) as [Pixels];
      if (codes[frame] && !filesHaveChanged(readAt)) keepDrawn(codes[frame], picture);
      return picture;
    }),
  );
  if (recipe.kind === 'picture') return [await encodePicture(recipe.file, pictures[0]!, recipe)];
  if (recipe.kind === 'grid') return [await encodePicture(recipe.file, makeGrid(recipe, pictures), recipe)];
  const { sheets, table } = makeAtlas(recipe, frames, pictures);
  const files = sheetFiles(recipe);
  const encoded = sheets.map(({ pixels, tolerances }, i) => encodePicture(files[i]!, pixels, recipe, tolerances));
  return [...(await Promise.all(encoded)), Buffer.from(table)];
}

/** Writes a file if its content has changed; returns whether it did. */
function write(file: string, bytes: Uint8Array): boolean {
  if (existsSync(file) && readFileSync(file).equals(bytes)) return false;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, bytes);
  return true;
}

/** Makes each recipe separately: an error in one doesn't affect the others. Returns whether all were made. */
async function makeAll({ art, assets, readAt }: ArtFolder, recipes: Listed[]): Promise<boolean> {
  const plans = recipes.map((listed) => planFor(listed, readAt));
  // Worker processes take a second to start, so one or two pictures are drawn faster in this one.
  const few = plans.reduce((sum, plan) => sum + countJobs(plan), 0) <= 2;
  const pool = new Pool();
  const from = Date.now();
  const made = plans.map(async (plan) => {
    const { recipe, files, code } = plan.listed;
    try {
      const results = await makeFiles(plan, few ? makeJob : (job) => pool.make(job));
      const written = files.filter((file, i) => write(join(assets, file), results[i]!));
      changeRecord(art, (record) => {
        for (const file of files) record[file] = code;
      });
      const weight = Math.ceil(results.reduce((sum, { length }) => sum + length, 0) / 1000);
      const seconds = ((Date.now() - from) / 1000).toFixed(1);
      console.log(`${recipe.file}: ${written.length ? `${weight} kB` : 'the same as before'}, after ${seconds} s`);
      return true;
    } catch (error) {
      console.error(`${recipe.file}: ${error instanceof Error ? error.stack : error}`);
      return false;
    }
  });
  const results = await Promise.all(made);
  pool.close();
  return results.every(Boolean);
}

/** Deletes files that no recipe makes any more. */
function remove(folder: ArtFolder, gone: [file: string, code: string][]): void {
  if (gone.length === 0) return;
  changeRecord(folder.art, (record) => {
    for (const [file, code] of gone) {
      // Another process may have made this file again in the meantime.
      if (record[file] !== code) continue;
      delete record[file];
      rmSync(join(folder.assets, file), { force: true });
      console.log(`${file}: nobody makes it any more`);
    }
  });
}

/** Makes the changed recipes, or those asked for, and prints the results. Returns whether nothing failed. */
export async function renew(folder: ArtFolder, asked = staleOf(folder)): Promise<boolean> {
  // Determined first: files that another process makes from new recipes in the meantime must not be deleted.
  const gone = Object.entries(goneFrom(folder));
  const done = await makeAll(folder, asked);
  remove(folder, gone);
  forgetOldDrawn();
  for (const fault of folder.broken) console.error(fault);
  return done && folder.broken.length === 0;
}
