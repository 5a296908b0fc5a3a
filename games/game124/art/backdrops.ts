import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import {
  arc,
  barSlot,
  drawing,
  enlarged,
  grow,
  label,
  MESSAGE,
  type Paper,
  polygon,
  roundRect,
  shaded,
  solid,
  stroke,
  word,
} from '../../../art/ui/index.ts';
import { moreGamesButton } from '../../../art/ui/loading.ts';
import { flare } from '../../../art/ui/race/flare.ts';
import { harbour, roadside } from '../../../art/world/places/roadside.ts';
import { ASPHALT, drawBands, roadBands } from '../../../art/world/places/side-road.ts';
import { title } from './parts/title.ts';

const [W, H] = [700, 450];
const K = 2;

/** The road at night. `horizon` is the y of the horizon in the picture. */
function night(horizon: number, scroll = 120): Canvas {
  const [canvas, context] = newCanvas(W * K, H * K);
  const scale = horizon / 180;
  context.scale(K * scale, K * scale);
  drawBands(context, roadBands(ASPHALT, K), scroll, K);
  context.drawImage(roadside(harbour, K), scroll * K, 0, W * K, 203 * K, 0, -23, W, 203);
  context.setTransform(K, 0, 0, K, 0, 0);
  // Gives the road the colours of the sky above it.
  const dusk = context.createLinearGradient(0, horizon, 0, H);
  dusk.addColorStop(0, 'rgba(60,32,120,0.55)');
  dusk.addColorStop(1, 'rgba(10,10,50,0.72)');
  context.fillStyle = dusk;
  context.fillRect(0, horizon, W, H - horizon);
  return canvas;
}

function small(canvas: Canvas, blur = 0, shade = 0): Canvas {
  const [out, context] = newCanvas(W, H);
  context.filter = blur ? `blur(${blur}px)` : 'none';
  const margin = 2 * blur;
  context.drawImage(canvas, -margin, -margin, W + 2 * margin, H + 2 * margin);
  context.filter = 'none';
  context.fillStyle = rgba('#10144A', shade);
  context.fillRect(0, 0, W, H);
  return out;
}

/** Draws something on top of a picture. */
const over =
  (ground: () => Canvas, paint: (paper: Paper) => void): Draw =>
  () => {
    const below = ground();
    const make = enlarged(drawing(W, H, paint));
    const [canvas, context] = newCanvas(W, H);
    context.drawImage(below, 0, 0);
    context.drawImage(make() as Canvas, 0, 0);
    return canvas;
  };

function phone(paper: Paper): void {
  for (const [x, y, turn, alpha] of [
    [250, 196, 0, 0.55],
    [436, 206, Math.PI / 2, 1],
  ] as const) {
    const context = paper.at();
    context.globalAlpha = alpha;
    solid(paper, roundRect(-46, -82, 92, 164, 15), {
      at: [x, y, 1, turn],
      fill: ['#F4F6FF', '#B9C2D0'],
      depth: 6,
      edge: 6,
      inkWidth: 3.4,
    });
    solid(paper, roundRect(-37, -64, 74, 128, 7), {
      at: [x, y, 1, turn],
      fill: ['#3E62FF', '#232c6e'],
      inkWidth: 0,
      edge: 3,
      shadow: 0,
    });
  }
  const path = stroke(arc(330, 168, 66, 212, 318), 13);
  const head = grow(
    polygon([
      [-15, -3],
      [15, -3],
      [0, 17],
    ]),
    4,
  );
  const gold = { fill: ['#FFE27A', '#FFB422'], wall: '#C9620F', depth: 4, edge: 5, inkWidth: 3 };
  solid(paper, path, gold);
  solid(paper, head, { ...gold, at: [383, 128, 1.1, -0.62] });
  word(paper, 'TURN YOUR PHONE', 350, 384, { ...MESSAGE.gold, size: 58, warp: undefined });
}

/** Fills the space beside the canvas in windows of another shape: the same road at night, strongly blurred. */
const around: Draw = () => {
  const [canvas, context] = newCanvas(900, 450);
  context.filter = 'blur(16px)';
  context.drawImage(night(230, 420), -60, -40, 1020, 530);
  context.filter = 'none';
  context.fillStyle = rgba('#0E1134', 0.55);
  context.fillRect(0, 0, 900, 450);
  return canvas;
};

/** Top of the loading bar. The kit fills the bar 16 pixels high, starting 2 pixels below this. */
const LOADING_TOP = 384;
function loading(paper: Paper): void {
  title(paper, 350, 166, 92);
  const context = paper.at();
  context.fillStyle = shaded(context, 300, 450, [rgba('#0B0E33', 0), rgba('#0B0E33', 0.6)]);
  context.fillRect(0, 300, W, 150);
  barSlot(paper, [W / 4 - 4, LOADING_TOP - 2, W / 2 + 8, 24]);
  label(paper, 'START YOUR ENGINE', 350, LOADING_TOP - 24, { size: 25 });
}

export default [
  picture('images/title.jpg', W, H, () => small(night(262)), { quality: 86 }),
  picture('images/raceSelectBg.jpg', W, H, () => small(night(230, 420), 5, 0.35), { quality: 84 }),
  picture('images/topFlare.webp', 420, 420, flare, { quality: 82 }),
  picture(
    'images/rotateDeviceMessage.jpg',
    W,
    H,
    over(() => small(night(230, 420), 5, 0.5), phone),
    { quality: 84 },
  ),
  picture(
    'images/preloadImage.jpg',
    W,
    H,
    over(() => small(night(262, 300), 1), loading),
    { quality: 84 },
  ),
  picture('images/around.jpg', 900, 450, around, { quality: 94 }),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
