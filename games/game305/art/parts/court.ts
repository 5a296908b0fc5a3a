import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { arena } from '../../../../art/world/index.ts';

export const W = 768;
export const H = 1400;

/** The boards with words between the stands and the floor. */
const BOARDS = { top: 766, bottom: 857 };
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
 * The hall as the show begins: stands and floor are dark and cool, because the ball, the hoop and every word of this
 * game are orange. Light falls on the court where the ball lies.
 */
export function court({ beyondX, beyondY, k }: Frame = { beyondX: 0, beyondY: 0, k: 1 }): Canvas {
  const w = (W + 2 * beyondX) * k;
  const h = (H + 2 * beyondY) * k;
  const { canvas } = arena(w, h, {
    hoop: false,
    key: '#1b35b0',
    outside: '#1a2f9a',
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
  g.drawImage(floor, 0, floorTop);

  g.setTransform(k, 0, 0, k, beyondX * k, beyondY * k);
  veil(g, 0, BOARDS.top, [
    [0, '#b4b9e2'],
    [0.3, '#6f78ae'],
    [0.7, '#7f88c0'],
    [1, '#a3abdd'],
  ]);
  veil(g, BOARDS.top, BOARDS.bottom, [
    [0, '#bcc4ee'],
    [1, '#bcc4ee'],
  ]);
  veil(g, BOARDS.bottom, H, [
    [0, '#c9d2ff'],
    [0.5, '#b9c4ff'],
    [1, '#6d79b8'],
  ]);
  // Bare wood would be as orange as the ball.
  g.globalCompositeOperation = 'color';
  g.fillStyle = rgba('#2f3fc4', 0.72);
  g.fillRect(-4 * W, BOARDS.bottom, 9 * W, 2 * H);
  g.globalCompositeOperation = 'screen';
  glow(g, W / 2, 1098, 340, 0.32, '#7f9dff', 0.5);
  for (const x of [64, 192, 320, 448, 576, 704]) glow(g, x, 1010, 46, 3.4, '#8fa6ff', 0.16);
  glow(g, W / 2, 480, 420, 0.9, '#6f8cff', 0.16);
  g.resetTransform();
  g.globalCompositeOperation = 'source-over';
  return canvas;
}
