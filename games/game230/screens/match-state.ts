import type { LocalSaves } from '../../../kits/first-studio/app/local-saves.ts';
import type { PlayerType } from '../../../kits/first-studio/board-games/board-controller.ts';

const HIGHSCORE = 'highscore';

/** The settings and the score of a match. */
export abstract class MatchState {
  playersType: [PlayerType, PlayerType] = ['human', 'computer'];
  computerLevel = 2;
  /** Points that a player needs to win the match. */
  winPoints = 5;
  /** Whether the match is played with the doubling cube. */
  x2IsOn = false;
  hideHints = false;
  inversedColors = false;
  /** If 1, the panel of the second human faces the far side on phones. */
  twoPlayersViewOption = 1;
  curTheme = 1;
  curThemeChess = 1;

  numPoints: [number, number] = [0, 0];
  /** Points of the game that has just ended. */
  numPointsRound: [number, number] = [0, 0];
  /** Number of games in this match before the current one. */
  curRound = 0;
  /** Pips that each player has rolled in this game. */
  numMoves: [number, number] = [0, 0];
  gameFinished = false;

  constructor(private readonly stored: LocalSaves) {
    // On the first start, this stores a best score of 0.
    stored.setVar(HIGHSCORE, this.highscore);
  }

  get levelName(): string {
    return this.playersType[1] === 'computer' ? `LEVEL_${this.computerLevel}` : 'LEVEL_2PLAYERS';
  }

  /** The best score so far. A lower one doesn't replace it. */
  get highscore(): number {
    const best = Number(this.stored.getVar(HIGHSCORE));
    return Number.isFinite(best) ? best : 0;
  }
  set highscore(score: number) {
    if (score >= this.highscore) this.stored.setVar(HIGHSCORE, score);
  }

  /** Name of the picture of a player's checkers. */
  getChipImNameByPlayer(player: 1 | 2): string {
    const isWhite = (player === 1) !== this.inversedColors;
    return `chip_${isWhite ? 'white' : 'black'}_${this.curThemeChess}`;
  }

  /** Starts the next game of the match or, with `newMatch`, the first game of a new match. */
  protected startRound(newMatch: boolean): void {
    if (newMatch) this.numPoints = [0, 0];
    this.curRound = newMatch ? 0 : this.curRound + 1;
    this.numPointsRound = [0, 0];
    this.numMoves = [0, 0];
    this.gameFinished = false;
  }
}
