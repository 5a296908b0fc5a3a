import { type Context, drawFine } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';

// The cloth behind the board and all screens: a quiet lattice, tone on tone, and at head and foot a hem of points as on
// a board. Tiles stand side by side, each over the last two columns of the one before, so the pattern repeats after two
// pixels less than the width.

const W = 640;
const H = 1138;
const PERIOD = W - 2;
const MESHES = { across: 10, down: 13 };
const HEM = { points: 16, height: 82, line: 100 };
const GOLD = '#e9b95c';

/** A mesh of the lattice: its left flank catches the light, a stitch holds each corner. */
function mesh(g: Context, x: number, y: number, w: number, h: number): void {
  const side = (to: 1 | -1, colour: string) => {
    g.strokeStyle = colour;
    g.beginPath();
    g.moveTo(x, y - h);
    g.quadraticCurveTo(x + to * w * 0.42, y - h * 0.42, x + to * w, y);
    g.quadraticCurveTo(x + to * w * 0.42, y + h * 0.42, x, y + h);
    g.stroke();
  };
  g.lineWidth = 2.2;
  side(-1, 'rgba(176,236,255,.13)');
  side(1, 'rgba(4,16,52,.2)');
  g.fillStyle = 'rgba(190,240,255,.16)';
  g.beginPath();
  g.ellipse(x, y, w * 0.1, h * 0.1, 0, 0, 7);
  g.fill();
}

/** The upper hem; the lower one, in the shade, is its mirror image. */
function hem(g: Context, alpha: number): void {
  g.globalAlpha = 1;
  g.fillStyle = 'rgba(6,20,60,.34)';
  g.fillRect(-4, 0, W + 8, HEM.line);
  const step = PERIOD / HEM.points;
  g.globalAlpha = alpha;
  for (let i = -1; i <= HEM.points; i++) {
    const [lit, shaded] = i % 2 ? ['#3d86a6', '#2c6a8e'] : ['#dcae5e', '#b07f3c'];
    const tip = (i + 0.5) * step;
    for (const [edge, colour] of [
      [i * step + 3, lit],
      [(i + 1) * step - 3, shaded],
    ] as const) {
      g.fillStyle = colour;
      g.beginPath();
      g.moveTo(edge, 0);
      g.lineTo(tip, HEM.height);
      g.lineTo(tip, 0);
      g.fill();
    }
  }
  g.fillStyle = GOLD;
  g.globalAlpha = alpha;
  g.fillRect(-4, HEM.line, W + 8, 3);
  g.globalAlpha = alpha / 2;
  g.fillRect(-4, HEM.line + 7, W + 8, 1.5);
  g.globalAlpha = 1;
}

const cloth = () =>
  drawFine(
    W,
    H,
    (g) => {
      const light = g.createLinearGradient(0, 0, 0, H);
      light.addColorStop(0, '#2a7f9f');
      light.addColorStop(0.45, '#1d5c82');
      light.addColorStop(1, '#143a64');
      g.fillStyle = light;
      g.fillRect(0, 0, W, H);
      const w = PERIOD / MESHES.across / 2;
      const h = H / MESHES.down / 2;
      for (let row = 0; row <= MESHES.down * 2; row++)
        for (let column = -1; column <= MESHES.across + 1; column++)
          mesh(g, (column + (row % 2) / 2) * 2 * w, row * h, w, h);
      hem(g, 0.85);
      g.translate(0, H);
      g.scale(1, -1);
      hem(g, 0.6);
    },
    2,
  );

export default [picture('img/bg.jpg', W, H, cloth, { quality: 74 })] satisfies Recipe[];
