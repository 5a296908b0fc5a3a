import { CSelectPlayers as Choice } from '../../../kits/class-per-file-studio/football/CSelectPlayers.ts';
import { main } from '../../../kits/class-per-file-studio/globals.ts';
import { visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { decorate } from './decorate.ts';

/** A friendly match against the computer, or of two people on one device. */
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
