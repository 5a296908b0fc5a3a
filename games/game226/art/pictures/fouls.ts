import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import {
  circle,
  hollow,
  ICONS,
  type Paper,
  type Point,
  panel,
  plate,
  polygon,
  roundRect,
  soften,
  solid,
  TONES,
  type Tone,
} from '../../../../art/ui/index.ts';
import { billiardTable, type TableLayers } from '../../../../art/world/props/billiards/table.ts';
import { ballPicture, CLOTH } from '../parts/balls.ts';
import { type Drawn, lay, sheet, single } from '../parts/files.ts';
import { PLAN, UNIT } from '../parts/plan.ts';

const SIZE = 324;
/** The notice shows parts of the game's own table, enlarged by this factor. */
const FINER = 1.7;
let layers: TableLayers | undefined;
let whole: Canvas | undefined;

function tablePicture(): Canvas {
  if (whole) return whole;
  const [w, h] = [Math.round(1600 * FINER), Math.round(910 * FINER)];
  layers ??= billiardTable(PLAN, { w, h, unit: UNIT * FINER, fine: 2 }, { cloth: CLOTH });
  const [canvas, g] = newCanvas(w, h);
  for (const layer of [layers.pockets, layers.cloth, layers.top]) g.drawImage(layer, 0, 0);
  whole = canvas;
  return canvas;
}

/** Draws a tile with the part of the table around x, y, in pixels from the table's middle. */
function tableTile(paper: Paper, x: number, y: number): void {
  const shape = roundRect(8, 6, SIZE - 16, SIZE - 20, 38);
  solid(paper, shape, { fill: CLOTH, inkWidth: 5, depth: 6, wall: '#0b3f3a', edge: 2, shadow: 0.3 });
  const g = paper.at();
  g.save();
  g.clip(shape);
  const side = SIZE;
  const [cx, cy] = [(800 + x) * FINER, (455 + y) * FINER];
  g.drawImage(tablePicture(), cx - side / 2, cy - side / 2, side, side, 0, 0, side, side);
  g.restore();
}

/** Draws a white arrow along the points, with a shadow. */
function way(paper: Paper, points: readonly Point[], dashed = false): void {
  const [end, before] = [points.at(-1)!, points.at(-2)!];
  const turn = Math.atan2(end[1] - before[1], end[0] - before[0]);
  const head = soften(
    polygon([
      [-8, -15],
      [16, 0],
      [-8, 15],
    ]),
    2,
  );
  for (const [shift, colour] of [
    [3, 'rgba(6,20,40,.45)'],
    [0, '#FFFFFF'],
  ] as const) {
    const g = paper.at([shift, shift]);
    g.lineCap = 'round';
    g.lineWidth = 8;
    g.strokeStyle = g.fillStyle = colour;
    g.setLineDash(dashed ? [2, 17] : []);
    g.beginPath();
    points.forEach(([x, y], i) => {
      if (i) g.lineTo(x, y);
      else g.moveTo(x, y);
    });
    g.stroke();
    g.setLineDash([]);
    g.translate(...end);
    g.rotate(turn);
    g.fill(head);
  }
}

const put = (paper: Paper, n: number, x: number, y: number, size = 86) => {
  const g = paper.at([x + size * 0.08, y + size * 0.14]);
  g.filter = `blur(${4 * paper.k}px)`;
  g.fillStyle = 'rgba(4,14,34,.5)';
  g.fill(circle(0, 0, size * 0.46));
  g.filter = 'none';
  lay(paper, ballPicture(n, size * 3), x, y, size);
};

