import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { ballLight, numberSpot, solidBall, stripedBall, tiltOf } from '../../../../art/world/balls/billiard-layers.ts';
import { type Pose, poseOf, type Turn } from '../../rules/rolling.ts';

export const CLOTH = '#0a7358';
export const STRIPE_FRAMES = 41;

/** Finds a pose in which the ball's number faces the viewer and isn't covered by the highlight. */
function lying(n: number): Pose {
  const random = chance(`lies ${n}`);
  let best: { pose: Pose; off: number } | null = null;
  for (let i = 0; i < 6000; i++) {
    const q = [0, 1, 2, 3].map(() => random() - 0.5);
    const pose = poseOf(q.map((v) => v / Math.hypot(...q)) as Turn);
    if (!pose) continue;
    const { turn, spot } = pose;
    const x = spot.x * Math.cos(turn) - spot.y * Math.sin(turn);
    const y = spot.x * Math.sin(turn) + spot.y * Math.cos(turn);
    const off = Math.hypot(x - 0.12, y - 0.16) + Math.abs(Math.sin((turn - ((n % 5) - 2) * 0.12) / 2));
    if (!best || off < best.off) best = { pose, off };
  }
  return best!.pose;
}

/** A ball as it looks on the table, in one picture, for signs and trays. */
export function ballPicture(n: number, size: number, floor = CLOTH): Canvas {
  const [canvas, g] = newCanvas(size, size);
  drawBall(g, n, size / 2, size / 2, size / 2 / 1.05, size, floor);
  return canvas;
}

function drawBall(g: Context, n: number, x: number, y: number, r: number, size: number, floor: string): void {
  const { turn, frame, spot, flat, towards } = lying(n);
  g.save();
  g.translate(x, y);
  g.rotate(turn);
  g.drawImage(n < 9 ? solidBall(n, size) : stripedBall(n, size, tiltOf(frame, STRIPE_FRAMES)), -r, -r, 2 * r, 2 * r);
  if (n) {
    g.save();
    g.translate(spot.x * r, spot.y * r);
    g.rotate(towards + Math.PI / 2);
    g.scale(1, flat);
    g.rotate(-towards - Math.PI / 2);
    g.drawImage(numberSpot(n, Math.round(size * 0.56)), -r * 0.56, -r * 0.56, r * 1.12, r * 1.12);
    g.restore();
  }
  g.rotate(-turn);
  g.drawImage(ballLight(size, floor), -r * 1.05, -r * 1.05, 2.1 * r, 2.1 * r);
  g.restore();
}
