import type { Check } from '../../../kits/first-studio/board-games/record-checks.ts';
import type { Chess, Side } from '../../../kits/first-studio/square-board/chess.ts';
import { PodiumScreen } from '../../../kits/first-studio/square-board/podium-screen.ts';
import { SquareDesk } from '../../../kits/first-studio/square-board/square-desk.ts';
import { quad } from '../../../platform/ease.ts';
import { type Question, questionOf } from '../rules/computer.ts';
import { p4_check_check } from '../rules/engine/attacks.ts';
import { P4_KING } from '../rules/engine/board.ts';
import { Engine } from '../rules/engine/engine.ts';
import {
  P4_MOVE_FLAG_CAPTURE,
  P4_MOVE_FLAG_CASTLE_KING,
  P4_MOVE_FLAG_CASTLE_QUEEN,
  P4_MOVE_FLAG_CHECK,
  P4_MOVE_FLAG_MATE,
} from '../rules/engine/flags.ts';
import { isStuck } from '../rules/engine/play.ts';
import type { Found } from '../rules/engine/search.ts';
import type { EnState } from '../rules/engine/state.ts';
import { type GameRecord, isPosition, replay } from '../rules/record.ts';
import { DrawOffers } from './draw-offers.ts';
import { fall, hop, shake } from './kings.ts';
import { chessNamesMap, chessNamesMapInversed, DARK_KING, LIGHT_KING } from './piece-pictures.ts';
import { stateIndexes, stateIndexesInv } from './squares.ts';

/** Seconds until a moving piece has arrived. */
const ARRIVAL = 0.5;
/** Seconds in which a piece moves back after an undo. */
const WAY_BACK = 0.3;
/** Seconds for which the players see the last position. */
const LAST_LOOK = 1;

/** The board controller of chess. */
export class Desk extends SquareDesk<Question, Found> {
  static current: Desk;

  readonly levels = [0, 1, 2, 3, 4, 5, 6];
  readonly lowerSide = 0;
  override twoPlayersViewOption = 1;
  readonly chessEngine = new Engine();
  state: EnState = this.chessEngine.p4_new_game();

  readonly draws = new DrawOffers(this);

  /** Whether the game has ended. The board then ignores presses until the next game or an undo. */
  private isOver = false;

  constructor(...services: ConstructorParameters<typeof SquareDesk<Question, Found>>) {
    super(...services);
    Desk.current = this;
  }

  // The pieces on the board.

  get mover(): Side {
    return this.state.to_play;
  }

  /** The board's picture is mirrored if the colours are exchanged. */
  get isMirrored(): boolean {
    return this.inversedColors;
  }

  pictureOf(code: number): number {
    return (this.inversedColors ? chessNamesMapInversed : chessNamesMap)[code]!;
  }

  isUpsideDown(code: number): boolean {
    return this.twoPlayersViewOption !== 0 && code % 2 === 1 && !this.hasComputer;
  }

  takenBy(side: Side): readonly number[] {
    return this.state.taken[side];
  }

  protected cells(): readonly number[] {
    return stateIndexes.map((square) => this.state.board[square]!);
  }

  sideOf(code: number): Side {
    return (code % 2) as Side;
  }

  protected goalsOf(cell: number): readonly number[] {
    const goals = this.chessEngine.getLegalMoves(this.state, stateIndexes[cell]!) ?? [];
    return goals.map((square) => stateIndexesInv[square]!);
  }

  /** The moves that led to this position. */
  get history(): EnState['history'] {
    return this.state.history;
  }

  protected lastMove(): readonly [from: number, to: number] | null {
    const last = this.history[this.history.length - 1];
    return last ? [stateIndexesInv[last[0]]!, stateIndexesInv[last[1]]!] : null;
  }

  /** Also turns a fallen king upright again. */
  override updateChesses(): void {
    for (const chess of this.view.chesses) chess.rotation = 0;
    super.updateChesses();
  }

  protected override onAnimEnd(): void {
    super.onAnimEnd();
    if (p4_check_check(this.state, this.mover)) (this.isOver ? fall : hop)(this.king, this.tweens);
    else if (this.isOver) shake(this.king, this.tweens);
  }

  /** If the piece can't move because of a check, the king hops to show the reason. */
  protected override select(chess: Chess): void {
    super.select(chess);
    if (this.goalsOf(chess.pos).length === 0 && p4_check_check(this.state, this.mover)) hop(this.king, this.tweens);
  }

  /** The king of the side to move. */
  private get king(): Chess {
    return this.view.chesses.find(({ isActive, type }) => isActive && type === (P4_KING | this.mover))!;
  }

  // Games.

  newGame(state = this.chessEngine.p4_new_game(this.inversedColors)): void {
    this.state = state;
    this.draws.curDrawAiAskWait = 0;
    this.begin();
    // The game may have been saved after its last move.
    if (isStuck(state)) this.endAfterLook(p4_check_check(state, state.to_play));
  }

