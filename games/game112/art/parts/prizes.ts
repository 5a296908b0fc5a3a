import { newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { circle, cut, drawing, type Paper, solid, spark } from '../../../../art/ui/index.ts';
import { type Metal, trophy } from '../../../../art/world/props/trophy.ts';

export const CUP = { w: 72, h: 80 };

export const cup =
  (metal: Metal): Draw =>
  () =>
    trophy(CUP.w, CUP.h, { metal, turn: -0.3 });

/** The empty place of a cup: a white outline. A filled shape would look like a stain on the track behind it. */
export const missingCup: Draw = () => {
  const [shape, s] = newCanvas(CUP.w, CUP.h);
  s.drawImage(trophy(CUP.w, CUP.h, { metal: 'silver', turn: -0.3, badge: false, noShadow: true }), 0, 0);
  s.globalCompositeOperation = 'source-in';
  s.fillStyle = '#ffffff';
  s.fillRect(0, 0, CUP.w, CUP.h);
  const [canvas, context] = newCanvas(CUP.w, CUP.h);
  for (let i = 0; i < 16; i++)
    context.drawImage(shape, 1.6 * Math.cos((i * Math.PI) / 8), 1.6 * Math.sin((i * Math.PI) / 8));
  context.globalCompositeOperation = 'destination-out';
  context.drawImage(shape, 0, 0);
  context.globalCompositeOperation = 'source-over';
  context.globalAlpha = 0.34;
  context.drawImage(shape, 0, 0);
  return canvas;
};

/** The prize for a level that the player has won with every car. */
export const cupOfCups: Draw = drawing(CUP.w + 30, CUP.h + 10, (paper) => {
  paper.putCanvas(trophy(CUP.w * paper.k, CUP.h * paper.k, { metal: 'gold', badge: '#2a62d8', turn: -0.3 }), 51, 48);
  for (const [x, y, size] of [
    [13, 30, 0.45],
    [89, 22, 0.6],
    [84, 70, 0.4],
    [18, 70, 0.35],
  ] as const)
    spark(paper, [x, y, size]);
});

/** A worn tyre, shown in place of a cup after a race without a podium place. */
export const wornTyre: Draw = drawing(CUP.w, CUP.h, (paper: Paper) => {
  solid(paper, cut(circle(0, 0, 36), circle(0, 0, 19)), {
    at: [36, 39, 0.82],
    fill: ['#6d7590', '#454c68', '#30354f'],
    wall: '#1d2036',
    depth: 7,
    inkWidth: 3,
    edge: 9,
  });
  solid(paper, cut(circle(0, 0, 19), circle(0, 0, 6)), {
    at: [36, 39, 0.82],
    fill: ['#f3f6ff', '#b4bfd8'],
    depth: 0,
    inkWidth: 2.4,
    edge: 4,
    shadow: 0,
  });
});

/** A glow behind the player's place on the result screen. */
export const flare: Draw = () => {
  const [w, h] = [340, 200];
  const [canvas, context] = newCanvas(w, h);
  context.translate(w / 2, h / 2);
  context.scale(1, h / w);
  const glow = context.createRadialGradient(0, 0, 10, 0, 0, w / 2);
  glow.addColorStop(0, 'rgba(255, 250, 214, 1)');
  glow.addColorStop(0.4, 'rgba(255, 224, 120, 0.75)');
  glow.addColorStop(1, 'rgba(255, 200, 70, 0)');
  context.fillStyle = glow;
  for (let ray = 0; ray < 16; ray++) {
    context.rotate(Math.PI / 8);
    context.beginPath();
    context.moveTo(0, 0);
    context.lineTo(w / 2, -w * 0.06);
    context.lineTo(w / 2, w * 0.06);
    context.fill();
  }
  context.beginPath();
  context.arc(0, 0, w * 0.3, 0, 7);
  context.fill();
  return canvas;
};
