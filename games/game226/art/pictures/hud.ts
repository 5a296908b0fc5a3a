import type { Draw } from '../../../../art/recipe.ts';
import {
  capsule,
  circle,
  hollow,
  INK,
  type Paper,
  pictureOf,
  polygon,
  roundRect,
  shaded,
  soften,
  solid,
  TONES,
} from '../../../../art/ui/index.ts';
import { ballPicture } from '../parts/balls.ts';
import { type Drawn, file, lay, sheet, single } from '../parts/files.ts';
import { computer, player } from '../parts/people.ts';

const { light, face, low, wall } = TONES.indigo;
const FRAME = { fill: [light, face, low], wall, inkWidth: 4, edge: 9, high: 0.75 } as const;
const TRAY = '#2a2f6c';

/** A ball for the trays, with empty space around it. */
const trayBall =
  (n: number, w: number, h: number): Draw =>
  () => {
    const ball = ballPicture(n, 92, TRAY);
    return pictureOf(w, h, (paper) => lay(paper, ball, w / 2, h / 2, 46));
  };

/** Draws the ring around balls that the player may play. The ring grows and shrinks once while light runs round it. */
function marker(paper: Paper, frame: number, size: number): void {
  const g = paper.at([size / 2, size / 2]);
  const part = frame / 59;
  const swell = Math.sin(Math.PI * Math.min(1, part * 1.6));
  const r = 29 + 3.2 * swell;
  const ring = (width: number, style: string | CanvasGradient) => {
    g.lineWidth = width;
    g.strokeStyle = style;
    g.stroke(circle(0, 0, r));
  };
  ring(8.5, `rgba(255,226,120,${0.24 + 0.2 * swell})`);
  ring(3.4, `rgba(255,226,120,${0.86 + 0.14 * swell})`);
  if (part >= 1) return;
  const glint = g.createConicGradient(part * 2 * Math.PI * 1.5 - Math.PI / 2, 0, 0);
  const strength = Math.sin(Math.PI * part);
  glint.addColorStop(0, 'rgba(255,255,255,0)');
  glint.addColorStop(0.2, `rgba(255,255,255,${strength})`);
  glint.addColorStop(0.24, 'rgba(255,255,255,0)');
  glint.addColorStop(1, 'rgba(255,255,255,0)');
  ring(4, glint);
}

/** Draws the arrow beside the player whose turn it is. It points to the right. */
function turnArrow(paper: Paper, on: boolean, w: number, h: number): void {
  const tone = on ? TONES.green : TONES.indigo;
  const shape = soften(
    polygon([
      [-25, -30],
      [28, 0],
      [-25, 30],
    ]),
    7,
  );
  solid(paper, shape, {
    at: [w / 2 - 1, h / 2 - 2],
    fill: [tone.light, tone.face, tone.low],
    wall: tone.wall,
    depth: 4,
    inkWidth: 4,
    edge: 8,
    high: 0.7,
    shadow: 0.25,
  });
}

function rackTray(paper: Paper, w: number, h: number): void {
  solid(paper, roundRect(-193, -37, 386, 74, 37), { ...FRAME, at: [w / 2, h / 2 + 2], depth: 4, edge: 8 });
  hollow(paper, roundRect(-182, -26, 364, 52, 26), {
    at: [w / 2, h / 2 + 2],
    fill: ['#20255a', '#343a80'],
    shade: '#05061c',
    strength: 0.85,
    deep: 4,
    lip: '#ffffff',
  });
  const g = paper.at();
  g.fillStyle = 'rgba(6,8,34,.55)';
  for (let i = 0; i < 7; i++) g.fill(circle(w / 2 + (i - 3) * 50, h / 2 + 2, 19));
}

/** Draws the cue ball on which the player sets the spin. `r` is its radius. */
function spinBall(paper: Paper, size: number, r: number): void {
  const middle = size / 2;
  solid(paper, circle(0, 0, r * 1.22), { ...FRAME, at: [middle, middle - 3], depth: 5, edge: r * 0.16 });
  const g = paper.at([middle, middle - 3]);
  g.fillStyle = INK;
  g.fill(circle(0, 0, r * 1.05));
  g.drawImage(ballPicture(0, Math.round(r * 4), '#8f96c8'), -r * 1.05, -r * 1.05, 2.1 * r, 2.1 * r);
  g.strokeStyle = 'rgba(40,46,110,.28)';
  g.lineWidth = Math.max(2.5, r * 0.03);
  g.stroke(circle(0, 0, r * 0.5));
  g.beginPath();
  for (const [a, b] of [
    [1, 0],
    [0, 1],
    [-1, 0],
    [0, -1],
  ] as const) {
    g.moveTo(a * r * 0.62, b * r * 0.62);
    g.lineTo(a * r * 0.8, b * r * 0.8);
  }
  g.stroke();
}

