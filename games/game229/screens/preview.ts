import { writeFrom } from '../play/digits.ts';
import type { Archery } from '../world.ts';
import { backButton, open } from './menu.ts';
import type { ScreenPanel } from './panel.ts';

function art(panel: ScreenPanel): void {
  const { game, posY, middle } = panel;
  const { pictures, row } = game;
  const x = middle.x - posY;
  panel.mapBehind();
  pictures.centred('bluePanel', x, middle.y);
  pictures.centred('quiver', x, middle.y - 110);
  writeFrom(pictures, 'numbersRed', row.quiver, x + 1, middle.y - 132, 0.7);
  panel.goals();
  panel.levelNumber();
  panel.buttonLight();
}

/** Shows the goals of a level. */
export function initLevelPreview(game: Archery): void {
  game.setMapData();
  open(game, {
    state: 'levelPreview',
    report: 'SCREEN_LEVELINTRO',
    buttons: [
      ['backFromPreview', backButton(game)],
      ['nextFromPreview', game.pictures.button('nextBut', [0.5, 0.5], [140, 170], { noMove: false })],
    ],
    art,
  });
}
