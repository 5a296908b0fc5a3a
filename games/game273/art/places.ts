import type { Canvas, Context } from '../../../art/base/canvas.ts';
import { chance } from '../../../art/base/chance.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type PictureRecipe, picture, type Recipe } from '../../../art/recipe.ts';
import { stadium, type View } from '../../../art/world/index.ts';
import { type Area, TALL, WIDE } from '../views.ts';

// The stadium by day and by night, each in one view for phones and one for wide windows.

interface Seen {
  area: Area;
  camera: View;
  /** Pixels of the picture for each pixel of the 720 × 1280 screen. */
  fine: number;
}

const SEEN: Record<string, Seen> = {
  '': { area: TALL, camera: { eye: [0, 2.3, 40], at: [0, 7.5, 0], fov: 88 }, fine: 1 },
  '-wide': { area: WIDE, camera: { eye: [0, 1.5, 34], at: [0, 6.1, 0], fov: 62 }, fine: 0.8 },
};

function ground({ area, camera, fine }: Seen, night: boolean): Canvas {
  const { canvas } = stadium(Math.round(area.w * fine), Math.round(area.h * fine), { ...camera, night });
  if (night) {
    const context = canvas.getContext('2d');
    context.scale(fine, fine);
    context.translate(-area.x, -area.y);
    dusk(context, area);
    stars(context, area);
    moon(context, 586, 176, 36);
  }
  return canvas;
}

/** Y of the edge of the pitch behind the goal. */
const GRASS = 806;
/** Darkens the stands and the grass and makes their colours stronger, because the lamps make them look pale. */
function dusk(context: Context, { x, y, w, h }: Area): void {
  const shade = context.createLinearGradient(0, 420, 0, 1280);
  shade.addColorStop(0, '#ffffff');
  shade.addColorStop(0.25, '#c3cdee');
  shade.addColorStop(1, '#b0c8cf');
  context.globalCompositeOperation = 'multiply';
  context.fillStyle = shade;
  context.fillRect(x, y, w, h);
  context.globalCompositeOperation = 'overlay';
  context.fillStyle = rgba('#2f8f2c', 0.32);
  context.fillRect(x, GRASS, w, h);
  context.globalCompositeOperation = 'source-over';
}

function stars(context: Context, { x, y, w }: Area): void {
  const next = chance('stars over the stadium');
  for (let i = 0; i < (w * (260 - y)) / 3200; i++) {
    context.fillStyle = rgba('#ffffff', next.range(0.25, 0.95));
    context.beginPath();
    context.arc(x + next() * w, y + next() ** 1.3 * (260 - y), next.range(0.6, 2), 0, 7);
    context.fill();
  }
}

function moon(context: Context, x: number, y: number, r: number): void {
  const halo = context.createRadialGradient(x, y, r * 0.8, x, y, r * 2.6);
  halo.addColorStop(0, rgba('#cfe0ff', 0.4));
  halo.addColorStop(1, rgba('#cfe0ff', 0));
  context.fillStyle = halo;
  context.fillRect(x - r * 3, y - r * 3, r * 6, r * 6);
  context.fillStyle = '#f4f1e2';
  context.beginPath();
  context.arc(x, y, r, 0, 7);
  context.fill();
  context.fillStyle = '#d9dae0';
  for (const [dx, dy, size] of [
    [-0.3, -0.25, 0.22],
    [0.25, 0.1, 0.28],
    [-0.2, 0.42, 0.16],
    [0.35, -0.45, 0.12],
  ] as const) {
    context.beginPath();
    context.arc(x + dx * r, y + dy * r, size * r, 0, 7);
    context.fill();
  }
}

const place = (name: string, kind: string, night: boolean): PictureRecipe => {
  const seen = SEEN[kind]!;
  const { area, fine } = seen;
  const size = [Math.round(area.w * fine), Math.round(area.h * fine)] as const;
  return picture(`images/${name}${kind}.webp`, ...size, () => ground(seen, night), { quality: 74 });
};

export default Object.keys(SEEN).flatMap((kind) => [
  place('bg', kind, false),
  place('nightsky', kind, true),
]) satisfies Recipe[];
