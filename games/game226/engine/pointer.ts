import type { Container } from 'pixi.js';
import { type PointerListener, presses, screenOpened, type Touch } from '../../../platform/pointers.ts';
import { type Button, buttonAt } from './button.ts';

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
  /** The last one that came down. */
  private touch: Touch = { id: 0, x: 0, y: 0 };
  private held = false;
  /** Down, though no step has seen it yet: a quick tap counts too. */
  private fresh = false;
  /** Another finger has taken over: in between there is a step without a press. */
  private gap = false;
  private button: Button | null = null;
  private hovered: Button | null = null;

  constructor(
    private readonly stage: Container,
    private readonly pressed: () => void,
    private readonly pointsAt: (button: boolean) => void,
  ) {}

  /** At the start of each step. */
  step(): void {
    this.isDown = !this.gap && (this.held || this.fresh);
    if (!this.gap) this.fresh = false;
    this.gap = false;
  }

  /** The press closes what closes wherever it lands. */
  get closes(): boolean {
    return this.isDown && presses(this.touch, null);
  }

  /** Something has opened or closed: what is down now counts no more. */
  spend(): void {
    screenOpened();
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
