import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { type Place, stadium } from '../../../../art/world/index.ts';
import type { Frame } from '../../../../art/world/places/around.ts';
import { widerFov } from '../../../../art/world/places/around.ts';

// The ground behind a match. The stage is 800 × 500 units. Most windows show more of the ground at the sides, or above
// and below.

export const STAGE = { w: 800, h: 500 };
/** The y at which the pitch begins. */
const BOARDS = 339;
const FOV = 46;

/** Draws the ground, including the part beyond the stage that `Frame` asks for. */
export function ground({ beyondX, beyondY, k }: Frame, night: boolean): Canvas {
  const [w, h] = [Math.round((STAGE.w + 2 * beyondX) * k), Math.round((STAGE.h + 2 * beyondY) * k)];
  const { canvas, camera } = stadium(w, h, {
    night,
    goal: false,
    words: false,
    fine: 2,
    eye: [0, 8, 34],
    at: [0, 5.75, 0],
    fov: widerFov(FOV, (STAGE.h + 2 * beyondY) / STAGE.h),
  });
  const [calm, g] = newCanvas(w, h);
  g.drawImage(canvas, 0, 0);
  const height = (y: number) => (beyondY + y) * k;
  soften(g, canvas, k, height);
  haze(g, w, height, night);
  lines(g, camera.project, k);
  return calm;
}

type Height = (y: number) => number;

/** Blurs the stands, so that the ball stands out. */
function soften(g: Context, sharp: Canvas, k: number, height: Height): void {
  const { width: w, height: h } = sharp;
  const [soft, s] = newCanvas(w, h);
  s.filter = `blur(${1.5 * k}px)`;
  s.drawImage(sharp, 0, 0);
  s.filter = 'none';
  s.globalCompositeOperation = 'destination-in';
  const mask = s.createLinearGradient(0, height(0), 0, height(STAGE.h));
  for (const [at, alpha] of [
    [0.2, 0],
    [0.26, 1],
    [0.61, 1],
    [0.645, 0],
  ] as const)
    mask.addColorStop(at, `rgba(0,0,0,${alpha})`);
  s.fillStyle = mask;
  s.fillRect(0, 0, w, h);
  g.drawImage(soft, 0, 0);
}

/** Lays haze over the stands, so that the ball in front of them stands out. */
function haze(g: Context, w: number, height: Height, night: boolean): void {
  const air = g.createLinearGradient(0, height(0), 0, height(BOARDS));
  const colour = night ? '22,30,104' : '84,152,240';
  for (const [at, alpha] of [
    [0, 0],
    [0.26, 0.06],
    [0.44, 0.44],
    [0.93, 0.3],
    [1, 0],
  ] as const)
    air.addColorStop(at, `rgba(${colour},${alpha})`);
  g.fillStyle = air;
  g.fillRect(0, height(0), w, height(BOARDS) - height(0));
}

/** Touchline, halfway line and centre circle, seen by the stadium's camera. */
function lines(g: Context, project: Place['camera']['project'], k: number): void {
  const draw = (points: readonly (readonly [number, number])[], width: number) => {
    g.lineWidth = width * k;
    g.beginPath();
    for (const [x, z] of points) {
      const p = project(x, 0, z);
      g.lineTo(p.x, p.y);
    }
    g.stroke();
  };
  g.strokeStyle = 'rgba(255,255,255,.72)';
  draw(
    [
      [-80, 1.6],
      [80, 1.6],
    ],
    2,
  );
  draw(
    [
      [0, 1.6],
      [0, 12],
      [0, 26],
    ],
    3.2,
  );
  const ring = Array.from(
    { length: 49 },
    (_, i) => [Math.sin((i / 24) * Math.PI) * 6.4, 11.6 + Math.cos((i / 24) * Math.PI) * 6.4] as const,
  );
  draw(ring, 2.8);
}
