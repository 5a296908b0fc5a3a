import { CSelectPlayers as Choice } from '../../../kits/class-per-file-studio/football/CSelectPlayers.ts';
import { main } from '../../../kits/class-per-file-studio/globals.ts';
import { settings, visit } from '../globals.ts';
import { chooseTwoPlayers } from '../rules/settings.ts';
import { texts } from '../texts.ts';
import { decorate } from './decorate.ts';

/** Asks whether one player plays against the computer, or two players share the device. */
export class CSelectPlayers extends Choice {
  constructor() {
    super({
      decorate: (layer) => decorate(layer, texts.TEXT_SELECT_PLAYERS_MENU, 72, 400),
      choose(twoPlayers) {
        visit.s_b2Players = twoPlayers;
        if (!twoPlayers) {
          main().gotoLevelMenu();
          return;
        }
        chooseTwoPlayers(settings);
        main().gotoGame();
      },
    });
  }
}
