import { KIT_COLOURS } from '../../../../art/cups/kit-colours.ts';
import { PEOPLE, type Who } from '../../../../art/figures/index.ts';
import { kitOf } from '../../../../art/figures/kit-layers.ts';

/** Sure of everything in the title, and of nothing in the end. */
export const captain: Who = {
  ...PEOPLE.zola,
  ...kitOf('04010214', KIT_COLOURS),
  number: 10,
  numberColour: '#ffffff',
  numberEdge: '#152a70',
};
