import { rgba } from '../../../../art/base/colour.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  button,
  circle,
  drawing,
  hollow,
  INK,
  polygon,
  roundRect,
  solid,
  TONES,
  type Tone,
} from '../../../../art/ui/index.ts';
import { radial } from './glow.ts';

/** The dark band behind titles, flags and results. The game stretches it to the width of the screen. */
export const titleFadeBar: Draw = drawing(700, 154, (paper) => {
  const context = paper.at();
  const band = context.createLinearGradient(0, 0, 0, 154);
  band.addColorStop(0, rgba(INK, 0));
  band.addColorStop(0.3, rgba(INK, 0.6));
  band.addColorStop(0.7, rgba(INK, 0.6));
  band.addColorStop(1, rgba(INK, 0));
  context.fillStyle = band;
  context.fillRect(0, 0, 700, 154);
});

/** The frame around a flag. Its middle, 85 × 59 pixels, has the same dark colour as the corners of the flags. */
export const countryBut: Draw = drawing(113, 82, (paper) => {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(4, 3.5, 105, 71, 14), {
    fill: [light, face, low],
    wall,
    inkWidth: 3,
    depth: 4,
    edge: 5,
    shadow: 0,
  });
  hollow(paper, roundRect(11.5, 9, 90, 64, 8), { fill: INK, strength: 0, lip: light });
});

/** A marker on the map. The game draws its number over it. */
export const mapMarker = (tone: Tone): Draw =>
  drawing(57, 56, (paper) => button(paper, 28.5, 26.5, { w: 48, h: 48 }, { tone, dish: 0.8 }));

/** Soft rays around a light. The game draws several of them over each other and turns them. */
export const flare: Draw = drawing(268, 307, (paper) => {
  const context = paper.at([134, 153.5]);
  context.fillStyle = radial(context, 134, [
    [0, '#FFF6C0', 0.62],
    [0.55, '#FFD94A', 0.34],
    [1, '#FFB422', 0],
  ]);
  for (let i = 0; i < 8; i++) {
    const [middle, half] = [(i * TAU) / 8, i % 2 ? 0.13 : 0.19];
    const edge = (angle: number): [number, number] => [150 * Math.cos(angle), 150 * Math.sin(angle)];
    context.fill(polygon([[0, 0], edge(middle - half), edge(middle + half)]));
  }
  context.fillStyle = radial(context, 80, [
    [0, '#FFFFFF', 0.5],
    [1, '#FFE890', 0],
  ]);
  context.fill(circle(0, 0, 80));
});
