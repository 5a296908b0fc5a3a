import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { court, eraseWords, H, LANE, NEAR, W } from './court.ts';

/** What tall and wide windows show beyond the canvas, drawn at half its sharpness. */
const BEYOND = { beyondX: 1000, beyondY: 260, k: 0.5 };
export const AROUND = { w: (W + 2 * BEYOND.beyondX) * BEYOND.k, h: (H + 2 * BEYOND.beyondY) * BEYOND.k };

/** On both sides of the lane, whose lines stay sharp: they go on in the middle picture. */
function clipToWood(g: Context): void {
  const { beyondX, beyondY, k } = BEYOND;
  const { top, edge, slope } = LANE;
  const bottom = H + beyondY;
  g.beginPath();
  for (const side of [-1, 1]) {
    const corners = [
      [edge, top],
      [edge + slope * (bottom - top), bottom],
      [W / 2 + beyondX, bottom],
      [W / 2 + beyondX, top],
    ] as const;
    for (const [away, y] of corners) g.lineTo((W / 2 + side * away + beyondX) * k, (y + beyondY) * k);
    g.closePath();
  }
  g.clip();
}

/** What lies around the canvas is lit as the canvas is, and passes into the rest of the hall at its sides. */
function nearby(hasWords: boolean): Canvas {
  const frame = { ...NEAR, k: BEYOND.k };
  const near = court(frame);
  if (!hasWords) eraseWords(near, frame);
  const g = near.getContext('2d');
  const sides = g.createLinearGradient(0, 0, near.width, 0);
  const edge = (NEAR.beyondX * BEYOND.k) / near.width;
  for (const [at, alpha] of [
    [0, 0],
    [edge, 1],
    [1 - edge, 1],
    [1, 0],
  ] as const)
    sides.addColorStop(at, `rgba(0, 0, 0, ${alpha})`);
  g.globalCompositeOperation = 'destination-in';
  g.fillStyle = sides;
  g.fillRect(0, 0, near.width, near.height);
  return near;
}

/** The hall goes on, out of focus, and gets dark: no window, however tall or wide, shows where it ends. */
export function surroundings(hasWords = true): Canvas {
  const { w, h } = AROUND;
  const [canvas, g] = newCanvas(w, h);
  const hall = court(BEYOND);
  hall.getContext('2d').drawImage(nearby(hasWords), (BEYOND.beyondX - NEAR.beyondX) * BEYOND.k, 0);
  // Drawn larger than the picture: a blur pales towards the edges of what it has.
  g.filter = 'blur(3px)';
  g.drawImage(hall, -8, -8, w + 16, h + 16);
  // The crowd's reflection would look like stains in the wood beside the lane.
  g.save();
  clipToWood(g);
  g.filter = 'blur(9px)';
  g.drawImage(hall, -8, -8, w + 16, h + 16);
  g.restore();
  g.filter = 'none';
  g.globalCompositeOperation = 'multiply';
  const dim = (along: CanvasGradient, edge: number, colour: string) => {
    along.addColorStop(0, '#000');
    along.addColorStop(edge, colour);
    along.addColorStop(1 - edge, colour);
    along.addColorStop(1, '#000');
    g.fillStyle = along;
    g.fillRect(0, 0, w, h);
  };
  dim(g.createLinearGradient(0, 0, w, 0), (BEYOND.beyondX * BEYOND.k) / w, '#d4d8f4');
  dim(g.createLinearGradient(0, 0, 0, h), 0.03, '#fff');
  return canvas;
}

interface Edges {
  /** How far from them the picture begins to pass into its surroundings. */
  sides: number;
  ends: number;
  /** Whether the boards behind the canvas have their words. */
  hasWords?: boolean;
}

/** Lets a picture of the canvas' size pass into its surroundings. */
export function blendOut(canvas: Canvas, { sides, ends, hasWords }: Edges): Canvas {
  const [around, g] = newCanvas(W, H);
  const { beyondX, beyondY, k } = BEYOND;
  g.drawImage(surroundings(hasWords), beyondX * k, beyondY * k, W * k, H * k, 0, 0, W, H);
  // All but the edges is taken out again.
  g.globalCompositeOperation = 'destination-in';
  const [mask, m] = newCanvas(W, H);
  const fade = (gradient: CanvasGradient) => {
    gradient.addColorStop(0, '#000');
    gradient.addColorStop(1, 'rgba(0, 0, 0, 0)');
    m.fillStyle = gradient;
    m.fillRect(0, 0, W, H);
  };
  fade(m.createLinearGradient(0, 0, sides, 0));
  fade(m.createLinearGradient(W, 0, W - sides, 0));
  fade(m.createLinearGradient(0, 0, 0, ends));
  fade(m.createLinearGradient(0, H, 0, H - ends));
  // Pictures darken towards their corners, which would show on the bare floor.
  for (const x of [0, W]) fade(m.createRadialGradient(x, H, 60, x, H, 340));
  g.drawImage(mask, 0, 0);
  canvas.getContext('2d').drawImage(around, 0, 0);
  return canvas;
}
