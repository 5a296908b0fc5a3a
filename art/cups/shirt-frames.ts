import type { AtlasFrame } from '../recipe.ts';
import { drawn, type Paper, solid } from '../ui/index.ts';
import { paintPattern, paintSeams, shirtShape } from './shirt-sign.ts';

/** As many as players wear; a team with another one has the last. */
const PATTERNS = 14;
/** In the middle, with room for the line around it. */
const PLACE: [number, number, number] = [52, 51, 0.92];

/** A white shirt, lit and lined: games colour it. */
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

/** The same where a pattern covers it, to lie on top. */
function pattern(paper: Paper, number: number): void {
  shirt(paper);
  const mask = paper.layer([0, 0, paper.canvas.width, paper.canvas.height]);
  const m = mask.at(PLACE);
  paintPattern(m, number, '#ffffff');
  // The line around the shirt stays the lower sprite's: over it, the pattern's own would show as a box.
  m.globalCompositeOperation = 'destination-in';
  m.fill(shirtShape());
  const c = paper.context;
  c.save();
  c.setTransform(1, 0, 0, 1, 0, 0);
  c.globalCompositeOperation = 'destination-in';
  c.drawImage(mask.canvas, 0, 0);
  c.restore();
}

/** A team's shirt in two sprites, `px` pixels wide: the base, and a frame for each pattern. */
export function shirtFrames(px: number, end = ''): Record<string, AtlasFrame> {
  const k = px / 104;
  const frame = (paint: (paper: Paper) => void): AtlasFrame => drawn(px, px, paint, k);
  const frames = { [`team_shirt_base${end}`]: frame(shirt) };
  for (let i = 0; i < PATTERNS; i++)
    frames[`team_shirt${end}/${String(i).padStart(2, '0')}`] = frame((paper) => pattern(paper, i + 1));
  return frames;
}
