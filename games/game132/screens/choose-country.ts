import type { TableTennis } from '../world.ts';
import { openMenu } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

const COLUMNS = 4;
const CELLS = 20;
const cells = Array.from({ length: CELLS }, (_, cell) => cell);

/** The middle of a cell in the grid of flags. */
const cellAt = (cell: number, canvas: { width: number; height: number }) => ({
  x: canvas.width / 2 + 120 * ((cell % COLUMNS) - 2) + 60,
  y: canvas.height / 2 + 90 * (Math.floor(cell / COLUMNS) - 2.5) + 45,
});

function art(panel: ScreenPanel): void {
  const { game, width, height, posY } = panel;
  for (const cell of cells) {
    const { x, y } = cellAt(cell, panel);
    // The flags drop in one after the other.
    const top = y - (5 * posY) / (cell + 1);
    game.pictures.centred('countryBut', x, top);
    game.flag(game.countryFlags.aIds[cell + CELLS * game.flagPage], x, top);
  }
  panel.count(game.flagPage + 1, 2, width / 2 - 20, height - 28 - posY / 2, 0.75);
}

export function initChooseCountry(game: TableTennis): void {
  const { canvas } = game.studio;
  const { width, height } = game.pictures.frame('countryBut');
  openMenu(game, {
    state: 'chooseCountry',
    buttons: [
      ['backFromChooseCountry', game.pictures.button('backBut', [0, 1], [30, -32])],
      ...(game.flagPage === 0
        ? ([['moreFromChooseCountry', game.pictures.button('moreBut', [1, 1], [-30, -32])]] as const)
        : []),
    ],
    rects: cells.map((cell) => {
      const aRect = () => {
        const { x, y } = cellAt(cell, canvas);
        return [x - width / 2, y - height / 2, x + width / 2, y + height / 2] as const;
      };
      return ['countryChoice', { aRect }, { id: cell + CELLS * game.flagPage }] as const;
    }),
    art,
  });
}
