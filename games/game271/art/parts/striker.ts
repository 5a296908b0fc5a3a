import { KIT_COLOURS } from '../../../../art/cups/kit-colours.ts';
import { PEOPLE, type Who } from '../../../../art/figures/index.ts';
import { kitOf } from '../../../../art/figures/kit-layers.ts';

/** The player who takes the penalties, as shown in the title and in the result. */
export const striker: Who = {
  ...PEOPLE.theo,
  ...kitOf('02030909', KIT_COLOURS),
  number: 9,
  numberColour: '#ffffff',
  numberEdge: '#3a0a6e',
};
