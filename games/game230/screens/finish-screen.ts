import type { Container, Sprite } from 'pixi.js';
import { Plate } from '../../../kits/first-studio/board-games/plate.ts';
import { type Outcome, ResultScreen } from '../../../kits/first-studio/board-games/result-screen.ts';
import type { Desk } from './desk.ts';

const COLUMN = 150;
const FIGURES = { size: 60, color: 0x000000 };
const ROWS = { chips: 50, round: 115, match: 180, best: 250 };
/** The star beside the best score. The signs of the rows above it are part of the window's picture. */
const SIGN = { x: 58, y: 282, scale: 0.85 };
/** The plate behind the winner's numbers. */
const WINNER = { width: 112, height: 214, top: 38, corner: 28 };
/** The cup for a human who wins the match. It appears on the window's upper edge after `after` seconds. */
const TROPHY = { foot: -40, after: 1.05, scale: 0.85 };
/** With the cup, the window is this much lower. */
const TROPHY_ROOM = 70;
/** Y of the word on the window's upper edge, such as "YOU WIN!". */
const WORD_TOP = -58;
const WINNERS_GROWTH = 1.25;

/**
 * The result of a game: each colour's points in this game and in the match. Against the computer, it also shows the
 * best score.
 */
export class FinishScreen extends ResultScreen {
  private readonly content: Container = this.getSprite();
  private readonly plate: Sprite;
  private readonly isMatchOver: boolean;

  constructor(
    private readonly desk: Desk,
    winner: 1 | 2,
  ) {
    super();
    this.isMatchOver = desk.numPoints.some((points) => points >= desk.winPoints);
    this.plate = this.getBimap('plashka_B', undefined, this.content);
    this.plate.scale.y = 1.1;
    const winnersChip = this.addColumns(winner);
    if (desk.playersType.includes('computer')) this.addBestScore(winner);
    const hasHumanWon = desk.playersType[winner - 1] === 'human';
    const hasTrophy = this.isMatchOver && hasHumanWon;
    const top = (this.sHeight - this.plate.height) / 2 + (hasTrophy ? TROPHY_ROOM : 0);
    this.content.position.set((this.sWidth - this.plate.width) / 2, top);
    this.celebrate(winnersChip, this.content, hasHumanWon);
    if (hasTrophy) this.addTrophy();
    const said = !desk.playersType.includes('computer') ? 'winner' : hasHumanWon ? 'youWin' : 'youLose';
    const word = this.getBimap(said, undefined, this.content);
    word.position.set((this.plate.width - word.width) / 2, WORD_TOP);
    this.slideIn(0.7);
  }

  nextClick(): void {
    this.desk.newGame();
    this.slideOut(() => {
      this.main.paused = false;
    });
  }

  protected override get outcome(): Outcome {
    return this.desk.numPoints[0] >= this.desk.winPoints ? 'won' : 'dead';
  }

  protected override openWayOn(): void {
    const button = this.isMatchOver
      ? this.getBimap('home_copy', () => this.mainMenuClick(), this.content)
      : this.getBimap('play', () => this.nextClick(), this.content);
    button.anchor.set(0.5);
    button.position.set(this.plate.width / 2, this.plate.height - 40 - button.height / 2);
    this.springUp(button);
  }

  private addTrophy(): void {
    const trophy = this.getBimap('trophy', undefined, this.content);
    trophy.anchor.set(0.5, 1);
    trophy.scale.set(TROPHY.scale);
    trophy.position.set(this.plate.width / 2, TROPHY.foot);
    this.springUp(trophy, TROPHY.after);
    this.main.tweens.after(TROPHY.after, () => this.main.playSpriteSound('move'));
  }

  /** Returns the checker above the winner's numbers. */
  private addColumns(winner: 1 | 2): Sprite {
    const { numPoints, numPointsRound, inversedColors, curThemeChess } = this.desk;
    const left = this.plate.width / 2 - COLUMN;
    const winnersColumn = (winner === 1) === inversedColors ? 1 : 0;
    const field = new Plate(this.getBitmapData('InformPlashka'), WINNER.corner).resize(WINNER.width, WINNER.height);
    field.position.set(left + COLUMN * (winnersColumn + 0.5) - WINNER.width / 2, WINNER.top);
    this.content.addChild(field);
    const chips = ['white', 'black'].map((colour, i) => {
      const player = inversedColors ? 1 - i : i;
      const middle = left + COLUMN * (i + 0.5);
      const chip = this.getBimap(`chip_${colour}_${curThemeChess}`, undefined, this.content);
      const { height } = chip;
      chip.scale.set(player === winner - 1 ? WINNERS_GROWTH : 1);
      chip.position.set(middle - chip.width / 2, ROWS.chips + height - chip.height);
      this.addFigure(numPointsRound[player]!, middle, ROWS.round);
      this.addFigure(numPoints[player]!, middle, ROWS.match);
      return chip;
    });
    return chips[winnersColumn]!;
  }

  private addBestScore(winner: 1 | 2): void {
    const { desk } = this;
    // Only victories count: after a defeat, `scoreOf` would give more points the worse it was.
    if (desk.playersType[winner - 1] === 'human') desk.highscore = scoreOf(desk);
    const sign = this.getBimap('best', undefined, this.content);
    sign.scale.set(SIGN.scale);
    sign.position.set(SIGN.x - sign.width / 2, SIGN.y - sign.height / 2);
    this.addFigure(desk.highscore, this.plate.width / 2, ROWS.best);
  }

  private addFigure(value: number, x: number, y: number): void {
    this.addText(FIGURES.size, FIGURES.color, x, y, this.content).text = String(value);
  }
}

/**
 * The score: the loser's remaining pips, divided by the rolled pips. A human who has won the match gets it multiplied
 * by the level.
 */
function scoreOf({ game, numMoves, numPoints, winPoints, playersType, computerLevel }: Desk): number {
  const left = game.calculatePip(game.board, game.player1) + game.calculatePip(game.board, game.player2);
  const rolled = numMoves[numPoints[0] >= winPoints ? 0 : 1];
  if (rolled === 0) return 0;
  const hasWonMatch = numPoints.some((points, i) => points >= winPoints && playersType[i] === 'human');
  return Math.trunc(((100000 * left) / rolled) * (hasWonMatch ? computerLevel : 1));
}
