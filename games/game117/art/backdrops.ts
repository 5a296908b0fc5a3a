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

/** The open road at noon. Its middle is seen on every screen. */
const titleBg: Draw = () => {
  const [canvas, g] = newCanvas(SIZE, SIZE);
  g.drawImage(view(3, SIZE, SIZE), 0, 0);
  return canvas;
};

/** The garage out of focus, behind boards and prices. */
const garageBg: Draw = () => {
  const [canvas, g] = newCanvas(700, 700);
  g.filter = 'blur(5px)';
  g.drawImage(garage(2), -240, -30, 1180, 760);
  return canvas;
};

const name = (paper: Parameters<typeof title>[0]) => paper.inset(title, TITLE_SIZE, 196, 100, 0.6);
const loader = loadingBoard(name, [rgba('#FFC93A', 0.4), rgba('#F0641A', 0.5)]);

/** A small wheel that runs round a ring. */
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
  picture('images/garageBg.jpg', 700, 700, garageBg, { quality: 76 }),
  picture('images/flare.png', 300, 300, flare, { colours: 'all', tolerance: 5 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.png', 480, 330, splashLogo),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
