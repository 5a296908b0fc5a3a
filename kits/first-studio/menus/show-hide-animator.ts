import type { Container, Matrix } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { boxIn } from '../gfx/bounds.ts';
import type { Desk } from '../levels/desk.ts';
import { LevelsTextField } from '../levels/levels-text-field.ts';
import type { MovieClipExt } from '../levels/movie-clip-ext.ts';

const TIME = 0.2;
const FILL = { time: 0.4, clear: 0.001 };
const FAR = 2;
/** The window becomes opaque this many times faster than it reaches its size. */
const SOLID = 1.4;

/** A window made of elements of a level. It shrinks to its size while it appears, and grows while it disappears. */
export class ShowHideAnimator {
  /** Whether the window is visible, even if only partly during an animation. */
  isActive: boolean;
  isAnimating = false;
  /** Elements that cover the screen behind the window. */
  private readonly fills: readonly MovieClipExt[];
  private readonly places = new Map<MovieClipExt, Matrix>();
  private runs: Tween[] = [];
  private middle: { x: number; y: number };

  constructor(
    private readonly desk: Desk,
    readonly elements: readonly MovieClipExt[],
    private readonly center = true,
    hidden = false,
  ) {
    this.fills = elements.filter(({ name }) => name === 'fill');
    const boxes = elements.filter((element) => !this.fills.includes(element) && !isText(element)).map(boxOf);
    const between = (low: number[], high: number[]) => (Math.min(...low) + Math.max(...high)) / 2;
    this.middle = boxes.length
      ? {
          x: between(
            boxes.map(({ left }) => left),
            boxes.map(({ right }) => right),
          ),
          y: between(
            boxes.map(({ top }) => top),
            boxes.map(({ bottom }) => bottom),
          ),
        }
      : this.screenMiddle;
    for (const element of elements) {
      if (this.fills.includes(element)) continue;
      element.updateLocalTransform();
      this.places.set(element, element.localTransform.clone());
    }
    this.onResize();
    for (const element of elements) element.visible = !hidden;
    this.isActive = !hidden;
  }

  animateShow(shown?: () => void): void {
    this.isActive = true;
    screenOpened();
    for (const element of this.elements) element.visible = true;
    for (const fill of this.fills) {
      fill.alpha = FILL.clear;
      this.desk.tweens.to(fill, { alpha: 1 }, FILL.time);
    }
    this.animate(FAR, 1, (part) => Math.min(1, SOLID * part), shown);
  }

  animateHide(hidden?: () => void): void {
    for (const fill of this.fills) this.desk.tweens.to(fill, { alpha: FILL.clear }, TIME);
    this.animate(
      1,
      FAR,
      (part) => 1 - part,
      () => {
        for (const element of this.elements) element.visible = false;
        hidden?.();
        this.isActive = false;
      },
    );
  }

  /** Keeps the window in the middle and its backdrop over the whole screen. */
  onResize(): void {
    if (this.center && !this.isAnimating) {
      const { x, y } = this.screenMiddle;
      for (const place of this.places.values()) place.translate(x - this.middle.x, y - this.middle.y);
      this.middle = { x, y };
      this.place(1, 1);
    }
    for (const fill of this.fills) this.desk.layout.cover(fill);
  }

  destroy(): void {
    for (const run of this.runs.splice(0)) run.stop();
    this.places.clear();
  }

  private get screenMiddle(): { x: number; y: number } {
    const { left, right, top, bottom } = this.desk.seen;
    return { x: (left + right) / 2, y: (top + bottom) / 2 };
  }

  private animate(from: number, to: number, alphaAt: (part: number) => number, done?: () => void): void {
    const show = (part: number) => this.place(from + (to - from) * part, alphaAt(part));
    const end = () => {
      this.isAnimating = false;
      done?.();
      // The size of the screen may have changed during the animation.
      if (this.isActive) this.onResize();
    };
    for (const run of this.runs.splice(0)) run.stop();
    this.isAnimating = true;
    show(0);
    this.runs.push(this.desk.tweens.value(0, 1, TIME, show, { ease: quad.inOut, done: end }));
  }

  /** Scales the whole window. With a factor of 1, all elements are at their own places. */
  private place(factor: number, alpha: number): void {
    const { x, y } = this.center ? this.screenMiddle : { x: 0, y: 0 };
    for (const [element, place] of this.places) {
      element.setFromMatrix(place.clone().translate(-x, -y).scale(factor, factor).translate(x, y));
      element.alpha = alpha;
    }
  }
}

const boxOf = (element: Container) => boxIn(element, element.parent);
const isText = (element: MovieClipExt) =>
  element instanceof LevelsTextField || /txt.*edit|edit.*txt/.test(element.name);
