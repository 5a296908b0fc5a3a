import { Difficulty } from '../model/enum1/difficulty.ts';
import type { Game } from '../model/game.ts';
import { farthestPlace } from '../model/logic/game-logic.ts';
import type { Chance } from '../model/player.ts';
import type { AgentLogic } from './agent-logic.ts';
import type { BgMove } from './bg/bg-move.ts';
import { BoardRep } from './rep/board/board-rep.ts';
import { MoveRepGenerator } from './rep/moves/move-rep-generator.ts';
import { MoveRepList } from './rep/moves/move-rep-list.ts';

/** The computer accepts every double while it has at most this many times the human's pips to go. */
const TAKE_LIMIT = 1.12;

/** The computer opponent of one game. */
export class Agent {
  private readonly candidates = new MoveRepList();
  private readonly generator: MoveRepGenerator;

  constructor(
    private readonly game: Game,
    private readonly logic: AgentLogic,
    private readonly chance: Chance = Math.random,
  ) {
    this.generator = new MoveRepGenerator(game);
  }

  /** Lists and rates all chains that the player to move can play, best first. */
  viewBoard(): void {
    for (const _ of this.viewBoardInSlices());
  }

  /**
   * Like `viewBoard`, in short slices of work, so that a slow device can draw frames in between. Between two slices,
   * the position of the game is unchanged.
   */
  *viewBoardInSlices(): Generator<void> {
    const current = BoardRep.boardToNumberPattern(this.game);
    yield* this.generator.generateInSlices(this.candidates);
    yield* this.logic.gradeInSlices(this.candidates, current);
    this.candidates.sort();
  }

  /** Returns the candidate that the computer plays at this level. */
  getMoveChain(level: Difficulty): BgMove {
    return this.candidates.getAt(pick(level, this.candidates.count)).move;
  }

  cleanUp(): void {
    this.candidates.clear();
    this.generator.reset();
  }

  /** Whether the computer offers a double on its turn. */
  shouldProposeDouble(level: Difficulty): boolean {
    if (level === Difficulty.Easy) return false;
    const { game } = this;
    const self = game.turn;
    game.turn = self === 1 ? 2 : 1;
    const pattern = BoardRep.boardToNumberPattern(game);
    game.turn = self;
    // By the evaluation alone, the computer would offer doubles in lost positions, too.
    const offers = this.logic.shouldProposeDouble(pattern) && this.pipsOfMover() < this.pipsOfOther();
    const hesitation = level === Difficulty.Medium ? 0.5 : level === Difficulty.Hard ? 0.25 : 0;
    const hesitates = hesitation > 0 && this.chance() < hesitation;
    return offers && !hesitates;
  }

  /** Whether the computer accepts a double that the human offers on their turn. */
  shouldAcceptDouble(): boolean {
    // The evaluation doesn't know who is ahead. Without this rule, a human who is losing could win by offering a
    // double.
    if (this.pipsOfOther() <= this.pipsOfMover() * TAKE_LIMIT) return true;
    return hasContact(this.game) && this.logic.shouldAcceptDouble(BoardRep.boardToNumberPattern(this.game));
  }

  private pipsOfMover(): number {
    return this.game.calculatePip(this.game.board, this.game.currentPlayer);
  }

  private pipsOfOther(): number {
    const { game } = this;
    return game.calculatePip(game.board, game.currentPlayer === game.player1 ? game.player2 : game.player1);
  }
}

/** Index of the candidate that a level plays, in a list of `n` candidates, best first. */
function pick(level: Difficulty, n: number): number {
  if (level === Difficulty.Hard) return n > 6 ? 2 : n === 6 ? 1 : 0;
  if (level === Difficulty.Medium) return n > 3 ? Math.ceil(n / 2) : 0;
  return level === Difficulty.Easy ? n - 1 : 0;
}

/** Whether the sides can still hit each other. */
function hasContact({ board, player1, player2 }: Game): boolean {
  const first = farthestPlace(board, player1);
  const last = farthestPlace(board, player2);
  return board.bar.stones.length > 0 || (first !== null && last !== null && first.index < last.index);
}
