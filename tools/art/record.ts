import { existsSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** For each file, the fingerprint of the recipe that made it. */
export type MadeRecord = Record<string, string>;

const fileOf = (art: string) => join(art, 'made.json');

export const readRecord = (art: string): MadeRecord =>
  existsSync(fileOf(art)) ? (JSON.parse(readFileSync(fileOf(art), 'utf8')) as MadeRecord) : {};

const LEFT_BEHIND = 5000;

/** Takes a lock file, which only one process can have. One left behind by a crashed process is removed. */
function take(lock: string): void {
  for (;;)
    try {
      writeFileSync(lock, '', { flag: 'wx' });
      return;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
      const since = statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? Infinity;
      if (Date.now() - since > LEFT_BEHIND) rmSync(lock, { force: true });
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 10);
    }
}

/** Changes the record safely, even if other processes do so at the same time. */
export function changeRecord(art: string, change: (record: MadeRecord) => void): void {
  const next = `${fileOf(art)}.next`;
  take(next);
  try {
    const record = readRecord(art);
    change(record);
    const sorted = Object.fromEntries(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : 1)));
    writeFileSync(next, `${JSON.stringify(sorted, null, 2)}\n`);
    renameSync(next, fileOf(art));
  } catch (error) {
    rmSync(next, { force: true });
    throw error;
  }
}
