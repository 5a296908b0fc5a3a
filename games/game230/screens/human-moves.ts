import type { BgMove } from '../rules/backgammon/ai/bg/bg-move.ts';
import type { BgMoveList } from '../rules/backgammon/ai/bg/bg-move-list.ts';
import type { Game } from '../rules/backgammon/model/game.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import type { BoardView } from './board-view.ts';
import type { Chip } from './chip.ts';

/** Turns the player's presses into steps: the first press selects a checker, and the second its destination. */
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

  /** Handles a press and returns the steps to play. `stepsPlayed` counts the steps already played in this turn. */
  press(game: Game, stepsPlayed: number): Move[] {
    const { view } = this;
    const line = view.getLineIndexUnderMouse();
    const top = line >= 0 ? game.board.places[line]!.stones.last : null;
    const chip = this.selectedChip;
    const chains = chip && game.getMoveChains(game, chip.stone, stepsPlayed);
    this.clear();
    const steps = chains ? this.stepsTo(game, chains, line) : [];
    // Checkers on the bar also cover parts of the points beside it.
    if (steps.length === 0 && !this.select(game, top ? view.getChipByStone(top) : null, stepsPlayed))
      this.select(game, view.barChipUnderMouse(), stepsPlayed);
    return steps;
  }

  /** Selects the checker if it can move, and returns whether it can. */
  private select(game: Game, chip: Chip | null, stepsPlayed: number): boolean {
    const chains = chip && game.getMoveChains(game, chip.stone, stepsPlayed);
    if (!chains) return false;
    this.selectedChip = chip;
    this.view.showHiglightsForChip(chip, chains);
    this.picked();
    return true;
  }

  /** The steps to the tray or point under the pointer. Empty if the checker can't get there. */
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
