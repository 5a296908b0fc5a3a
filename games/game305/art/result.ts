import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS, PATTERNS, PEOPLE, type Who } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';

const player: Who = {
  ...PEOPLE.zola,
  shirt: ['#ff7a1a', '#ffffff', '#1c2a6e'],
  pattern: PATTERNS.sides,
  shorts: ['#2358dc', '#ffffff'],
  socks: ['#ffffff', '#ff7a1a'],
  boots: ['#ffffff', '#ff7a1a'],
  number: 7,
  numberEdge: '#1c2a6e',
  numberColour: '#ffffff',
  cut: { sleeve: 0 },
};

/** The figures are drawn this many times larger, because screens have more pixels than the canvas. */
const FINE = 1.5;
const FIGURE = { w: 380 * FINE, h: 500 * FINE, px: 380 * FINE, yaw: 10, who: player, shade: 0 };

export default [
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      hero_glad: hero({ ...FIGURE, pose: cheering, mood: MOODS.happy }),
      hero_sad: hero({ ...FIGURE, pose: beaten, mood: MOODS.sad }),
    },
  }),
] satisfies Recipe[];
