import type { Container } from 'pixi.js';
import type { PointerListener, Touch } from '../../../platform/pointers.ts';
import { type Button, buttonAt } from './button.ts';

/** So many steps after a press has had its effect, and so near to it, another one was only its second tap. */
const SECOND_TAP = { steps: 20, near: 100 };

/**
 * The one finger or mouse that counts, as the game's steps see it: the last that came down. Buttons take their presses for
 * themselves.
 */
export class Pointer implements PointerListener {
  x = 0;
  y = 0;
  /** Pressed on the play area, in this step. */
  isDown = false;
  /** The system took the last press away: it was let go, but nobody meant that. */
  lost = false;
  /** What the finger does can't be handed over to another. */
  keeps = false;
  private finger: number | null = null;
  private held = false;
  /** Down, though no step has seen it yet: a quick tap counts too. */
  private fresh = false;
  /** Another finger has taken over: in between there is a step without a press. */
  private gap = false;
  private button: Button | null = null;
  private hovered: Button | null = null;
  /** The last press that had its effect: on a button, or on what a press closes wherever it lands. */
  private acted: { button: Button | null; x: number; y: number; steps: number } | null = null;

  constructor(
    private readonly stage: Container,
    private readonly pressed: () => void,
    private readonly pointsAt: (button: boolean) => void,
  ) {}

  /** At the start of each step. */
  step(): void {
    if (this.acted && ++this.acted.steps > SECOND_TAP.steps) this.acted = null;
    this.isDown = !this.gap && (this.held || this.fresh);
    if (!this.gap) this.fresh = false;
    this.gap = false;
  }

  /** The last press has had its effect: it counts no more. */
  spend(): void {
    this.note(null);
    this.held = this.fresh = this.isDown = false;
    if (this.button) this.button.down = false;
    this.button = null;
  }

  /** Takes the press away without its effect. */
  lose(): void {
    this.lost = this.held;
    this.spend();
  }

  press(touch: Touch): void {
    // A thumb that rests on the screen keeps nobody out.
    if (this.finger !== null && (this.keeps || this.button)) return;
    this.gap = this.finger !== null && this.isDown;
    this.held = false;
    this.finger = touch.id;
    this.moveTo(touch);
    this.lost = false;
    this.button = buttonAt(this.stage, touch);
    // It would hit what the first tap has brought up there. Who taps on means nothing by the next ones, either.
    if (this.acted && this.isSecondTap(this.acted)) {
      this.acted.steps = 0;
      this.button = null;
    } else if (this.button) {
      this.button.down = true;
      this.pressed();
    } else this.held = this.fresh = true;
  }

  move(touch: Touch): void {
    if (touch.id !== this.finger) return;
    this.moveTo(touch);
    if (this.button) this.button.down = buttonAt(this.stage, touch) === this.button;
  }

  release(touch: Touch, cancelled: boolean): void {
    if (touch.id !== this.finger) return;
    this.finger = null;
    this.moveTo(touch);
    this.held = false;
    this.lost = cancelled;
    const { button } = this;
    this.button = null;
    if (!button || button.destroyed) return;
    button.down = false;
    if (cancelled || !button.live || buttonAt(this.stage, touch) !== button) return;
    this.note(button);
    button.act();
  }

  hover(touch: Touch): void {
    this.moveTo(touch);
    const button = buttonAt(this.stage, touch);
    if (button === this.hovered) return;
    if (this.hovered) this.hovered.over = false;
    if (button) button.over = true;
    this.hovered = button;
    this.pointsAt(button !== null);
  }

  private note(button: Button | null): void {
    this.acted = { button, x: this.x, y: this.y, steps: 0 };
  }

  /** The same button may be pressed as fast as one likes. */
  private isSecondTap({ button, x, y }: { button: Button | null; x: number; y: number }): boolean {
    return (!button || button !== this.button) && Math.hypot(x - this.x, y - this.y) < SECOND_TAP.near;
  }

  private moveTo({ x, y }: Touch): void {
    this.x = x;
    this.y = y;
  }
}
