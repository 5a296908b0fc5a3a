import { rgba } from '../../../art/base/colour.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import type { Paper } from '../../../art/ui/index.ts';
import { CORNERS } from './parts/colours.ts';
import { CENTRE, halo, tablePart, tube } from './parts/table.ts';

// The game adds these lights to the colours below them. Black adds nothing, so the pictures need no transparency.

/** The light that the tubes always cast on the ice and the rails. */
const glow = (paper: Paper) => {
  for (const [i, colour] of CORNERS.entries()) halo(paper.at(), tube(i), colour, 56, 0.5, paper.k);
  fadeOut(paper, 20);
};

/** The light of the walls of one quarter when they flare up. */
const flare = (quarter: number) => (paper: Paper) => {
  const path = tube(quarter);
  halo(paper.at(), path, CORNERS[quarter]!, 130, 1.25, paper.k);
  halo(paper.at(), path, '#ffffff', 14, 1.3, paper.k);
  fadeOut(paper, 46);
};

/** Fades the light out at the borders of its picture. Otherwise a hard edge would show there. */
function fadeOut({ context, canvas, k }: Paper, room: number): void {
  const { width, height } = canvas;
  context.resetTransform();
  context.globalCompositeOperation = 'destination-in';
  for (const [x, y] of [
    [width, 0],
    [0, height],
  ] as const) {
    const share = (room * k) / (x || y);
    const mask = context.createLinearGradient(0, 0, x, y);
    for (const [at, alpha] of [
      [0, 0],
      [share * 0.5, 0.35],
      [share, 1],
      [1 - share, 1],
      [1 - share * 0.5, 0.35],
      [1, 0],
    ] as const)
      mask.addColorStop(at, rgba('#000000', alpha));
    context.fillStyle = mask;
    context.fillRect(0, 0, width, height);
  }
}

/** The centre of each quarter's light on the table. `screens/table.ts` shows the pictures there. */
const PLACES = [
  [115, 377],
  [594, 379],
  [124, 908],
  [603, 917],
] as const;

export default [
  atlas({
    file: 'images/light.jpg',
    quality: 82,
    trim: false,
    frames: {
      glow: { w: 793, h: 1159, draw: tablePart(CENTRE.x, CENTRE.y, 793, 1159, glow) },
      ...Object.fromEntries(
        PLACES.map(([x, y], i) => [`iglow/0${i}`, { w: 310, h: 626, draw: tablePart(x, y, 310, 626, flare(i)) }]),
      ),
    },
  }),
] satisfies Recipe[];
