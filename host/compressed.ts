import { gzipSync } from 'node:zlib';

const TEXTS = /^(text\/|image\/svg|application\/(json|xml))/;
/** Compressed files by name, because a script with pixi.js takes a while to compress. */
const kept = new Map<string, { body: Buffer; packed: Buffer }>();

/** A text file compressed with gzip, as the host app's server sends it; undefined for pictures and sounds. */
export function compressed(name: string, body: Buffer, type: string): Buffer | undefined {
  if (!TEXTS.test(type)) return undefined;
  const found = kept.get(name);
  if (found?.body.equals(body)) return found.packed;
  const packed = gzipSync(body);
  kept.set(name, { body, packed });
  return packed;
}
