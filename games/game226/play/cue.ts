import type { Container, Sprite } from 'pixi.js';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Pictures } from '../engine/pictures.ts';
import { Maths, type Spot } from '../rules/maths.ts';
import { sprite } from '../screens/sprite.ts';
import { group } from '../screens/window.ts';
import { BALL } from './table-view.ts';

/** Where the cue's tip is before a shot, in pixels from the ball's middle. Negative numbers are behind the ball. */
const REST = -1.5 * BALL;
const MOST_SHADOW = 5;

/** The cue behind the cue ball, with its shadow. */
export class Cue {
  readonly view: Container;
  readonly cue: Sprite;
  readonly shadow: Sprite;
  private fade: Tween | null = null;

  constructor(
    pictures: Pictures,
    private readonly tweens: Tweens,
  ) {
    this.cue = sprite(pictures, 'cue', REST, 0, { x: 1, y: 0.5 });
    this.shadow = sprite(pictures, 'cueShadow', REST, 0, { x: 1, y: 8 / 53 });
    this.view = group(this.shadow, this.cue);
    this.view.visible = false;
  }

  /** Where the cue's tip is, in pixels from the ball's middle. Negative numbers are behind the ball. */
  get x(): number {
    return this.cue.x;
  }
  set x(x: number) {
    this.cue.x = this.shadow.x = x;
  }

  /** Moves the cue sideways from the ball's middle, for side spin. In pixels. */
  set aside(y: number) {
    this.cue.y = this.shadow.y = y;
  }

  /** The direction in which the cue points, in degrees. */
  get angle(): number {
    return this.view.angle;
  }
  set angle(angle: number) {
    this.view.angle = angle;
    const { x, y } = this.view;
    const off = -0.02 * y + Math.sin((angle * Math.PI) / 180) * 0.02 * x;
    this.shadow.angle = 3 + Math.max(-MOST_SHADOW, Math.min(MOST_SHADOW, off));
  }

  /** Draws the cue back by this many pixels. */
  pull(by: number): void {
    this.x = REST - by;
  }

  /** Places the cue behind the ball, ready to strike. */
  place({ x, y }: Spot): void {
    this.fade?.stop();
    this.view.position.set(x, y);
    Object.assign(this.view, { alpha: 1, visible: true });
    this.pull(0);
  }

  turnTo(angle: number, seconds: number): void {
    const from = this.angle;
    const way = Maths.angleDiff(Maths.wrapValue(angle), Maths.wrapValue(from));
    this.tweens.value(from, from + way, seconds, (value) => {
      this.angle = value;
    });
  }

  /** Moves the cue forward to `x` and fades it out `wait` seconds later. Then it calls `gone`. */
  strike(x: number, seconds: number, wait: number, gone: () => void): void {
    this.tweens.value(this.x, x, seconds, (value) => {
      this.x = value;
    });
    this.fade = this.tweens.to(this.view, { alpha: 0 }, 1, {
      delay: wait,
      done: () => {
        Object.assign(this.view, { alpha: 1, visible: false });
        gone();
      },
    });
  }

  /** Whether the cue's tip has reached the ball. */
  get touches(): boolean {
    return this.x >= -BALL;
  }
}
