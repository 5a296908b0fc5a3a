import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  arrow,
  capsule,
  circle,
  drawing,
  hollow,
  INK,
  newPath,
  panel,
  polygon,
  roundRect,
  soften,
  solid,
  sphere,
  star,
  TONES,
} from '../../../../art/ui/index.ts';

// Instruments for the range. The game writes numbers on them, so their sizes and the places for the numbers are fixed.

/** Colours of the star bar's zones, for one, two and three stars. The game draws parts of the zones over each other. */
const ZONES = [
  ['#8C93E8', '#5358CF', '#3C3DA6'],
  ['#FFE27A', '#FFB422', '#F58A18'],
  ['#C6F58A', '#6FD040', '#2FA03A'],
] as const;
export const progressBar = (zone: number): Draw =>
  drawing(35, 205, (paper) => {
    const fill = ZONES[zone]!;
    const context = paper.at();
    context.fillStyle = INK;
    context.fill(roundRect(4, 1, 27, 203, 13.5));
    hollow(paper, roundRect(7, 4, 21, 197, 10.5), { fill: ['#23285A', '#363C7C'], shade: '#05061C', deep: 3 });
    solid(paper, roundRect(9.5, 6.5, 16, 192, 8), {
      fill: [fill[1], fill[1]],
      inkWidth: 0,
      shadow: 0,
      edge: 6,
      high: 0.9,
      wall: fill[2],
      paint: (c) => steps(c, fill[0]),
    });
  });

/** Notches like the marks of a ruler. */
function steps(context: Context, colour: string): void {
  context.fillStyle = rgba(colour, 0.75);
  for (let y = 20; y < 196; y += 12) context.fillRect(9, y, 7, 2.2);
}

/** Places and sizes of the stars on the marker. */
const STARS = [
  [[22, 20, 0.27]],
  [[22, 20, 0.3]],
  [
    [15, 20.5, 0.19],
    [29, 20.5, 0.19],
  ],
  [
    [22, 13.5, 0.19],
    [14, 26, 0.18],
    [30, 26, 0.18],
  ],
] as const;

/** The marker that climbs the star bar: a badge with the stars that the player has reached. */
export const progressMarker = (stars: number): Draw =>
  drawing(44, 45, (paper) => {
    const tone = stars ? TONES.amber : TONES.indigo;
    solid(paper, circle(22, 20.5, 17), {
      fill: stars ? ['#FFF8E6', '#FBE8C4'] : ['#5A60C8', '#3C3DA6'],
      wall: tone.wall,
      inkWidth: 3,
      depth: 2.6,
      edge: 4,
      shadow: 0.25,
    });
    for (const [x, y, k] of STARS[stars]!) star(paper, [x, y, k], stars > 0);
  });

/** A tag beside the star bar that points at it. The game writes a number on its wide part. */
export const progressTag = (side: number): Draw =>
  drawing(41, 21, (paper) => {
    const shape = soften(
      polygon([
        [2, 10.5],
        [9, 2.5],
        [38.5, 2.5],
        [38.5, 17.5],
        [9, 17.5],
      ]),
      2,
    );
    solid(paper, shape, {
      at: side ? [41, 20, 1, Math.PI] : [0, 0],
      fill: ['#3D4390', '#2C3170'],
      wall: '#181B44',
      inkWidth: 1.8,
      edge: 2,
      shadow: 0,
    });
  });

/**
 * The wind panel: a sign at the top, room for the arrow in the middle, and a slot for the strength. The game writes the
 * strength in tenths, so the decimal point is part of the panel.
 */
export const windPanel: Draw = drawing(150, 187, (paper) => {
  panel(paper, [7, 6, 136, 128], { corner: 28, frameWidth: 9, depth: 5, shadow: 0.3, board: ['#D9F3FF', '#A9DDFB'] });
  const context = paper.at();
  context.lineCap = 'round';
  for (const [width, colour] of [
    [13, '#2467B4'],
    [7, '#FFFFFF'],
  ] as const) {
    context.lineWidth = width;
    context.strokeStyle = colour;
    context.stroke(gusts());
  }
  capsule(paper, [6, 133, 138, 46], 0.3);
  const point = paper.at();
  point.fillStyle = '#FFF8E6';
  point.fill(circle(67, 169, 5));
});

/** Two lines of wind that curl at their ends. */
function gusts() {
  const path = newPath();
  path.moveTo(38, 36);
  path.lineTo(78, 36);
  path.arc(78, 27.5, 8.5, Math.PI / 2, -Math.PI * 0.8, true);
  path.moveTo(50, 50);
  path.lineTo(104, 50);
  path.arc(104, 41, 9, Math.PI / 2, -Math.PI * 0.8, true);
  return path;
}

/**
 * The arrow on the wind panel. It is longer and redder with more `strength`, from 0 to 5. Without `turn` it points
 * right.
 */
export const windArrow = (strength: number, turn = 0): Draw =>
  drawing(112, 63, (paper) => {
    const t = strength / 5;
    const tone = strength < 2 ? TONES.green : strength < 4 ? TONES.amber : TONES.red;
    const half = 24 + 26 * t;
    const thick = 7 + 4 * t;
    const head = 17 + 9 * t;
    const shape = soften(
      polygon([
        [-half, -thick],
        [half - head, -thick],
        [half - head, -head],
        [half, 0],
        [half - head, head],
        [half - head, thick],
        [-half, thick],
        [-half + thick * 0.8, 0],
      ]),
      2.4,
    );
    solid(paper, shape, {
      at: [56, 30, 1, turn],
      fill: [tone.light, tone.face, tone.low],
      wall: tone.wall,
      inkWidth: 3.4,
      depth: 3,
      edge: 6,
      shadow: 0.2,
    });
  });

/** The arrow for wind to the left. The game turns it by half a turn, so it is drawn with its light from below. */
export const windArrowBack =
  (strength: number): Draw =>
  () => {
    const picture = windArrow(strength, Math.PI)() as Canvas;
    const [canvas, context] = newCanvas(picture.width, picture.height);
    context.rotate(Math.PI);
    context.drawImage(picture, -picture.width, -picture.height);
    return canvas;
  };

/** Three arrows above a slot. The game writes the number of the current arrow there, and how many the level has. */
export const quiverBoard: Draw = drawing(91, 90, (paper) => {
  for (const [x, turn] of [
    [27, -0.26],
    [45.5, 0],
    [64, 0.26],
  ] as const)
    arrow(paper, [x, 26, 0.4, Math.PI / 2 + turn], 60, false);
  capsule(paper, [5, 48, 81, 34], 0.3);
  const context = paper.at();
  context.strokeStyle = '#FFF8E6';
  context.lineWidth = 4;
  context.lineCap = 'round';
  context.beginPath();
  context.moveTo(43, 74);
  context.lineTo(48, 56);
  context.stroke();
});

/** The badge of the challenge: a balloon. The game writes the number of burst balloons below it. */
export const balloonBadge: Draw = drawing(85, 86, (paper) => {
  const context = paper.at();
  context.strokeStyle = INK;
  context.lineWidth = 3.4;
  context.stroke(newPath('M42 62 C36 70 48 74 41 84'));
  solid(
    paper,
    polygon([
      [42, 54],
      [50, 66],
      [34, 66],
    ]),
    { fill: '#C21F4A', inkWidth: 3, edge: 2, shadow: 0 },
  );
  sphere(paper, [42, 33], 28, { fill: ['#FFD1D8', '#FF4B5C', '#C21F4A'], inkWidth: 3.6 });
});