/** Draws a strip of cloth with the balls that the player hit or should have hit. */
function contacts(paper: Paper, frame: number, w: number, h: number): void {
  const shape = roundRect(8, 6, w - 16, h - 20, 34);
  solid(paper, shape, { fill: CLOTH, inkWidth: 5, depth: 6, wall: '#0b3f3a', edge: 2, shadow: 0.3 });
  hollow(paper, roundRect(16, 14, w - 32, h - 36, 26), {
    fill: ['#0d8465', '#0a7358'],
    shade: '#04241f',
    deep: 4,
    lip: '#2fae8a',
  });
  const y = h / 2 - 5;
  if (frame === 0) put(paper, 8, w / 2, y);
  if (frame === 1) {
    put(paper, 0, 74, y + 12, 74);
    way(
      paper,
      [
        [120, y + 4],
        [250, y - 22],
      ],
      true,
    );
    const g = paper.at([w - 74, y + 16]);
    g.strokeStyle = 'rgba(255,255,255,.75)';
    g.lineWidth = 5;
    g.setLineDash([11, 9]);
    g.stroke(circle(0, 0, 31));
    g.setLineDash([]);
  }
  const balls = frame === 2 ? [1, 3, 2] : frame === 3 ? [9, 11, 10] : [];
  for (const [i, n] of balls.entries()) put(paper, n, w / 2 + (i - 1) * 96, y);
}

function shots(paper: Paper, frame: number): void {
  if (frame === 0) {
    // A shot after which no ball reaches the cushion.
    tableTile(paper, 260, -285);
    put(paper, 0, 92, 262, 74);
    way(paper, [
      [118, 232],
      [150, 200],
    ]);
    put(paper, 5, 182, 168, 74);
    return;
  }
  tableTile(paper, 628, -285);
  put(paper, frame === 1 ? 8 : 0, 128, 214, 80);
  way(paper, [
    [166, 178],
    [212, 134],
  ]);
}

function breakShot(paper: Paper): void {
  tableTile(paper, 250, -262);
  const d = 47;
  for (const [i, row] of [[1], [2, 15], [5, 8, 10]].entries())
    for (const [j, n] of row.entries()) put(paper, n, 162 + (j - i / 2) * d, 254 - (2 - i) * d * 0.87, d);
  way(
    paper,
    [
      [120, 176],
      [78, 126],
    ],
    true,
  );
  way(
    paper,
    [
      [204, 176],
      [246, 126],
    ],
    true,
  );
}

const mark = (paper: Paper, tone: Tone, size: number, icon: 'close' | 'check') => {
  const { light, face, low, wall } = tone;
  const at = [size / 2, size / 2 - 2] as const;
  solid(paper, circle(0, 0, size / 2 - 8), {
    at: [...at],
    fill: [light, face, low],
    wall,
    depth: 5,
    inkWidth: 4,
    edge: 9,
  });
  solid(paper, ICONS[icon](), {
    at: [...at, size / 122],
    fill: ['#FFFFFF', '#FFF0CF'],
    inkWidth: 0,
    depth: 3,
    wall,
    edge: 6,
    shadow: 0,
  });
};

export default [
  sheet('illegalContacts', 4, (paper, frame, { w, h }) => contacts(paper, frame, w, h)),
  sheet('illegalShots', 3, (paper, frame) => shots(paper, frame)),
  single('illegalBreak', breakShot),
  single('cross', (paper, { w }) => mark(paper, TONES.red, w, 'close')),
  single('tick', (paper, { w }) => mark(paper, TONES.green, w, 'check')),
  single('foulDisplay', (paper, { w, h }) => {
    panel(paper, [24, 44, w - 48, h - 84], { corner: 44, frameWidth: 16, depth: 10 });
    plate(paper, 'FOUL', w / 2, 50, 250, 78, { tone: TONES.red, size: 56 });
  }),
  single('foulHighlight', (paper, { w, h }) => {
    const g = paper.at([w / 2, h / 2]);
    g.scale(w / h, 1);
    const glow = g.createRadialGradient(0, 0, h * 0.1, 0, 0, h * 0.5);
    glow.addColorStop(0, 'rgba(255,190,60,.55)');
    glow.addColorStop(1, 'rgba(255,190,60,0)');
    g.fillStyle = glow;
    g.fillRect(-w, -h, 2 * w, 2 * h);
  }),
] satisfies Drawn[];
