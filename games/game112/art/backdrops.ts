import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing, INK, panel, print } from '../../../art/ui/index.ts';
import { loadingBoard, loadingSign, moreGamesButton, TITLE } from '../../../art/ui/loading.ts';
import { DESIGNS } from './parts/designs.ts';
import { fromAbove } from './parts/preview.ts';
import { title } from './parts/title.ts';

/** Picture behind the menus: one bend of the track over the lagoon. It is dark, so that the title stands out. */
const menuGround: Draw = () => {
  const size = 1000;
  const [canvas, context] = newCanvas(size, size);
  const lagoon = { ...DESIGNS[3]!, boosts: [], slips: [] };
  context.drawImage(fromAbove(size, size, lagoon, 3.6, [690, 230], 2), 0, 0);
  context.fillStyle = rgba('#12307a', 0.34);
  context.fillRect(0, 0, size, size);
  return canvas;
};

/** Loading sign: a wheel that moves round a ring. */
const loadSpinner = loadingSign('#FFB422', (paper) => {
  const context = paper.at([46, 27]);
  context.fillStyle = INK;
  context.fill(circle(0, 0, 7.6));
  context.fillStyle = '#E4E9F6';
  context.fill(circle(0, 0, 3.6));
});

const credits: Draw = drawing(480, 330, (paper) => {
  panel(paper, [10, 62, 460, 254], { shadow: 0 });
  paper.inset(title, TITLE, 240, 84, 0.8);
  print(paper, 'SEVEN TRACKS, BOTH WAYS ROUND', 240, 196, 24, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 240, 228, 25, '#B3560E');
  print(paper, 'Lettering (SIL OFL): Lilita One, Baloo 2', 240, 262, 20, '#7A5A3A', { font: 'Baloo 2' });
});

export default [
  picture('images/bgMain.jpg', 1000, 1000, menuGround, { quality: 78 }),
  picture('images/loader.png', 400, 400, loadingBoard(title, [rgba('#FFCE3A', 0.4), rgba('#F7791E', 0.5)])),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.webp', TITLE.w, TITLE.h, drawing(TITLE.w, TITLE.h, title), { quality: 88 }),
  picture('images/credits.webp', 480, 330, credits, { quality: 88 }),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
