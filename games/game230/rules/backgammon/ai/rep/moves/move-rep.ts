import type { Game } from '../../../model/game.ts';
import type { BgMove } from '../../bg/bg-move.ts';
import { Pool } from '../../pool.ts';
import { BoardRep } from '../board/board-rep.ts';

/** A candidate: a chain with the position that it leads to, and the score of this position. */
export class MoveRep extends BoardRep {
  private static readonly reps = new Pool(() => new MoveRep());

  move!: BgMove;
  score = 0;

  static override getInstance(game: Game, move?: BgMove): MoveRep {
    const rep = MoveRep.reps.take();
    rep.watch(game);
    rep.move = move!;
    rep.score = 0;
    return rep;
  }

  static override disposeInstance(rep: MoveRep): void {
    MoveRep.reps.giveBack(rep);
  }

  protected override readPattern(): number[] {
    const { game } = this;
    const { die1, die2 } = game.currentPlayer;
    const used1 = die1.isUsed;
    const used2 = die2.isUsed;
    const moves = this.move.modelMoves();
    for (const move of moves) game.play(move);
    const pattern = BoardRep.boardToNumberPattern(game);
    for (const _ of moves) game.undo();
    die1.isUsed = used1;
    die2.isUsed = used2;
    return pattern;
  }
}
