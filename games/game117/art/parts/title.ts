import { rgba } from '../../../../art/base/colour.ts';
import {
  bulge,
  circle,
  glyphs,
  INK,
  letters,
  newPath,
  type Paper,
  roundRect,
  shaded,
  slant,
  solid,
  stroke,
} from '../../../../art/ui/index.ts';

export const TITLE_SIZE = { w: 640, h: 179 };

/** A wheel of a bike, 100 units across. */
function wheel(paper: Paper, x: number, y: number, scale: number): void {
  const at = [x, y, scale] as [number, number, number];
  solid(paper, circle(0, 0, 48), {
    at,
    fill: ['#565d80', '#2c3154', '#1a1d42'],
    inkWidth: 5,
    depth: 9,
    wall: '#11132f',
    edge: 12,
  });
  const gold = { at, fill: ['#FFF2A6', '#FFD23C', '#FFA820'], inkWidth: 0, edge: 4, shadow: 0 };
  for (let i = 0; i < 5; i++) {
    const a = (i / 5) * Math.PI * 2 - 0.3;
    solid(paper, stroke(newPath(`M0 0 L${27 * Math.cos(a)} ${27 * Math.sin(a)}`), 7), gold);
  }
  solid(paper, stroke(circle(0, 0, 29), 7), gold);
  solid(paper, circle(0, 0, 9), gold);
}

/** The game's name in 640 × 179 units. */
export function title(paper: Paper): void {
  const g = paper.at();
  for (const [y, length, height] of [
    [24, 150, 9],
    [46, 210, 12],
    [69, 120, 8],
    [128, 96, 9],
    [150, 60, 8],
  ] as const) {
    g.fillStyle = shaded(g, 0, 0, [rgba('#FFFFFF', 0), rgba('#FFFFFF', 0.95)], 2, 2 + length);
    g.fill(roundRect(2, y, length, height, height / 2));
  }
  const build = { keyWidth: 3, inkWidth: 5.4, edge: 5.5 } as const;
  const top = glyphs('MOTORBIKE', {
    size: 99,
    track: 2,
    warp: (w, h) => {
      const [lean, grow] = [slant(0.16)(), bulge(0.08)(w, h)];
      return (x, y) => lean(...grow(x, y));
    },
  });
  const start = 322 - top.width / 2;
  letters(
    paper,
    top.shapes.filter((_, i) => i !== 1),
    start,
    95,
    { ...build, face: ['#FFF9D0', '#FFCE3A', '#F78F1E'], to: '#DE6A12', body: ['#C42C3E', '#6A1238'], depth: [0, 9] },
  );
  const [l, t, r, b] = top.shapes[1]!.getBounds();
  wheel(paper, start + (l + r) / 2, 95 + (t + b) / 2, 0.73);
  const low = glyphs('TRAFFIC', { size: 74, track: 9, warp: slant(0.16) });
  letters(paper, low.shapes, 340 - low.width / 2, 165, {
    ...build,
    face: ['#FFFFFF', '#EAF4FF', '#BBD8FA'],
    body: ['#2A57C8', INK],
    depth: [0, 7],
  });
}
