import type { Canvas } from '../../../art/base/canvas.ts';
import { filmEdges } from '../../../art/base/film-edges.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import {
  CATCHER,
  catcherFrame,
  PITCHER,
  pitcherFrame,
  SWINGING,
  swingFrame,
  WAITING,
  waitFrame,
} from './parts/players.ts';

/** Pixels per canvas unit. */
const FINE = 1.25;

const drawn = ({ frame }: typeof PITCHER, draw: () => Canvas): AtlasFrame => ({
  w: Math.round(frame.w * FINE),
  h: Math.round(frame.h * FINE),
  draw: () => filmEdges(draw()),
});
const frames = (name: string, count: number, post: typeof PITCHER, draw: (index: number, density: number) => Canvas) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${name}_${i}`, drawn(post, () => draw(i, FINE))]));

export default [
  atlas({
    file: 'sprites/players.webp',
    quality: 78,
    apart: [/batting_\d$/, /batting/, /idle_\d$/, /idle/],
    frames: {
      ...frames('catcher', 3, CATCHER, catcherFrame),
      ...frames('pitcher', 26, PITCHER, pitcherFrame),
      ...frames('batter_batting', 18, SWINGING, swingFrame),
      ...frames('batter_idle', 26, WAITING, waitFrame),
    },
  }),
] satisfies Recipe[];
