import {
  circle,
  hollow,
  ICONS,
  INK,
  moved,
  newPath,
  type Paper,
  type Path,
  roundRect,
  solid,
  TONES,
  union,
} from '../../../../art/ui/index.ts';
import type { Zone } from '../../zones.ts';

const SLOT = { fill: ['#20255c', '#363c86'], shade: '#05061c', strength: 0.85, deep: 3, lip: '#9aa0f4' };

export type Kick = 'goal' | 'missed' | 'next' | undefined;

/** The lamp of one penalty on a scoreboard: scored, missed, next, or still to come. */
export function kickLamp(paper: Paper, x: number, y: number, kick: Kick): void {
  if (kick === 'goal' || kick === 'missed') {
    const { light, face, low } = kick === 'goal' ? TONES.green : TONES.red;
    solid(paper, circle(x, y, 6.4), { fill: [light, face, low], inkWidth: 1.8, edge: 4, shadow: 0 });
    const sign = (kick === 'goal' ? ICONS.check : ICONS.close)();
    const g = paper.at();
    g.fillStyle = '#ffffff';
    g.fill(moved(sign, x, y, 0.095));
    return;
  }
  hollow(paper, circle(x, y, 6.4), { ...SLOT, fill: ['#11143c', '#1c2152'], deep: 2 });
  if (kick !== 'next') return;
  const g = paper.at();
  g.lineWidth = 2.6;
  g.strokeStyle = '#ffd23c';
  g.stroke(circle(x, y, 6.2));
}

export const BOARD_SIZE = { w: 190, h: 84 };

/** A team's scoreboard without flag and lamps. It is golden while the team shoots. The right board is mirrored. */
export function emptyBoard(paper: Paper, left: number, top: number, turn: boolean, mirrored = false): void {
  const { light, face, low, wall } = turn ? TONES.amber : TONES.indigo;
  const { w } = BOARD_SIZE;
  solid(paper, roundRect(mirrored ? left + 4 : left + 20, top + 10, w - 24, 58, 18), {
    fill: [light, face, low],
    wall,
    depth: 5,
    inkWidth: 3.5,
    edge: 6,
    high: 0.75,
  });
  hollow(paper, roundRect(mirrored ? left + 13 : left + 40, top + 17, w - 53, 44, 12), SLOT);
}

const ARROW = 'M-34 0 L-12 -20 L-12 -8 L12 -8 L12 -20 L34 0 L12 20 L12 8 L-12 8 L-12 20 Z';
const BOLT = 'M6 -36 L-20 6 L-3 6 L-8 36 L20 -8 L3 -8 Z';
const SIGNS = [
  (x: number, y: number, k: number) => moved(newPath(ARROW), x, y, k),
  (x: number, y: number, k: number) => moved(newPath(ARROW), x, y, k, Math.PI / 2),
  (x: number, y: number, k: number) => moved(newPath(BOLT), x, y, k),
] satisfies ((x: number, y: number, k: number) => Path)[];

export const GAUGE = { w: 352, h: 58, slot: 300 };

const [GOOD, FAIR, BAD, REST] = ['#8be04e', '#ffc83a', '#f4513f', '#8f97d8'];
/**
 * Colours along the gauge. They show how good it is to stop the needle there: for side, for height, for power, and for
 * the gauge at rest.
 */
const HEAT: readonly (readonly (readonly [at: number, colour: string])[])[] = [
  [
    [0, BAD],
    [0.05, BAD],
    [0.06, GOOD],
    [0.22, GOOD],
    [0.4, FAIR],
    [0.6, FAIR],
    [0.78, GOOD],
    [0.94, GOOD],
    [0.95, BAD],
    [1, BAD],
  ],
  [
    [0, FAIR],
    [0.35, FAIR],
    [0.55, GOOD],
    [0.93, GOOD],
    [0.94, BAD],
    [1, BAD],
  ],
  [
    [0, BAD],
    [0.2, FAIR],
    [0.35, GOOD],
    [0.65, GOOD],
    [0.8, FAIR],
    [1, BAD],
  ],
  [
    [0, REST],
    [1, REST],
  ],
];

