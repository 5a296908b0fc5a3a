import { mix } from '../../../../art/base/colour.ts';
import {
  circle,
  cut,
  hollow,
  MATERIAL,
  polygon,
  SLOT,
  soften,
  solid,
  starShape,
  union,
} from '../../../../art/ui/index.ts';
import { centred, type Frames } from './frame.ts';

/** Colours of the three sets: sun, ice and jungle. Three parts of the same colour make a set. */
const SETS = ['#F7A41D', '#3FA8F2', '#4FB83A'];
const METAL = ['#F2F5FC', '#BCC5DA', '#868FB2'];
const REACH = 112;
const spots = [0, 1, 2].map((i) => {
  const angle = (i * 2 * Math.PI) / 3;
  return [REACH * Math.sin(angle), -REACH * Math.cos(angle)] as const;
});

const wings = [
  (x: number, y: number) => circle(x, y, 52),
  (x: number, y: number) =>
    soften(
      polygon(
        [0, 1, 2, 3, 4, 5].map((k) => [x + 56 * Math.cos((k * Math.PI) / 3), y + 56 * Math.sin((k * Math.PI) / 3)]),
      ),
      6,
    ),
  (x: number, y: number) => union(circle(x - 16, y, 42), circle(x + 16, y, 42), circle(x, y - 12, 42)),
];
const seals = [
  starShape(24, 13, 3),
  soften(
    polygon([
      [0, -25],
      [21, 0],
      [0, 25],
      [-21, 0],
    ]),
    3,
  ),
  union(circle(-9, -6, 12), circle(9, -6, 12), circle(0, 9, 12)),
];

const shades = (colour: string) => [mix(colour, '#FFFFFF', 0.4), colour, mix(colour, '#2A1440', 0.24)];

const arms = (i: number) =>
  centred(350, 350, (paper, at) => {
    const bridges = spots.map(([x, y]) => {
      const [nx, ny] = [(-y / REACH) * 34, (x / REACH) * 34];
      return polygon([
        [nx, ny],
        [x + nx, y + ny],
        [x - nx, y - ny],
        [-nx, -ny],
      ]);
    });
    const whole = soften(union(circle(0, 0, 56), ...bridges, ...spots.map(([x, y]) => wings[i]!(x, y))), 8);
    solid(paper, cut(whole, circle(0, 0, 30)), {
      at: at(0, 8),
      fill: shades(SETS[i]!),
      depth: 8,
      inkWidth: 5,
      edge: 18,
      material: MATERIAL.gloss,
    });
  });

const weights = (i: number) =>
  centred(300, 300, (paper, at) => {
    for (const [x, y] of spots) {
      solid(paper, circle(0, 0, 33), { at: at(x, y + 12), fill: METAL, depth: 3, inkWidth: 4, edge: 10, shadow: 0.2 });
      solid(paper, circle(0, 0, 22), { at: at(x, y + 12), fill: shades(SETS[i]!), inkWidth: 3, edge: 9, shadow: 0 });
    }
  });

const hub = (i: number) =>
  centred(118, 118, (paper, at) => {
    solid(paper, circle(0, 0, 46), { at: at(), fill: METAL, depth: 6, inkWidth: 5, edge: 15 });
    solid(paper, circle(0, 0, 32), {
      at: at(),
      fill: shades(SETS[i]!),
      inkWidth: 3,
      edge: 14,
      shadow: 0,
      material: MATERIAL.gloss,
    });
    solid(paper, seals[i]!, { at: at(), fill: ['#FFFFFF', '#FFF3D0'], inkWidth: 0, edge: 5, shadow: 0.3 });
  });

/** The badge for a complete set. */
const sign = (i: number) =>
  centred(84, 84, (paper, at) => {
    solid(paper, circle(0, 0, 35), {
      at: at(),
      fill: shades(SETS[i]!),
      depth: 4,
      inkWidth: 4,
      edge: 12,
      material: MATERIAL.gloss,
    });
    solid(paper, seals[i]!, { at: at(), fill: ['#FFFFFF', '#FFF3D0'], inkWidth: 0, edge: 5, shadow: 0.3 });
  });
const place = centred(84, 84, (paper, at) => hollow(paper, circle(0, 0, 35), { ...SLOT, at: at() }));

export const SPINNERS: Frames = {
  ...Object.fromEntries(
    SETS.flatMap((_, i) => [
      [`arms${i + 1}`, arms(i)],
      [`weights${i + 1}`, weights(i)],
      [`hub${i + 1}`, hub(i)],
      [`set${i + 1}`, sign(i)],
    ]),
  ),
  setPlace: place,
};
