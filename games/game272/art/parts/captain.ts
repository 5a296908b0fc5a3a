import { KIT_COLOURS } from '../../../../art/cups/kit-colours.ts';
import { PEOPLE, type Who } from '../../../../art/figures/index.ts';
import { kitOf } from '../../../../art/figures/kit-layers.ts';

/** The team's captain, who appears in the title and in the results. */
export const captain: Who = {
  ...PEOPLE.zola,
  ...kitOf('04010214', KIT_COLOURS),
  number: 10,
  numberColour: '#ffffff',
  numberEdge: '#152a70',
};
