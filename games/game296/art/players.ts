import { filmEdges } from '../../../art/base/film-edges.ts';
import { bodyIn } from '../../../art/figures/film.ts';
import { dress, film, MOODS, type Movement, PENALTY, penalty, startFor } from '../../../art/figures/index.ts';
import { type AtlasFrame, atlas, type Draw, data, type Recipe } from '../../../art/recipe.ts';
import { FRAME, type Frames, KEEPER, type KeeperMove, KICKER, SHOOT_FRAME } from '../rules/frames.ts';
import { goalkeeper, KEEPER_SPOT, keeperMovements, striker } from './parts/people.ts';
import { reach } from './parts/reach.ts';
import { VIEW } from './parts/view.ts';

/** The run-up is this much faster than the follow-through, so that the player doesn't wait long for the shot. */
const HASTE = 1.35;
const runUp: Movement = {
  end: KICKER.count * FRAME,
  at(time) {
    const after = time - SHOOT_FRAME * FRAME;
    return penalty.at(PENALTY.strike + after * (after < 0 ? HASTE : 1));
  },
};

/** The striker is half turned to the right, so that the kicking leg is visible beside the body. */
const build = { yaw: 142, size: 0.86, who: striker, mood: MOODS.effort };
const kicker = film(VIEW, {
  ...build,
  movement: runUp,
  count: KICKER.drawn,
  to: (KICKER.drawn - 1) * FRAME,
  start: startFor(build, PENALTY.ball, [0, 11]),
  part: KICKER.part,
});

/** The keeper's pictures have no shadow. The game draws it, so that it stays on the ground when a dive is moved up. */
const keeper = (move: KeeperMove): Draw[] => {
  const { drawn, part } = KEEPER[move];
  const actor = { who: goalkeeper, mood: move === 'IDLE' ? MOODS.focus : MOODS.effort, start: KEEPER_SPOT };
  return Array.from({ length: drawn }, (_, i) => () => {
    const { shape, lay } = bodyIn(VIEW, actor, keeperMovements[move].at(i * FRAME), part);
    return lay(dress(shape, goalkeeper));
  });
};

const named = ({ name, part: [, , w, h] }: Frames, draws: Draw[]): Record<string, AtlasFrame> =>
  Object.fromEntries(draws.map((draw, i) => [`${name}${i}`, { w, h, draw: async () => filmEdges(await draw()) }]));
const moves = Object.keys(KEEPER) as KeeperMove[];

export default [
  atlas({ file: 'sprites/player.webp', quality: 72, apart: [/_\d\d$/], frames: named(KICKER, kicker) }),
  atlas({
    file: 'sprites/goalkeeper.webp',
    quality: 72,
    // The dives load last, in several files: one large picture would stop the game while the graphics card receives it.
    apart: [/save_left_/, /save_right_/, /down_left_/, /down_right_/, /_center_/],
    frames: Object.assign({}, ...moves.map((move) => named(KEEPER[move], keeper(move)))),
  }),
  data('tables/reach.json', () => JSON.stringify(reach())),
] satisfies Recipe[];
