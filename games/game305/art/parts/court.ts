import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { arena } from '../../../../art/world/index.ts';

export const W = 768;
export const H = 1400;

/** The boards with words between the stands and the floor, and how far down this mirrors them. */
const BOARDS = { top: 766, bottom: 851, reflected: 962 };
/** The painted area: where it begins, half its width there with the line, and how fast it widens. */
export const LANE = { top: 966, edge: 360, slope: 0.72 };
/** Half the picture's angle of view, as a slope. */
const SLOPE = Math.tan((23 * Math.PI) / 180);

/** The part of the hall that a picture shows: so many units beyond each edge of the canvas, `k` pixels a unit. */
interface Frame {
  beyondX: number;
  beyondY: number;
  k: number;
}

/** Lays colours over each other from `top` to `bottom`; [share of the way, colour]. */
function veil(g: Context, top: number, bottom: number, stops: [number, string][]): void {
  const gradient = g.createLinearGradient(0, top, 0, bottom);
  for (const [at, colour] of stops) gradient.addColorStop(at, colour);
  g.fillStyle = gradient;
  // The first and the last go on beyond the canvas.
  const from = top === 0 ? -H : top;
  g.fillRect(-4 * W, from, 9 * W, (bottom === H ? 2 * H : bottom) - from);
}

function glow(g: Context, x: number, y: number, radius: number, flat: number, colour: string, strength: number): void {
  g.save();
  g.translate(x, y);
  g.scale(1, flat);
  const light = g.createRadialGradient(0, 0, 0, 0, 0, radius);
  light.addColorStop(0, rgba(colour, strength));
  light.addColorStop(0.55, rgba(colour, strength * 0.38));
  light.addColorStop(1, rgba(colour, 0));
  g.fillStyle = light;
  g.fillRect(-radius, -radius, 2 * radius, 2 * radius);
  g.restore();
}

/**
 * The hall of the game. What the orange ball is seen against is blue or subdued: the painted area where it lies, the
 * stands, the border behind it. Warm are the crowd and the wood beside the lane.
 */
export function court({ beyondX, beyondY, k }: Frame): Canvas {
  const w = (W + 2 * beyondX) * k;
  const h = (H + 2 * beyondY) * k;
  const { canvas } = arena(w, h, {
    hoop: false,
    key: '#1544c0',
    outside: '#d2283c',
    eye: [0, 3.3, 11.3],
    at: [0, 1.86, 0],
    fov: (Math.atan((SLOPE * h) / (H * k)) * 360) / Math.PI,
  });
  const g = canvas.getContext('2d');
  g.globalCompositeOperation = 'multiply';
  // The floor times itself: the paint gets deep, the white lines stay white.
  const floorTop = Math.round((BOARDS.bottom + beyondY) * k);
  const [floor, below] = newCanvas(w, h - floorTop);
  below.drawImage(canvas, 0, -floorTop);
  g.globalAlpha = 0.75;
  g.drawImage(floor, 0, floorTop);
  g.globalAlpha = 1;

  g.setTransform(k, 0, 0, k, beyondX * k, beyondY * k);
  veil(g, 0, BOARDS.top, [
    [0, '#d4d2ee'],
    [0.3, '#a9aed2'],
    [0.7, '#b4b8da'],
    [1, '#c6c9e6'],
  ]);
  veil(g, BOARDS.top, BOARDS.bottom, [
    [0, '#d6d9f2'],
    [1, '#d6d9f2'],
  ]);
  // The border ends a fifth of the way down.
  veil(g, BOARDS.bottom, H, [
    [0, '#a88cc0'],
    [0.19, '#c8b6dc'],
    [0.21, '#f4f4ff'],
    [0.8, '#c9cff4'],
    [1, '#c9cff4'],
  ]);
  g.globalCompositeOperation = 'screen';
  glow(g, W / 2, 1098, 340, 0.32, '#8fb0ff', 0.4);
  g.resetTransform();
  g.globalCompositeOperation = 'source-over';
  return canvas;
}

/**
 * The lamps hang at the upper edge of what is drawn. So the canvas is cut out of a larger picture, with which its
 * surroundings go on: tall windows show the same beams of light further up.
 */
export const NEAR = { beyondX: 120, beyondY: 260 };

/** Takes the words before which the canvas lies off the boards. */
export function eraseWords(hall: Canvas, { beyondX, beyondY, k }: Frame = { beyondX: 0, beyondY: 0, k: 1 }): void {
  const y = (BOARDS.top + beyondY) * k;
  const height = (BOARDS.reflected - BOARDS.top) * k;
  // Between two words boards and floor are bare.
  hall.getContext('2d').drawImage(hall, (W / 2 - 26 + beyondX) * k, y, 8 * k, height, beyondX * k, y, W * k, height);
}

export function courtOnCanvas(): Canvas {
  const [canvas, g] = newCanvas(W, H);
  g.drawImage(court({ ...NEAR, k: 1 }), -NEAR.beyondX, -NEAR.beyondY);
  return canvas;
}
