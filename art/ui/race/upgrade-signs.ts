import { RIMS } from '../../world/vehicles/side/rims.ts';
import { wheelPicture } from '../../world/vehicles/side/wheel.ts';
import {
  circle,
  cut,
  grow,
  ICONS,
  moved,
  newPath,
  type Paper,
  type Path,
  polygon,
  roundRect,
  solid,
  stroke,
  TONES,
  type Tone,
  union,
} from '../index.ts';

/** An engine block with a fan and a pipe, in a box of 100 × 100 units. */
const engine = (): Path =>
  union(
    roundRect(-26, -18, 50, 44, 7),
    roundRect(-14, -32, 26, 16, 4),
    roundRect(-22, -40, 42, 11, 4),
    roundRect(-40, -6, 18, 22, 5),
    roundRect(20, -8, 20, 26, 5),
  );

/** A weight with its handle. */
const weight = (): Path =>
  union(
    grow(
      polygon([
        [-22, -8],
        [22, -8],
        [31, 32],
        [-31, 32],
      ]),
      6,
    ),
    stroke(circle(0, -20, 14), 9),
  );

const flame = (): Path =>
  newPath(
    'M 2 -44 C 26 -24 34 -6 30 14 C 27 32 14 42 0 42 C -16 42 -29 31 -30 14 C -31 1 -25 -8 -17 -17 C -16 -8 -12 -4 -7 -4 C -4 -16 -8 -28 2 -44 Z',
  );

const sign =
  (path: Path, { light, face, low, wall }: Tone) =>
  (paper: Paper) =>
    solid(paper, moved(path, 0, 0), {
      at: [48, 46, 0.9],
      fill: [light, face, low],
      wall,
      depth: 6,
      inkWidth: 4.4,
      edge: 9,
      shadow: 0.4,
    });

/** The icon of each upgrade, 96 × 96 pixels. */
export const UPGRADE_SIGNS: Record<string, (paper: Paper) => void> = {
  engineIcon: sign(engine(), TONES.red),
  accIcon: sign(cut(ICONS.settings()), TONES.amber),
  wheelsIcon: (paper) => {
    const wheel = wheelPicture(RIMS[4]!, 240);
    paper.at().drawImage(wheel, 5, 4, 86, 86);
  },
  weightIcon: sign(weight(), TONES.grey),
  nitroIcon: sign(flame(), TONES.blue),
};
