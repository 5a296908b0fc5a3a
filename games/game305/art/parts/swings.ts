import { smooth } from '../../../../art/base/maths.ts';
import { STILL, type Swing } from './net.ts';

/** Frames after the first one. The net is at rest in the first frame, and again from frame `RESTS` on. */
const MOVING = 15;
const RESTS = 12;

/**
 * The shape of the net in a frame after a basket. At first the ball is low in the net and pushes through its lower end.
 * Then the net whips up, falls back too far, and settles.
 */
function swing(frame: number): Swing {
  if (frame >= RESTS) return STILL;
  const ball = Math.exp(-(((frame - 1) / 0.9) ** 2));
  const t = Math.max(0, frame - 2);
  const calm = 1 - smooth(RESTS - 4, RESTS, frame);
  const whip = Math.exp(-t / 4.6) * calm;
  return {
    bulge: 9 * ball,
    at: 0.72 + 0.2 * (frame - 1),
    stretch: 0.12 * ball - 0.56 * whip * Math.sin(t * 0.68),
    flare: 0.1 * ball + 0.34 * whip * Math.sin(t * 0.9),
    sway: 13 * whip * Math.sin(t * 0.75),
  };
}

export const SWINGS: readonly Swing[] = [STILL, ...Array.from({ length: MOVING }, (_, i) => swing(i + 1))];
