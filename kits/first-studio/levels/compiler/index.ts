import { strToU8, zlibSync } from 'fflate';
import { buildPack } from './build.ts';
import { checkPack } from './check-pack.ts';
import type { PackSource, Surroundings } from './source.ts';

export * from './source.ts';

/** Checks a pack and compresses it. Throws an error that lists all faults. */
export function compilePack(source: PackSource, around: Surroundings): Uint8Array {
  const pack = buildPack(source, around);
  const faults = checkPack(pack, around);
  if (faults.length) throw new Error(`the level pack has faults:\n${faults.join('\n')}`);
  return zlibSync(strToU8(JSON.stringify(pack)), { level: 9 });
}

/** Returns the compressed pack as a JSON text, because the game's bundle can only contain text. */
export function packText(source: PackSource, around: Surroundings): string {
  const letters = Array.from(compilePack(source, around), (byte) => String.fromCharCode(byte));
  return JSON.stringify(btoa(letters.join('')));
}

/** Sizes of a sheet's pictures in game units. `density` is the number of pixels per unit. */
export const sizesOf = (frames: Readonly<Record<string, { w: number; h: number }>>, density = 1) =>
  Object.fromEntries(Object.entries(frames).map(([name, { w, h }]) => [name, { w: w / density, h: h / density }]));
