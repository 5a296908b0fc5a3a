import { gzipSync } from 'node:zlib';

const TEXTS = /^(text\/|image\/svg|application\/(json|xml))/;
/** The last ones sent: a script of the display library takes a while to compress. */
const kept = new Map<string, { body: Buffer; packed: Buffer }>();

/** What a server sends in place of a text, as the host app's does; nothing for pictures and sounds. */
export function compressed(name: string, body: Buffer, type: string): Buffer | undefined {
  if (!TEXTS.test(type)) return undefined;
  const found = kept.get(name);
  if (found?.body.equals(body)) return found.packed;
  const packed = gzipSync(body);
  kept.set(name, { body, packed });
  return packed;
}
