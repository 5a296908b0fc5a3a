import { crown, cupTree } from '../../../art/cups/bracket.ts';
import { cupDocuments } from '../../../art/cups/data/documents.ts';
import { cupGround } from '../../../art/cups/ground.ts';
import { cupInterface, ownHeroes, painted } from '../../../art/cups/interface.ts';
import { cupLetters } from '../../../art/cups/letters.ts';
import { PEOPLE, type Who } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { stadium } from '../../../art/world/index.ts';
import { TALL_PLACES, TALL_TREE } from '../rules/tall-tree.ts';

/** Whose gloves we wear. */
const keeper: Who = {
  ...PEOPLE.pike,
  shirt: ['#8a3fe8', '#ffffff'],
  shorts: ['#2a1560', '#ffffff'],
  socks: ['#8a3fe8', '#ffffff'],
  gloves: ['#ff7a1a', '#ffffff'],
  cut: { sleeve: 48 },
};

const tallTree = painted(TALL_TREE.width, TALL_TREE.height, (paper) => {
  // Its places are those of the screen, 800 × 450.
  const places = TALL_PLACES.map(([x, y]) => [x - 400 + TALL_TREE.width / 2, y - 225 + TALL_TREE.height / 2] as const);
  cupTree(paper, [], places);
  crown(paper, places);
});

/** A career is played by day. */
const ground = cupGround((w, h) => stadium(w, h, { fov: 60, fine: 2 }).canvas, {
  dusk: '#12307e',
  cover: [0.1, 0.46, 0.26],
});

export default [
  ...cupLetters,
  ...cupInterface(ownHeroes(keeper)),
  atlas({ file: 'images/talltree.webp', form: 'table', quality: 88, frames: { [TALL_TREE.picture]: tallTree } }),
  ground,
  ...cupDocuments('keeper'),
] satisfies Recipe[];
