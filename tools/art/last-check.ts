import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { ROOT } from '../games.ts';
import { ownFilesRead } from './reach.ts';

// Stores what the last check of a game's recipes found. It stays valid until one of the files that the recipes were
// read from, or one of the results, is written again.

interface LastCheck {
  faults: string[];
  /** When each file was last written, by its path in the project. */
  files: Record<string, number>;
}

const placeOf = (name: string) => join(ROOT, '.cache/checked', `${name}.json`);
const writtenAt = (file: string) => statSync(join(ROOT, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** All files in a game's `art` and `assets`, so that new ones are noticed too. */
const below = (home: string) =>
  ['art', 'assets'].flatMap((part) => {
    const folder = join(home, part);
    if (!existsSync(folder)) return [];
    const found = readdirSync(folder, { recursive: true, withFileTypes: true });
    return found.filter((entry) => entry.isFile()).map((entry) => relative(ROOT, join(entry.parentPath, entry.name)));
  });

/** What the last check found; undefined if something has changed since. */
export function lastFaults(name: string, home: string): string[] | undefined {
  if (!existsSync(placeOf(name))) return undefined;
  const { faults, files } = JSON.parse(readFileSync(placeOf(name), 'utf8')) as LastCheck;
  const isSame =
    below(home).every((file) => file in files) && Object.entries(files).every(([file, at]) => writtenAt(file) === at);
  return isSame ? faults : undefined;
}

/** Call it in the process that has read the recipes. */
export function keepFaults(name: string, home: string, faults: string[]): void {
  const read = ['package-lock.json', ...below(home), ...ownFilesRead().map((file) => relative(ROOT, file))];
  const files = Object.fromEntries(read.map((file) => [file, writtenAt(file)]));
  mkdirSync(join(ROOT, '.cache/checked'), { recursive: true });
  writeFileSync(placeOf(name), JSON.stringify({ faults, files } satisfies LastCheck));
}
