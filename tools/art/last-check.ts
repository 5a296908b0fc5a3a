import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { ROOT } from '../games.ts';
import { ownFilesRead } from './reach.ts';

// What the last check of a game's recipes found. It holds for as long as no file that they were read from, and none of the
// results, has been written since.

interface LastCheck {
  faults: string[];
  /** When each file was written, below the project's folder. */
  files: Record<string, number>;
}

const placeOf = (name: string) => join(ROOT, '.cache/checked', `${name}.json`);
const writtenAt = (file: string) => statSync(join(ROOT, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** All that lies in a game's `art` and `assets`: a new file counts too. */
const below = (home: string) =>
  ['art', 'assets'].flatMap((part) => {
    const folder = join(home, part);
    if (!existsSync(folder)) return [];
    const found = readdirSync(folder, { recursive: true, withFileTypes: true });
    return found.filter((entry) => entry.isFile()).map((entry) => relative(ROOT, join(entry.parentPath, entry.name)));
  });

/** What was found then; nothing if it may be otherwise now. */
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
