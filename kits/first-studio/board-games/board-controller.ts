export type PlayerType = 'human' | 'computer';

/** What screens and root ask of the game on the board. */
export interface BoardController {
  /** In the game's own order of sides. */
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

  /** Begins a game as it is set up; `newMatch` also clears what earlier games have left. */
  startGame(newMatch: boolean): void;
  update(milliseconds: number): void;
  render(): void;
  onResize(): void;
  /** Shows board and pieces as they are chosen now. */
  updateTheme(): void;
  /** Keeps the game in a slot; returns its name there. */
  saveGame(slot: number): string;
  /** Whether there was a game to load. */
  loadSave(slot: number): boolean;
  /** Whether a stored record is a whole game. */
  canLoad(record: string): boolean;
}
