import { TALL } from '../../../art/figures/jointed/creatures/bodies.ts';
import { jointOf } from '../../../art/figures/jointed/creatures/draw.ts';
import { CREATURES, LEAGUE } from '../../../art/figures/jointed/creatures/league.ts';
import {
  type Attitude,
  ORDER,
  type PieceName,
  piece,
  pieceJoint,
  pieceSize,
} from '../../../art/figures/jointed/creatures/pieces.ts';
import { type AtlasFrame, atlas, data, type Recipe } from '../../../art/recipe.ts';
import { kitFor } from './parts/teams.ts';

/** Height of a creature with a round head in court units, and pixels per unit. */
const SEEN = { px: 152, density: 2 };
/** Directions in degrees: half turned to the right, and half turned to the left. */
const YAWS = [34, -34];
const KITS = [false, true];
const ARMS: readonly Attitude[] = [
  { lift: 4, bend: 16, out: 8 },
  { lift: 172, bend: 10, out: 8 },
];
const LEGS: readonly Attitude[] = [{ bend: 0 }, { lift: 18, bend: 62 }];
const MOODS: readonly Attitude[] = [{}, { mood: 'happy' }, { mood: 'sad' }];

/** Pictures of all limbs and faces of a creature, for both directions and both kits. The game puts them together. */
function framesOf(team: number): Record<string, AtlasFrame> {
  const creature = CREATURES[LEAGUE[team]!];
  const frames: Record<string, AtlasFrame> = {};
  const add = (object: string, part: PieceName, attitudes: readonly Attitude[], kits = [false]) => {
    let frame = 0;
    for (const yaw of YAWS)
      for (const isAway of kits)
        for (const attitude of attitudes) {
          const kit = kitFor(team, isAway);
          const name = `${object}/${String(team).padStart(2, '0')} ${part}/${String(frame++).padStart(2, '0')}`;
          frames[name] = {
            ...pieceSize(part, SEEN),
            draw: () => piece(creature, part, { ...SEEN, yaw, kit }, attitude).canvas,
          };
        }
  };
  add('basketbody', 'head', MOODS);
  add('basketbody', 'trunk', [{}], KITS);
  add('basketbody', 'nearLeg', LEGS, KITS);
  add('basketbody', 'farLeg', LEGS, KITS);
  add('basketarm', 'nearArm', ARMS);
  add('basketarmback', 'farArm', ARMS);
  if (creature.tail) add('tail', 'tail', [{}]);
  return frames;
}

/**
 * A table of all pieces: the size of each piece, its joint, and the joint's distances from the soles for each
 * direction. All in court units.
 */
function joints(): string {
  const unit = SEEN.px / TALL;
  const table = ORDER.map((part) => {
    const { w, h } = pieceSize(part, SEEN);
    const inUnits = [w, h, ...pieceJoint(part, SEEN)].map((pixels) => pixels / SEEN.density);
    const places = YAWS.flatMap((yaw) => jointOf(part, yaw).map((place) => Math.round(place * unit * 10) / 10));
    return [part, [...inUnits, ...places]];
  });
  return `${JSON.stringify(Object.fromEntries(table))}\n`;
}

export default [
  data('tables/joints.json', joints),
  atlas({
    file: 'images/creatures.webp',
    quality: 84,
    // Each team has its own file, because a match needs only two of them.
    apart: LEAGUE.slice(1).map((_, i) => new RegExp(`/${String(i + 1).padStart(2, '0')} `)),
    frames: Object.assign({}, ...LEAGUE.map((_, team) => framesOf(team))) as Record<string, AtlasFrame>,
  }),
] satisfies Recipe[];
