import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { deflateSync, inflateSync } from 'node:zlib';
import { ROOT } from '../games.ts';
import type { Pixels } from './jobs.ts';

// A cache of drawn pictures: when one picture of an atlas changes, the others needn't be drawn again.

const FOLDER = join(ROOT, '.cache/drawn');
const KEPT = 30 * 24 * 3600 * 1000;

export function findDrawn(code: string): Pixels | undefined {
  const file = join(FOLDER, code);
  if (!existsSync(file)) return undefined;
  const stored = readFileSync(file);
  const now = new Date();
  utimesSync(file, now, now);
  return { w: stored.readUInt32LE(0), h: stored.readUInt32LE(4), data: inflateSync(stored.subarray(8)) };
}

export function keepDrawn(code: string, { w, h, data }: Pixels): void {
  mkdirSync(FOLDER, { recursive: true });
  const head = Buffer.alloc(8);
  head.writeUInt32LE(w, 0);
  head.writeUInt32LE(h, 4);
  // Write it under another name first, so that no other process reads half a file.
  const file = join(FOLDER, code);
  writeFileSync(`${file}.${process.pid}`, Buffer.concat([head, deflateSync(data, { level: 1 })]));
  renameSync(`${file}.${process.pid}`, file);
}

/** Deletes pictures that haven't been used for a month. */
export function forgetOldDrawn(): void {
  if (!existsSync(FOLDER)) return;
  for (const name of readdirSync(FOLDER)) {
    const file = join(FOLDER, name);
    const { mtimeMs = Infinity } = statSync(file, { throwIfNoEntry: false }) ?? {};
    if (Date.now() - mtimeMs > KEPT) rmSync(file, { force: true });
  }
}
