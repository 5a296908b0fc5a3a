import type { Container, Sprite } from 'pixi.js';
import { Confetti } from '../../../kits/first-studio/board-games/confetti.ts';
import { FullScreen } from '../../../kits/first-studio/board-games/full-screen.ts';
import { Plate } from '../../../kits/first-studio/board-games/plate.ts';
import { back } from '../../../platform/ease.ts';
import type { Desk } from './desk.ts';

const COLUMN = 150;
const FIGURES = { size: 60, color: 0x000000 };
const ROWS = { chips: 50, round: 115, match: 180, best: 250 };
const REPORT_AFTER = 2;
const SPRING = 0.35;
/** The sign before the best score stands below those of the other rows. */
const SIGN = { x: 58, y: 282, scale: 0.9 };
/** Under the winner's figures. */
const WINNER = { width: 112, height: 222, top: 30, corner: 28 };
/** A human who wins the match gets a cup, set down on the upper frame once the screen is there. */
const TROPHY = { foot: 48, after: 1.05 };
/** The winner's checker hops. */
const HOP = { height: 16, milliseconds: 620, growth: 1.25 };

/** What a game has brought: points of game and match for each colour, and against the computer the best score. */
export class FinishScreen extends FullScreen {
  private readonly content: Container = this.getSprite();
  private readonly plate: Sprite;
  private readonly isMatchOver: boolean;

  constructor(
    private readonly desk: Desk,
    winner: 1 | 2,
  ) {
    super();
    void this.main.sdk.trackScreen('SCREEN_LEVELRESULT');
    this.main.paused = true;
    this.isMatchOver = desk.numPoints.some((points) => points >= desk.winPoints);
    this.plate = this.getBimap('plashka_B', undefined, this.content);
    this.plate.scale.y = 1.1;
    const winnersChip = this.addColumns(winner);
    if (desk.playersType.includes('computer')) this.addBestScore(winner);
    this.content.position.set((this.sWidth - this.plate.width) / 2, (this.sHeight - this.plate.height) / 2);
    const hasHumanWon = desk.playersType[winner - 1] === 'human';
    this.celebrate(winnersChip, hasHumanWon);
    if (this.isMatchOver && hasHumanWon) this.addTrophy();
    this.slideIn(0.7);
    this.main.tweens.after(REPORT_AFTER, () => void this.report());
  }

  nextClick(): void {
    this.desk.newGame();
    this.slideOut(() => {
      this.main.paused = false;
    });
  }

  mainMenuClick(): void {
    this.main.openHome();
    this.slideOut();
  }

  /** The host may show an advert now; the way on opens when it is done, whatever it answers. */
  private async report(): Promise<void> {
    const { levelName, numPoints, winPoints } = this.desk;
    const { sdk } = this.main;
    if (numPoints[0] >= winPoints) await sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
    else await sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' });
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
    trophy.position.set(this.plate.width / 2, TROPHY.foot);
    this.springUp(trophy, TROPHY.after);
    this.main.tweens.after(TROPHY.after, () => this.main.playSpriteSound('move'));
  }

  /** It grows in a group of its own: a press changes the size of the picture itself. */
  private springUp(picture: Sprite, delay = 0): void {
    const group = this.getSprite(this.content);
    group.position.copyFrom(picture.position);
    group.scale.set(0);
    group.addChild(picture).position.set(0);
    this.main.tweens.to(group.scale, { x: 1, y: 1 }, SPRING, { delay, ease: back.out });
  }

  private celebrate(chip: Sprite, withConfetti: boolean): void {
    const confetti = withConfetti ? new Confetti(this.main.random, this.sWidth, this.sHeight) : null;
    if (confetti) this.addChildAt(confetti, this.getChildIndex(this.content));
    const rest = chip.y;
    let time = 0;
    this.setUpdateFuntion((milliseconds) => {
      time += milliseconds;
      chip.y = rest - HOP.height * Math.abs(Math.sin((Math.PI * time) / HOP.milliseconds));
      confetti?.update(milliseconds / 1000);
    });
  }

  /** Returns the checker above the winner's figures. */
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
      chip.scale.set(player === winner - 1 ? HOP.growth : 1);
      chip.position.set(middle - chip.width / 2, ROWS.chips + height - chip.height);
      this.addFigure(numPointsRound[player]!, middle, ROWS.round);
      this.addFigure(numPoints[player]!, middle, ROWS.match);
      return chip;
    });
    return chips[winnersColumn]!;
  }

  private addBestScore(winner: 1 | 2): void {
    const { desk } = this;
    if (desk.playersType[winner - 1] === 'human') desk.highscore = scoreOf(desk);
    const sign = this.getBimap('comp', undefined, this.content);
    sign.scale.set(SIGN.scale);
    sign.position.set(SIGN.x - sign.width / 2, SIGN.y - sign.height / 2);
    this.addFigure(desk.highscore, this.plate.width / 2, ROWS.best);
  }

  private addFigure(value: number, x: number, y: number): void {
    this.addTextField(FIGURES.size, FIGURES.color, x, y, this.content).text = String(value);
  }
}

/** The pips that the loser still had to go against those that were rolled; a won match counts by its level. */
export function scoreOf({ game, numMoves, numPoints, winPoints, playersType, computerLevel }: Desk): number {
  const left = game.calculatePip(game.board, game.player1) + game.calculatePip(game.board, game.player2);
  const rolled = numMoves[numPoints[0] >= winPoints ? 0 : 1];
  if (rolled === 0) return 0;
  const hasWonMatch = numPoints.some((points, i) => points >= winPoints && playersType[i] === 'human');
  return Math.trunc(((100000 * left) / rolled) * (hasWonMatch ? computerLevel : 1));
}
