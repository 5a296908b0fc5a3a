import { settings } from '../page.ts';

/** Words over the hall: cream keeps them bright on the dark floor, ink keeps them apart from the white board. */
export const lettering = (size: number) => ({
  size,
  colour: settings.PRIMARY_FONT_COLOUR,
  outline: { colour: '#fff3d6', width: Math.max(4, size / 8) },
  shadow: '#12143a',
});
