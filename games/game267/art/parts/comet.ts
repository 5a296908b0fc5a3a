import type { Canvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import { type Paper, pictureOf } from '../../../../art/ui/index.ts';

type Stops = readonly (readonly [at: number, colour: string])[];

/** The tail of fire behind a full shot. The ball flies upwards and is at the upper end of the picture. */
export const comet = (w: number, h: number): Canvas =>
  pictureOf(w, h, (paper) => {
    tail(paper, w, h, 0.42, 1, 0.09, [
      [0, 'rgba(255,120,20,.85)'],
      [0.6, 'rgba(255,80,20,.4)'],
      [1, 'rgba(255,60,20,0)'],
    ]);
    tail(paper, w, h, 0.32, 0.86, 0.03, [
      [0, 'rgba(255,190,40,.98)'],
      [0.7, 'rgba(255,140,30,.5)'],
      [1, 'rgba(255,120,20,0)'],
    ]);
    tail(paper, w, h, 0.22, 0.6, 0.03, [
      [0, 'rgba(255,250,215,1)'],
      [0.6, 'rgba(255,232,120,.7)'],
      [1, 'rgba(255,220,90,0)'],
    ]);
  });

/** `half` and `blur` are shares of the picture's width, `reach` is a share of its height. */
function tail(paper: Paper, w: number, h: number, half: number, reach: number, blur: number, stops: Stops): void {
  const context = paper.at();
  const r = half * w;
  const top = 0.5 * w;
  const end = top + (h - top) * reach;
  const fill = context.createLinearGradient(0, top, 0, end);
  for (const [at, colour] of stops) fill.addColorStop(at, colour);
  context.filter = `blur(${blur * w * paper.k}px)`;
  context.fillStyle = fill;
  context.beginPath();
  context.moveTo(w / 2 - r, top);
  context.bezierCurveTo(w / 2 - r * 0.9, top + (end - top) * 0.3, w / 2 - r * 0.3, top + (end - top) * 0.7, w / 2, end);
  context.bezierCurveTo(
    w / 2 + r * 0.3,
    top + (end - top) * 0.7,
    w / 2 + r * 0.9,
    top + (end - top) * 0.3,
    w / 2 + r,
    top,
  );
  context.arc(w / 2, top, r, 0, -TAU / 2, true);
  context.fill();
  context.filter = 'none';
}
