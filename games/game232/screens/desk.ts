import type { Check } from '../../../kits/first-studio/board-games/record-checks.ts';
import type { Chess, Side } from '../../../kits/first-studio/square-board/chess.ts';
import { PodiumScreen } from '../../../kits/first-studio/square-board/podium-screen.ts';
import { SquareDesk } from '../../../kits/first-studio/square-board/square-desk.ts';
import { atOnce } from '../../../platform/thinker.ts';
import { Checkers } from '../rules/checkers.ts';
import { type Question, think } from '../rules/computer.ts';
import { PAWN, PLAYER1, QUEEN } from '../rules/game.ts';
import type { Move } from '../rules/move.ts';
import { entryAfter, firstEntry, type HistoryEntry, isHistory, isPosition, isQuiet } from '../rules/record.ts';
import { hop, shake, vanish } from './motions.ts';
import { pressedCell, stateIndexes } from './squares.ts';

/** Numbers of the pieces' pictures. */
const MAN = { black: 1, white: 2 };
const KING = { black: 11, white: 12 };
const MEN = 12;
/** Opacity of the marks on cells where a chain of jumps doesn't end. A press there doesn't play the chain. */
const PALE = 0.45;
/** Height of the free space below a man in his picture. The podium screen needs it to place him. */
const FOOT = 12;

/** The board controller of draughts. Player 1 is at the top. */
export class Desk extends SquareDesk<Question, number> {
  static current: Desk;

  readonly levels = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
  readonly lowerSide = 1;
  game = new Checkers();
  /** All positions since the start, the current one last. Empty until the first game. */
  history: HistoryEntry[] = [];
  /** The game is a draw after this many moves without a capture or a new king. */
  maxNumMovesNoKills = 40;
  /** In a move of several jumps, the jump that is shown next. */
  curMove: Move | null = null;

  constructor(...services: ConstructorParameters<typeof SquareDesk<Question, number>>) {
    super(...services);
    Desk.current = this;
  }

  // The pieces on the board.

  get mover(): Side {
    return this.game.turn === PLAYER1 ? 0 : 1;
  }

  pictureOf(type: number): number {
    const colour = type > 0 === this.inversedColors ? 'white' : 'black';
    return (Math.abs(type) === QUEEN ? KING : MAN)[colour];
  }

  /** Taken kings are shown as men. */
  takenBy(side: Side): readonly number[] {
    const other = 1 - side;
    const man = other === 0 ? PAWN : -PAWN;
    return Array.from({ length: MEN - this.game.pieceCount[other]! }, () => man);
  }

  protected cells(): readonly number[] {
    return stateIndexes.map((cell) => this.game.pieces[cell]!);
  }

  sideOf(type: number): Side {
    return type > 0 ? 0 : 1;
  }

  protected lastMove(): readonly [from: number, to: number] | null {
    const move = this.history[this.history.length - 1]?.move;
    return move ? [stateIndexes[move.i1]!, stateIndexes[move.i2]!] : null;
  }

  // Moves.

  protected override readonly pressedCell = pressedCell;

  /** The cells where the steps of the piece's moves end. */
  protected goalsOf(cell: number): readonly number[] {
    return this.movesFrom(cell).flatMap((move) => {
      const goals: number[] = [];
      for (let step: Move | null = move; step; step = step.nextMove) goals.push(stateIndexes[step.getDestIndex()]!);
      return goals;
    });
  }

  /** Plays the piece's move at once if it has only one. */
  protected override select(chess: Chess): void {
    const moves = this.movesFrom(chess.pos);
    if (moves.length === 1) {
      this.makeMove1(moves[0]!);
      return;
    }
    if (moves.length === 0) {
      this.deselect();
      if (this.hideHints) shake(chess, this.view, this.tweens);
      else this.showMovable();
      return;
    }
    super.select(chess);
    const ends = moves.map((move) => stateIndexes[move.getFullDestIndex()]!);
    this.view.legalMovesHighlights.forEach((light, cell) => {
      light.alpha = ends.includes(cell) ? 1 : PALE;
    });
  }

  protected tryMove(from: number, to: number): boolean {
    return this.makeMove(stateIndexes[from]!, stateIndexes[to]!);
  }

  /** Plays a move between two cells of the rules. If there are several, it plays the last one in the list. */
  makeMove(from: number, to: number): boolean {
    const moves = this.game.getMovements();
    const ways = moves.filter((move) => move.getSourceIndex() === from && move.getFullDestIndex() === to);
    const move = ways[ways.length - 1];
    if (move) this.makeMove1(move);
    return move !== undefined;
  }

  makeMove1(move: Move): void {
    this.curMove = move;
    this.showStep();
    this.game.makeMove(move);
    this.history.push(entryAfter(this.game, move));
  }

  protected question(): Question {
    return { game: this.game.toString(), level: this.computerLevel };
  }

