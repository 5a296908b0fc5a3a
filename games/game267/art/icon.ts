import { drawMonster, MONSTERS, monsterPictures } from '../../../art/figures/jointed/monsters/index.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, football } from '../../../art/world/index.ts';

const GULP = 5;
/** Pixels of the monster's pictures for each unit of a monster. */
const FINE = 4;

export default [
  gameIcon(['#A6F07A', '#1C7A3C'], (paper) => {
    const pictures = monsterPictures(MONSTERS[GULP]!, FINE);
    drawMonster(paper.at(), pictures, { x: 46, y: 86, state: 'walking', time: 0.2, size: 1.4 / FINE });
    putThing(paper, ball(football(), Math.round(44 * paper.k)), 76, 74, 40);
  }),
] satisfies Recipe[];
