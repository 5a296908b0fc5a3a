import { type CheckerLook, marble, timber } from '../../../../art/world/index.ts';

/** Both sides of a set of checkers: the light one is called white, the dark one black. */
interface CheckerSet {
  white: CheckerLook & { colour: string };
  black: CheckerLook & { colour: string };
}

const wood = (light: string, dark: string) => {
  const paint = timber({ light, dark, grain: 0.8, gloss: 0.25 });
  return (s: Parameters<typeof paint>[0], x: number, z: number) => paint(s, x, 0, z);
};

export const SETS: readonly CheckerSet[] = [
  // Ivory and ebony.
  {
    white: { colour: '#fdf6e6', ring: '#d3a24c', metal: true },
    black: { colour: '#252a40', ring: '#b9c4da', metal: true },
  },
  // Maple and walnut.
  {
    white: { colour: '#f2d6a0', ring: '#a8692f', cover: wood('#f6dcab', '#d9ac6a') },
    black: { colour: '#6a341a', ring: '#f0c890', cover: wood('#70381c', '#3c1a0c') },
  },
  // Cream and crimson, as in old leather cases.
  { white: { colour: '#f8ecd2', ring: '#b5302c' }, black: { colour: '#b01e28', ring: '#f8e2b8' } },
  // Marble with gold.
  {
    white: { colour: '#f4f2ee', ring: '#f0b83c', metal: true, cover: marble({ vein: '#c6cbd8', grain: 2.4 }) },
    black: {
      colour: '#2a3c4c',
      ring: '#f0b83c',
      metal: true,
      cover: marble({ colour: '#20303f', vein: '#48606f', cloud: '#182836', grain: 2.4 }),
    },
  },
  // Glass that glows.
  { white: { colour: '#c4f4ff', ring: '#1fb6f2' }, black: { colour: '#c81f80', ring: '#ffc4ea' } },
];
