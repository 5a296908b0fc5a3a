import type { PlayerType } from '../board-games/board-controller.ts';
import { arePlayers, type Check, isBoolean, oneOf } from '../board-games/record-checks.ts';

/** Of the choices that every stored game carries. */
const CHECKS: Record<string, Check> = {
  playersType: arePlayers,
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

  protected get choiceChecks(): Record<string, Check> {
    return { ...CHECKS, computerLevel: oneOf(...this.levels) };
  }

  protected choose(stored: Record<string, unknown>): void {
    for (const name of Object.keys(this.choices)) Object.assign(this, { [name]: stored[name] });
  }
}
