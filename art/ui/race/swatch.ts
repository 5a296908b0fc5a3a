import type { Paint } from '../../world/vehicles/side/design.ts';
import { circle, drawing, type Paper, solid } from '../index.ts';

/** A round sample of a car's paint, with a stripe in the second colour. */
export const swatch = ({ colour, second }: Paint) =>
  drawing(64, 64, (paper: Paper) =>
    solid(paper, circle(32, 31, 25), {
      fill: colour,
      inkWidth: 2.4,
      edge: 11,
      high: 0.7,
      shadow: 0,
      paint: (context) => {
        if (!second) return;
        context.fillStyle = second;
        context.rotate(-0.5);
        context.fillRect(-40, 35, 110, 13);
        context.rotate(0.5);
      },
    }),
  );
