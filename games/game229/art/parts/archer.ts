import type { Who } from '../../../../art/figures/index.ts';
import type { Cut } from '../../../../art/figures/own-eyes/held-bow.ts';

/** Colours of the player's archer and bow. */
export const ARCHER: Who = {
  skin: '#f5b78c',
  accessory: '#e5303a',
  band: '#ffc21f',
  wood: '#7c4526',
  gloves: ['#c98a4a', '#8a4f2a'],
  shirt: ['#2358dc', '#ffffff'],
  feather: '#ff4b3a',
  boots: ['#2f3566', '#2f3566'],
  collar: '#ffffff',
};

/** The bow is one drawing, cut into three pieces. Positions are pixels from the point at which the archer aims. */
export const BOW = {
  bowTop: [174, -1134, 145, 796],
  bowMiddle: [170, -340, 150, 1017],
  bowBottom: [171, 675, 149, 752],
} satisfies Record<string, Cut>;
