import { settings } from '../globals.ts';

/** Text in front of the hall. The outline stands out from the dark floor, the shadow from the white board. */
export const lettering = (size: number) => ({
  size,
  colour: settings.PRIMARY_FONT_COLOUR,
  outline: { colour: '#fff3d6', width: Math.max(4, size / 8) },
  shadow: '#12143a',
});

/** Points rise in front of the white board and golden sparks. Only a dark outline stands out from both. */
export const pointLettering = (size: number) => ({
  size,
  colour: settings.PRIMARY_FONT_COLOUR,
  outline: { colour: '#1a1d42', width: size / 10 },
});

/** Text on a light panel. */
export const boardLettering = (size: number) => ({ size, colour: settings.PRIMARY_FONT_COLOUR });

/** Text and numbers on the dark result panel. */
export const resultLettering = (size: number) => ({ size, colour: '#fff3d6' });
export const resultNumber = (size: number) => ({
  size,
  colour: '#ffd23c',
  outline: { colour: '#1a1d42', width: size / 10 },
});
