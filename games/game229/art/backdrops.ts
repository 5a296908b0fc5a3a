import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { archery, arrow, buttonPicture, drawing, panel, print, TONES } from '../../../art/ui/index.ts';
import { loadingBoard, loadingSign, moreGamesButton, TITLE } from '../../../art/ui/loading.ts';
import { lawn } from '../../../art/world/places/country/lawn.ts';
import { panorama } from '../../../art/world/places/country/panorama.ts';
import { SCENES } from './parts/scenes.ts';

/** The out-of-focus range behind the pause. */
const farMeadow: Draw = () => {
  const size = 700;
  const { land } = SCENES[1]!;
  const [canvas, context] = newCanvas(size, size);
  context.filter = 'blur(7px)';
  context.drawImage(panorama(size + 40, 380, land, { density: 0.5 }), -20, -30);
  context.drawImage(lawn(size + 40, 390, land), -20, 346);
  return canvas;
};

const loader = loadingBoard(archery, [rgba('#8BE04E', 0.4), rgba('#2FA03A', 0.5)]);

/** An arrow that runs round in a circle. */
const loadSpinner = loadingSign('#FFD23C', (paper) => arrow(paper, [27 + 19, 27 - 4, 0.3, Math.PI / 2], 26));

const splashLogo: Draw = drawing(480, 330, (paper) => {
  panel(paper, [10, 62, 460, 254], { shadow: 0 });
  paper.inset(archery, TITLE, 240, 82, 0.8);
  print(paper, 'FIFTY LEVELS, ONE BOW', 240, 190, 25, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 240, 219, 25, '#B3560E');
  print(paper, 'Lettering (SIL OFL): Lilita One, Baloo 2', 240, 250, 20, '#7A5A3A', { font: 'Baloo 2' });
});

/** The button to the page of the app. Screens show it at less than a third of this size. */
const crossPromo = buttonPicture(620, 190, { label: 'GET THE APP', tone: TONES.blue });

export default [
  picture('images/bgMain.jpg', 700, 700, farMeadow, { quality: 78 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.webp', 480, 330, splashLogo, { quality: 88 }),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
  picture('images/cross-promo-btn.webp', 620, 190, crossPromo, { quality: 88 }),
] satisfies Recipe[];
