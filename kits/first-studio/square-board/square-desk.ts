import type { Thinker } from '../../../platform/thinker.ts';
import { type Tween, Tweens } from '../../../platform/tweens.ts';
import type { BoardController } from '../board-games/board-controller.ts';
import type { BoardMain } from '../board-games/board-main.ts';
import { readSlot, saveToSlot } from '../board-games/dated-saves.ts';
import { arePlayers, type Check, readWhole } from '../board-games/record-checks.ts';
import { cellAt } from './cells.ts';
import type { Chess, Side } from './chess.ts';
import { GameChoices } from './game-choices.ts';
import type { IngameMenu } from './ingame-menu.ts';
import { Opponent } from './opponent.ts';
import { type BoardLook, SquareBoard } from './square-board.ts';

/** Seconds for which the board ignores presses: after the start of a game, and after each step of a move. */
const SETTLE = 0.4;
const STEP = 0.6;
/** Seconds until a moving piece has nearly arrived. */
const IMPACT = 0.1;

/**
 * Runs a game on a board of 8 × 8 cells: the player's presses, the moves of the computer, whose search runs in the
 * background, the animations, and saved games. `Question` and `Answer` are the types of the search.
 */
export abstract class SquareDesk<Question, Answer> extends GameChoices implements BoardController, BoardLook {
  /** The time at which the game began, in whole seconds. */
  startTime = 0;
  levelName = '';

  /** Whether a piece moves or the game is over. Then neither the player nor the computer can move. */
  isBusy = true;
  /** Runs until the current step of a move is finished. */
  curDelayActuator: Tween | null = null;
  selectedChess: Chess | null = null;
  /** The cell that was pressed last. −1 after an undo. */
  selectedCell = 0;
  readonly view: SquareBoard;
  /** Animations and delays on the board. They stop while the game is paused. */
  readonly tweens = new Tweens();
  ingameMenu!: IngameMenu;
  private isMDown = false;
  private shownLook = '';
  private readonly opponent: Opponent<Question, Answer>;

  constructor(
    readonly main: BoardMain,
    thinker: Pick<Thinker<Question, Answer>, 'ask' | 'drop'>,
    private readonly now: () => Date = () => new Date(),
  ) {
    super();
    this.opponent = new Opponent(thinker);
    this.view = new SquareBoard(main, this, this.tweens);
  }

  // The rules of each game.

  /** The side at the bottom of the board. */
  abstract readonly lowerSide: Side;
  /** The side to move. */
  abstract get mover(): Side;
  abstract pictureOf(type: number): number;
  /** The type of the piece on each cell, 0 for none. */
  protected abstract cells(): readonly number[];
  abstract sideOf(type: number): Side;
  /** The cells where the piece on `cell` can go. */
  protected abstract goalsOf(cell: number): readonly number[];
  protected abstract lastMove(): readonly [from: number, to: number] | null;
  /** The types of the pieces that a side has taken, in the order in which they are shown. */
  abstract takenBy(side: Side): readonly number[];
  abstract get canUndo(): boolean;
  abstract undo(): void;
  /** Sets up the first position and calls `begin`. */
  abstract newGame(): void;
  /** Plays a move with `step` if it is legal. Returns whether it was legal. */
  protected abstract tryMove(from: number, to: number): boolean;
  protected abstract question(): Question;
  protected abstract playAnswer(answer: Answer): void;
  /**
   * The properties of a stored game that describe the position, and a check for each. In the stored record they come
   * before the players' choices.
   */
  protected abstract position(): Record<string, unknown>;
  protected abstract readonly positionChecks: Record<string, Check>;
  /** Sets up a stored position and calls `begin`. */
  protected abstract restore(position: Record<string, unknown>): void;

  // Starting a game.

  startGame(): void {
    this.newGame();
  }

  /** Starts a game, whose position must already be set. */
  protected begin(): void {
    const { main, view } = this;
    this.levelName = this.hasComputer ? `LEVEL_${this.computerLevel}` : 'LEVEL_2PLAYERS';
    void main.sdk.trackScreen('SCREEN_LEVEL');
    void main.sdk.trackEvent('EVENT_LEVELSTART', { levelName: this.levelName });
    this.dropPending();
    view.updateTheme();
    this.ingameMenu.reset();
    this.updateChesses();
    this.startTime = this.seconds();
    this.isBusy = true;
    this.tweens.after(SETTLE, () => this.onNewGameReady());
  }

  onNewGameReady(): void {
    this.isBusy = false;
  }

  /** Ends all animations, delays and searches, because the position is about to change. */
  protected dropPending(): void {
    this.tweens.clear();
    this.curDelayActuator = null;
    this.isBusy = false;
    this.opponent.forget();
    this.view.aiThinkingMC.visible = false;
    this.deselect();
  }

  /** Makes pieces, marks and panels match the position. */
  updateChesses(): void {
    this.view.show(this.cells());
    this.view.markMove(this.lastMove());
    this.ingameMenu.onMoveEnd();
  }

