import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { ball, football, rolled } from '../../../../art/world/index.ts';

/** Pictures for one turn of the ball, which rolls away from the player. */
const FRAMES = 25;
const numbers = Array.from({ length: FRAMES }, (_, i) => i);
const seenAt = (frame: number, size: number): Canvas =>
  ball(football(), size, { rotation: rolled((-frame / FRAMES) * TAU), floor: '#5aa93a', fine: size > 100 ? 2 : 4 });

/** The names of the pictures contain only even numbers. */
const nameOf = (series: string, frame: number) => `${series}${String(frame * 2).padStart(4, '0')}`;

/** A ball that spins fast: several pictures from a short moment, drawn over each other. */
function spinning(frame: number, size: number): Canvas {
  const [canvas, g] = newCanvas(size, size);
  const steps = 5;
  for (let i = 0; i < steps; i++) {
    g.globalAlpha = 1 / (i + 1);
    g.drawImage(seenAt(frame + (i / steps) * 1.3, size), 0, 0);
  }
  return canvas;
}

/** A flying ball is a little below the middle of its picture, with empty space around it. */
function inFlight(frame: number): Canvas {
  const [canvas, g] = newCanvas(50, 100);
  g.drawImage(spinning(frame, 50), 0, 27);
  return canvas;
}

type Frames = Record<string, { w: number; h: number; draw: Draw }>;
const series = (name: string, w: number, h: number, draw: (frame: number) => Canvas): Frames =>
  Object.fromEntries(numbers.map((i) => [nameOf(name, i), { w, h, draw: () => draw(i) }]));

export const ballFrames: Frames = {
  ...series('all', 50, 50, (i) => seenAt(i, 50)),
  ...series('ball', 50, 100, inFlight),
};

/** Size of the pictures for a ball near the camera. */
const FINE_BALL = 150;
export const fineBallFrames: Frames = {
  ...series('all', FINE_BALL, FINE_BALL, (i) => seenAt(i, FINE_BALL)),
  ...series('ball', FINE_BALL, FINE_BALL, (i) => spinning(i, FINE_BALL)),
};