  protected playAnswer(answer: number): void {
    const move = this.game.getMovements()[answer];
    if (move) this.makeMove1(move);
  }

  /** Makes the computer play for the side to move, at once. */
  computerMove(): void {
    this.playAnswer(atOnce(think(this.question())));
  }

  /** Taken pieces disappear and new kings appear when the whole move is over. */
  protected override onAnimEnd(): void {
    if (this.curMove) return;
    const cells = this.cells();
    const taken = this.view.chesses.filter((chess) => chess.isActive && cells[chess.pos] === 0);
    const pieces = taken.map(({ type, pos }) => ({ type, pos }));
    super.onAnimEnd();
    vanish(pieces, this.view, this.tweens);
  }

  override afterNewMoveDelay(): void {
    super.afterNewMoveDelay();
    if (!this.endIfDecided() && this.curMove) this.showStep();
  }

  private movesFrom(cell: number): Move[] {
    return this.game.getMovements().filter((move) => move.getSourceIndex() === stateIndexes[cell]);
  }

  private showStep(): void {
    const step = this.curMove!;
    this.curMove = step.nextMove;
    this.step(stateIndexes[step.getSourceIndex()]!, stateIndexes[step.getDestIndex()]!);
    if (step.getPriority() > 0) this.soundTaking();
  }

  /** Answers a press on a piece that can't move: all pieces that can move hop. */
  private showMovable(): void {
    const cells = new Set(this.game.getMovements().map((move) => stateIndexes[move.getSourceIndex()]!));
    for (const cell of cells) hop(this.view.chessAt(cell)!, this.view, this.tweens);
  }

  // Games.

  newGame(position?: Checkers): void {
    if (position) this.game = position;
    else {
      this.game.newGame();
      // White always begins, whichever side plays it.
      if (this.inversedColors) this.game.toggleTurn();
      this.history = [firstEntry(this.game)];
    }
    this.begin();
  }

  /** A game that was saved during its last move is already decided. */
  override onNewGameReady(): void {
    super.onNewGameReady();
    this.endIfDecided();
  }

  protected override dropPending(): void {
    super.dropPending();
    this.curMove = null;
  }

  get canUndo(): boolean {
    return this.history.length > 1 && !this.hideHints;
  }

  /** Against the computer, undo returns to the human's turn. */
  undo(): void {
    const isAfterAnswer = this.isHumanAgainstComputer && !this.curDelayActuator;
    this.undoMoves(isAfterAnswer ? 3 : 2);
  }

  /** Takes back the last `count` − 1 moves. A move that is still being shown is taken back first, and not counted. */
  undoMoves(count: number): void {
    const { history } = this;
    if (history.length === 0) return;
    if (this.curDelayActuator && history.length > 1) history.pop();
    this.dropPending();
    history.splice(Math.max(1, history.length - count + 1));
    this.game = new Checkers();
    this.game.initFromStateStr(history[history.length - 1]!.game);
    this.selectedCell = -1;
    this.updateChesses();
  }

  // The end.

  /**
   * Ends the game if it is decided. A side without a legal move has lost, even if the game would otherwise be a draw.
   */
  private endIfDecided(): boolean {
    const { game, history, maxNumMovesNoKills } = this;
    if (history.length === 0) return false;
    const isOver = game.isOver();
    const isDraw = !isOver && isQuiet(history, maxNumMovesNoKills);
    if (isOver || isDraw) this.showFinishScreen(game.getWinner() === PLAYER1, isDraw);
    return isOver || isDraw;
  }

  showFinishScreen(player1Won = false, isDraw = false): void {
    this.dropPending();
    this.updateChesses();
    this.isBusy = true;
    const blackWon = player1Won !== this.inversedColors;
    const hasLowerWon = !isDraw && !player1Won;
    this.main.addChild(
      new PodiumScreen({
        pieces: [`set${this.curThemeChess}_${MAN.black}`, `set${this.curThemeChess}_${MAN.white}`],
        foot: FOOT,
        winner: isDraw ? null : blackWon ? 0 : 1,
        outcome: isDraw ? 'draw' : hasLowerWon ? 'won' : 'dead',
        hasHumanWon: !isDraw && (hasLowerWon || !this.hasComputer),
        seconds: this.duration,
      }),
    );
  }

  // Stored games.

  protected readonly positionChecks: Record<string, Check> = { game: isPosition };

  protected position(): Record<string, unknown> {
    return { game: this.game.toString(), history: this.history };
  }

  protected restore({ game, history }: Record<string, unknown>): void {
    const position = new Checkers();
    position.initFromStateStr(game as string);
    // Without a valid history the game can still be loaded, but earlier moves can't be undone.
    this.history = isHistory(history) ? history : [firstEntry(position)];
    this.newGame(position);
  }
}
