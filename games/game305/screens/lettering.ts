import { settings } from '../globals.ts';

/** Words over the hall: cream keeps them bright on the dark floor, ink keeps them apart from the white board. */
export const lettering = (size: number) => ({
  size,
  colour: settings.PRIMARY_FONT_COLOUR,
  outline: { colour: '#fff3d6', width: Math.max(4, size / 8) },
  shadow: '#12143a',
});

/** Points fly before the white board and golden sparks: only ink stands out from both. */
export const pointLettering = (size: number) => ({
  size,
  colour: settings.PRIMARY_FONT_COLOUR,
  outline: { colour: '#1a1d42', width: size / 10 },
});

/** Words on a panel's ivory board. */
export const boardLettering = (size: number) => ({ size, colour: settings.PRIMARY_FONT_COLOUR });

/** The same on the dark board of a result, where the score shines. */
export const resultLettering = (size: number) => ({ size, colour: '#fff3d6' });
export const resultNumber = (size: number) => ({
  size,
  colour: '#ffd23c',
  outline: { colour: '#1a1d42', width: size / 10 },
});
