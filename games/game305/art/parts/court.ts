import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { arena } from '../../../../art/world/index.ts';
import { around, type Frame, onCanvas, widerFov } from '../../../../art/world/places/around.ts';
import { spotlights } from '../../../../art/world/places/pieces/lens.ts';

export const W = 768;
export const H = 1400;

/** The boards with words between the stands and the floor, and the lower end of their reflection in the floor. */
const BOARDS = { top: 752, bottom: 846, reflected: 944 };
/** The angle of view of the canvas, in degrees. The near end of the lane is out of sight, even on the tallest phone. */
const FOV = 56;
/** The lamps hang above the canvas, so only tall phones show them. */
const LAMPS = { y: -96, count: 12 };

/** The blue lane of the floor. Its sides would meet at the height `vanishing`. */
const LANE = { top: 960, vanishing: 544, slope: 0.88 };

/** Fills the area from `top` to `bottom` with a gradient. Each stop is [share of the height, colour]. */
function veil(g: Context, top: number, bottom: number, stops: [number, string][]): void {
  const gradient = g.createLinearGradient(0, top, 0, bottom);
  for (const [at, colour] of stops) gradient.addColorStop(at, colour);
  g.fillStyle = gradient;
  // The first and the last colour continue beyond the canvas.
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

/** Blurs the part of the canvas within `shape`, which is drawn in canvas units. */
function soften(canvas: Canvas, shape: (g: Context) => void, radius: number): void {
  const [copy, c] = newCanvas(canvas.width, canvas.height);
  c.drawImage(canvas, 0, 0);
  const g = canvas.getContext('2d');
  g.save();
  g.beginPath();
  shape(g);
  g.clip();
  g.resetTransform();
  g.filter = `blur(${radius}px)`;
  g.drawImage(copy, 0, 0);
  g.restore();
}

/** The wood on both sides of the lane. */
function besideLane(g: Context): void {
  const { top, vanishing, slope } = LANE;
  for (const side of [-1, 1]) {
    const edge = (y: number) => W / 2 + side * slope * (y - vanishing);
    g.moveTo(edge(top), top);
    g.lineTo(edge(2 * H), 2 * H);
    g.lineTo(W / 2 + side * 9 * W, 2 * H);
    g.lineTo(W / 2 + side * 9 * W, top);
    g.closePath();
  }
}

/**
 * The hall of the game. Most colours behind the orange ball are blue or dull, so that the ball stands out. Only the
 * crowd and the wood beside the lane are warmer.
 */
function court({ beyondX, beyondY, k }: Frame): Canvas {
  const w = (W + 2 * beyondX) * k;
  const h = (H + 2 * beyondY) * k;
  const { canvas } = arena(w, h, {
    hoop: false,
    lamps: false,
    key: '#1544c0',
    outside: '#d2283c',
    eye: [0, 2.89, 9],
    at: [0, 1.82, 0],
    fov: widerFov(FOV, h / (H * k)),
  });
  const g = canvas.getContext('2d');
  g.globalCompositeOperation = 'multiply';
  // Multiply the floor by itself: its colours become deeper, and the white lines stay white.
  const floorTop = Math.round((BOARDS.bottom + beyondY) * k);
  const [floor, below] = newCanvas(w, h - floorTop);
  below.drawImage(canvas, 0, -floorTop);
  g.globalAlpha = 0.75;
  g.drawImage(floor, 0, floorTop);
  g.globalAlpha = 1;

  g.setTransform(k, 0, 0, k, beyondX * k, beyondY * k);
  g.globalCompositeOperation = 'source-over';
  soften(canvas, (all) => all.rect(-4 * W, -H, 9 * W, H + BOARDS.top - 8), 1.6 * k);
  // Blur the wood, too. Otherwise the crowd's reflection would look like stains in it.
  soften(canvas, besideLane, 16 * k);
  g.globalCompositeOperation = 'multiply';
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
  // The red border of the floor ends at a fifth of this height.
  veil(g, BOARDS.bottom, H, [
    [0, '#a88cc0'],
    [0.19, '#c8b6dc'],
    [0.21, '#f4f4ff'],
    [0.8, '#c9cff4'],
    [1, '#c9cff4'],
  ]);
  g.globalCompositeOperation = 'screen';
  glow(g, W / 2, 1098, 340, 0.32, '#8fb0ff', 0.4);
  g.globalCompositeOperation = 'source-over';
  g.translate(-beyondX, LAMPS.y);
  spotlights(g, W + 2 * beyondX, H, { count: LAMPS.count, reach: 0.62, strength: 0.2, wide: 0.03, lean: -0.1 });
  g.resetTransform();
  return canvas;
}

export const HALL = { w: W, h: H, beyondX: 1000, beyondY: 260, draw: court };

export const courtOnCanvas = (): Canvas => onCanvas(HALL);
export const surroundings = (): Canvas => around(HALL);

/** Removes the words from the part of the boards that the canvas shows. */
export function eraseWords(hall: Canvas, { beyondX, beyondY, k }: Frame = { beyondX: 0, beyondY: 0, k: 1 }): void {
  const top = (BOARDS.top + beyondY) * k;
  const w = W * k;
  const h = (BOARDS.reflected - BOARDS.top) * k;
  // The gap between two words shows the boards and the floor without words. Stretch it over the whole width.
  const [bare, b] = newCanvas(w, h);
  b.drawImage(hall, (W / 2 - 4 + beyondX) * k, top, 8 * k, h, 0, 0, w, h);
  // The edges of this copy fade into the reflections beside and below it.
  b.globalCompositeOperation = 'destination-in';
  const across = b.createLinearGradient(0, 0, w, 0);
  const down = b.createLinearGradient(0, 0, 0, h);
  for (const at of [0, 1]) across.addColorStop(at, 'rgba(0,0,0,0)');
  for (const at of [0.09, 0.91]) across.addColorStop(at, '#000');
  down.addColorStop(0.7, '#000');
  down.addColorStop(1, 'rgba(0,0,0,0)');
  for (const fade of [across, down]) {
    b.fillStyle = fade;
    b.fillRect(0, 0, w, h);
  }
  const g = hall.getContext('2d');
  g.globalCompositeOperation = 'source-over';
  g.drawImage(bare, beyondX * k, top);
}

/** The surroundings of a picture whose boards have no words. */
export function wordless(): Canvas {
  const hall = surroundings();
  eraseWords(hall, { ...HALL, k: hall.width / (W + 2 * HALL.beyondX) });
  return hall;
}
