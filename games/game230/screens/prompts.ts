import { back } from '../../../platform/ease.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import type { BoardView } from './board-view.ts';
import type { Point } from './geometry.ts';

/** Milliseconds that a player may hesitate before checkers light up. */
const HESITATION = 800;
/** Milliseconds of one pulse. */
const BREATH = 1500;
/** The button for the dice pulses once in this many milliseconds. */
const REST = 3 * BREATH;
/** After this many pulses the checkers' light stays constant, so that the board needn't be redrawn. */
const BREATHS = 2.5;
const GROWTH = 0.06;
/** A button springs up from the scale `from` in `time` milliseconds. */
const SPRING = { from: 0.5, time: 240 };

/** Shows the player what to press. The button for the dice pulses, and checkers that can move begin to glow. */
export class Prompts {
  private waited = 0;
  private isInviting = false;

  constructor(
    private readonly view: BoardView,
    private readonly possibleMoves: () => Move[],
  ) {}

  /** Hides all hints, and begins to wait again. */
  reset(): void {
    this.waited = 0;
    this.view.rollBtn.alpha = this.view.x2Btn.alpha = 0;
    if (this.isInviting) this.view.lights.invite([]);
    this.isInviting = false;
  }

  /** Shows the hints at once, because the player has pressed in vain. */
  remind(): void {
    this.waited = HESITATION + BREATH / 4;
  }

  /** Call it in each frame in which the player could press something. */
  wait(milliseconds: number): void {
    const { rollBtn, x2Btn, lights } = this.view;
    this.waited += milliseconds;
    if (rollBtn.visible) {
      const part = Math.min(1, this.waited / SPRING.time);
      const size = SPRING.from + (1 - SPRING.from) * back.out(part);
      rollBtn.alpha = x2Btn.alpha = Math.min(1, part * 3);
      x2Btn.scaleX = x2Btn.scaleY = size;
      rollBtn.scaleX = rollBtn.scaleY = size + GROWTH * breathAt(Math.min(this.waited % REST, BREATH));
    } else if (this.waited > HESITATION && !lights.hasSelection) {
      if (!this.isInviting) lights.invite(this.movable());
      this.isInviting = true;
      lights.invitation = breathAt(Math.min(this.waited - HESITATION, BREATHS * BREATH));
    }
  }

  /** Positions of the checkers that can move. */
  private movable(): Point[] {
    const stones = new Set(this.possibleMoves().map((move) => move.stone));
    return [...stones].map((stone) => this.view.getPosition(stone));
  }
}

/** Strength of a pulse after this many milliseconds: from 0 to 1 and back. */
const breathAt = (time: number): number => (1 - Math.cos((2 * Math.PI * time) / BREATH)) / 2;
