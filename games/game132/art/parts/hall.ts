import { type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { rgb, rgba } from '../../../../art/base/colour.ts';
import { clamp, type Vec3 } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, shaded } from '../../../../art/ui/index.ts';
import { hall } from '../../../../art/world/index.ts';
import { glow, type Stop } from './glow.ts';
import { EYE, HORIZON, TABLE, ZOOM } from './view.ts';

const WIDTH = 635;
/** The game stretches the walls to the screen's width, on a lying phone by this much: the hall is stored so much narrower. */
const STRETCH = 1.5;
const SEEN = Math.round(WIDTH * STRETCH);
/** The pictures of the walls begin this far above the table's far end. */
const ABOVE = 220;
/** Where the boards at the back of the court stand on the floor, as a line of the picture. */
const FOOT = 207;
const BOARDS = 149;
/** The seats move down to the boards, so that a wide screen, which cuts the picture's top, shows whole faces. */
const SEATS_DOWN = 16;
/** The floor shows the boards again, fading over so many lines. */
const MIRRORED = 44;

export interface Mood {
  /** Dark, middle and light colour of the hall, and how strongly they replace its own. */
  tones: readonly [string, string, string];
  strength: number;
  /** Metres that the eye is moved sideways: shows other seats. */
  aside: number;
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

/** The back of the hall down to the boards, and their reflection on the floor. */
export const wall =
  (h: number, mood: Mood): Draw =>
  () => {
    const z = TABLE.length / 2 + EYE.behind;
    const middle = 372 / 2;
    // The eye looks down a little, so that the horizon lies where the table has it.
    const fall = (middle - (ABOVE - HORIZON)) / ZOOM;
    const { canvas } = hall(SEEN, 372, {
      table: false,
      eye: [mood.aside, EYE.height, z],
      at: [mood.aside, EYE.height - fall * 10, z - 10],
      fov: (Math.atan(middle / ZOOM) * 360) / Math.PI,
    });
    recolour(canvas.getContext('2d'), 372, mood);
    const [picture, context] = newCanvas(SEEN, h);
    context.drawImage(canvas, 0, 0, SEEN, FOOT, 0, 0, SEEN, FOOT);
    context.drawImage(canvas, 0, 0, SEEN, BOARDS - SEATS_DOWN, 0, SEATS_DOWN, SEEN, BOARDS - SEATS_DOWN);
    // The stands lie in the dark: nobody there is as bright as the ball.
    context.fillStyle = rgba(mood.tones[0], 0.4);
    context.fillRect(0, 0, SEEN, BOARDS);
    // The boards step back behind the bat that plays before them, and stand on a dark foot.
    context.fillStyle = 'rgba(12,16,52,.76)';
    context.fillRect(0, BOARDS, SEEN, FOOT - BOARDS);
    context.fillStyle = '#0C1030';
    context.fillRect(0, FOOT - 4, SEEN, 4);
    // Above the lamps the hall is as black as the screen around it.
    context.fillStyle = shaded(context, SEATS_DOWN, 42, ['#000000', 'rgba(0,0,0,0)']);
    context.fillRect(0, 0, SEEN, 42);
    context.save();
    context.translate(0, 2 * FOOT);
    context.scale(1, -1);
    context.filter = 'blur(1.6px)';
    context.drawImage(canvas, 0, FOOT - MIRRORED, SEEN, MIRRORED, 0, FOOT - MIRRORED, SEEN, MIRRORED);
    context.restore();
    context.globalCompositeOperation = 'destination-in';
    const fade = context.createLinearGradient(0, FOOT, 0, FOOT + MIRRORED);
    fade.addColorStop(0, '#000000');
    fade.addColorStop(0.001, 'rgba(0,0,0,.34)');
    fade.addColorStop(1, 'rgba(0,0,0,0)');
    context.fillStyle = fade;
    context.fillRect(0, 0, SEEN, h);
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
