import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import {
  arc,
  buttonPicture,
  circle,
  drawing,
  INK,
  panel,
  print,
  roundRect,
  shaded,
  tableTennis,
} from '../../../art/ui/index.ts';
import { hall } from '../../../art/world/index.ts';

/** The hall out of focus, for all menus. It is stretched to any screen, so nothing in it has a sharp shape. */
const menuHall: Draw = () => {
  const size = 760;
  const { canvas } = hall(size, size, {
    table: false,
    eye: [0, 2.3, 5.2],
    at: [0, 1.9, -5],
    floor: '#2458b8',
    fov: 54,
  });
  const [soft, context] = newCanvas(size, size);
  context.filter = 'blur(5px)';
  context.drawImage(canvas, -20, -20, size + 40, size + 40);
  context.filter = 'none';
  context.fillStyle = shaded(context, 0, size, [rgba('#1B2A8C', 0.5), rgba('#2E7BE0', 0.34), rgba('#123A9A', 0.5)]);
  context.fillRect(0, 0, size, size);
  return soft;
};

const TITLE = { w: 392, h: 200 };

/** Lies over the loading bar (300 × 30, from 20 below the middle), which shines through its slot. */
const loader: Draw = drawing(400, 400, (paper) => {
  panel(paper, [22, 138, 356, 128], { corner: 24, frameWidth: 9, board: ['#343A78', '#23285A'], shadow: 0 });
  paper.inset(tableTennis, TITLE, 200, 76, 0.8);
  const slot = roundRect(50, 220, 300, 30, 15);
  const context = paper.at();
  context.fillStyle = INK;
  context.fill(roundRect(46, 216, 308, 38, 19));
  context.globalCompositeOperation = 'destination-out';
  context.fill(slot);
  context.globalCompositeOperation = 'source-over';
  // Tints the white bar beneath, and leaves the empty part dark.
  context.fillStyle = shaded(context, 220, 250, [rgba('#5CC8FF', 0.3), rgba('#1F7BDC', 0.5)]);
  context.fill(slot);
});

/** A ball that runs round in its track, with a fading trail. */
const loadSpinner: Draw = drawing(54, 54, (paper) => {
  const context = paper.at([27, 27]);
  context.lineCap = 'round';
  context.lineWidth = 6;
  context.strokeStyle = rgba('#0B0E33', 0.6);
  context.stroke(circle(0, 0, 19));
  const steps = 40;
  for (let i = 0; i < steps; i++) {
    context.strokeStyle = rgba('#7FD8FF', (0.8 * i) / steps);
    context.lineWidth = 2 + (4 * i) / steps;
    context.stroke(arc(0, 0, 19, -250 + i * 6, -244 + i * 6));
  }
  const [x, y] = [Math.cos(-0.1) * 19, Math.sin(-0.1) * 19];
  context.fillStyle = INK;
  context.fill(circle(x, y, 7.6));
  context.fillStyle = '#FFFFFF';
  context.fill(circle(x, y, 6));
});

const splashLogo: Draw = drawing(480, 330, (paper) => {
  panel(paper, [10, 62, 460, 254], { shadow: 0 });
  paper.inset(tableTennis, TITLE, 240, 76, 0.76);
  print(paper, 'TEN CUPS, SIXTY MATCHES, ONE WORLD TOUR', 240, 180, 20.5, '#4A3A78');
  print(paper, 'THANK YOU FOR PLAYING!', 240, 214, 27, '#B3560E');
  const small = { font: 'Baloo 2' } as const;
  print(paper, 'Flags: flag-icons (MIT)', 240, 248, 17, '#7A5A3A', small);
  print(paper, 'Lettering (SIL OFL): Lilita One, Saira Condensed, Baloo 2', 240, 274, 15.5, '#7A5A3A', small);
});

/** Stands in when no picture for the button to more games can be had; the start screen shows it at a quarter. */
const moreGames = buttonPicture(600, 280, { label: 'MORE GAMES', tone: 'blue' });

export default [
  picture('images/bgMain.jpg', 760, 760, menuHall, { quality: 80 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.png', 480, 330, splashLogo),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGames),
] satisfies Recipe[];
