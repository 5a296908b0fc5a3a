import type { Draw } from '../../../../art/recipe.ts';
import { circle, drawing, hollow, type Paper, roundRect, solid } from '../../../../art/ui/index.ts';

export const LIGHTS = { w: 268, h: 104 };
const LAMPS = 4;
const RED = ['#ffd0b8', '#ff4a36', '#c3162f'];
const GREEN = ['#eaffc4', '#6be04a', '#1f9a3a'];
const OFF = ['#2a2e58', '#3b407a'];

function lamp(paper: Paper, x: number, y: number, fill: readonly string[], lit: boolean): void {
  const context = paper.at();
  if (lit) {
    const glow = context.createRadialGradient(x, y, 14, x, y, 36);
    glow.addColorStop(0, `${fill[1]}cc`);
    glow.addColorStop(1, `${fill[1]}00`);
    context.fillStyle = glow;
    context.fill(circle(x, y, 36));
    solid(paper, circle(0, 0, 20), { at: [x, y], fill, inkWidth: 2, edge: 10, shadow: 0 });
  } else hollow(paper, circle(x, y, 20), { fill: OFF, deep: 4 });
}

/** The start lights: every second, one more turns red, and at the last step all turn green. */
export const startLights = (state: number): Draw =>
  drawing(LIGHTS.w, LIGHTS.h, (paper) => {
    solid(paper, roundRect(-122, -36, 244, 72, 24), {
      at: [LIGHTS.w / 2, 48],
      fill: ['#565cb4', '#34388a', '#24276a'],
      depth: 7,
      inkWidth: 4,
      edge: 8,
    });
    const go = state === LAMPS - 1;
    for (let i = 0; i < LAMPS; i++)
      lamp(paper, LIGHTS.w / 2 + (i - (LAMPS - 1) / 2) * 54, 48, go ? GREEN : RED, go || i <= state);
  });

/** The ring that blinks under the player's car before the start. */
export const userMarker = (bright: boolean): Draw =>
  drawing(124, 74, (paper) => {
    const context = paper.at([62, 37]);
    context.scale(1, 0.56);
    for (const [r, width, colour] of [
      [52, 13, '#1a1d42'],
      [52, 7.5, bright ? '#fff27a' : '#ffffff'],
    ] as const) {
      context.strokeStyle = colour;
      context.lineWidth = width;
      context.stroke(circle(0, 0, r));
    }
  });
