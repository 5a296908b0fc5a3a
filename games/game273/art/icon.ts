import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { spark } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';

export default [
  gameIcon(['#D9FFB0', '#2FA03A'], (paper) => {
    putThing(paper, ball(football(), 400), 50, 51, 66);
    spark(paper, [82, 20, 0.26]);
    spark(paper, [17, 80, 0.18]);
  }),
] satisfies Recipe[];
