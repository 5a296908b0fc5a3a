export type PlayerType = 'human' | 'computer';

/** What screens and root ask of the game on the board. */
export interface BoardController {
  /** Of the first and the second player. */
  playersType: [PlayerType, PlayerType];
  computerLevel: number;
  /** The colours are exchanged. */
  inversedColors: boolean;
  hideHints: boolean;
  /** Looks of board and pieces, from 1. */
  curTheme: number;
  curThemeChess: number;
  /** Under this name the host hears of the game. */
  readonly levelName: string;

  /** `newMatch` also clears what earlier games have left. */
  newGame(newMatch?: boolean): void;
  update(milliseconds: number): void;
  render(): void;
  onResize(): void;
  updateTheme(): void;
  /** Returns the name under which the game is kept. */
  saveGame(slot: number): string;
  /** Whether there was a game to load. */
  loadSave(slot: number): boolean;
}
