import { type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { rgb, rgba } from '../../../../art/base/colour.ts';
import { clamp, type Vec3 } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, shaded } from '../../../../art/ui/index.ts';
import { hall, spotlights } from '../../../../art/world/index.ts';
import { BOARDS, ROOF, STRETCH } from '../../hall-shape.ts';
import { glow, type Stop } from './glow.ts';
import { EYE, HORIZON, TABLE, ZOOM } from './view.ts';

const WIDTH = 635;
const SEEN = Math.round(WIDTH * STRETCH);
/** The pictures of the walls begin this far above the table's far end. */
const ABOVE = 220;
/** The upper edge of the boards: at the back of the court, and at the picture's edge. */
const TOP = { back: 149, edge: 184 };
/** The stands lie lower than they would: a lying phone, which cuts the picture's top, shows whole rows of people. */
const SEATS_DOWN = 40;
/** One board at the back with its gap. */
const BOARD = 148.8;
/** They hang above what a lying phone shows. */
const LAMPS = { y: 24, count: 9 };
export interface Mood {
  /** Dark, middle and light colour of the hall, and how strongly they replace its own. */
  tones: readonly [string, string, string];
  strength: number;
}

/** Recolours by brightness: one hall serves for many. */
function recolour(context: Context, h: number, { tones, strength }: Mood): void {
  const [dark, middle, light] = tones.map(rgb) as [Vec3, Vec3, Vec3];
  const image = context.getImageData(0, 0, SEEN, h);
  const bytes = image.data;
  for (let i = 0; i < bytes.length; i += 4) {
    const level = (bytes[i] * 0.35 + bytes[i + 1] * 0.5 + bytes[i + 2] * 0.15) / 255;
    const [from, to, t] = level < 0.5 ? [dark, middle, level * 2] : [middle, light, level * 2 - 1];
    for (let k = 0; k < 3; k++) {
      const toned = (from[k] + (to[k] - from[k]) * clamp(t)) * 255;
      bytes[i + k] += (toned - bytes[i + k]) * strength;
    }
  }
  context.putImageData(image, 0, 0);
}

/** Everything above the boards: straight at the back of the court, then down to the picture's edges. */
function clipToStands(context: Context): void {
  const middle = SEEN / 2;
  const half = BOARDS.half * STRETCH;
  context.beginPath();
  context.moveTo(0, 0);
  context.lineTo(SEEN, 0);
  context.lineTo(SEEN, TOP.edge);
  context.lineTo(middle + half, TOP.back);
  context.lineTo(middle - half, TOP.back);
  context.lineTo(0, TOP.edge);
  context.clip();
}

/** The back of the hall down to the boards: the game cuts off the floor. */
export const wall =
  (h: number, mood: Mood): Draw =>
  () => {
    const z = TABLE.length / 2 + EYE.behind;
    const middle = 372 / 2;
    // The eye looks down a little, so that the horizon lies where the table has it.
    const fall = (middle - (ABOVE - HORIZON)) / ZOOM;
    const { canvas } = hall(SEEN, 372, {
      table: false,
      surround: '#c8323c',
      eye: [0, EYE.height, z],
      at: [0, EYE.height - fall * 10, z - 10],
      fov: (Math.atan(middle / ZOOM) * 360) / Math.PI,
    });
    const [stands, s] = newCanvas(SEEN, 372);
    s.filter = 'blur(1px)';
    s.drawImage(canvas, 0, 0);
    recolour(s, 372, mood);
    // The boards keep most of their colours: they are what is bright behind the play.
    recolour(canvas.getContext('2d'), 372, { ...mood, strength: mood.strength * 0.35 });
    const [picture, context] = newCanvas(SEEN, h);
    context.drawImage(canvas, 0, 0);
    context.save();
    clipToStands(context);
    context.drawImage(stands, 0, SEATS_DOWN);
    // Nobody there is as bright as the ball.
    context.fillStyle = rgba(mood.tones[0], 0.25);
    context.fillRect(0, 0, SEEN, h);
    context.fillStyle = shaded(context, SEATS_DOWN, SEATS_DOWN + 34, [ROOF, rgba(ROOF, 0)]);
    context.fillRect(0, 0, SEEN, h);
    context.translate(0, LAMPS.y);
    spotlights(context, SEEN, 372, { count: LAMPS.count, reach: 0.36, strength: 0.16, wide: 0.03, lamp: 0.07 });
    context.restore();
    // No floor is seen between two boards.
    context.fillStyle = '#101C58';
    for (let i = -2.5; i <= 2.5; i++)
      context.fillRect(SEEN / 2 + i * BOARD - 6, TOP.back + 2, 12, BOARDS.foot - TOP.back);
    context.fillStyle = '#5A1A30';
    context.fillRect(0, BOARDS.nearest + 6, SEEN, h);
    const [narrow, g] = newCanvas(WIDTH, h);
    g.drawImage(picture, 0, 0, WIDTH, h);
    return narrow;
  };

/** The floor, from far to near. It is stretched to the screen's shape: no shapes on it, only light. */
export const floor: Draw = drawing(WIDTH, 500, (paper) => {
  const context = paper.at();
  context.fillStyle = shaded(context, 0, 500, ['#8E2338', '#B92C3C', '#C43240', '#A62A3E', '#6E1E38']);
  context.fillRect(0, 0, WIDTH, 500);
  // The lamps mirrored in it, and less light towards the sides.
  const light = (strength: number): Stop[] => [
    [0, '#FFBEB4', strength],
    [1, '#FF9696', 0],
  ];
  for (const x of [60, 190, 445, 575]) glow(paper.at([x, 110]), 46, 190, light(0.2));
  glow(paper.at([WIDTH / 2, 330]), 330, 170, light(0.16));
  const dark = rgba('#280A32', 0.34);
  for (const [from, to] of [
    [0, WIDTH * 0.26],
    [WIDTH, WIDTH * 0.74],
  ]) {
    paper.at().fillStyle = shaded(context, 0, 0, [dark, rgba('#280A32', 0)], from, to);
    context.fillRect(0, 0, WIDTH, 500);
  }
});
