import { filmEdges } from '../../../art/base/film-edges.ts';
import { film, gloves, MOODS, ownEyes, PENALTY, penalty, startFor, toOtherSide } from '../../../art/figures/index.ts';
import { grid, type Recipe } from '../../../art/recipe.ts';
import { KEEPER, STRIKER } from './parts/kits.ts';
import { BALL, VIEW } from './parts/view.ts';

/** Comes from the left and kicks with the left foot: the ball lies to the right of the middle of the frames. */
const build = { yaw: 34, size: 1.6, who: STRIKER, mood: MOODS.effort };
const [x, , z] = PENALTY.ball;
const scene = {
  ...build,
  movement: toOtherSide(penalty),
  start: startFor(build, [-x, z], [0, BALL]),
  // The middle of the lower edge lies at 600, 480.
  part: [460, 300, 280, 180],
} as const;
const SHOT = 45;
const STAY = 35;
const opponent = [
  ...film(VIEW, { ...scene, count: SHOT, to: PENALTY.strike }),
  ...film(VIEW, { ...scene, count: STAY + 1, from: PENALTY.strike, to: penalty.end }).slice(1),
];

/** As large as what stops the ball: hands of 93 × 77 pixels in the middle of the picture, their cuffs below. */
const GLOVES = 150;
/** Open for a shot; at both sides of a ball that is caught in the middle. */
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
