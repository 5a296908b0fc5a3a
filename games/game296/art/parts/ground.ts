import type { Canvas } from '../../../../art/base/canvas.ts';
import { pitchLines, stadium } from '../../../../art/world/index.ts';
import { around, type Frame, widerFov } from '../../../../art/world/places/around.ts';
import { PLAN } from './view.ts';

export const { w: W, h: H } = PLAN;

/**
 * The lines of the pitch. The penalty spot is smaller than a real one, which would look like a plate under the ball.
 */
const lines = (x: number, z: number, pixel: number): number => {
  const fromSpot = Math.hypot(x, z - 11);
  return fromSpot < 0.3 ? Number(fromSpot < 0.07) : pitchLines(x, z, pixel);
};

/** The stands are far away and have no words on them, so that they don't distract from the goal and the ball. */
function pitch({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [(W + 2 * beyondX) * k, (H + 2 * beyondY) * k];
  const fov = widerFov(PLAN.fov, h / (H * k));
  return stadium(w, h, { ...PLAN, fov, goal: false, lines, behind: 175, boards: 5.5, words: false }).canvas;
}

/** Upright phones show much sky above the canvas, and much grass below it. */
export const GROUND = { w: W, h: H, beyondX: 260, beyondY: 1200, draw: pitch };
export const ground = (): Canvas => pitch({ beyondX: 0, beyondY: 0, k: 1 });
export const groundAround = (): Canvas => around(GROUND);
