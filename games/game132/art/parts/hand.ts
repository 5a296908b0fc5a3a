/*
 * Draws a pointing hand from two solids in one coordinate system, both placed by the same `at`.
 * The cuff comes first and the glove second, so that the glove covers the cuff's upper end: the
 * fist reaches down to 86, while the cuff starts at 80.
 */
import {
  moved,
  newPath,
  type Paper,
  type Path,
  type Place,
  roundRect,
  solid,
  stroke,
  union,
} from '../../../../art/ui/index.ts';

const finger = (): Path => roundRect(-9, 0, 18, 60, 9);
const fist = (): Path =>
  union(
    roundRect(7, 33, 17, 34, 8),
    roundRect(21, 37, 16, 30, 8),
    roundRect(34, 42, 14, 27, 7),
    roundRect(-9, 46, 57, 40, 17),
    moved(roundRect(-8, -20, 16, 42, 8), -12, 60, 1, -0.55),
  );

/** A gloved hand that points up, its fingertip at the origin; 100 units high. */
export function hand(paper: Paper, at: Place): void {
  solid(paper, roundRect(-4, 80, 46, 17, 6), {
    at,
    fill: ['#5CC8FF', '#2E9DF2', '#1F7BDC'],
    inkWidth: 4,
    depth: 2,
    edge: 5,
  });
  // Finger and fist are united into one outline, otherwise an ink line would run across the
  // knuckles where they overlap.
  solid(paper, union(finger(), fist()), {
    at,
    fill: ['#FFFFFF', '#FFF6E4', '#EAD9C6'],
    wall: '#B79E93',
    inkWidth: 4,
    depth: 2,
    edge: 9,
    high: 0.6,
    soft: 0.8,
    after: (context) => {
      // The lines between the fingers.
      context.fillStyle = 'rgba(120,92,104,.55)';
      context.fill(stroke(newPath('M8.5 42 L8.5 62 M22.5 44 L22.5 60 M35.5 48 L35.5 61'), 2.4));
    },
  });
}
