import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing, INK, panel, print, tableTennis } from '../../../art/ui/index.ts';
import { loadingBoard, loadingSign, moreGamesButton, TITLE } from '../../../art/ui/loading.ts';
import { hall } from '../../../art/world/index.ts';

/** The out-of-focus hall with its table, behind all menus. A window of another shape shows only the middle of it. */
const menuHall: Draw = () => {
  const size = 900;
  const { canvas: sharp } = hall(size, size, { eye: [0, 2.5, 5], at: [0, 1.15, -0.5], fov: 58 });
  const [canvas, context] = newCanvas(size, size);
  context.filter = 'blur(6px)';
  context.drawImage(sharp, -14, -14, size + 28, size + 28);
  context.filter = 'none';
  context.fillStyle = rgba('#101f6a', 0.42);
  context.fillRect(0, 0, size, size);
  return canvas;
};

const loader = loadingBoard(tableTennis, [rgba('#5CC8FF', 0.3), rgba('#1F7BDC', 0.5)]);

/** A ball that runs round in a circular track. */
const loadSpinner = loadingSign('#7FD8FF', (paper) => {
  const context = paper.at([27, 27]);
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

export default [
  picture('images/bgMain.jpg', 900, 900, menuHall, { quality: 80 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.webp', 480, 330, splashLogo, { quality: 88 }),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
