import type { Container, Sprite } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { main, stage, ticker } from '../globals.ts';
import { listen, unlisten } from '../input/StagePointers.ts';
import { ON_MOUSE_DOWN, ON_MOUSE_UP } from '../settings.ts';
import { playSound } from '../sound.ts';

// biome-ignore lint/suspicious/noExplicitAny: each caller knows what value it registered
type Callback = (this: any, value?: any) => void;

interface Slot {
  callback: Callback;
  owner: unknown;
  value: unknown;
}

const PRESSED_SCALE = 0.9;

/** Base class of buttons and toggles: a picture that reacts to presses, with one listener for each event. */
export class Widget {
  protected readonly view: Container;
  private readonly slots = new Map<number, Slot>();
  private clickable = true;
  private muted = false;
  /** Id of the finger that presses the widget. Other fingers are ignored. */
  private finger: number | undefined;
  private pulse: Tween | undefined;
  private held: ((isDown: boolean) => void) | undefined;
  private size = 1;

  constructor(
    protected readonly image: Sprite,
    x: number,
    y: number,
    parent: Container = stage(),
    view: Container = image,
  ) {
    this.view = view;
    image.anchor.set(0.5);
    view.position.set(x, y);
    parent.addChild(view);
    const takesPresses = () => this.clickable;
    listen(view, {
      press: ({ id }) => {
        if (!this.clickable || this.finger !== undefined) return;
        this.finger = id;
        this.pressed();
      },
      release: ({ id }, cancelled) => {
        if (this.finger !== id) return;
        this.finger = undefined;
        this.released(cancelled);
      },
      get hand() {
        return takesPresses();
      },
    });
  }

  addEventListener(event: number, callback: Callback, owner?: unknown): void {
    this.addEventListenerWithParams(event, callback, owner, undefined);
  }

  /** `value` is the only argument of the callback. */
  addEventListenerWithParams(event: number, callback: Callback, owner: unknown, value: unknown): void {
    this.slots.set(event, { callback, owner, value });
  }

  unload(): void {
    this.clickable = false;
    unlisten(this.view);
    if (!this.view.destroyed) this.view.destroy({ children: true });
  }

  setPosition(x: number, y: number): void {
    this.view.position.set(x, y);
  }

  setX(x: number): void {
    this.view.x = x;
  }

  setY(y: number): void {
    this.view.y = y;
  }

  getX(): number {
    return this.view.x;
  }

  getY(): number {
    return this.view.y;
  }

  /** Shows the widget larger than its picture. */
  setSize(size: number): void {
    if (size === this.size) return;
    this.size = size;
    this.view.scale.set(size);
  }

  setVisible(visible: boolean): void {
    this.view.visible = visible;
  }

  getButtonImage(): Sprite {
    return this.image;
  }

  setMuted(muted: boolean): void {
    this.muted = muted;
  }

  /**
   * For a button that acts while it is held down, without a press sound. `held` gets true when the button is pressed.
   * It always gets false after that, even if the button is hidden or removed before the finger is lifted.
   */
  whileHeld(held: (isDown: boolean) => void): void {
    this.muted = true;
    this.held = held;
    this.view.once('destroyed', () => this.finger !== undefined && held(false));
  }

  setClickable(clickable: boolean): void {
    this.clickable = clickable;
  }

  disable(): void {
    this.setClickable(false);
  }

  block(blocked: boolean): void {
    this.setClickable(!blocked);
  }

  /** Pulses to attract attention, until the button is removed. */
  pulseAnimation(): void {
    if (this.pulse) return;
    const grow = (scale: number) => this.view.scale.set(scale * this.size);
    this.pulse = ticker().feedback.value(1, 1.08, 0.55, grow, { ease: quad.inOut, repeat: Infinity, reflect: true });
    this.view.once('destroyed', () => this.pulse?.stop());
  }

  /** Called before the listener for the release. */
  protected onRelease(): void {}

  private pressed(): void {
    this.pulse?.pause();
    // The animation of the last press may still be running.
    ticker().feedback.stop(this.view.scale);
    this.view.scale.set(PRESSED_SCALE * this.size);
    this.image.tint = 0xd8d8e4;
    const { pressSound } = main().options;
    if (pressSound && !this.muted) playSound(pressSound.name, pressSound.volume, false);
    this.held?.(true);
    this.tell(ON_MOUSE_DOWN);
  }

  private released(cancelled: boolean): void {
    this.held?.(false);
    this.image.tint = 0xffffff;
    ticker().feedback.to(this.view.scale, { x: this.size, y: this.size }, 0.12, {
      ease: quad.out,
      done: () => this.pulse?.resume(),
    });
    if (!this.clickable || !this.view.visible) return;
    // A lost touch only counts as a release if the button has already reacted to the press.
    if (cancelled && !this.slots.has(ON_MOUSE_DOWN)) return;
    this.onRelease();
    this.tell(ON_MOUSE_UP);
  }

  private tell(event: number): void {
    const slot = this.slots.get(event);
    if (!slot) return;
    if (slot.value === undefined) slot.callback.call(slot.owner);
    else slot.callback.call(slot.owner, slot.value);
  }
}
