import type { Canvas, Context } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import type { Spot } from '../../../art/world/track/centre-line.ts';
import { trackPicture } from '../../../art/world/track/track-picture.ts';
import { asDriven } from '../../../art/world/track/wall-lines.ts';
import { DESIGNS, type TrackDesign } from './parts/designs.ts';
import { type Start, startPlaces } from './parts/start-places.ts';

/** Pixels in a unit of the track. The game draws each picture 800 units wide. */
const DENSITY = 2;

function startBox(context: Context, { spot: [x, y], heading }: Start): void {
  // The game draws cars a little below their spot, so the box is painted there too.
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

/** The track with a start box for each car. `trackPicture` has already painted the boxes beside the line. */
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

/**
 * The ground around the track: the same country without a road. All its edges have one colour, so that copies fit
 * together.
 */
const land = (design: TrackDesign): Canvas =>
  trackPicture({ ...design, points: ELSEWHERE, finish: ELSEWHERE[0]!, boosts: [], slips: [], roadside: [] }, 1);
/** A road outside the picture. */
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
