import { filmEdges } from '../../../art/base/film-edges.ts';
import { film, gloves, MOODS, ownEyes, PENALTY, penalty, startFor, toOtherSide } from '../../../art/figures/index.ts';
import { grid, type Recipe } from '../../../art/recipe.ts';
import { KEEPER, STRIKER } from './parts/kits.ts';
import { BALL, VIEW } from './parts/view.ts';

/** The striker comes from the left and kicks with the left foot, so the ball lies right of the centre of the frames. */
const build = { yaw: 34, size: 1.6, who: STRIKER, mood: MOODS.effort };
const [x, , z] = PENALTY.ball;
const scene = {
  ...build,
  movement: toOtherSide(penalty),
  start: startFor(build, [-x, z], [0, BALL]),
  // The centre of the lower edge is at 600, 480, where the game places the striker.
  part: [460, 300, 280, 180],
} as const;
const SHOT = 45;
const STAY = 35;
const opponent = [
  ...film(VIEW, { ...scene, count: SHOT, to: PENALTY.strike }),
  ...film(VIEW, { ...scene, count: STAY + 1, from: PENALTY.strike, to: penalty.end }).slice(1),
];

/** Size of the picture. The hands in its middle measure 93 × 77 pixels, like the area that stops the ball. */
const GLOVES = 150;
/** Two pictures: open hands for a shot, and hands on both sides of a caught ball. */
const hands = [
  { gap: 8.6, spread: 10, bends: [5, 9, 8] as [number, number, number] },
  { gap: 15.4, spread: 3, bends: [14, 24, 20] as [number, number, number] },
].map(
  (look) => () =>
    ownEyes(gloves({ ...look, elbow: false }), KEEPER, { w: GLOVES, h: GLOVES, span: 58, middle: [0, -4] }),
);

export default [
  grid({
    file: 'sprites/opponent.webp',
    w: 280,
    h: 180,
    columns: 10,
    frames: opponent.map((draw) => async () => filmEdges(await draw())),
    quality: 80,
  }),
  grid({ file: 'sprites/gloves.webp', w: GLOVES, h: GLOVES, columns: 2, frames: hands }),
] satisfies Recipe[];
