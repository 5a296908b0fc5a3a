import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { softShadow } from '../../../../art/base/shadow.ts';
import {
  barFill,
  barSlot,
  eightBall,
  ICONS,
  INK,
  label,
  moved,
  newPath,
  numberSlot,
  type PanelLook,
  type Paper,
  type Path,
  panel,
  pausedPlate,
  print,
  roundRect,
  shaded,
  solid,
  TONES,
} from '../../../../art/ui/index.ts';
import { buildModel, shadowGround, view } from '../../../../art/world/index.ts';
import { cuePicture } from '../../../../art/world/props/billiards/cue.ts';
import { rackedBalls, triangle } from '../../../../art/world/props/billiards/rack.ts';
import { ballPicture } from '../parts/balls.ts';
import { lit } from '../parts/buttons.ts';
import { type Drawn, file, lay, sheet, single } from '../parts/files.ts';
import { computer, player } from '../parts/people.ts';

/** The racked balls in front of two crossed cues. */
function racked(w: number, h: number): Canvas {
  const [canvas, g] = newCanvas(w, h);
  const long = cuePicture(1000, 30);
  for (const side of [-1, 1]) {
    g.save();
    g.translate(w / 2, h * 0.5);
    if (side < 0) g.scale(-1, 1);
    g.rotate(-0.36);
    const place = [-500, -15, 1000, 30] as const;
    softShadow(g, long, place, { blur: 7, dx: side * 10, dy: 18, strength: 0.6 });
    g.drawImage(long, ...place);
    g.restore();
  }
  const model = buildModel([...rackedBalls(0.95), triangle(), shadowGround(11, 0.7)]);
  const picture = view(model, 600, 440, { above: 0.98, border: [0.03, 0.02, 0.1, 0.06] });
  g.drawImage(picture, w / 2 - 285, 16);
  return canvas;
}

const BAR = [12, 8, 375, 30] as const;

/** Draws a wide button that shows who plays against whom. */
function versus(paper: Paper, w: number, h: number, over: boolean, against: 'computer' | 'friend'): void {
  const base = against === 'computer' ? TONES.green : TONES.blue;
  const tone = over ? lit(base) : base;
  solid(paper, roundRect(-w / 2 + 10, -h / 2 + 12, w - 20, h - 40, 52), {
    at: [w / 2, h / 2],
    fill: [tone.light, tone.face, tone.low],
    wall: tone.wall,
    depth: 14,
    inkWidth: 6,
    edge: 15,
    high: 0.7,
    shadow: 0.4,
  });
  const y = h / 2 - 6;
  player(paper, w / 2 - 126, y, 1.36, against === 'computer' ? 0 : 1);
  if (against === 'computer') computer(paper, w / 2 + 126, y, 1.36);
  else player(paper, w / 2 + 126, y, 1.36, 2);
  label(paper, 'VS', w / 2, y, { size: 66, body: [tone.wall, tone.deep], depth: [0, 5] });
}

const icon = (paper: Paper, path: Path, x: number, y: number, scale: number) =>
  solid(paper, path, {
    at: [x, y, scale],
    fill: [TONES.indigo.light, TONES.indigo.face, TONES.indigo.low],
    wall: TONES.indigo.wall,
    inkWidth: 4,
    depth: 3,
    edge: 6,
    shadow: 0.2,
  });

/** Draws the sign of the aiming guide: a line from the cue ball to another ball, and an arrow that continues it. */
function guideSign(paper: Paper, x: number, y: number): void {
  const g = paper.at([x, y]);
  g.lineCap = 'round';
  g.strokeStyle = INK;
  g.lineWidth = 6;
  g.setLineDash([1, 12]);
  g.stroke(newPath('M-44 14 L8 -4'));
  g.setLineDash([]);
  lay(paper, ballPicture(0, 120, '#d8c8a0'), x - 62, y + 20, 42);
  lay(paper, ballPicture(3, 120, '#d8c8a0'), x + 32, y - 12, 42);
  const arrow = paper.at([x, y]);
  arrow.strokeStyle = INK;
  arrow.lineWidth = 6;
  arrow.stroke(newPath('M58 -24 L78 -34 M66 -38 L78 -34 L74 -22'));
}

function settings(paper: Paper, w: number, h: number): void {
  panel(paper, [20, 14, w - 40, h - 50], { corner: 44, frameWidth: 16, depth: 10 });
  const [left, middle, right] = [w / 2 - 295, w / 2 - 5, w / 2 + 295];
  guideSign(paper, left - 4, 92);
  computer(paper, middle, 88, 0.8);
  icon(paper, moved(ICONS.sound(), 0, 0, 1), right, 88, 0.86);
  for (const [text, x] of [
    ['GUIDE', left],
    ['LEVEL', middle],
    ['SOUND', right],
  ] as const)
    print(paper, text, x, 170, 40, '#4A3A78');
  numberSlot(paper, [middle - 42, h / 2 - 24, 84, 76]);
}

/** Draws the distributor's name in a pale colour. */
function distributor(paper: Paper, w: number, h: number): void {
  const g = paper.at();
  g.fillStyle = 'rgba(214,210,255,.72)';
  g.fill(roundRect(22, h / 2 - 14, 30, 30, 10));
  g.fillStyle = '#3a3684';
  g.fill(roundRect(31, h / 2 - 5, 12, 12, 5));
  print(paper, 'qorvela', w - 6, h / 2 + 15, 46, 'rgba(214,210,255,.72)', { align: 'right', font: 'Baloo 2' });
}

/** A window's background. The game stretches its edges and middle to any size, so they have no details. */
const stretched = (name: 'panel' | 'panel3', board: NonNullable<PanelLook['board']>) =>
  single(name, (paper, { w, h }) =>
    panel(paper, [18, 12, w - 36, h - 46], { corner: 44, frameWidth: 16, depth: 10, board }),
  );

export default [
  single('title', (paper, { w, h }) => paper.inset(eightBall, { w: 392, h: 200 }, w / 2, h / 2, 1.7)),
  file('rack', () => racked(1060, 480)),
  single('loaderBase', (paper) => barSlot(paper, [...BAR])),
  single('loaderFill', (paper) => barFill(paper, [...BAR], 1, ['#B6F07E', '#4FC03A', '#2FA03A'])),
  single('loaderHighlight', (paper) => {
    const g = paper.at();
    g.fillStyle = shaded(g, 12, 22, ['rgba(255,255,255,.34)', 'rgba(255,255,255,.05)']);
    g.fill(roundRect(24, 12, 351, 9, 4.5));
  }),
  sheet('pVAIButton', 2, (paper, frame, { w, h }) => versus(paper, w, h, frame === 1, 'computer')),
  sheet('pVpButton', 2, (paper, frame, { w, h }) => versus(paper, w, h, frame === 1, 'friend')),
  stretched('panel', 'dark'),
  single('paused', (paper, { w, h }) => pausedPlate(paper, w / 2, h / 2 - 4, 330, 84)),
  stretched('panel3', ['#3E4594', '#2C3174']),
  single('panel4', (paper, { w, h }) => settings(paper, w, h)),
  single('gameController', (paper, { w, h }) => icon(paper, ICONS.more(), w / 2, h / 2 - 2, 1)),
  single('qorvela', (paper, { w, h }) => distributor(paper, w, h)),
] satisfies Drawn[];
