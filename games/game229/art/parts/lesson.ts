import { clamp, lerp, smooth } from '../../../../art/base/maths.ts';

// What the moving picture of the tutorial shows, frame by frame. Places are pixels of the picture.

type Spot = readonly [x: number, y: number];

export const LESSON = {
  target: [132, 72],
  radius: 40,
  /** Where the finger is put down. */
  press: [118, 206],
} satisfies { target: Spot; radius: number; press: Spot };

const REST: Spot = [70, 112];
/** How far the finger goes while it steers. */
const WAY: Spot = [34, -22];
const between = (a: Spot, b: Spot, t: number): Spot => [lerp(a[0], b[0], t), lerp(a[1], b[1], t)];

export interface LessonFrame {
  finger: Spot;
  /** 0: the finger touches the screen, 1: it is off it. */
  lifted: number;
  sight: Spot;
  /** 0 still on the string, 1 in the target; undefined while aiming. */
  arrow?: number;
  /** Swing of the arrow in the target. */
  swing: number;
}

/** Frames 0 to 38 aim, 39 to 46 shoot. */
export function lessonFrame(i: number): LessonFrame {
  const { press, target } = LESSON;
  if (i >= 39) {
    const step = i - 39;
    const arrow = clamp(step / 4);
    return {
      finger: press,
      lifted: clamp(step / 3),
      sight: target,
      arrow,
      swing: [0, 0, 0, 0, 0.2, 0, -0.2, 0][step]!,
    };
  }
  const out = smooth(10, 19, i) - smooth(24, 33, i);
  const finger: Spot = [press[0] + WAY[0] * out, press[1] + WAY[1] * out];
  return { finger, lifted: 1 - smooth(0, 8, i), sight: between(REST, target, smooth(11, 33, i)), swing: 0 };
}
