import { drawing, type Paper } from '../../../../art/ui/index.ts';

/**
 * The arm holds the board. It reaches up to the roof, even on a tall phone and when the board is at its lowest place.
 */
export const ARM = { w: 216, h: 780 };

const STEEL = [
  ['#161d52', 1, 0],
  ['#39468c', 0.78, 0],
  ['#6c7cc4', 0.3, -0.16],
] as const;

/** A steel tube, lit from the upper left. */
function tube(paper: Paper, width: number, ...points: readonly (readonly [number, number])[]): void {
  const context = paper.at();
  context.lineCap = context.lineJoin = 'round';
  for (const [colour, share, aside] of STEEL) {
    context.strokeStyle = colour;
    context.lineWidth = width * share;
    context.beginPath();
    for (const [x, y] of points) context.lineTo(x + aside * width, y + aside * width);
    context.stroke();
  }
}

const STEP = 150;

/** Two tubes with braces between them. They come closer to each other at the top, and fade out below the dark roof. */
export const arm = drawing(ARM.w, ARM.h, (paper) => {
  const { w, h } = ARM;
  const aside = (y: number) => 34 + (y / h) * 28;
  for (let y = h - 60, left = true; y > 0; y -= STEP, left = !left) {
    const side = left ? -1 : 1;
    tube(paper, 8, [w / 2 + side * aside(y), y], [w / 2 - side * aside(y - STEP), y - STEP]);
  }
  for (const side of [-1, 1]) tube(paper, 17, [w / 2 + side * aside(0), -20], [w / 2 + side * aside(h), h - 14]);
  tube(paper, 20, [14, h - 46], [w - 14, h - 46]);
  const context = paper.at();
  context.globalCompositeOperation = 'destination-in';
  const fade = context.createLinearGradient(0, 0, 0, h);
  fade.addColorStop(0, 'rgba(0,0,0,0)');
  fade.addColorStop(0.28, 'rgba(0,0,0,.55)');
  fade.addColorStop(0.75, '#000');
  context.fillStyle = fade;
  context.fillRect(0, 0, w, h);
});
