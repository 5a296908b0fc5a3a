import { ChoiceRow } from '../../../kits/first-studio/board-games/choice-row.ts';
import type { PauseMenu, PausePlan } from '../../../kits/first-studio/board-games/pause-menu.ts';
import type { Desk } from './desk.ts';

/** The buttons for the second player's pieces and panel, by their pictures: 1 is upside down, 0 is like all others. */
const VIEWS = { plaier1: 1, plaier2: 0 };

export function offerDraw(desk: Desk, menu: PauseMenu): void {
  desk.main.paused = false;
  menu.leave();
  desk.offerDraw();
}

function chooseView(desk: Desk, menu: PauseMenu): ChoiceRow<number> {
  const chosen = (view: number) => {
    desk.twoPlayersViewOption = view;
  };
  return new ChoiceRow(menu, VIEWS, desk.twoPlayersViewOption, chosen, { hasLine: false });
}

/** The buttons that chess adds to the pause menu and to the settings. */
export const pauseOf = (desk: Desk): PausePlan => ({
  extras: [{ image: 'flag', click: (menu) => offerDraw(desk, menu) }],
  choice: (menu) => chooseView(desk, menu),
});
