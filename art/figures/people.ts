import * as HAIR from './hair.ts';
import * as HATS from './hats.ts';
import { SKINS } from './render/materials.ts';
import type { Person } from './who.ts';

// When you add a person, design the silhouette first (hair, beard, hat), then the colours, then the face.

export const rusty: Person = {
  style: HAIR.quiff,
  skin: SKINS[0],
  hair: '#e8731f',
  freckles: true,
  iris: '#2f8a4e',
  jaw: 0.98,
  ears: 1.15,
};
export const zola: Person = {
  blush: '#b02a1a38',
  style: HAIR.afro,
  skin: SKINS[4],
  hair: '#2c1b17',
  headband: true,
  band: '#ffd02a',
  iris: '#4a2614',
  lashes: true,
  lips: '#b9505a',
  jaw: 0.92,
  nose: 1.05,
  brows: 0.8,
  earrings: true,
};
export const bruno: Person = {
  style: HAIR.bald,
  skin: SKINS[1],
  hair: '#8a3f1a',
  beard: 1.3,
  moustache: 1.2,
  brows: 1.45,
  jaw: 1.12,
  nose: 1.3,
  iris: '#3a2a1a',
};
export const pike: Person = {
  style: HAIR.mohawk,
  skin: SKINS[2],
  hair: '#12c7a6',
  browColour: '#3a2216',
  brows: 1.1,
  iris: '#3a2414',
  jaw: 1.05,
};
export const mia: Person = {
  style: HAIR.pony,
  skin: SKINS[0],
  hair: '#ffc93c',
  iris: '#2a76d2',
  jaw: 0.9,
  nose: 0.8,
  band: '#ff3d7a',
  lashes: true,
  brows: 0.75,
  lips: '#d9606a',
  browColour: '#b07a24',
};
export const gramps: Person = {
  style: HAIR.closeCut,
  hat: HATS.cap,
  skin: SKINS[1],
  hair: '#eef0f4',
  browColour: '#e4e7ee',
  moustache: 0.2,
  glasses: true,
  accessory: '#2353c4',
  band: '#1b3f9c',
  nose: 1.35,
  brows: 1.1,
  iris: '#4a6a8a',
  jaw: 1.04,
};
export const kiko: Person = {
  style: HAIR.buns,
  skin: SKINS[1],
  hair: '#26222e',
  band: '#ff3d7a',
  lashes: true,
  jaw: 0.9,
  nose: 0.75,
  brows: 0.8,
  iris: '#3a2016',
  lips: '#cf4a58',
};
export const theo: Person = {
  blush: '#b02a1a38',
  style: HAIR.curls,
  skin: SKINS[3],
  hair: '#2a1a14',
  iris: '#4a2c18',
  nose: 1.1,
};
export const ivy: Person = {
  style: HAIR.bob,
  ears: 0,
  skin: SKINS[0],
  hair: '#b3261e',
  iris: '#2f8a4e',
  lashes: true,
  jaw: 0.9,
  nose: 0.8,
  brows: 0.8,
  lips: '#c22f44',
  browColour: '#7a2a1e',
};
export const max: Person = {
  style: HAIR.spiky,
  skin: SKINS[0],
  hair: '#ffd23f',
  browColour: '#b8862a',
  iris: '#2a76d2',
  brows: 1.1,
};
export const amir: Person = {
  style: HAIR.short,
  skin: SKINS[2],
  hair: '#241a18',
  beard: 0.2,
  brows: 1.3,
  nose: 1.2,
  iris: '#3a2414',
};
export const dee: Person = {
  blush: '#b02a1a38',
  style: HAIR.flat,
  skin: SKINS[5],
  hair: '#15100f',
  iris: '#3a2010',
  nose: 1.1,
  jaw: 1.06,
};
