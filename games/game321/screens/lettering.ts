import type { TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';

const INK = '#1a1d42';

/** White letters with a dark outline, readable in front of sky, grass and panels. */
export const lettering = (size: number, colour = '#fff'): TextOptions => ({
  size,
  colour,
  outline: { colour: INK, width: Math.max(3, size / 7) },
});

export const GOLD = '#ffe14a';
