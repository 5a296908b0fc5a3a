import { type Context, newCanvas } from '../../../../../art/base/canvas.ts';
import { rgba } from '../../../../../art/base/colour.ts';
import { shaded } from '../../../../../art/ui/paper.ts';
import { HALL, HALL_HALF, LANE } from '../../../scene/measures.ts';
import { sunset } from './sunset.ts';

const { ceiling, maskBottom, maskTop, lanesEachSide } = HALL;

/** Paints the wall from the lower edge of the lit picture to the ceiling, with `k` pixels per centimetre. */
function paint(context: Context, k: number) {
  const w = 2 * HALL_HALF * k;
  const y = (height: number) => (ceiling - height) * k;
  context.fillStyle = shaded(context, 0, y(maskTop), ['#1C1E5C', '#35348E']);
  context.fillRect(0, 0, w, y(maskTop));
  // Two lamps above each lane throw warm light on the wall.
  for (let lane = -lanesEachSide; lane <= lanesEachSide; lane++)
    for (const off of [-0.25, 0.25]) {
      const x = (HALL_HALF + (lane + off) * LANE.pitch) * k;
      const light = context.createRadialGradient(x, -6 * k, 2 * k, x, 4 * k, 40 * k);
      light.addColorStop(0, rgba('#FFD9A8', 0.7));
      light.addColorStop(0.3, rgba('#FFA070', 0.3));
      light.addColorStop(1, rgba('#FF8A6A', 0));
      context.fillStyle = light;
      context.fillRect(x - 42 * k, 0, 84 * k, y(maskTop));
    }
  context.save();
  context.translate(0, y(maskTop));
  context.beginPath();
  context.rect(0, 0, w, (maskTop - maskBottom) * k);
  context.clip();
  sunset(context, w, (maskTop - maskBottom) * k);
  context.restore();
  context.fillStyle = '#6A6FE8';
  context.fillRect(0, y(maskTop) - 2 * k, w, 3 * k);
  context.fillStyle = shaded(context, y(maskBottom + 3.4), y(maskBottom), ['#8A7CF0', '#4A45B4']);
  context.fillRect(0, y(maskBottom + 3.4), w, 3.4 * k);
  context.fillStyle = '#FFF3D6';
  context.fillRect(0, y(maskBottom + 4.6), w, 1.3 * k);
}

export function endWall(w = 4096) {
  const k = w / (2 * HALL_HALF);
  const [canvas, context] = newCanvas(w, (ceiling - maskBottom) * k);
  paint(context, k);
  return canvas;
}

/**
 * The whole wall down to the floor, for its reflection in the lane. The picture has only a seventh of the rows that it
 * needs. When it is enlarged, it blurs like a reflection in polished wood.
 */
export function mirroredWall(w = 1024) {
  const k = w / (2 * HALL_HALF);
  const [full, context] = newCanvas(w, ceiling * k);
  paint(context, k);
  const top = (ceiling - maskBottom) * k;
  const open = maskBottom * k;
  context.fillStyle = shaded(context, top, top + open, ['#34368E', '#191A50', '#0A0A28']);
  context.fillRect(0, top, w, open);
  for (let lane = -lanesEachSide; lane <= lanesEachSide + 1; lane++) {
    context.fillStyle = shaded(context, top, top + open, ['#6A5CD0', '#0A0A28']);
    context.fillRect((HALL_HALF + (lane - 0.5) * LANE.pitch - 9) * k, top, 18 * k, open);
  }
  // The reflection fades out towards the ceiling, which is dark.
  const fade = context.createLinearGradient(0, 0, 0, top * 0.6);
  fade.addColorStop(0, rgba('#0A0A28', 1));
  fade.addColorStop(1, rgba('#0A0A28', 0));
  context.fillStyle = fade;
  context.fillRect(0, 0, w, top * 0.6);
  // It also fades out at the left and right ends.
  const ends = context.createLinearGradient(0, 0, w, 0);
  for (const [at, alpha] of [
    [0, 1],
    [0.12, 0],
    [0.88, 0],
    [1, 1],
  ] as const)
    ends.addColorStop(at, rgba('#0A0A28', alpha));
  context.fillStyle = ends;
  context.fillRect(0, 0, w, ceiling * k);
  const [coarse, small] = newCanvas(w, (ceiling * k) / 7);
  small.filter = 'blur(1px)';
  small.drawImage(full, 0, 0, coarse.width, coarse.height);
  return coarse;
}
