import { cupDocuments } from '../../../art/cups/data/documents.ts';
import { cupGround } from '../../../art/cups/ground.ts';
import { cupInterface, ownHeroes, tallTree } from '../../../art/cups/interface.ts';
import { cupLetters } from '../../../art/cups/letters.ts';
import { PEOPLE, type Who } from '../../../art/figures/index.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { stadium } from '../../../art/world/index.ts';
import { TALL_TREE } from '../rules/tall-tree.ts';

/** The player's goalkeeper. */
const keeper: Who = {
  ...PEOPLE.pike,
  shirt: ['#8a3fe8', '#ffffff'],
  shorts: ['#2a1560', '#ffffff'],
  socks: ['#8a3fe8', '#ffffff'],
  gloves: ['#ff7a1a', '#ffffff'],
  cut: { sleeve: 48 },
};

/** The background of the menus: the stadium by day. */
const ground = cupGround((w, h) => stadium(w, h, { fov: 60, fine: 2 }).canvas, {
  dusk: '#12307e',
  cover: [0.1, 0.46, 0.26],
});

export default [
  ...cupLetters,
  ...cupInterface(ownHeroes(keeper)),
  tallTree(TALL_TREE),
  ground,
  ...cupDocuments('keeper'),
] satisfies Recipe[];
