import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import {
  arc,
  archery,
  arrow,
  buttonPicture,
  circle,
  drawing,
  INK,
  panel,
  print,
  roundRect,
  shaded,
  TONES,
} from '../../../art/ui/index.ts';
import { lawn } from '../../../art/world/places/country/lawn.ts';
import { panorama } from '../../../art/world/places/country/panorama.ts';
import { SCENES } from './parts/scenes.ts';

/** Size in which the shared title is drawn. */
const TITLE = { w: 392, h: 200 };

/** The range out of focus, behind the pause. */
const farMeadow: Draw = () => {
  const size = 700;
  const { land } = SCENES[1]!;
  const [canvas, context] = newCanvas(size, size);
  context.filter = 'blur(7px)';
  context.drawImage(panorama(size + 40, 380, land, { density: 0.5 }), -20, -30);
  context.drawImage(lawn(size + 40, 390, land), -20, 346);
  return canvas;
};

/** Lies over the loading bar (300 × 30, from 20 below the middle), which shines through its slot. */
const loader: Draw = drawing(400, 400, (paper) => {
  panel(paper, [22, 138, 356, 128], { corner: 24, frameWidth: 9, board: 'dark', shadow: 0 });
  paper.inset(archery, TITLE, 200, 76, 0.8);
  const slot = roundRect(50, 220, 300, 30, 15);
  const context = paper.at();
  context.fillStyle = INK;
  context.fill(roundRect(46, 216, 308, 38, 19));
  context.globalCompositeOperation = 'destination-out';
  context.fill(slot);
  context.globalCompositeOperation = 'source-over';
  // Tints the white bar beneath, and leaves the empty part dark.
  context.fillStyle = shaded(context, 220, 250, [rgba('#8BE04E', 0.4), rgba('#2FA03A', 0.5)]);
  context.fill(slot);
});

/** An arrow that runs round a ring, with a fading trail. */
const loadSpinner: Draw = drawing(54, 54, (paper) => {
  const context = paper.at([27, 27]);
  context.lineCap = 'round';
  context.lineWidth = 6;
  context.strokeStyle = rgba('#0B0E33', 0.6);
  context.stroke(circle(0, 0, 19));
  const steps = 40;
  for (let i = 0; i < steps; i++) {
    context.strokeStyle = rgba('#FFD23C', (0.8 * i) / steps);
    context.lineWidth = 2 + (4 * i) / steps;
    context.stroke(arc(0, 0, 19, -250 + i * 6, -244 + i * 6));
  }
  arrow(paper, [27 + 19, 27 - 4, 0.3, Math.PI / 2], 26);
});

const splashLogo: Draw = drawing(480, 330, (paper) => {
  panel(paper, [10, 62, 460, 254], { shadow: 0 });
  paper.inset(archery, TITLE, 240, 82, 0.8);
  print(paper, 'FIFTY LEVELS, ONE BOW', 240, 190, 25, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 240, 219, 25, '#B3560E');
  print(paper, 'Lettering (SIL OFL): Lilita One, Baloo 2', 240, 250, 20, '#7A5A3A', { font: 'Baloo 2' });
});

/** Leads to the app's page; screens show it at less than a third. */
const crossPromo = buttonPicture(620, 190, { label: 'GET THE APP', tone: TONES.blue });

/** Stands in when no picture for the button to more games can be had; the start screen shows it at a quarter. */
const moreGames = buttonPicture(600, 280, { label: 'MORE GAMES', tone: TONES.blue });

export default [
  picture('images/bgMain.jpg', 700, 700, farMeadow, { quality: 78 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.png', 480, 330, splashLogo),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGames),
  picture('images/cross-promo-btn.png', 620, 190, crossPromo),
] satisfies Recipe[];
