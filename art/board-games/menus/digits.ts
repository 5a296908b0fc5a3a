import type { AtlasFrame } from '../../recipe.ts';
import { circle, digitFrames, drawn, INK, label } from '../../ui/index.ts';
import type { Frames } from './frames.ts';

const W = 22;
const H = 28;

/**
 * `dig_` digits are white, for plates of any colour. `digBright_` digits are golden. All digits are equally wide, so
 * that a number doesn't move when it changes.
 */
const row = (prefix: string, face?: string[], body?: [string, string]): [string, AtlasFrame][] =>
  digitFrames(W, H, { ...(face && { face }), ...(body && { body }) }).map((draw, i) => [
    `${prefix}${i}`,
    { w: W, h: H, draw },
  ]);

/** A full stop (one dot) or a colon (two dots), with dots at these heights. The font's dots would run together. */
const dots = (w: number, ...heights: number[]): AtlasFrame =>
  drawn(w, H, (paper) => {
    const g = paper.at();
    for (const [radius, colour] of [
      [4.6, INK],
      [2.7, '#ffffff'],
    ] as const) {
      g.fillStyle = colour;
      for (const y of heights) g.fill(circle(w / 2, y, radius));
    }
  });

export const DIGITS: Frames = {
  ...Object.fromEntries(row('dig_', ['#ffffff', '#ffffff', '#e6ecff'], ['#2a2e6e', '#1a1d42'])),
  ...Object.fromEntries(row('digBright_')),
  dig_11: dots(14, 22),
  dig_12: dots(16, 8, 21),
  dig_13: drawn(W, 27, (paper) => label(paper, '?', W / 2, 13, { size: 28 })),
};
