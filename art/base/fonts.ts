import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { inflateSync } from 'node:zlib';
import { GlobalFonts } from '@napi-rs/canvas';
import opentype from 'opentype.js';

// The fonts of the collection, all under the Open Font Licence.
const FACES = {
  'Lilita One': ['lilita-one', 400],
  'Russo One': ['russo-one', 400],
  'Saira Condensed': ['saira-condensed', 900],
  'Baloo 2': ['baloo-2', 700],
  Comfortaa: ['comfortaa', 700],
} as const;
export type Face = keyof typeof FACES;

const require = createRequire(import.meta.url);
/** The file of a font. Recipes that copy a font into a game use it, too. */
export const fontFile = (face: Face, ending: 'woff' | 'woff2' = 'woff') => {
  const [name, weight] = FACES[face];
  return require.resolve(`@fontsource/${name}/files/${name}-latin-${weight}-normal.${ending}`);
};

/** Makes all fonts available to `context.font` under their names. */
export function useFonts(): void {
  for (const face of Object.keys(FACES) as Face[])
    if (!GlobalFonts.has(face)) GlobalFonts.registerFromPath(fontFile(face), face);
}

const outlines = new Map<Face, opentype.Font>();
/** The outlines of a font, for letters that are bent or moulded. */
export function outlineFont(face: Face): opentype.Font {
  let font = outlines.get(face);
  if (!font) {
    const bytes = readFileSync(fontFile(face));
    font = opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength));
    outlines.set(face, font);
  }
  return font;
}

/**
 * A font as a TrueType file, for pages that need this format. WOFF files hold the same tables, each compressed
 * separately.
 */
export function trueType(face: Face): Buffer {
  const woff = readFileSync(fontFile(face));
  const count = woff.readUInt16BE(12);
  const tables = Array.from({ length: count }, (_, i) => {
    const [tag, offset, packed, length, sum] = [0, 4, 8, 12, 16].map((at) => woff.readUInt32BE(44 + i * 20 + at));
    const data = woff.subarray(offset!, offset! + packed!);
    return { tag: tag!, sum: sum!, data: packed! < length! ? inflateSync(data) : data };
  });
  const head = Buffer.alloc(12 + count * 16);
  const power = Math.floor(Math.log2(count));
  head.writeUInt32BE(woff.readUInt32BE(4), 0);
  [count, 16 << power, power, count * 16 - (16 << power)].forEach(
    (value, i) => void head.writeUInt16BE(value, 4 + i * 2),
  );
  const parts = [head];
  let at = head.length;
  for (const [i, { tag, sum, data }] of tables.entries()) {
    [tag, sum, at, data.length].forEach((value, k) => void head.writeUInt32BE(value, 12 + i * 16 + k * 4));
    // Each table begins at a multiple of four bytes.
    const padded = Buffer.alloc(Math.ceil(data.length / 4) * 4);
    data.copy(padded);
    parts.push(padded);
    at += padded.length;
  }
  return Buffer.concat(parts);
}
