import { TAU } from '../base/maths.ts';
import { type AtlasFrame, atlas, type Recipe } from '../recipe.ts';
import { capsule, circle, drawn, INK, type Paper, panel } from '../ui/index.ts';
import { ballShadow } from '../world/balls/shadow.ts';
import { ball, football, goalPicture } from '../world/index.ts';
import { chain, turnX, turnZ } from '../world/renderer/matrix.ts';
import { aim, aimArrow, aimStart, kickMark } from './aim.ts';
import { painted } from './interface.ts';
import { keeperFrames } from './keeper-film.ts';
import { matchPlan } from './shoot-out.ts';

/** The part of the match's picture that shows the goal. */
const GOAL = { left: 140, top: -6, w: 520, h: 200, fine: 2 };
const BALL = 76;
const ROLLS = 16;

const goal = (only: 'frame' | 'net'): AtlasFrame => ({
  w: GOAL.w * GOAL.fine,
  h: GOAL.h * GOAL.fine,
  draw: () => goalPicture(matchPlan(GOAL), {}, { night: true, only }),
  tolerance: 3,
});

const dot = (colour: string) => (paper: Paper) => {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(circle(6, 6, 4.6));
  c.fillStyle = colour;
  c.fill(circle(6, 6, 3.2));
};

/** A ring that shows where the player's keeper dives. */
const dive = (paper: Paper) => {
  const c = paper.at();
  for (const [colour, width] of [
    [INK, 8],
    ['#ff9a3c', 4.4],
  ] as const) {
    c.strokeStyle = colour;
    c.lineWidth = width;
    c.stroke(circle(24, 24, 16));
  }
  c.fillStyle = '#ffffff';
  c.fill(circle(24, 24, 5));
};

/** The ball on its way to the goal. It rolls away from the viewer. */
const roll = (i: number): AtlasFrame => ({
  w: BALL,
  h: BALL,
  draw: () =>
    ball(football(), BALL, {
      floor: '#4f9a34',
      rotation: chain(turnX((-i / ROLLS) * TAU), turnZ(0.5), turnX(0.4)),
    }),
  tolerance: 3,
});

/** Goal, ball, aim and score of a shoot-out. */
export const matchPictures: Recipe = atlas({
  file: 'images/match.webp',
  quality: 88,
  frames: {
    goalnet: goal('net'),
    goalframe: goal('frame'),
    ...Object.fromEntries(Array.from({ length: ROLLS }, (_, i) => [`ball/${String(i).padStart(2, '0')}`, roll(i)])),
    ballshadow: { w: 96, h: 40, draw: () => ballShadow(96, 40, 0.7) },
    target: painted(72, 72, (paper) => aim(paper, 36, 36)),
    targetfirst: painted(48, 26, (paper) => aimStart(paper, 24, 13)),
    aimArrow: painted(160, 32, (paper) => aimArrow(paper, 0, 16, 0)),
    'gauge/00': painted(12, 12, dot('#8be04e')),
    'gauge/01': painted(12, 12, dot('#ffd23c')),
    'gauge/02': painted(12, 12, dot('#ff8a3c')),
    playergoalietarget: painted(48, 48, dive),
    'shotstatus/00': painted(26, 26, (paper) => kickMark(paper, 13, 12.5, 0)),
    'shotstatus/01': painted(26, 26, (paper) => kickMark(paper, 13, 12.5, 1)),
    'shotstatus/02': painted(26, 26, (paper) => kickMark(paper, 13, 12.5, 2)),
    scoreboard: painted(210, 140, (paper) =>
      panel(paper, [10, 8, 190, 118], { corner: 18, frameWidth: 5, depth: 3, board: ['#2a2e70', '#3a408f'] }),
    ),
    points: drawn(400, 88, (paper) => capsule(paper, [8, 5, 184, 30]), 2),
  },
});

const keeper = keeperFrames(1.7);

/** The keeper of both teams: a body, and a white shirt that the game colours. */
export const keeperPictures: readonly Recipe[] = [
  atlas({ file: 'images/keeper.webp', quality: 86, frames: keeper.body }),
  atlas({ file: 'images/keepershirt.webp', quality: 84, frames: keeper.shirt }),
];
