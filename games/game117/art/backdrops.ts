import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing, INK, panel, print } from '../../../art/ui/index.ts';
import { loadingBoard, loadingSign, moreGamesButton } from '../../../art/ui/loading.ts';
import { garage } from '../../../art/world/places/garage.ts';
import { flare } from './parts/glow.ts';
import { TITLE_SIZE, title } from './parts/title.ts';
import { view } from './parts/views.ts';

const SIZE = 1080;

/** Background of the title: the open road at noon. Every screen shows at least the middle of the picture. */
const titleBg: Draw = () => {
  const [canvas, g] = newCanvas(SIZE, SIZE);
  // Each object: its place across the picture, its foot and its height, as shares of the picture's size.
  const things = [
    ['scenery00', 0.13, 0.575, 0.13],
    ['scenery01', 0.92, 0.58, 0.15],
    ['scenery31', 0.35, 0.58, 0.14],
    ['scenery33', 0.25, 0.59, 0.08],
    ['scenery31', 0.68, 0.6, 0.2],
    ['scenery30', 0.79, 0.62, 0.12],
    ['scenery31', 0.04, 0.66, 0.36],
  ] as const;
  g.drawImage(view(3, SIZE, SIZE, things, 0.95), 0, 0);
  return canvas;
};

/** Background of shops and results: the garage, out of focus. Only wall and floor continue above and below it. */
const garageBg: Draw = () => {
  const [canvas, g] = newCanvas(SIZE, SIZE);
  const k = 1.7;
  const top = 0.59 * SIZE - 300 * k;
  const fill = g.createLinearGradient(0, 0, 0, SIZE);
  for (const [at, colour] of [
    [0, '#10153f'],
    [top / SIZE, '#141a4a'],
    [0.8, '#1a2056'],
    [1, '#0e1238'],
  ] as const)
    fill.addColorStop(at, colour);
  g.fillStyle = fill;
  g.fillRect(0, 0, SIZE, SIZE);
  g.filter = 'blur(4px) brightness(1.2)';
  g.drawImage(garage(2), SIZE / 2 - 320 * k, top, 700 * k, 450 * k);
  return canvas;
};

const name = (paper: Parameters<typeof title>[0]) => paper.inset(title, TITLE_SIZE, 196, 100, 0.6);
const loader = loadingBoard(name, [rgba('#FFC93A', 0.4), rgba('#F0641A', 0.5)]);

/** Loading sign: a small wheel that moves round a ring. */
const loadSpinner = loadingSign('#FFC93A', (paper) => {
  const g = paper.at([46, 25]);
  g.fillStyle = INK;
  g.fill(circle(0, 0, 7.6));
  g.fillStyle = '#FFD23C';
  g.fill(circle(0, 0, 4.4));
  g.fillStyle = INK;
  g.fill(circle(0, 0, 1.8));
});

const splashLogo: Draw = drawing(480, 330, (paper) => {
  panel(paper, [10, 62, 460, 254], { shadow: 0 });
  paper.inset(title, TITLE_SIZE, 240, 78, 0.62);
  print(paper, 'THIRTY LEVELS, NINE BIKES, ONE ROAD', 240, 186, 22, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 240, 219, 25, '#B3560E');
  print(paper, 'Lettering (SIL OFL): Lilita One, Baloo 2', 240, 252, 20, '#7A5A3A', { font: 'Baloo 2' });
});

export default [
  picture('images/titleBg.jpg', SIZE, SIZE, titleBg, { quality: 78 }),
  picture('images/garageBg.jpg', SIZE, SIZE, garageBg, { quality: 76 }),
  picture('images/flare.webp', 300, 300, flare, { quality: 86 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.webp', 480, 330, splashLogo, { quality: 88 }),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
