import type { TableTennis } from '../game.ts';
import type { TableTop } from '../rules/tableTop.ts';

const WALLS = ['tableBg0', 'tableBg1', 'tableBg2', 'tableBg3', 'tableBg4'] as const;

/** The picture behind all menu screens, stretched over the canvas. */
export function renderMenu({ studio }: TableTennis): void {
  const { width, height } = studio.canvas;
  studio.ctx.drawImage(studio.assetLib.getImg('background'), 0, 0, width, height);
}

/** The hall behind the table; it moves with the camera, half as far as the table. */
export function renderGame({ studio, pictures, oGameData }: TableTennis, { offsetY }: TableTop): void {
  const { width, height } = studio.canvas;
  const { ctx } = studio;
  const wall = WALLS[oGameData.cupId % WALLS.length]!;
  ctx.fillStyle = '#000000';
  ctx.fillRect(0, 0, width, height);
  const floorTop = height / 4 - 27 + 25 * offsetY;
  pictures.at('tableBgBottom', 0, floorTop, width, (height - floorTop) * (1 + offsetY / 3) * 1.1);
  pictures.at(wall, 0, height / 4 - 220 + 25 * offsetY, width, pictures.frame(wall).height);
}