const spot = (paper: Paper, size: number) =>
  solid(paper, circle(0, 0, size / 2 - 4), {
    at: [size / 2, size / 2 - 1],
    fill: ['#ff8a6a', '#f4513f', '#db3340'],
    inkWidth: size > 40 ? 4 : 2.5,
    edge: size / 5,
    shadow: 0.3,
  });

const STEPS = 18;
/** Draws the steps of the power bar: dark in the empty slot, and coloured in the part that the player has filled. */
function powerSteps(paper: Paper, x: number, y: number, w: number, h: number, alpha: number): void {
  const g = paper.at([x, y]);
  const power = g.createLinearGradient(0, 0, 0, h);
  ['#7be04e', '#ffd23c', '#ff8a1e', '#f0342c'].forEach((colour, i) => {
    power.addColorStop([0, 0.45, 0.75, 1][i]!, colour);
  });
  g.globalAlpha = alpha;
  g.fillStyle = power;
  const step = h / STEPS;
  for (let i = 0; i < STEPS; i++) g.fill(roundRect(0, i * step + 3, w, step - 6, 6));
  g.globalAlpha = 1;
}

function powerFrame(paper: Paper, w: number, h: number): void {
  solid(paper, roundRect(-46, -h / 2 + 8, 92, h - 22, 34), { ...FRAME, at: [w / 2, h / 2], depth: 6 });
  hollow(paper, roundRect(-34, -h / 2 + 20, 68, h - 46, 24), {
    at: [w / 2, h / 2],
    fill: ['#1c2152', '#2d3374'],
    shade: '#05061c',
    strength: 0.85,
    deep: 5,
    lip: '#9aa0f4',
  });
  powerSteps(paper, w / 2 - 28, 30, 56, 560, 0.16);
}

/** Draws the glass over the power bar: a soft streak on its left side. */
function powerGlass(paper: Paper, w: number, h: number): void {
  const g = paper.at();
  g.fillStyle = shaded(g, 24, h - 30, ['rgba(255,255,255,.3)', 'rgba(255,255,255,.08)']);
  g.fill(roundRect(w / 2 - 30, 30, 9, h - 66, 4.5));
}

/** Draws the mark under the cue ball while the player may move the ball: a ring with four arrows. */
function mover(paper: Paper, size: number): void {
  const at = [size / 2, size / 2] as const;
  const g = paper.at([...at]);
  for (const [width, colour] of [
    [11, 'rgba(20,24,70,.5)'],
    [6, '#FFFFFF'],
  ] as const) {
    g.lineWidth = width;
    g.strokeStyle = colour;
    g.stroke(circle(0, 0, 33));
  }
  const arrow = soften(
    polygon([
      [-12, -42],
      [0, -57],
      [12, -42],
    ]),
    2,
  );
  for (let i = 0; i < 4; i++)
    solid(paper, arrow, {
      at: [...at, 1, (i * Math.PI) / 2],
      fill: ['#FFFFFF', '#FFF0CF'],
      inkWidth: 3,
      edge: 3,
      shadow: 0.2,
    });
}

export default [
  sheet('marker', 60, (paper, frame, { w }) => marker(paper, frame, w)),
  sheet('humanIcon', 3, (paper, frame, { w, h }) => player(paper, w / 2, h / 2 + 4, 0.98, frame as 0 | 1 | 2)),
  sheet('aiIcon', 1, (paper, _, { w, h }) => computer(paper, w / 2, h / 2 + 3, 0.98)),
  file(
    'guiSolids',
    [1, 2, 3, 4, 5, 6, 7].map((n) => trayBall(n, 102, 102)),
  ),
  file(
    'guiStripes',
    [9, 10, 11, 12, 13, 14, 15].map((n) => trayBall(n, 101, 102)),
  ),
  file('8ball', trayBall(8, 72, 66)),
  sheet('turnArrow', 2, (paper, frame, { w, h }) => turnArrow(paper, frame === 1, w, h)),
  single('rackBG', (paper, { w, h }) => rackTray(paper, w, h)),
  single('guiPanel1', (paper, { w, h }) => capsule(paper, [4, 4, w - 8, h - 12])),
  single('spinSetterSmall', (paper, { w }) => spinBall(paper, w, 53)),
  single('cueBallSpot', (paper, { w }) => spot(paper, w)),
  single('spinSetterZoom', (paper, { w }) => spinBall(paper, w, 146)),
  single('cueBallSpotZoom', (paper, { w }) => spot(paper, w)),
  single('powerBarBG', (paper, { w, h }) => powerFrame(paper, w, h)),
  single('powerBarBase', (paper, { w, h }) => powerSteps(paper, (w - 56) / 2, 0, 56, h, 1)),
  single('powerBarTop', (paper, { w, h }) => powerGlass(paper, w, h)),
  single('mover', (paper, { w }) => mover(paper, w)),
] satisfies Drawn[];
