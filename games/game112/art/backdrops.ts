import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing, INK, panel, print } from '../../../art/ui/index.ts';
import { loadingBoard, loadingSign, moreGamesButton, TITLE } from '../../../art/ui/loading.ts';
import { fromAbove } from './parts/preview.ts';
import { title } from './parts/title.ts';

/** A bend over the lagoon, out of focus: calm enough for what stands before it. */
const menuGround: Draw = () => {
  const size = 1000;
  const [canvas, context] = newCanvas(size, size);
  context.filter = 'blur(11px)';
  context.drawImage(fromAbove(size + 40, size + 40, 3, 2.6, [330, 470]), -20, -20);
  context.filter = 'none';
  context.fillStyle = rgba('#1f4f9a', 0.42);
  context.fillRect(0, 0, size, size);
  return canvas;
};

/** A wheel that runs round a ring. */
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
  picture('images/splashLogo.png', TITLE.w, TITLE.h, drawing(TITLE.w, TITLE.h, title)),
  picture('images/credits.png', 480, 330, credits),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
