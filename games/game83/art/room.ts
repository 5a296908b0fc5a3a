import { newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { airHockey } from '../../../art/world/index.ts';
import { arcade } from './parts/arcade.ts';

/**
 * The arcade around the table: its size in pixels of the game, large enough for any window.
 * The picture is `COARSE` times smaller.
 */
const [W, H] = [3000, 1860];
const COARSE = 2.5;

/** The table behind all menus. It is wider than the screen. The floor below it shows only in tall windows. */
function menuTable() {
  const [w, h] = [860, 1720];
  const [canvas, context] = newCanvas(w, h);
  const onFloor = (colour: string, alpha: number, rx: number, ry: number) => {
    context.filter = `blur(${ry / 2}px)`;
    context.fillStyle = rgba(colour, alpha);
    context.beginPath();
    context.ellipse(w / 2, 1506, rx, ry, 0, 0, 7);
    context.fill();
  };
  onFloor('#25c4ff', 0.34, 380, 76);
  onFloor('#080420', 0.85, 330, 34);
  context.filter = 'none';
  const table = airHockey(w, h, { eye: [0, 2.5, 3.1], at: [0, 0.35, 0], fov: 59.4, pieces: false, backdrop: false });
  context.drawImage(table.canvas, 0, 0);
  return canvas;
}

export default [
  picture('images/room.webp', W / COARSE, H / COARSE, () => arcade(W / COARSE, H / COARSE), { quality: 78 }),
  picture('images/bgmenu.webp', 860, 1720, menuTable, { quality: 82 }),
] satisfies Recipe[];
