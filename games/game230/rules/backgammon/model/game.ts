import { UndoStack } from '../ai/undo-stack.ts';
import { Board, STONES_PER_PLAYER } from './board.ts';
import { GameLogic } from './logic/game-logic.ts';
import type { Move } from './logic/move.ts';
import type { Stone } from './places.ts';
import type { Player } from './player.ts';

/** One game in progress. */
export class Game extends GameLogic {
  board!: Board;
  /** 0 before the opening roll, then the index of the player to move. */
  turn: 0 | 1 | 2 = 0;
  /** 0: both players may double. 1 or 2: only this player may. 3: neither may. */
  doublingControl: 0 | 1 | 2 | 3 = 0;
  /** Value of the doubling cube. 0 means that nobody has doubled yet, and counts as 1. */
  doublingValue = 0;
  gameOver = false;
  winner: 0 | 1 | 2 = 0;
  undoStack!: UndoStack;

  constructor(
    readonly player1: Player,
    readonly player2: Player,
  ) {
    super();
    this.reset();
  }

  reset(): void {
    this.turn = 0;
    this.board = new Board(this.player1.color, this.player2.color);
    this.doublingControl = 0;
    this.doublingValue = 0;
    for (const { die1, die2 } of [this.player1, this.player2]) die1.isUsed = die2.isUsed = false;
    this.gameOver = false;
    this.winner = 0;
    this.undoStack = new UndoStack();
  }

  /** The player to move. Before the opening roll, it is player 2. */
  get currentPlayer(): Player {
    return this.turn === this.player1.index ? this.player1 : this.player2;
  }

  /** Plays a legal step. */
  play(move: Move | null): void {
    if (!move) return;
    const { board } = this;
    const from = (move.isEnter ? board.bar : move.sourcePlace!).stones;
    const lay = from.h.indexOf(move.stone);
    from.removeAt(lay);
    let blot: Stone | null = null;
    let to = (move.player.index === 1 ? board.endZone1 : board.endZone2).stones;
    if (!move.isBearOff) {
      to = board.places[move.destIndex]!.stones;
      if (to.length === 1 && to.last!.color !== move.stone.color) {
        blot = to.removeAt(0);
        board.bar.stones.add(blot);
      }
    }
    to.add(move.stone);
    move.die.isUsed = true;
    this.undoStack.push(move, from, to, blot, lay);
  }

  /** Takes back the newest step. */
  undo(): void {
    const { move, removedFrom, removedAt, addedTo, blot } = this.undoStack;
    if (!move) return;
    this.undoStack.pop();
    addedTo!.remove(move.stone);
    if (blot) {
      this.board.bar.stones.remove(blot);
      addedTo!.add(blot);
    }
    removedFrom!.insertAt(removedAt, move.stone);
    move.die.isUsed = false;
    this.gameOver = false;
    this.winner = 0;
  }

  gameOverCheck(): void {
    if (this.board.endZone1.stones.length === STONES_PER_PLAYER) this.winner = 1;
    else if (this.board.endZone2.stones.length === STONES_PER_PLAYER) this.winner = 2;
    else return;
    this.gameOver = true;
  }
}