  override onNewGameReady(): void {
    this.isBusy = this.isOver;
  }

  protected override dropPending(): void {
    super.dropPending();
    this.isOver = false;
  }

  override afterNewMoveDelay(): void {
    super.afterNewMoveDelay();
    this.isBusy = this.isOver;
  }

  protected question(): Question {
    return questionOf(this.state, this.computerLevel);
  }

  protected playAnswer([from, to]: Found): void {
    this.makeMove(from, to);
  }

  /** Makes the computer play for the side to move, at once. */
  computerMove(): void {
    this.playAnswer(this.state.findmove(this.computerLevel));
  }

  protected tryMove(from: number, to: number): boolean {
    return this.makeMove(stateIndexes[from]!, stateIndexes[to]!);
  }

  /** Plays a move between two squares of the engine. Returns false if the move is illegal. */
  makeMove(from: number, to: number): boolean {
    const { ok, flags } = this.state.move(from, to);
    if (!ok) return false;
    this.step(stateIndexesInv[from]!, stateIndexesInv[to]!);
    if (flags & P4_MOVE_FLAG_CASTLE_KING) this.bringRook(from + 3, from + 1);
    if (flags & P4_MOVE_FLAG_CASTLE_QUEEN) this.bringRook(from - 4, from - 1);
    if (flags & P4_MOVE_FLAG_CAPTURE) this.soundTaking();
    if (flags & P4_MOVE_FLAG_MATE) this.endAfterLook((flags & P4_MOVE_FLAG_CHECK) !== 0);
    else if (this.playersType[this.mover] === 'computer' && this.draws.isDue())
      this.tweens.after(ARRIVAL, () => this.draws.ask('comp'));
    return true;
  }

  /** Moves the rook together with the castling king. */
  private bringRook(from: number, to: number): void {
    this.view.chessAt(stateIndexesInv[from]!)?.glideTo(stateIndexesInv[to]!, () => {});
  }

  // Undo.

  get canUndo(): boolean {
    return this.history.length > 0 && !this.hideHints;
  }

  /** Against the computer, undo returns to the human's turn. */
  undo(): void {
    this.undoMoves(this.isHumanAgainstComputer ? 2 : 1);
  }

  /** Goes back by this many plies. A negative number −n returns to ply n. */
  undoMoves(plies: number): void {
    const { state } = this;
    const before = state.history;
    this.dropPending();
    state.jump_to_moveno(plies < 0 ? -plies : state.moveno - plies);
    this.updateChesses();
    for (const [from, to] of before.slice(state.history.length)) this.glideBack(from, to);
  }

  /** Animates a move that was taken back: the piece glides from `to` to `from`. */
  private glideBack(from: number, to: number): void {
    const { view, tweens } = this;
    const chess = view.chessAt(stateIndexesInv[from]!);
    if (!chess) return;
    Object.assign(chess, view.getPosition(stateIndexesInv[to]!));
    tweens.to(chess, view.getPosition(chess.pos), WAY_BACK, { ease: quad.out });
  }

  // The end.

  /**
   * Shows the result after a moment, when no legal move is left. With check the side to move has lost, otherwise it is
   * a draw.
   */
  private endAfterLook(isMate: boolean): void {
    this.isOver = true;
    this.isBusy = true;
    const whiteShownWon = isMate && (this.mover !== 0) !== this.inversedColors;
    this.tweens.after(LAST_LOOK, () => this.showFinishScreen(whiteShownWon, !isMate));
  }

  /** `whiteShownWon`: whether the side whose pieces look white has won. */
  showFinishScreen(whiteShownWon: boolean, isDraw = false): void {
    this.dropPending();
    if (this.view.movingChess) this.updateChesses();
    this.isOver = true;
    this.isBusy = true;
    const hasLowerWon = !isDraw && whiteShownWon !== this.inversedColors;
    const piece = (king: number) => `set${this.curThemeChess}_${king}`;
    this.main.addChild(
      new PodiumScreen({
        pieces: [piece(LIGHT_KING), piece(DARK_KING)],
        winner: isDraw ? null : whiteShownWon ? 0 : 1,
        outcome: isDraw ? 'draw' : hasLowerWon ? 'won' : 'dead',
        hasHumanWon: !isDraw && (hasLowerWon || !this.hasComputer),
        seconds: this.duration,
      }),
    );
  }

  endInDraw(): void {
    this.showFinishScreen(false, true);
  }

  /** The side to move offers a draw, unless the game is already decided. */
  offerDraw(): void {
    if (!this.isOver) this.draws.offer();
  }

  // Stored games.

  protected readonly positionChecks: Record<string, Check> = {
    beginning: isPosition,
    history: Array.isArray,
  };

  protected position(): Record<string, unknown> {
    const { beginning, history, moveno } = this.state;
    return { beginning, history, moveno };
  }

  protected restore(record: Record<string, unknown>): void {
    this.newGame(replay(record as unknown as GameRecord));
  }
}
