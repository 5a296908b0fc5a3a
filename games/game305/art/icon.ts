import { TAU } from '../../../art/base/maths.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { ball, basketball } from '../../../art/world/index.ts';

/** One half of the rim. The ball is drawn between the back half and the front half. */
function rim(context: import('../../../art/base/canvas.ts').Context, from: number, to: number): void {
  for (const [width, colour] of [
    [8.5, '#1A1D42'],
    [5, '#F4513F'],
    [1.6, '#FF9A7A'],
  ] as const) {
    context.lineWidth = width;
    context.strokeStyle = colour;
    context.lineCap = 'round';
    context.beginPath();
    context.ellipse(0, width < 2 ? -1 : 0, 37, 10, 0, from, to);
    context.stroke();
  }
}

export default [
  gameIcon(['#FFE27A', '#F07A1E'], (paper) => {
    const net = paper.at([50, 64]);
    net.strokeStyle = '#FFF8E6';
    net.lineWidth = 1.8;
    for (let i = 0; i < 9; i++)
      for (const lean of [-1, 1]) {
        const x = -33 + i * 8.25;
        net.beginPath();
        net.moveTo(x, Math.sqrt(1 - (x / 37) ** 2) * 9);
        net.lineTo(Math.max(-22, Math.min(22, (x + lean * 16) * 0.66)), 33);
        net.stroke();
      }
    rim(paper.at([50, 64]), TAU / 2, TAU);
    putThing(paper, ball(basketball(), 400), 50, 41, 56);
    rim(paper.at([50, 64]), 0, TAU / 2);
  }),
] satisfies Recipe[];
