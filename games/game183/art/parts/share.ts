import {
  circle,
  cut,
  ellipse,
  newPath,
  type Path,
  polygon,
  roundRect,
  stroke,
  union,
} from '../../../../art/ui/index.ts';

// Signs on the buttons that share a result.

export const bubble = (): Path =>
  union(
    roundRect(-36, -32, 72, 48, 18),
    polygon([
      [-16, 10],
      [10, 10],
      [-20, 36],
    ]),
  );

export const people = (): Path =>
  union(circle(-15, -14, 13), roundRect(-36, 4, 42, 28, 14), circle(18, -8, 11), roundRect(10, 8, 28, 24, 12));

export const globe = (): Path =>
  cut(circle(0, 0, 35), stroke(newPath('M-35 0 L35 0'), 6), stroke(ellipse(0, 0, 15, 35), 6));