/** The gauge, with its middle at x, y. `step` is the value that is being set: side, height, power, or 3 for none. */
export function gauge(paper: Paper, x: number, y: number, step: 0 | 1 | 2 | 3): void {
  const { indigo, green, amber, grey } = TONES;
  const { w, h, slot } = GAUGE;
  const back = union(roundRect(x - w / 2, y - h / 2, w, h - 8, 25), roundRect(x - 74, y - h / 2 - 22, 148, 44, 20));
  solid(paper, back, {
    fill: [indigo.light, indigo.face, indigo.low],
    wall: indigo.wall,
    depth: 6,
    inkWidth: 4,
    edge: 7,
    high: 0.75,
  });
  const run = roundRect(x - slot / 2 - 12, y - 17, slot + 24, 28, 14);
  hollow(paper, run, { ...SLOT, deep: 4 });
  const g = paper.at();
  g.save();
  g.clip(roundRect(x - slot / 2 - 8, y - 13, slot + 16, 20, 10));
  const heat = g.createLinearGradient(x - slot / 2, 0, x + slot / 2, 0);
  for (const [at, colour] of HEAT[step]) heat.addColorStop(at, colour);
  g.fillStyle = heat;
  g.fillRect(x - slot / 2 - 8, y - 13, slot + 16, 20);
  g.fillStyle = 'rgba(255,255,255,.34)';
  g.fillRect(x - slot / 2 - 8, y - 13, slot + 16, 6);
  g.fillStyle = 'rgba(26,29,66,.4)';
  for (let i = 1; i < 12; i++) g.fillRect(x - slot / 2 + (slot * i) / 12 - 1, y - (i === 6 ? 13 : 3), 2, 20);
  g.restore();
  SIGNS.forEach((sign, i) => {
    const cx = x + (i - 1) * 44;
    const cy = y - h / 2 - 5;
    const { light, face, low } = i < step ? green : i === step ? amber : grey;
    solid(paper, circle(cx, cy, 15), { fill: [light, face, low], inkWidth: 2.6, edge: 5, shadow: 0 });
    const c = paper.at();
    c.fillStyle = i > step ? 'rgba(255,255,255,.7)' : '#ffffff';
    c.strokeStyle = INK;
    c.lineWidth = 2;
    const shape = sign(cx, cy, 0.29);
    c.stroke(shape);
    c.fill(shape);
  });
}

/** A part of the goal to tap. Its sign shows the direction in which the keeper dives. */
export function diveZone(paper: Paper, { area: [x, y, w, h], diveCode }: Zone): void {
  const g = paper.at();
  const shape = roundRect(x + 4, y + 4, w - 8, h - 8, 12);
  g.fillStyle = 'rgba(120,205,255,.17)';
  g.fill(shape);
  g.lineWidth = 2.4;
  g.strokeStyle = 'rgba(225,245,255,.75)';
  g.stroke(shape);
  const turn = { 0: -90, 1: 90, 2: undefined, 3: 25, 4: -25, 5: 155, 6: -155 }[diveCode];
  const sign =
    turn === undefined
      ? circle(x + w / 2, y + h / 2, 6)
      : moved(
          newPath('M-14 -16 L4 0 L-14 16 L-4 16 L14 0 L-4 -16 Z'),
          x + w / 2,
          y + h / 2,
          0.85,
          (turn * Math.PI) / 180,
        );
  g.strokeStyle = 'rgba(26,29,66,.7)';
  g.lineWidth = 4;
  g.stroke(sign);
  g.fillStyle = '#ffffff';
  g.fill(sign);
}

/** Marks the place that a shot is aimed at. */
export function aimMark(paper: Paper, x: number, y: number, r = 20): void {
  const g = paper.at([x, y, r / 20]);
  for (const [radius, width, colour] of [
    [15, 8.5, INK],
    [15, 5, '#ffffff'],
    [5.5, 0, INK],
  ] as const) {
    g.strokeStyle = colour;
    g.fillStyle = colour;
    g.lineWidth = width;
    if (width) g.stroke(circle(0, 0, radius));
    else g.fill(circle(0, 0, radius));
  }
  g.fillStyle = '#ff4a3a';
  g.fill(circle(0, 0, 4));
  for (let i = 0; i < 4; i++) {
    g.rotate(Math.PI / 2);
    g.fillStyle = INK;
    g.fill(roundRect(12.5, -4, 13, 8, 3));
    g.fillStyle = '#ff4a3a';
    g.fill(roundRect(14.2, -2.3, 9.6, 4.6, 2));
  }
}
