import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { mix, rgba } from '../../../../art/base/colour.ts';
import type { Vec3 } from '../../../../art/base/maths.ts';
import type { Camera } from '../../../../art/world/index.ts';
import { bowl } from '../../../../art/world/places/pieces/stands.ts';

// Shapes of the areas where the ball can land, on the ground and on the seats. The game shows them half transparent
// over the stadium, and flashes the area that scores. `crowd_left` is on the right, and `crowd_right` on the left.

export type AreaName = 'area_bottom' | 'area_top' | 'crowd_left' | 'crowd_right';
const COLOURS: Record<AreaName, string> = {
  area_bottom: '#ffd23c',
  area_top: '#3fb6ff',
  crowd_left: '#ff5a4a',
  crowd_right: '#ff5a4a',
};

const WALL = bowl(25, 55, -98);
/** Distance in metres from home plate to the line between the near field and the far field. */
const BORDER = 67;
const steps = (from: number, to: number, count = 40) =>
  Array.from({ length: count + 1 }, (_, i) => from + ((to - from) * i) / count);

/** Points along the wall, `out` metres outside it. Below zero, they are inside the field. */
const alongWall = (out: number, y: number, from = -62, to = 62): Vec3[] =>
  steps(from, to).map((along) => {
    const [x, z] = WALL(along, out);
    return [x, y, z];
  });
const fair = ([x, , z]: Vec3) => -z > Math.abs(x) + 1.4;

const OUTLINES: Record<AreaName, () => Vec3[]> = {
  area_top: () => [
    ...alongWall(-5.6, 0).filter((p) => fair(p) && -p[2] > BORDER + 0.8),
    ...steps(BORDER - 2, 2 - BORDER).map((x): Vec3 => [x, 0, -BORDER - 0.8]),
  ],
  area_bottom: () => [
    ...steps(2.4 - BORDER, BORDER - 2.4).map((x): Vec3 => [x, 0, 0.8 - BORDER]),
    ...steps(0.3, Math.PI - 0.3)
      .map((a): Vec3 => [Math.cos(a) * 31, 0, -18.4 - Math.sin(a) * 31])
      .filter(fair),
  ],
  crowd_left: () => [...alongWall(3.4, 5.2, 14, 74), ...alongWall(17, 13.4, 14, 74).reverse()],
  crowd_right: () => [...alongWall(3.4, 5.2, -74, -14), ...alongWall(17, 13.4, -74, -14).reverse()],
};

/** Draws one area as the camera sees it. */
export function areaPicture(name: AreaName, camera: Camera, density: number): Canvas {
  const [canvas, c] = newCanvas(camera.w, camera.h);
  const colour = COLOURS[name];
  c.beginPath();
  for (const p of OUTLINES[name]()) {
    const { x, y } = camera.project(...p);
    c.lineTo(x, y);
  }
  c.closePath();
  c.lineJoin = 'round';
  c.fillStyle = rgba(colour, 0.62);
  c.fill();
  c.save();
  c.clip();
  c.lineWidth = 16 * density;
  c.strokeStyle = rgba(mix(colour, '#ffffff', 0.35), 0.5);
  c.stroke();
  c.restore();
  c.lineWidth = 4 * density;
  c.strokeStyle = '#ffffff';
  c.stroke();
  return canvas;
}
