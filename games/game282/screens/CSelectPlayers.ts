import { CSelectPlayers as Choice } from '../../../kits/class-per-file-studio/football/CSelectPlayers.ts';
import { main } from '../../../kits/class-per-file-studio/globals.ts';
import { visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { decorate } from './decorate.ts';

/** Asks whether a friendly match is against the computer, or between two players on one device. */
export class CSelectPlayers extends Choice {
  constructor() {
    super({
      decorate: (layer) => decorate(layer, texts.TEXT_SELECT_PLAYERS_MENU, [460, 240, 1000, 150]),
      choose(twoPlayers) {
        visit.s_b2Players = twoPlayers;
        main().gotoGame();
      },
    });
  }
}
