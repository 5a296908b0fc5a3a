import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { GlobalFonts } from '@napi-rs/canvas';
import opentype from 'opentype.js';

// The collection's faces, all under the Open Font Licence.
const FACES = {
  'Lilita One': ['lilita-one', 400],
  'Russo One': ['russo-one', 400],
  'Saira Condensed': ['saira-condensed', 900],
  'Baloo 2': ['baloo-2', 700],
  Comfortaa: ['comfortaa', 700],
} as const;
export type Face = keyof typeof FACES;

const require = createRequire(import.meta.url);
/** The file of a face, also for a recipe that copies it beside a game. */
export const fontFile = (face: Face, ending: 'woff' | 'woff2' = 'woff') => {
  const [name, weight] = FACES[face];
  return require.resolve(`@fontsource/${name}/files/${name}-latin-${weight}-normal.${ending}`);
};

/** Makes all faces available to `context.font` under their names. */
export function useFonts(): void {
  for (const face of Object.keys(FACES) as Face[])
    if (!GlobalFonts.has(face)) GlobalFonts.registerFromPath(fontFile(face), face);
}

const outlines = new Map<Face, opentype.Font>();
/** Outlines of a face, for lettering that is bent and moulded. */
export function outlineFont(face: Face): opentype.Font {
  let font = outlines.get(face);
  if (!font) {
    const bytes = readFileSync(fontFile(face));
    font = opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength));
    outlines.set(face, font);
  }
  return font;
}
