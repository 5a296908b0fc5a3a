import { freeBoot, PEOPLE } from '../../../art/figures/index.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football } from '../../../art/world/index.ts';

/** A ball that a boot has just kicked up. */
export default [
  gameIcon(['#D9FFB0', '#2FA03A'], (paper) => {
    const who = { ...PEOPLE.rusty, boots: ['#F4513F', '#ffffff'] as [string, string] };
    putThing(paper, freeBoot({ who, w: 80, h: 80, density: paper.k, outline: 1.6 }), 52, 56, 76, -0.2);
    putThing(paper, ball(football(), Math.round(50 * paper.k)), 44, 27, 44);
  }),
] satisfies Recipe[];
