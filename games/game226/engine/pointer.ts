import type { Container } from 'pixi.js';
import { type PointerListener, presses, screenOpened, type Touch } from '../../../platform/pointers.ts';
import { type Button, buttonAt } from './button.ts';

/**
 * The finger or mouse that plays: the last one that came down. The game reads it in each step. Presses on buttons
 * aren't included.
 */
export class Pointer implements PointerListener {
  x = 0;
  y = 0;
  /** Whether the play area is pressed in this step. */
  isDown = false;
  /** Whether the system cancelled the last press. Then the player didn't release it on purpose. */
  lost = false;
  /** Set while the finger draws the cue back: another finger can't take over. */
  keeps = false;
  private finger: number | null = null;
  /** The last touch that came down. */
  private touch: Touch = { id: 0, x: 0, y: 0 };
  private held = false;
  /** Whether there is a press that no step has seen yet. It counts even if it was released at once. */
  private fresh = false;
  /** Whether another finger has just taken over. Then one step sees no press, which separates the two presses. */
  private gap = false;
  private button: Button | null = null;
  private hovered: Button | null = null;

  constructor(
    private readonly stage: Container,
    private readonly pressed: () => void,
    private readonly pointsAt: (button: boolean) => void,
  ) {}

  /** Call it at the start of each step. */
  step(): void {
    this.isDown = !this.gap && (this.held || this.fresh);
    if (!this.gap) this.fresh = false;
    this.gap = false;
  }

  /** Whether a press closes an open notice or panel. It can be anywhere on the play area. */
  get closes(): boolean {
    return this.isDown && presses(this.touch, null);
  }

  /** Call it when a panel or notice has opened or closed. Presses that are still held have no further effect. */
  spend(): void {
    screenOpened();
    this.held = this.fresh = this.isDown = false;
    if (this.button) this.button.down = false;
    this.button = null;
  }

  /** Cancels the press: it has no effect. */
  lose(): void {
    this.lost = this.held;
    this.spend();
  }

  press(touch: Touch): void {
    // A thumb that rests on the screen doesn't block other fingers.
    if (this.finger !== null && (this.keeps || this.button)) return;
    this.gap = this.finger !== null && this.isDown;
    this.held = false;
    this.finger = touch.id;
    this.touch = touch;
    this.moveTo(touch);
    this.lost = false;
    const button = buttonAt(this.stage, touch);
    this.button = button && presses(touch, button) ? button : null;
    if (this.button) {
      this.button.down = true;
      this.pressed();
    } else if (!button) this.held = this.fresh = true;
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

  private moveTo({ x, y }: Touch): void {
    this.x = x;
    this.y = y;
  }
}
