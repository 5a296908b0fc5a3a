import type { PlayerType } from '../board-games/board-controller.ts';
import { type Check, isBoolean, oneOf } from '../board-games/record-checks.ts';

/** Checks for the choices in a stored game, except the players. */
const CHECKS: Record<string, Check> = {
  inversedColors: isBoolean,
  twoPlayersViewOption: oneOf(0, 1),
  hideHints: isBoolean,
};

/** The players' choices for a game. */
export abstract class GameChoices {
  playersType: [PlayerType, PlayerType] = ['human', 'computer'];
  computerLevel = 1;
  inversedColors = false;
  /** 1: if two humans play, the second one sits at the far side of the device. */
  twoPlayersViewOption = 0;
  hideHints = false;
  curTheme = 1;
  curThemeChess = 1;

  abstract readonly levels: readonly number[];

  /** The choices that are stored with a game, in this order. The designs of board and pieces aren't stored. */
  protected get choices(): object {
    const { playersType, inversedColors, twoPlayersViewOption, hideHints, computerLevel } = this;
    return { playersType, inversedColors, twoPlayersViewOption, hideHints, computerLevel };
  }

  /**
   * Takes over the choices of a stored game. Missing or invalid ones are ignored, because the game can be played
   * without them.
   */
  protected choose(stored: Record<string, unknown>): void {
    Object.assign(this, { playersType: stored.playersType, inversedColors: false, hideHints: false });
    for (const [name, check] of Object.entries({ ...CHECKS, computerLevel: oneOf(...this.levels) }))
      if (check(stored[name])) Object.assign(this, { [name]: stored[name] });
  }
}
