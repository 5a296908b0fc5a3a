import type { Move } from '../rules/backgammon/model/logic/move.ts';
import type { BoardView } from './board-view.ts';
import type { Chip } from './chip.ts';

/** So long a player may think before light helps. */
const HESITATION = 800;
const BREATH = 1500;
const GROWTH = 0.06;

/** Shows what to press, without a word: the button for the dice breathes, and checkers that can go begin to glow. */
export class Prompts {
  private waited = 0;
  private isInviting = false;

  constructor(
    private readonly view: BoardView,
    private readonly possibleMoves: () => Move[],
  ) {}

  /** The player has acted, or has nothing to do. */
  reset(): void {
    if (this.waited === 0) return;
    this.waited = 0;
    this.view.rollBtn.scaleX = this.view.rollBtn.scaleY = 1;
    if (this.isInviting) this.view.lights.invite([]);
    this.isInviting = false;
  }

  /** One more frame in which a player could press something. */
  wait(milliseconds: number): void {
    const { rollBtn, lights } = this.view;
    this.waited += milliseconds;
    if (rollBtn.visible) {
      rollBtn.scaleX = rollBtn.scaleY = 1 + GROWTH * breathAt(this.waited);
    } else if (this.waited > HESITATION && !lights.hasSelection) {
      if (!this.isInviting) lights.invite(this.movableChips());
      this.isInviting = true;
      lights.invitation = breathAt(this.waited - HESITATION);
    }
  }

  private movableChips(): Chip[] {
    const stones = new Set(this.possibleMoves().map((move) => move.stone));
    return this.view.chips.filter((chip) => stones.has(chip.stone));
  }
}

/** From 0 to 1 and back. */
const breathAt = (time: number): number => (1 - Math.cos((2 * Math.PI * time) / BREATH)) / 2;
