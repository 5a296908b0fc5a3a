import { KIT_COLOURS } from '../../../../art/cups/kit-colours.ts';
import { PEOPLE, type Who } from '../../../../art/figures/index.ts';
import { kitOf } from '../../../../art/figures/kit-layers.ts';

/** The one who takes the penalties in title and result. */
export const striker: Who = {
  ...PEOPLE.theo,
  ...kitOf('02030909', KIT_COLOURS),
  number: 9,
  numberColour: '#ffffff',
  numberEdge: '#3a0a6e',
};
