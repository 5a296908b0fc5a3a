import { filmEdges } from '../../../art/base/film-edges.ts';
import { bodyIn } from '../../../art/figures/film.ts';
import { dress, film, MOODS, type Movement, PENALTY, penalty, startFor } from '../../../art/figures/index.ts';
import { type AtlasFrame, atlas, type Draw, data, type Recipe } from '../../../art/recipe.ts';
import { FRAME, type Frames, KEEPER, type KeeperMove, KICKER, SHOOT_FRAME } from '../rules/frames.ts';
import { goalkeeper, KEEPER_SPOT, keeperMovements, striker } from './parts/people.ts';
import { reach } from './parts/reach.ts';
import { VIEW } from './parts/view.ts';

/** Nobody waits long for the shot: the last strides are quicker than the follow-through. */
const HASTE = 1.35;
const runUp: Movement = {
  end: KICKER.count * FRAME,
  at(time) {
    const after = time - SHOOT_FRAME * FRAME;
    return penalty.at(PENALTY.strike + after * (after < 0 ? HASTE : 1));
  },
};

/** Half turned to the right, so that the kicking leg shows beside the body. */
const build = { yaw: 142, size: 0.86, who: striker, mood: MOODS.effort };
const kicker = film(VIEW, {
  ...build,
  movement: runUp,
  count: KICKER.drawn,
  to: (KICKER.drawn - 1) * FRAME,
  start: startFor(build, PENALTY.ball, [0, 11]),
  part: KICKER.part,
});

/** Without a shadow: the game lays it on the ground, also when a dive carries the keeper higher or lower. */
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
    // Dives come after all that the first moments show, in sheets that a graphics card takes without a stop.
    apart: [/save_left_/, /save_right_/, /down_left_/, /down_right_/, /_center_/],
    frames: Object.assign({}, ...moves.map((move) => named(KEEPER[move], keeper(move)))),
  }),
  data('tables/reach.json', () => JSON.stringify(reach())),
] satisfies Recipe[];
