import type { Pose } from '../../../art/figures/body/pose.ts';
import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { BATTER } from './parts/players.ts';

/** Pixels per canvas unit. */
const FINE = 1.5;
const FIGURE = { w: 320 * FINE, h: 480 * FINE, px: 320 * FINE, yaw: 10, who: BATTER };

/** Puts the bat into the right hand of a pose. */
const withBat = (pose: Pose, left: 'fist' | 'relax', bat: NonNullable<NonNullable<Pose['props']>['bat']>): Pose => ({
  ...pose,
  props: { bat },
  holdR: { ...bat, elbow: [-1, -0.2, -0.2] },
  hands: { L: left, R: 'grip' },
});

export default [
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      hero_glad: hero({
        ...FIGURE,
        pose: withBat(cheering, 'fist', { at: [-38, 74, 10], along: [-0.3, 1, 0] }),
        mood: MOODS.happy,
      }),
      hero_sad: hero({
        ...FIGURE,
        pose: withBat(beaten, 'relax', { at: [-27, 2, 14], along: [-0.18, -1, 0.25] }),
        mood: MOODS.sad,
      }),
    },
  }),
] satisfies Recipe[];
