import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { rgb } from '../../../../art/base/colour.ts';
import { clamp, lerp, mix3, smooth, type Vec3 } from '../../../../art/base/maths.ts';
import { PERIOD, ROAD_WIDTH } from '../../rules/perspective.ts';
import { AREAS } from './areas.ts';
import { alongRoad } from './around.ts';

// The tarmac from above. On the canvas, a line of this picture can be 10 pixels high, and one pixel can be eight pixels
// wide. So the picture has no fine grain, only long soft shades. The game draws the painted lines itself, because they
// must not show steps.

/** Columns at which the tarmac ends. */
const EDGES = [14.8, 481.5] as const;
/** Columns of cracks that are sealed with tar. */
const SEAMS = [88, 205, 292, 331, 436] as const;
const RUBBER: Vec3 = [0.24, 0.25, 0.33];

export function roadPicture(area: number): Canvas {
  const { tarmac, verge, ground } = AREAS[area]!;
  const [light, dark] = tarmac.map(rgb) as [Vec3, Vec3];
  const [dust, sand] = [rgb(verge), rgb(ground)];
  const [canvas, g] = newCanvas(ROAD_WIDTH, PERIOD);
  const image = g.createImageData(ROAD_WIDTH, PERIOD);
  for (let y = 0; y < PERIOD; y++) {
    // Joints across the road come towards the player and show the speed.
    const joint = smooth(0.5, 0, Math.abs((y % (PERIOD / 5)) - 3)) * 0.16;
    for (let x = 0; x < ROAD_WIDTH; x++) {
      const patch = alongRoad(x / 90, y, 14);
      let c = mix3(dark, light, clamp(0.5 + (patch - 0.5) * 1.5));
      // Tyres have polished two tracks in each lane.
      const lane = ((x - EDGES[0]) / (EDGES[1] - EDGES[0])) * 4;
      const across = Math.abs(lane - Math.floor(lane) - 0.5);
      c = mix3(c, light, 0.55 * smooth(0.13, 0, Math.abs(across - 0.2)));
      c = mix3(c, RUBBER, 0.2 * smooth(0.09, 0, across));
      c = mix3(c, RUBBER, joint);
      for (const seam of SEAMS) {
        const wander = (alongRoad(seam / 7, y, 44) - 0.5) * 9;
        c = mix3(
          c,
          RUBBER,
          0.36 * smooth(1.5, 0.5, Math.abs(x + 0.5 - seam - wander)) * smooth(0.4, 0.5, alongRoad(seam, y, 9)),
        );
      }
      for (const at of EDGES) {
        const inward = at < 250 ? x + 0.5 - at : at - x - 0.5;
        const drift = 2 + alongRoad(x / 20 + 9, y, 26) * 5;
        c = mix3(c, dust, smooth(drift, drift - 4, inward));
        c = mix3(c, sand, smooth(-4, -12, inward));
      }
      const i = (y * ROAD_WIDTH + x) * 4;
      for (let k = 0; k < 3; k++) image.data[i + k] = lerp(0, 255, c[k]!);
      image.data[i + 3] = 255;
    }
  }
  g.putImageData(image, 0, 0);
  return canvas;
}
