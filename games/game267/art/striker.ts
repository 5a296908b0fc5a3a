import { MOODS, type Pose, placedFigure } from '../../../art/figures/index.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { FINE } from '../scale.ts';
import { FILMS, STRIKER } from './parts/striker.ts';

/** The area that the pictures show, in units of the game around the spot on which the footballer stands. */
const FRAME = { x: -84, y: -172, w: 178, h: 188 };

const draw = (pose: Pose, yaw: number) => () =>
  placedFigure({ spot: [0, 0], px: 146, yaw, above: 12, frame: FRAME }, STRIKER, pose, MOODS.focus, FINE);

const frames = Object.entries(FILMS).flatMap(([film, moments]) =>
  moments.map(({ pose, yaw }, i): [string, AtlasFrame] => [
    `player/${film}/0${i}`,
    { w: Math.round(FRAME.w * FINE), h: Math.round(FRAME.h * FINE), draw: draw(pose, yaw) },
  ]),
);

export default [
  atlas({ file: 'images/striker.webp', quality: 84, frames: Object.fromEntries(frames) }),
] satisfies Recipe[];
