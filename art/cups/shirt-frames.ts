import type { AtlasFrame } from '../recipe.ts';
import { drawing, type Paper, solid } from '../ui/index.ts';
import { paintPattern, shirtShape } from './shirt-sign.ts';

/** Patterns of the small shirts; a team with another one wears the last. */
const PATTERNS = 13;

/** A white shirt, lit and lined: games colour it. */
const shirt = (paper: Paper) =>
  solid(paper, shirtShape(), {
    at: [52, 50],
    fill: '#ffffff',
    inkWidth: 6,
    edge: 9,
    high: 0.5,
    shadow: 0,
    paint(c) {
      c.fillStyle = 'rgba(11,14,51,.14)';
      c.fillRect(26.5, -30, 2.4, 60);
      c.fillRect(-28.9, -30, 2.4, 60);
    },
  });

/** The same where a pattern covers it, to lie on top. */
function pattern(paper: Paper, number: number): void {
  shirt(paper);
  const mask = paper.layer([0, 0, paper.canvas.width, paper.canvas.height]);
  paintPattern(mask.at([52, 50]), number, '#ffffff');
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
  const frame = (paint: (paper: Paper) => void): AtlasFrame => ({ w: px, h: px, draw: drawing(px, px, paint, k) });
  const frames = { [`team_shirt_base${end}`]: frame(shirt) };
  for (let i = 0; i < PATTERNS; i++)
    frames[`team_shirt${end}/${String(i).padStart(2, '0')}`] = frame((paper) => pattern(paper, i + 1));
  return frames;
}
