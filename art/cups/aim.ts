import { rgba } from '../base/colour.ts';
import { circle, cut, GOLD, ICONS, INK, moved, type Paper, polygon, solid, TONES } from '../ui/index.ts';

/** The aim: a ring with a dot, and four arrows that point at it. */
export function aim(paper: Paper, x: number, y: number): void {
  const c = paper.at([x, y]);
  const glow = c.createRadialGradient(0, 0, 8, 0, 0, 32);
  glow.addColorStop(0, rgba('#fff2a6', 0.55));
  glow.addColorStop(1, rgba('#fff2a6', 0));
  c.fillStyle = glow;
  c.fill(circle(0, 0, 32));
  solid(paper, cut(circle(0, 0, 18), circle(0, 0, 12.4)), {
    at: [x, y],
    fill: ['#ffffff', '#fff0cf'],
    inkWidth: 2.6,
    edge: 2.4,
  });
  solid(paper, circle(0, 0, 6), {
    at: [x, y],
    fill: ['#ff8a6a', '#f4513f', '#db3340'],
    inkWidth: 2.4,
    edge: 2.6,
    shadow: 0.3,
  });
  const mark = polygon([
    [-5, -27],
    [5, -27],
    [0, -17.5],
  ]);
  for (let i = 0; i < 4; i++)
    solid(paper, moved(mark, 0, 0, 1, Math.PI / 4 + (i * Math.PI) / 2), {
      at: [x, y],
      fill: GOLD,
      inkWidth: 2.2,
      edge: 1.6,
      shadow: 0.2,
    });
}

/** A ring on the goal line that stays where the aim began. */
export function aimStart(paper: Paper, x: number, y: number): void {
  const c = paper.at([x, y]);
  c.transform(1, 0, 0, 0.42, 0, 0);
  for (const [colour, r, wide] of [
    [rgba(INK, 0.4), 13, 8],
    ['#ffffff', 13, 4],
  ] as const) {
    c.strokeStyle = colour;
    c.lineWidth = wide;
    c.stroke(circle(0, 0, r));
  }
}

/** The arrow from the ball towards the aim. It is 150 × 20 units if `turn` is 0. */
export function aimArrow(paper: Paper, x: number, y: number, turn: number): void {
  const c = paper.at([x, y, 1, turn]);
  const body = polygon([
    [26, -3.4],
    [118, -5.4],
    [118, -11.5],
    [150, 0],
    [118, 11.5],
    [118, 5.4],
    [26, 3.4],
  ]);
  const fade = (colour: string, strength: number) => {
    const fill = c.createLinearGradient(24, 0, 96, 0);
    fill.addColorStop(0, rgba(colour, 0));
    fill.addColorStop(1, rgba(colour, strength));
    return fill;
  };
  c.strokeStyle = fade(INK, 0.85);
  c.lineWidth = 5.4;
  c.stroke(body);
  c.fillStyle = fade('#ffffff', 1);
  c.fill(body);
}

/** The mark of one kick in the score. `state`: 0 not taken, 1 missed, 2 a goal. */
export function kickMark(paper: Paper, x: number, y: number, state: 0 | 1 | 2): void {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(circle(x, y + 0.8, 10.4));
  if (!state) {
    c.fillStyle = '#4a51a0';
    c.fill(circle(x, y, 8));
    return;
  }
  const { light, face, low } = state === 2 ? TONES.green : TONES.red;
  solid(paper, circle(0, 0, 8.6), { at: [x, y], fill: [light, face, low], inkWidth: 0, edge: 2.4, shadow: 0 });
  c.fillStyle = '#ffffff';
  paper.at().fill(moved((state === 2 ? ICONS.check : ICONS.close)(), x, y, 0.145));
}
