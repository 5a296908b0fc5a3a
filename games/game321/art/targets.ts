import { newCanvas } from '../../../art/base/canvas.ts';
import { filmEdges } from '../../../art/base/film-edges.ts';
import { grid, type Recipe } from '../../../art/recipe.ts';
import { clayBurst, clayTarget } from '../../../art/world/props/skeet/clay-target.ts';

/** Two pixels per canvas unit, because the target comes close to the camera. */
const TARGET = { w: 192, h: 120 };
const BURST = { size: 240, frames: 40 };

const target = (cracked: boolean) => () => {
  const [canvas, g] = newCanvas(TARGET.w, TARGET.h);
  g.drawImage(clayTarget(180, 102, { cracked }), 6, 9);
  return canvas;
};

export default [
  grid({
    file: 'sprites/skeet.webp',
    ...TARGET,
    columns: 2,
    quality: 88,
    frames: [target(false), target(true)],
  }),
  grid({
    file: 'sprites/particle_skeet.webp',
    w: BURST.size,
    h: BURST.size,
    columns: 8,
    quality: 72,
    // The last frame is empty. It is shown before and after the burst.
    frames: Array.from(
      { length: BURST.frames },
      (_, i) => () =>
        i === BURST.frames - 1 ? newCanvas(BURST.size, BURST.size)[0] : filmEdges(clayBurst(BURST.size, i / 36)),
    ),
  }),
] satisfies Recipe[];
