import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Recipe } from '../../art/recipe.ts';
import { fingerprint } from './fingerprint.ts';
import { recipesOf } from './jobs.ts';
import { type MadeRecord, readRecord } from './record.ts';
import { sheetFiles, tableOf } from './sheets.ts';

/** A recipe in its current version. */
export interface Listed {
  recipe: Recipe;
  /** The module that contains it, and its index there. */
  source: string;
  index: number;
  code: string;
  /** The files that it makes, relative to the assets folder. */
  files: string[];
}

function filesOf(recipe: Recipe): string[] {
  if (recipe.kind === 'sound') return recipe.formats.map((format) => `${recipe.file}.${format}`);
  return recipe.kind === 'atlas' ? [...sheetFiles(recipe), tableOf(recipe)] : [recipe.file];
}

export interface ArtFolder {
  art: string;
  assets: string;
  /** When the recipes were read, in milliseconds. */
  readAt: number;
  /** Whether all modules were read. */
  isWhole: boolean;
  recipes: Listed[];
  /** Modules that can't be read, each with its error. */
  broken: string[];
}

/** Reads the recipes of a folder. With `only`, it reads just these modules, which is faster. */
export async function readFolder(art: string, assets: string, only?: string[]): Promise<ArtFolder> {
  const folder: ArtFolder = { art, assets, readAt: Date.now(), isWhole: !only, recipes: [], broken: [] };
  const all = readdirSync(art).filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'));
  const names = all.filter((name) => only?.includes(name) ?? true);
  for (const name of names.sort())
    try {
      const source = join(art, name);
      for (const [index, recipe] of (await recipesOf(source)).entries())
        folder.recipes.push({ recipe, source, index, code: fingerprint(recipe), files: filesOf(recipe) });
    } catch (error) {
      folder.broken.push(`${name}: ${error instanceof Error ? error.message : error}`);
    }
  return folder;
}

/** The recipes whose results are missing or were made by an older version. */
export function staleOf({ art, assets, recipes }: ArtFolder): Listed[] {
  const record = readRecord(art);
  return recipes.filter(({ code, files }) =>
    files.some((file) => record[file] !== code || !existsSync(join(assets, file))),
  );
}

/** Recorded files that no recipe makes any more. None if a module couldn't be read, as it may still make them. */
export function goneFrom({ art, isWhole, recipes, broken }: ArtFolder): MadeRecord {
  if (!isWhole || broken.length) return {};
  const made = new Set(recipes.flatMap(({ files }) => files));
  return Object.fromEntries(Object.entries(readRecord(art)).filter(([file]) => !made.has(file)));
}
