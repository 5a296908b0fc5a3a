import type { Context } from '../../../art/base/canvas.ts';
import { matchPlan } from '../../../art/cups/shoot-out.ts';
import { figure, MOODS, PEOPLE, type Pose, shadow } from '../../../art/figures/index.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { vignette } from '../../../art/world/index.ts';
import { meadow } from '../../../art/world/places/country/lands.ts';
import { openGround } from '../../../art/world/places/country/open-ground.ts';

// The meadow on which the league plays its penalties, as the match's camera sees it.

const EYE = 2.84;
/** Places with worn grass, in metres: around the ball's spot, and where the keeper stands. */
const SPOT = { z: -2.75, wide: 0.34, deep: 0.3 };
const MOUTH = { z: -13.3, wide: 2.2, deep: 1.15 };

const worn = (x: number, z: number) =>
  Math.min(
    ...[SPOT, MOUTH].map(
      (one) => (Math.hypot(x / one.wide, (z - one.z) / one.deep) - 1) * Math.min(one.wide, one.deep),
    ),
  );

type Part = { left: number; top: number; w: number; h: number; fine: number };

const ARMS_UP: Pose = { armL: { forward: 165, out: 20 }, armR: { forward: 160, out: 26, elbow: 18 }, hands: 'open' };
const WAITING: Pose = { armL: { forward: 26, out: 4, elbow: 92 }, armR: { forward: 28, out: 4, elbow: 96 } };
const SHIRTS = ['#ff5a4a', '#ffd23c', '#f4f5f8', '#2e9df2', '#ff8a2a', '#a45ae0'];
/** Height of the keeper, and the y at which he stands. Spectators who are further away are smaller. */
const KEEPER = 104;
const STANDS_AT = 180;

/** Positions of the spectators on the screen. They stand in groups between the goal and the trees. */
const WATCHING = [
  ...[-226, -196, -104, -76, -50, 22, 52, 118].map((x, i) => [x, 70 + ((i * 7) % 13)] as const),
  ...[214, 262, 372, 402, 548, 590].map((x, i) => [x, 66 + ((i * 5) % 9)] as const),
  ...[676, 706, 742, 826, 858, 930, 962, 1022].map((x, i) => [x, 69 + ((i * 7) % 13)] as const),
];

function spectators(c: Context, { left, top, fine }: Part): void {
  const people = Object.values(PEOPLE);
  WATCHING.map(([x, y], i) => ({ x, y, i }))
    .sort((a, b) => a.y - b.y)
    .forEach(({ x, y, i }) => {
      const px = ((KEEPER * y) / STANDS_AT) * fine;
      const shirt = SHIRTS[(i * 5) % SHIRTS.length]!;
      const shown = figure({
        pose: i % 3 ? WAITING : ARMS_UP,
        // The spectators look at the penalty spot.
        yaw: (400 - x) * 0.05,
        who: { ...people[(i * 7) % people.length]!, shirt: [shirt, '#ffffff'], number: undefined },
        mood: i % 3 ? MOODS.calm : MOODS.happy,
        px: 66,
        density: px / 66,
        w: 1.1,
        h: 1.5,
        middle: [0, 108],
      });
      const at = [(x - left) * fine, (y - top) * fine] as const;
      shadow(c, shown.joints, ...at, px, 0.8);
      c.drawImage(shown, at[0] - shown.foot[0], at[1] - shown.foot[1]);
    });
}

const place = (part: Part) => () => {
  const { w, h, fov } = matchPlan(part);
  const { canvas } = openGround(w, h, meadow, {
    horizon: -part.top / part.h,
    eye: EYE,
    fov,
    fine: 2,
    path: worn,
  });
  spectators(canvas.getContext('2d'), part);
  vignette(canvas.getContext('2d'), w, h, 0.34, '10,30,70');
  return canvas;
};

const WIDE = { left: -260, top: -95, w: 1320, h: 640, fine: 1.25 };
const TALL = { left: -20, top: -760, w: 840, h: 1968, fine: 0.75 };

export default [
  picture('images/meadow.jpg', WIDE.w * WIDE.fine, WIDE.h * WIDE.fine, place(WIDE), { quality: 78 }),
  picture('images/meadow-tall.jpg', TALL.w * TALL.fine, TALL.h * TALL.fine, place(TALL), { quality: 76 }),
] satisfies Recipe[];
