import { ChoiceRow } from '../../../kits/first-studio/board-games/choice-row.ts';
import { PauseMenu } from '../../../kits/first-studio/board-games/pause-menu.ts';
import type { Desk } from './desk.ts';

/** By their pictures: the second player's pieces and panel look to the far side, or like all others. */
const VIEWS = { plaier1: 1, plaier2: 0 };

/** Pause and settings, with the offer of a draw and the second player's view. */
export const openPause = (desk: Desk, isFromMainMenu: boolean): PauseMenu =>
  desk.main.addChild(
    new PauseMenu(isFromMainMenu, {
      hasSaves: true,
      extras: [
        {
          image: 'flag',
          click(menu) {
            desk.main.paused = false;
            menu.leave();
            desk.offerDraw();
          },
        },
      ],
      choice(menu) {
        const values = Object.values(VIEWS);
        const choose = (i: number) => {
          desk.twoPlayersViewOption = values[i]!;
        };
        const chosen = values.indexOf(desk.twoPlayersViewOption);
        return new ChoiceRow(menu, Object.keys(VIEWS), chosen, choose, { hasLine: false });
      },
    }),
  );
