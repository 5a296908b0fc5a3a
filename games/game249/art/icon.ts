import { freeHead } from '../../../art/figures/free-head.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football } from '../../../art/world/index.ts';
import { LOOKS, playerOf } from './parts/clubs.ts';

const face = (club: number, yaw: number) =>
  freeHead({ who: playerOf(LOOKS[club]!), mood: MOODS.happy, size: 64, density: 2.56, yaw });

export default [
  gameIcon(['#B6F07A', '#2F8A3A'], (paper) => {
    putThing(paper, face(8, 30), 30, 38, 56);
    putThing(paper, face(0, -30), 70, 42, 56);
    putThing(paper, ball(football(), 100), 50, 78, 33);
  }),
] satisfies Recipe[];
