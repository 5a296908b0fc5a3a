import type { LocalSaves } from '../../../kits/first-studio/app/local-saves.ts';
import type { PlayerType } from '../../../kits/first-studio/board-games/board-controller.ts';

const HIGHSCORE = 'highscore';

/** What the players have chosen for a match, and how it stands. */
export abstract class MatchState {
  playersType: [PlayerType, PlayerType] = ['human', 'computer'];
  computerLevel = 2;
  /** This many points win the match. */
  winPoints = 5;
  /** The doubling cube is in play. */
  x2IsOn = false;
  hideHints = false;
  inversedColors = false;
  /** 1: on a phone the second of two players reads the panel from the far side. */
  twoPlayersViewOption = 1;
  curTheme = 1;
  curThemeChess = 1;

  numPoints: [number, number] = [0, 0];
  /** Points of the game that has just ended. */
  numPointsRound: [number, number] = [0, 0];
  /** Games of the match before this one. */
  curRound = 0;
  /** Pips that each player has rolled in this game. */
  numMoves: [number, number] = [0, 0];
  gameFinished = false;

  constructor(private readonly stored: LocalSaves) {
    // The record names a best score from the first start on.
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

  /** The picture of a player's checkers. */
  getChipImNameByPlayer(player: 1 | 2): string {
    const isWhite = (player === 1) !== this.inversedColors;
    return `chip_${isWhite ? 'white' : 'black'}_${this.curThemeChess}`;
  }

  /** A further game of the match begins, or with `newMatch` the first of a new one. */
  protected startRound(newMatch: boolean): void {
    if (newMatch) this.numPoints = [0, 0];
    this.curRound = newMatch ? 0 : this.curRound + 1;
    this.numPointsRound = [0, 0];
    this.numMoves = [0, 0];
    this.gameFinished = false;
  }
}
