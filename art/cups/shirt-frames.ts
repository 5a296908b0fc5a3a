import type { AtlasFrame } from '../recipe.ts';
import { drawn, type Paper, solid } from '../ui/index.ts';
import { paintPattern, paintSeams, shirtShape } from './shirt-sign.ts';

/** Number of shirt patterns that the games know. */
const PATTERNS = 14;
/** Position and scale of the shirt in its picture. There is room for the outline. */
const PLACE: [number, number, number] = [52, 51, 0.92];

/** A white shirt with shading and an outline. Games colour it. */
const shirt = (paper: Paper) =>
  solid(paper, shirtShape(), {
    at: PLACE,
    fill: '#ffffff',
    inkWidth: 6,
    edge: 9,
    high: 0.5,
    shadow: 0,
    paint: paintSeams,
  });

/** The part of the white shirt that a pattern covers. Games colour it and lay it over the shirt. */
function pattern(paper: Paper, number: number): void {
  shirt(paper);
  const mask = paper.layer([0, 0, paper.canvas.width, paper.canvas.height]);
  const m = mask.at(PLACE);
  paintPattern(m, number, '#ffffff');
  // Cuts off the outline, which the shirt below already has. Otherwise it would show as a box around the pattern.
  m.globalCompositeOperation = 'destination-in';
  m.fill(shirtShape());
  const c = paper.context;
  c.save();
  c.setTransform(1, 0, 0, 1, 0, 0);
  c.globalCompositeOperation = 'destination-in';
  c.drawImage(mask.canvas, 0, 0);
  c.restore();
}

/** A team's shirt as two objects, `px` pixels wide: the plain shirt, and a frame for each pattern. */
export function shirtFrames(px: number, end = ''): Record<string, AtlasFrame> {
  const k = px / 104;
  const frame = (paint: (paper: Paper) => void): AtlasFrame => drawn(px, px, paint, k);
  const frames = { [`team_shirt_base${end}`]: frame(shirt) };
  for (let i = 0; i < PATTERNS; i++)
    frames[`team_shirt${end}/${String(i).padStart(2, '0')}`] = frame((paper) => pattern(paper, i + 1));
  return frames;
}
