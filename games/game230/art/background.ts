import { type Context, drawFine } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';

// The cloth behind the board and all screens: tall diamonds, tone on tone. Tiles stand side by side, each over the last
// two columns of the one before, so the pattern repeats after two pixels less than the width.

const W = 640;
const H = 1138;
const PERIOD = W - 2;
const ACROSS = 5;
const DOWN = 4;

function diamond(g: Context, x: number, y: number, w: number, h: number): void {
  const half = (side: 1 | -1, colour: string) => {
    g.fillStyle = colour;
    g.beginPath();
    g.moveTo(x, y - h);
    g.lineTo(x + side * w, y);
    g.lineTo(x, y + h);
    g.fill();
  };
  half(-1, 'rgba(160,232,255,.075)');
  half(1, 'rgba(4,14,52,.11)');
  g.strokeStyle = 'rgba(170,236,255,.10)';
  g.lineWidth = 1.6;
  g.beginPath();
  g.moveTo(x, y + h);
  g.lineTo(x - w, y);
  g.lineTo(x, y - h);
  g.stroke();
}

const cloth = () =>
  drawFine(
    W,
    H,
    (g) => {
      const light = g.createLinearGradient(0, 0, 0, H);
      light.addColorStop(0, '#2f86a8');
      light.addColorStop(0.45, '#1f6187');
      light.addColorStop(1, '#153d68');
      g.fillStyle = light;
      g.fillRect(0, 0, W, H);
      const w = PERIOD / ACROSS / 2;
      const h = H / DOWN / 2;
      for (let row = 0; row <= DOWN * 2; row++)
        for (let column = -1; column <= ACROSS + 1; column++)
          diamond(g, (column + (row % 2) / 2) * 2 * w, row * h, w * 0.93, h * 0.93);
    },
    2,
  );

export default [picture('img/bg.jpg', W, H, cloth, { quality: 74 })] satisfies Recipe[];
