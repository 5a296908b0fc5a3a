import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { circle, drawing, ellipse, INK, panel, print, shaded, tableTennis } from '../../../art/ui/index.ts';
import { loadingBoard, loadingSign, moreGamesButton, TITLE } from '../../../art/ui/loading.ts';
import { spotlights, vignette } from '../../../art/world/index.ts';

/**
 * The hall's light, for all menus. It is stretched to any screen, so it holds nothing that has a shape: level steps of
 * the stands, soft beams, the glow of the floor.
 */
const menuHall: Draw = () => {
  const size = 760;
  const [canvas, context] = newCanvas(size, size);
  context.fillStyle = shaded(context, 0, size, ['#1A2670', '#213C96', '#2A57B8', '#2D64C6', '#2550AC', '#1B3484']);
  context.fillRect(0, 0, size, size);
  context.filter = 'blur(3px)';
  for (let row = 0; row < 9; row++) {
    context.fillStyle = rgba('#8FB6FF', 0.035 + row * 0.005);
    context.fillRect(-20, 120 + row * 36, size + 40, 15 + row);
  }
  context.filter = 'blur(26px)';
  context.fillStyle = rgba('#9CCBFF', 0.22);
  context.fill(ellipse(size / 2, 560, 330, 70));
  context.filter = 'none';
  spotlights(context, size, size, { count: 3, reach: 0.9, strength: 0.1, wide: 0.2, lamp: 0.06 });
  vignette(context, size, size, 0.2);
  return canvas;
};

const loader = loadingBoard(tableTennis, [rgba('#5CC8FF', 0.3), rgba('#1F7BDC', 0.5)]);

/** A ball that runs round in its track. */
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
  picture('images/bgMain.jpg', 760, 760, menuHall, { quality: 80 }),
  picture('images/loader.png', 400, 400, loader),
  picture('images/loadSpinner.png', 54, 54, loadSpinner),
  picture('images/splashLogo.png', 480, 330, splashLogo),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
] satisfies Recipe[];
