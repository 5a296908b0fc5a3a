import type { BgMove } from '../rules/backgammon/ai/bg/bg-move.ts';
import type { BgMoveList } from '../rules/backgammon/ai/bg/bg-move-list.ts';
import type { Game } from '../rules/backgammon/model/game.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import type { BoardView } from './board-view.ts';
import type { Chip } from './chip.ts';

/** Turns presses on the board into steps: first a checker, then where it goes. */
export class HumanMoves {
  selectedChip: Chip | null = null;

  constructor(
    private readonly view: BoardView,
    private readonly picked: () => void,
  ) {}

  clear(): void {
    this.selectedChip = null;
    this.view.resetLegalHighlights();
  }

  /** Answers a press, given the steps already played in this turn; returns the steps to play. */
  press(game: Game, stepsPlayed: number): Move[] {
    const { view } = this;
    const line = view.getLineIndexUnderMouse();
    const top = line >= 0 ? game.board.places[line]!.stones.last : null;
    const chip = this.selectedChip;
    const chains = chip && game.getMoveChains(game, chip.stone, stepsPlayed);
    this.clear();
    const steps = chains ? this.stepsTo(game, chains, line) : [];
    // A checker on the bar lies over the points beside it.
    if (steps.length === 0 && !this.select(game, top ? view.getChipByStone(top) : null, stepsPlayed))
      this.select(game, view.barChipUnderMouse(), stepsPlayed);
    return steps;
  }

  /** Tells whether the checker can go. */
  private select(game: Game, chip: Chip | null, stepsPlayed: number): boolean {
    const chains = chip && game.getMoveChains(game, chip.stone, stepsPlayed);
    if (!chains) return false;
    this.selectedChip = chip;
    this.view.showHiglightsForChip(chip, chains);
    this.picked();
    return true;
  }

  /** The way to the tray or point under the pointer. */
  private stepsTo(game: Game, chains: BgMoveList, line: number): Move[] {
    const all = [...chains];
    if (this.view.isUnderMouse(this.view.trayImage(game.currentPlayer.index))) {
      const bearsOff = (chain: BgMove) => chain.modelMoves().some((move) => move.isBearOff);
      const chain = all.find((c) => c.modelMove.isBearOff) ?? all.find(bearsOff);
      if (chain) return chain.modelMoves();
    }
    if (line < 0) return [];
    for (const chain of all) {
      const moves = chain.modelMoves();
      const end = moves.findIndex((move) => move.destIndex === line);
      if (end >= 0) return moves.slice(0, end + 1);
    }
    return [];
  }
}
