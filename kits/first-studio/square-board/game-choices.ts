import type { PlayerType } from '../board-games/board-controller.ts';
import { type Check, isBoolean, oneOf } from '../board-games/record-checks.ts';

/** Of the choices that a stored game carries beside its players. */
const CHECKS: Record<string, Check> = {
  inversedColors: isBoolean,
  twoPlayersViewOption: oneOf(0, 1),
  hideHints: isBoolean,
};

/** What the players have chosen for a game. */
export abstract class GameChoices {
  playersType: [PlayerType, PlayerType] = ['human', 'computer'];
  computerLevel = 1;
  inversedColors = false;
  /** 1: between two humans the second one sits at the far side. */
  twoPlayersViewOption = 0;
  hideHints = false;
  curTheme = 1;
  curThemeChess = 1;

  abstract readonly levels: readonly number[];

  /** As a stored game holds them, in their order. The looks aren't among them. */
  protected get choices(): object {
    const { playersType, inversedColors, twoPlayersViewOption, hideHints, computerLevel } = this;
    return { playersType, inversedColors, twoPlayersViewOption, hideHints, computerLevel };
  }

  /** Takes over what a stored game tells. A choice that it lacks, or that can't be, is none to lose the game for. */
  protected choose(stored: Record<string, unknown>): void {
    Object.assign(this, { playersType: stored.playersType, inversedColors: false, hideHints: false });
    for (const [name, check] of Object.entries({ ...CHECKS, computerLevel: oneOf(...this.levels) }))
      if (check(stored[name])) Object.assign(this, { [name]: stored[name] });
  }
}
