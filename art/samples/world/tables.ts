import { type Canvas, newCanvas, shrinkTo } from '../../base/canvas.ts';
import { rollingFrames } from '../../world/balls/from-above.ts';
import { glowDisc } from '../../world/effects/glow-disc.ts';
import { airHockey, ball, billiard, drawBallShadow, football, rolled } from '../../world/index.ts';
import { drawGoal, pitchPlan } from '../../world/places/pitch-plan.ts';
import { cuePicture } from '../../world/props/billiards/cue.ts';
import { billiardTable } from '../../world/props/billiards/table.ts';
import { bumperPicture } from '../../world/props/bumper.ts';
import { footballMan } from '../../world/props/table-football/man.ts';
import { footballTable, rod } from '../../world/props/table-football/table.ts';
import { planView } from '../../world/renderer/plan.ts';

// Tables from above. Billiards and table football are wide, air hockey and paddle football are tall.

const spot = (x: number, y: number) => [x * 0.138, y * 0.138] as const;

export function billiards(): Canvas {
  const [w, h] = [1600, 910];
  const plan = {
    nose: spot(50, 25),
    corner: { jaws: [spot(46, 25), spot(50, 29), spot(54, 25), spot(50, 21)], pocket: [7.08, 3.57], r: 0.37 },
    side: { jaws: [spot(2, 29), spot(4, 25)], pocket: [0, 3.79], r: 0.33 },
  } as const;
  const [canvas, g] = newCanvas(w, h);
  const { pockets, cloth, top } = billiardTable(plan, { w, h, unit: 100 });
  g.drawImage(pockets, 0, 0);
  g.drawImage(cloth, 0, 0);
  const size = 46;
  for (const [n, x, y] of [
    [1, 980, 455],
    [9, 1022, 430],
    [2, 1021, 482],
    [10, 1150, 300],
    [8, 1063, 456],
    [3, 1240, 600],
    [12, 760, 250],
    [4, 620, 690],
    [0, 430, 470],
  ] as const) {
    drawBallShadow(g, x + 8, y + 10, size, { flat: 1, strength: 0.4 });
    g.drawImage(ball(billiard(n), size, { pitch: 70, rotation: rolled(n * 0.1, n), floor: '#0a7358' }), x - 23, y - 23);
  }
  g.drawImage(top, 0, 0);
  g.save();
  g.translate(400, 474);
  g.rotate(-0.03);
  g.drawImage(cuePicture(700, 22), -700, -11);
  g.restore();
  return shrinkTo(canvas, 780, 444);
}

export function tableFootball(): Canvas {
  const [w, h] = [1473, 738];
  const rods = [-612, -439, -92, 254, 613, 439, 82, -263].map((x) => x / 100);
  const { field, frame } = footballTable(
    { field: [6.5, 2.94], outer: [7.35, 3.68], goal: [1.4, 0.27], rods, slot: [7.06, 0.19, -1.95, 1.64] },
    { w, h, unit: 100 },
  );
  const [canvas, g] = newCanvas(w, h);
  g.drawImage(field, 0, 0);
  g.drawImage(rollingFrames(football(), 46, 1)[0]!, 700, 300);
  g.drawImage(frame, 0, 0);
  const teams = [
    { shirt: '#1f6bff', trim: '#ffffff' },
    { shirt: '#f5161c', trim: '#ffdc2e', hair: '#2c1b17' },
  ];
  const men = teams.map((look, i) =>
    planView([footballMan(look, 14, i ? -1 : 1)], 200, 140, { unit: 200, origin: [100, 64] }),
  );
  for (const [i, x] of rods.entries()) {
    const left = w / 2 + x * 100;
    g.drawImage(rod(42, h), left - 21, 0);
    const count = [1, 2, 4, 3][i % 4]!;
    for (let n = 0; n < count; n++)
      g.drawImage(men[i < 4 ? 0 : 1]!, left - 50, h / 2 - 32 + (n - (count - 1) / 2) * (560 / (count + 0.4)), 100, 70);
  }
  return shrinkTo(canvas, 780, 391);
}

export const hockeyTable = (): Canvas => airHockey(390, 844).canvas;

export function paddleFootball(): Canvas {
  const [w, h] = [780, 1400];
  const canvas = pitchPlan(w, h, { x: w / 2, y: h / 2, w: 776, h: 1200 });
  const g = canvas.getContext('2d');
  drawGoal(g, 0, 100, w, -100, '#e0202c');
  drawGoal(g, 0, h - 100, w, 100, '#1f5cf0');
  g.drawImage(bumperPicture(200, 70, 140, 10, { colour: '#d0101c', hair: '#2c1b17' }, true), 210, 200);
  g.drawImage(bumperPicture(200, 70, 180, 10, { colour: '#0d47d8', charge: '#ffd23c' }), 390, 1120);
  const glow = glowDisc(60);
  for (let i = 9; i >= 0; i--) {
    g.globalAlpha = 1 - i / 10;
    g.drawImage(glow, 300 + i * 18, 640 + i * 44, 60 - i * 4, 60 - i * 4);
  }
  g.globalAlpha = 1;
  g.drawImage(ball(football(), 56, { floor: '#3d8f46', pitch: 64 }), 300, 630);
  return shrinkTo(canvas, 390, 700);
}
