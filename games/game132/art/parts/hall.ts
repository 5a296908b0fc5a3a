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
/** Pixels from the upper edge of the wall pictures down to the far end of the table. */
const ABOVE = 220;
/** Y of the upper edge of the boards: at the back of the court, and at the sides of the picture. */
const TOP = { back: 149, edge: 184 };
/**
 * Pixels by which the stands are moved down. Otherwise a phone held sideways, which cuts off the top, shows half rows.
 */
const SEATS_DOWN = 40;
/** Width of one board at the back, including the gap beside it. */
const BOARD = 148.8;
/** The lamps are so high that a phone held sideways doesn't show them. */
const LAMPS = { y: 24, count: 9 };
export interface Mood {
  /**
   * The dark, middle and light colour of the hall. `strength` (0 to 1) is how far they replace the original colours.
   */
  tones: readonly [string, string, string];
  strength: number;
}

/** Replaces colours by their brightness, so that one drawing gives several halls. */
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

/** Limits drawing to the stands above the boards. Their lower edge is level in the middle, and falls to both sides. */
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

/** The back of the hall down to the boards. The game cuts off the floor. */
export const wall =
  (h: number, mood: Mood): Draw =>
  () => {
    const z = TABLE.length / 2 + EYE.behind;
    const middle = 372 / 2;
    // The camera looks down a little, so that the horizon is as high as in the picture of the table.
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
    // The boards keep most of their colours, so that they stay bright behind the players.
    recolour(canvas.getContext('2d'), 372, { ...mood, strength: mood.strength * 0.35 });
    const [picture, context] = newCanvas(SEEN, h);
    context.drawImage(canvas, 0, 0);
    context.save();
    clipToStands(context);
    context.drawImage(stands, 0, SEATS_DOWN);
    // The spectators are darkened, so that the ball stands out.
    context.fillStyle = rgba(mood.tones[0], 0.25);
    context.fillRect(0, 0, SEEN, h);
    context.fillStyle = shaded(context, SEATS_DOWN, SEATS_DOWN + 34, [ROOF, rgba(ROOF, 0)]);
    context.fillRect(0, 0, SEEN, h);
    context.translate(0, LAMPS.y);
    spotlights(context, SEEN, 372, { count: LAMPS.count, reach: 0.36, strength: 0.16, wide: 0.03, lamp: 0.07 });
    context.restore();
    // Dark gaps between the boards, where the floor would show.
    context.fillStyle = '#101C58';
    for (let i = -2.5; i <= 2.5; i++)
      context.fillRect(SEEN / 2 + i * BOARD - 6, TOP.back + 2, 12, BOARDS.foot - TOP.back);
    context.fillStyle = '#5A1A30';
    context.fillRect(0, BOARDS.nearest + 6, SEEN, h);
    const [narrow, g] = newCanvas(WIDTH, h);
    g.drawImage(picture, 0, 0, WIDTH, h);
    return narrow;
  };

/**
 * The floor, from the far end to the near end. It shows only light, because the game stretches it to the screen's
 * shape.
 */
export const floor: Draw = drawing(WIDTH, 500, (paper) => {
  const context = paper.at();
  context.fillStyle = shaded(context, 0, 500, ['#8E2338', '#B92C3C', '#C43240', '#A62A3E', '#6E1E38']);
  context.fillRect(0, 0, WIDTH, 500);
  // The lamps are reflected in the floor, and the sides are darker.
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
