import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Manifest } from '../shell/manifest.ts';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));
export const DIST = join(ROOT, 'dist');

/** A game of the collection: its manifest and the folder it lives in. */
export interface Game extends Manifest {
  path: string;
}

/** Whether a game belongs to the collection: the others are unfinished, or examples of a kit. */
export const isFinished = ({ unfinished }: Manifest) => !unfinished;

/** Reads the manifests below `folder`, sorted by the games' names. */
export async function findGames(folder = join(ROOT, 'games')): Promise<Game[]> {
  const games: Game[] = [];
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    if (!entry.isDirectory()) continue;
    const path = join(folder, entry.name);
    const files = readdirSync(path);
    // A game without a `main.ts` is still being set up.
    if (!files.includes('manifest.ts') || !files.includes('main.ts')) continue;
    // Node caches modules by their address: with the time in it, a changed manifest is read again.
    const file = join(path, 'manifest.ts');
    const address = `${pathToFileURL(file)}?${statSync(file).mtimeMs}`;
    const { default: found } = (await import(address)) as { default: Omit<Manifest, 'folder'> };
    games.push({ ...found, folder: entry.name, path });
  }
  return games.sort((a, b) => a.name.localeCompare(b.name));
}
