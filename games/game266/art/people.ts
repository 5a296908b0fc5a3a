import { MOODS, movement, PENALTY, PEOPLE, type Pose, penalty, startFor } from '../../../art/figures/index.ts';
import { type KitFilm, kitFilm } from '../../../art/figures/kit-film.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import { buildCamera } from '../../../art/world/index.ts';
import { GOAL_AT, matchPlan } from './parts/view.ts';

const FINE = 1.6;
const camera = () => buildCamera(matchPlan({ left: 0, top: 0, w: 800, h: 450, fine: 1 }));

/** The shooter's run-up. In frame 16 the foot meets the ball. */
const SHOOTER = { w: 200, h: 180, at: [300, 168] as const, count: 25, strike: 16, from: 0.12 };
const step = (PENALTY.strike - SHOOTER.from) / SHOOTER.strike;
const shooterBuild = { yaw: -26, size: 1.24, who: PEOPLE.max, mood: MOODS.effort };
const shooter = kitFilm(
  camera(),
  {
    ...shooterBuild,
    start: startFor(shooterBuild, PENALTY.ball, [0, GOAL_AT - 11]),
    movement: penalty,
    count: SHOOTER.count,
    from: SHOOTER.from,
    to: SHOOTER.from + step * (SHOOTER.count - 1),
    part: [...SHOOTER.at, SHOOTER.w, SHOOTER.h],
  },
  FINE,
);

/** A defender who slides feet first over the grass, with one hand on the ground. */
const slide: Pose = {
  hips: { lean: -58, twist: -14 },
  spine: { bend: 26, twist: 8 },
  head: { nod: 2, turn: 30 },
  armL: { forward: 20, out: 70, elbow: 20 },
  armR: { forward: -46, out: 34, elbow: 14 },
  legL: { forward: 34, knee: 4, ankle: 4, out: 6 },
  legR: { forward: 62, knee: 96, out: 26, ankle: 30 },
  place: [0, 21, 0],
  hands: 'open',
};
/** The defender waits beside the shooter, starts to run, and slides. */
const tackle = movement([
  {
    time: 0,
    hips: { lean: 14, twist: 0 },
    spine: { bend: 12, twist: 0 },
    head: { nod: -6, turn: 10 },
    armL: { forward: 16, out: 34, elbow: 44 },
    armR: { forward: 10, out: 34, elbow: 48 },
    legL: { forward: 26, knee: 44, ankle: 4, out: 12 },
    legR: { forward: 10, knee: 36, ankle: 4, out: 12 },
    place: [0, 78, 0],
    hands: 'relax',
  },
  {
    time: 0.4,
    hips: { lean: 10, twist: -8 },
    spine: { bend: 12, twist: 14 },
    head: { nod: 2, turn: 16 },
    armL: { forward: -30, out: 30, elbow: 60 },
    armR: { forward: 30, out: 24, elbow: 70 },
    legL: { forward: 58, knee: 50, ankle: 0, out: 6 },
    legR: { forward: -14, knee: 46, ankle: 30, out: 6 },
    place: [0, 68, 0],
    hands: 'relax',
  },
  { time: 1, ...slide },
]);
const DEFENDER = { w: 260, h: 190, at: [272, 190] as const, count: 8 };
const defender = kitFilm(
  camera(),
  {
    who: PEOPLE.amir,
    mood: MOODS.effort,
    yaw: -64,
    size: 1.1,
    start: [0, GOAL_AT - 5.4],
    movement: tackle,
    count: DEFENDER.count,
    part: [...DEFENDER.at, DEFENDER.w, DEFENDER.h],
  },
  FINE,
);

const sheets = (name: string, { w, h }: { w: number; h: number }, film: KitFilm): Recipe[] => {
  const frames = (of: string, draws: readonly Draw[]): [string, AtlasFrame][] =>
    draws.map((draw, i) => [
      `${of}/${String(i).padStart(2, '0')}`,
      { w: Math.round(w * FINE), h: Math.round(h * FINE), draw },
    ]);
  const sheet = (file: string, quality: number, pictures: [string, AtlasFrame][]) =>
    atlas({ file: `images/${file}.webp`, quality, frames: Object.fromEntries(pictures) });
  return [
    sheet(name, 84, [
      ...frames(`${name}body`, film.body),
      ...frames(`${name}shirt`, film.shirt),
      ...frames(`${name}shorts`, film.shorts),
    ]),
    sheet(
      `${name}stripes`,
      74,
      film.stripes.flatMap((draws, i) => frames(`${name}stripes/s${String(i + 1).padStart(2, '0')}`, draws)),
    ),
  ];
};

export default [...sheets('shooter', SHOOTER, shooter), ...sheets('defender', DEFENDER, defender)] satisfies Recipe[];
