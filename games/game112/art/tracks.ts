import type { Canvas, Context } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import type { Spot } from '../../../art/world/track/centre-line.ts';
import { trackPicture } from '../../../art/world/track/track-picture.ts';
import { asDriven } from '../../../art/world/track/wall-lines.ts';
import { DESIGNS, type TrackDesign } from './parts/designs.ts';
import { type Start, startPlaces } from './parts/start-places.ts';

/** Stored finer than the game measures them: it draws each 800 units wide. */
const DENSITY = 2;

function startBox(context: Context, { spot: [x, y], heading }: Start): void {
  // Painted where the car that stands there is seen.
  const [dx, dy] = asDriven([x, y]);
  context.save();
  context.translate(2 * x - dx, 2 * y - dy);
  context.rotate(heading);
  context.beginPath();
  context.moveTo(-1, -9);
  context.lineTo(12, -9);
  context.lineTo(12, 9);
  context.lineTo(-1, 9);
  context.stroke();
  context.restore();
}

/** The track with a place painted for each car; those of the first three belong to the line. */
function withStarts(design: TrackDesign): Canvas {
  const canvas = trackPicture(design, DENSITY);
  const context = canvas.getContext('2d');
  context.scale(DENSITY, DENSITY);
  context.lineWidth = 1.7;
  context.strokeStyle = 'rgba(247, 245, 236, 0.9)';
  for (const starts of startPlaces(design))
    for (const start of starts.slice(design.starts ? 1 : 3)) startBox(context, start);
  return canvas;
}

/** The same country without a road, to lie around the track. Its edges meet in one colour. */
const land = (design: TrackDesign): Canvas =>
  trackPicture({ ...design, points: ELSEWHERE, finish: ELSEWHERE[0]!, boosts: [], slips: [], roadside: [] }, 1);
const ELSEWHERE: readonly Spot[] = [
  [4000, 4000],
  [4400, 4000],
  [4400, 4400],
  [4000, 4400],
];

export default DESIGNS.flatMap((design, n) => [
  picture(`images/track${n}.jpg`, 800 * DENSITY, 800 * DENSITY, () => withStarts(design)),
  picture(`images/land${n}.jpg`, 800, 800, () => land(design), { quality: 76 }),
]) satisfies Recipe[];
