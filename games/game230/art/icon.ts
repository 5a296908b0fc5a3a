import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { buildModel, checker, dieShowing, turnY, view } from '../../../art/world/index.ts';

const thing = (part: Parameters<typeof buildModel>[0][number], turn = 0) =>
  view(buildModel([part]), 320, 320, { turn, above: 0.75, noShadow: true });

export default [
  gameIcon(['#FFE9B8', '#9A5A30'], (paper) => {
    putThing(paper, thing(checker(1, 0.4, { colour: '#c9302c', ring: '#ffd27a' })), 33, 66, 56);
    putThing(paper, thing(dieShowing(6, 1, turnY(0.5))), 61, 42, 62);
  }),
] satisfies Recipe[];
