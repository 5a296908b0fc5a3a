export type PlayerType = 'human' | 'computer';

/** The game on the board, as the screens and the root object use it. */
export interface BoardController {
  /** The player of each side. Each game has its own order of sides. */
  playersType: [PlayerType, PlayerType];
  computerLevel: number;
  /** Whether the two sides have exchanged their colours. */
  inversedColors: boolean;
  hideHints: boolean;
  /** Designs of board and pieces, numbered from 1. */
  curTheme: number;
  curThemeChess: number;
  /** The name of the game in reports to the host. */
  readonly levelName: string;

  /** Starts a game with the current settings. `newMatch` also clears the results of earlier games. */
  startGame(newMatch: boolean): void;
  update(milliseconds: number): void;
  render(): void;
  onResize(): void;
  /** Shows board and pieces in the chosen design. */
  updateTheme(): void;
  /** Saves the game in a slot. Returns the name of the save. */
  saveGame(slot: number): string;
  /** Returns whether the slot contained a game. */
  loadSave(slot: number): boolean;
  /** Returns whether a stored record contains a whole game. */
  canLoad(record: string): boolean;
}
