import type { BoardMain } from '../../../kits/first-studio/board-games/board-main.ts';
import { Menu } from '../../../kits/first-studio/menus/menu.ts';
import { linear } from '../../../platform/ease.ts';
import type { Desk } from './desk.ts';
import { BOARD } from './geometry.ts';
import { PipsPanel } from './pips-panel.ts';

/** The panels beside the board: who plays each side and how many pips remain, and the buttons for pause and undo. */
export class IngameMenu extends Menu {
  /** The panel of player 2, with the pause button. */
  private readonly upper: PipsPanel;
  /** The panel of player 1, with the undo button. */
  private readonly lower: PipsPanel;

  constructor(
    protected override readonly main: BoardMain,
    private readonly desk: Desk,
    private readonly isMobile: boolean,
  ) {
    super(main.batch);
    desk.ingameMenu = this;
    this.upper = this.addChild(new PipsPanel(main.batch, 'menu_1'));
    this.lower = this.addChild(new PipsPanel(main.batch, 'undo_1'));
    this.makeButton(this.upper.button, () => this.menuClick());
    this.makeButton(this.lower.button, () => this.undo());
    this.moveByResizeCallBack = () => this.onResize();
    this.setUpdateFuntion(() => this.update());
    this.reset();
  }

  /** Prepares the panels for a new game. */
  reset(): void {
    const [first, second] = this.desk.playersType;
    const isTwoHumans = first === second;
    this.upper.seat(second, isTwoHumans ? '2' : '');
    this.lower.seat(first, isTwoHumans ? '1' : '');
    this.upper.isToMove = this.lower.isToMove = true;
    this.onMoveEnd();
    this.update();
    this.onResize();
  }

  /** Updates the pips of both sides. */
  onMoveEnd(): void {
    const { game } = this.desk;
    this.upper.pips = game.calculatePip(game.board, game.player2);
    this.lower.pips = game.calculatePip(game.board, game.player1);
  }

  /** Marks the side to move. */
  updateHighlightPanel(blink = false): void {
    const { turn } = this.desk.game;
    this.upper.isToMove = turn === 2;
    this.lower.isToMove = turn === 1;
    if (!blink) return;
    const panel = turn === 2 ? this.upper : this.lower;
    panel.alpha = 1;
    this.main.tweens.to(panel, { alpha: 0.7 }, 0.3, { ease: linear, repeat: 5, reflect: true });
  }

  onResize(): void {
    const { upper, lower, desk } = this;
    upper.chipImage = desk.getChipImNameByPlayer(2);
    lower.chipImage = desk.getChipImNameByPlayer(1);
    const { x: left, y: top } = desk.view;
    const isLandscape = this.main.sWidth > this.main.sHeight;
    const { width, height } = upper.size;
    const above = isLandscape ? top + width / 2 : Math.max(top - height / 2, height / 2);
    const below = isLandscape ? top + BOARD.h - width / 2 - 10 : top + BOARD.h + height / 2 - 8;
    const x = isLandscape ? Math.max(left - height / 2 - 8, height / 2) : left + width / 2;
    upper.position.set(x, desk.inversedColors ? below : above);
    lower.position.set(x, desk.inversedColors ? above : below);
    const isTwoHumans = desk.playersType.every((player) => player === 'human');
    const facesFar = desk.twoPlayersViewOption === 1 && this.isMobile && isTwoHumans;
    upper.isUpper = !desk.inversedColors;
    lower.isUpper = desk.inversedColors;
    upper.turn(isLandscape ? 'upright' : facesFar ? 'far' : 'flat');
    lower.turn(isLandscape ? 'upright' : 'flat');
  }

  private update(): void {
    this.lower.button.visible = this.desk.isUndoAvailable();
  }

  // While the game is paused, another screen is opening or open, so these buttons do nothing.

  private undo(): void {
    if (!this.main.paused) this.desk.undo();
  }

  private menuClick(): void {
    if (!this.main.paused) this.main.openPause(false);
  }
}
