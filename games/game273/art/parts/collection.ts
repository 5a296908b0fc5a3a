import type { Canvas } from '../../../../art/base/canvas.ts';
import type { BallSkin } from '../../../../art/world/balls/skin.ts';
import {
  ball,
  baseball,
  basketball,
  beachBall,
  billiard,
  bowling,
  chain,
  DAY,
  football,
  type Light,
  type Matrix,
  tennis,
  turnX,
  turnY,
  turnZ,
  volleyball,
} from '../../../../art/world/index.ts';
import { ladybird, panda, smiley } from './faces.ts';
import { gleam } from './gleam.ts';
import { candy, disco, neon, rainbow, watermelon } from './patterned.ts';
import { galaxy, lava, moon, planet } from './space.ts';

interface Entry {
  skin: BallSkin;
  /** Rotation that shows the ball's best side. */
  lie?: Matrix;
}

const SLANTED = chain(turnZ(-0.35), turnX(0.25));
/** Balls with a face look slightly up, at the player. */
const FACING = chain(turnX(-0.28), turnY(-0.1));

/** The balls in the order in which they are unlocked. */
export const BALLS: Entry[] = [
  { skin: football() },
  { skin: football({ white: '#f5161c', black: '#ffffff', seam: '#7a0a1c' }) },
  { skin: beachBall(), lie: chain(turnZ(-0.5), turnX(0.6)) },
  { skin: basketball() },
  { skin: tennis() },
  { skin: volleyball() },
  { skin: smiley(), lie: FACING },
  { skin: baseball() },
  { skin: watermelon(), lie: SLANTED },
  { skin: football({ white: '#1f6bff', black: '#ffdc2e', seam: '#0c2a7a' }) },
  { skin: billiard(8), lie: FACING },
  { skin: ladybird(), lie: chain(turnX(-0.1), turnZ(-0.3)) },
  { skin: bowling() },
  { skin: candy(), lie: chain(turnX(-0.35), turnY(-0.25)) },
  { skin: panda(), lie: FACING },
  { skin: football({ white: ['#ff4f9a', '#ffffff'], black: '#7a2fe0', seam: '#5a1a8a' }) },
  { skin: moon() },
  { skin: planet(), lie: chain(turnZ(-0.3), turnY(0.6)) },
  { skin: neon() },
  { skin: disco(), lie: SLANTED },
  { skin: lava() },
  { skin: galaxy() },
  { skin: football({ white: '#ffc229', black: '#fff0b0', seam: '#a85a0c', rough: 0.12, metal: 1 }) },
  { skin: rainbow() },
];

/**
 * Light on the ball in play. It comes from the viewer and is the same all around, because the picture rotates.
 * `gleam.ts` adds a light from the upper left that doesn't rotate.
 */
const FROM_US: Light = {
  ...DAY,
  sun: { from: [0, 1, 0], colour: [0.92, 0.9, 0.86], size: 0.2 },
  above: [0.3, 0.34, 0.42],
  window: { ...DAY.window, colour: [0, 0, 0] },
  stripRight: [9, 9, 9],
};
/** Turns the front of the ball upwards, where this light comes from. */
const LAID_BACK = turnX(-Math.PI / 2);

export const playBall = ({ skin, lie }: Entry, size: number): Canvas =>
  ball(skin, size, { pitch: 90, light: FROM_US, rotation: chain(LAID_BACK, lie ?? chain(turnX(-0.3), turnY(-0.35))) });

/** The same ball on the shelf of the shop, where it doesn't rotate. */
export function shopBall(entry: Entry, size: number): Canvas {
  const canvas = playBall(entry, size);
  canvas.getContext('2d').drawImage(gleam(size, size), 0, 0);
  return canvas;
}
