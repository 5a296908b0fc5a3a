import { clamp, lerp, smooth } from '../../../../art/base/maths.ts';

// The animation of the tutorial, frame by frame. Positions are pixels of its picture.

type Spot = readonly [x: number, y: number];

export const LESSON = {
  target: [132, 72],
  radius: 40,
  /** Where the finger first touches the screen. */
  press: [118, 206],
} satisfies { target: Spot; radius: number; press: Spot };

const REST: Spot = [70, 112];
/** How far the finger moves while it steers the sight. */
const WAY: Spot = [34, -22];
const between = (a: Spot, b: Spot, t: number): Spot => [lerp(a[0], b[0], t), lerp(a[1], b[1], t)];

export interface LessonFrame {
  finger: Spot;
  /** 0 while the finger touches the screen, 1 when it is off the screen. */
  lifted: number;
  sight: Spot;
  /** Goes from 0 on the string to 1 in the target. Undefined while aiming. */
  arrow?: number;
  /** Angle of the arrow that trembles in the target, in radians. */
  swing: number;
}

/** Frames 0 to 38 show how to aim, frames 39 to 46 how to shoot. */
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
