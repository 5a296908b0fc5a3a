import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import type { DriftRacing } from '../world.ts';
import { openMenu } from './panel.ts';

const MIDDLE = [0.5, 0.5] as const;

export function initStartScreen(game: DriftRacing): void {
  const { pictures, studio } = game;
  studio.sdk.log(`audioType ${studio.audio.audioType}`);
  openMenu(game, {
    state: 'start',
    report: 'SCREEN_HOME',
    buttons: [
      ['playFromStart', pictures.button('playBut', MIDDLE, [0, 190], { noMove: false })],
      ['levelSelectFromStart', pictures.button('levelSelectBut', MIDDLE, [-150, 190])],
      ['carSelectFromStart', pictures.button('carSelectBut', MIDDLE, [150, 190])],
      ['moreGames', pictureButton(studio.assetLib.getData('moreGamesBut'), [0, 0], [135, 43], 0.3)],
      ['credits', pictures.button('infoBut', [1, 0], [-85, 30])],
    ],
    art: (panel) => panel.centred('titleLogo', 3, -10),
  });
}