  /** Whether the computer plays the side at the top. */
  get hasComputer(): boolean {
    return this.playersType[1 - this.lowerSide] === 'computer';
  }

  /** Whether a human is to move and the computer plays the other side, at the top or at the bottom. */
  protected get isHumanAgainstComputer(): boolean {
    return this.playersType[this.mover] === 'human' && this.playersType.includes('computer');
  }

  /** Whole seconds since the game began. Never negative, even if the device's clock was set back. */
  get duration(): number {
    return Math.max(0, this.seconds() - this.startTime);
  }

  private seconds(): number {
    return Math.floor(this.now().getTime() / 1000);
  }

  // Playing a turn.

  /** Runs one frame of the game. */
  update(milliseconds: number): void {
    this.tweens.advance(milliseconds / 1000);
    this.view.aiThinkingMC.update(milliseconds / 1000);
    const isDown = this.main.isGamePressed;
    const isPress = isDown && !this.isMDown;
    // Check for the release even while the board is busy. Otherwise the next press would look like the last one, still
    // held.
    if (!isDown) this.isMDown = false;
    if (this.isBusy) return;
    this.isMDown = isDown;
    if (this.playersType[this.mover] === 'computer') this.computerTurn();
    // Presses by a player who keeps tapping where a button was don't count.
    else if (isPress && this.main.presses(this)) this.click();
  }

  private computerTurn(): void {
    const answer = this.opponent.answerTo(this.question());
    this.view.aiThinkingMC.visible = answer === null;
    if (answer !== null) this.playAnswer(answer);
  }

  /** Handles a press on the board. */
  click(): void {
    const { main, view, selectedChess } = this;
    const cell = this.pressedCell(main.mouseX - view.x, main.mouseY - view.y);
    if (cell < 0) return;
    this.selectedCell = cell;
    const chess = view.chessAt(cell);
    const isOwn = chess !== null && this.sideOf(chess.type) === this.mover;
    if (isOwn && chess !== selectedChess) this.select(chess);
    else if (isOwn || (selectedChess && !this.tryMove(selectedChess.pos, cell))) this.deselect();
  }

  /** The cell that a press at this point of the board is meant for. −1 if there is none. */
  protected pressedCell(x: number, y: number): number {
    return cellAt(x, y);
  }

  get cellSelected(): boolean {
    return this.selectedChess !== null;
  }
  set cellSelected(isSelected: boolean) {
    if (!isSelected) this.deselect();
  }

  protected select(chess: Chess): void {
    this.selectedChess = chess;
    this.view.select(chess.pos, this.goalsOf(chess.pos));
  }

  protected deselect(): void {
    this.selectedChess = null;
    this.view.deselect();
  }

  /** Moves a piece to another cell. The board ignores presses until the move is finished. */
  protected step(from: number, to: number): void {
    this.deselect();
    this.view.glide(from, to, () => this.onAnimEnd());
    this.main.playSpriteSound('move');
    this.delayNewMove();
  }

  /** Plays the sound of a capture when the moving piece has nearly arrived. */
  protected soundTaking(): void {
    this.tweens.after(IMPACT, () => this.main.playSpriteSound('take'));
  }

  /** Called when a piece has arrived. */
  protected onAnimEnd(): void {
    this.updateChesses();
  }

  delayNewMove(): void {
    this.isBusy = true;
    this.curDelayActuator = this.tweens.after(STEP, () => this.afterNewMoveDelay());
  }

  afterNewMoveDelay(): void {
    this.curDelayActuator = null;
    this.isBusy = false;
  }

  // Stored games.

  saveGame(slot: number): string {
    void this.main.sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_SAVEGAME' });
    const record = JSON.stringify({ ...this.position(), ...this.choices, duration: this.duration });
    return saveToSlot(this.main.saves, slot, record, this.now());
  }

  loadSave(slot: number): boolean {
    void this.main.sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_LOADGAME' });
    const record = this.read(readSlot(this.main.saves, slot));
    if (!record) return false;
    this.choose(record);
    this.restore(record);
    const { duration } = record;
    // A negative duration can't be right and counts as 0.
    if (Number.isFinite(duration)) this.startTime -= Math.max(0, Math.floor(duration as number));
    return true;
  }

  canLoad(record: string): boolean {
    return this.read(record) !== null;
  }

  private read(text: string | null): Record<string, unknown> | null {
    return readWhole(text, { ...this.positionChecks, playersType: arePlayers });
  }

  // The board on the screen.

  updateTheme(): void {
    this.view.updateTheme();
  }

  onResize(): void {
    this.view.onResize();
  }

  render(): void {
    const { choices, curTheme, curThemeChess } = this;
    const look = JSON.stringify([choices, curTheme, curThemeChess]);
    if (look !== this.shownLook) this.showLook();
    this.shownLook = look;
    this.view.render();
  }

  /** Shows the players' new choices at once, even in the middle of a game. Scripts of the page can change them, too. */
  private showLook(): void {
    this.updateTheme();
    this.ingameMenu.reset();
    this.ingameMenu.onMoveEnd();
  }
}
