import type { Who } from '../../../../art/figures/index.ts';
import type { Cut } from '../../../../art/figures/own-eyes/held-bow.ts';

/** The archer whose hands are seen: colours of skin, bow, bindings, grip, arm guard, sleeve, feathers and sight. */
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

/** The bow is one drawing, shown in three pieces. Places are measured from the point aimed at. */
export const BOW = {
  bowTop: [174, -1134, 145, 796],
  bowMiddle: [170, -340, 150, 1017],
  bowBottom: [171, 675, 149, 752],
} satisfies Record<string, Cut>;
