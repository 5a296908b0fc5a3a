import { Graphics } from 'pixi.js';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';

const FOLDER = 'ProgressBar';
const LEAST = 0.09;
/**
 * Degrees per second of the minute hand. The hour hand is twelve times slower. The time is over when the hour hand has
 * gone round once.
 */
const SPEED = 80;
const HOURS = 12;

interface Elements {
  getElementByNameInFolder(name: string, folder: string): MovieClipExt | null;
}

/** A bar that grows while the player holds the finger down. The clock next to it fills from below as time passes. */
export class ClockedBar {
  progress = LEAST;
  private turned = 0;
  private readonly fill: Cut;
  private readonly clock: Cut;
  private readonly minutes: MovieClipExt;
  private readonly hours: MovieClipExt;

  constructor(
    level: Elements,
    private readonly gain: number,
    private readonly loss: number,
  ) {
    const part = (name: string) => {
      const element = level.getElementByNameInFolder(name, FOLDER);
      if (!element) throw new Error(`the progress bar has no "${name}"`);
      return element;
    };
    this.fill = new Cut(part('FillLine'));
    this.clock = new Cut(part('HeartFill'));
    this.minutes = part('minutes');
    this.hours = part('hours');
  }

  get isTimeOver(): boolean {
    return this.turned >= 360;
  }

  reset(): void {
    this.progress = LEAST;
    this.turned = 0;
    this.show();
  }

  /** Returns true when the bar is full. */
  update(milliseconds: number, grows: boolean): boolean {
    const percent = grows ? this.gain : -this.loss;
    this.progress = Math.max(LEAST, Math.min(1, this.progress + (percent * milliseconds) / 100_000));
    this.turned += (SPEED * milliseconds) / 1000 / HOURS;
    this.show();
    return this.progress === 1;
  }

  destroy(): void {
    this.fill.destroy();
    this.clock.destroy();
  }

  private show(): void {
    this.minutes.angle = this.turned * HOURS;
    this.hours.angle = this.turned;
    this.fill.showWidth(this.progress);
    this.clock.showHeight(Math.max(0.01, Math.min(1, this.turned / 359)));
  }
}

/** Shows a part of an element's picture. */
class Cut {
  private readonly mask = new Graphics();
  private readonly box: { x: number; y: number; width: number; height: number };

  constructor(private readonly element: MovieClipExt) {
    this.box = element.getLocalBounds().rectangle.clone();
    element.mask = element.addChild(this.mask);
  }

  /** Shows this share of the picture, which slides in from the left. */
  showWidth(share: number): void {
    const { width } = this.box;
    this.element.framesList[0]!.x = (share - 1) * width;
    this.let(0, 1);
  }

  /** Shows this share of the picture, from the bottom up. */
  showHeight(share: number): void {
    this.let(1 - share, share);
  }

  destroy(): void {
    this.element.mask = null;
    this.mask.destroy();
  }

  private let(from: number, share: number): void {
    const { x, y, width, height } = this.box;
    this.mask
      .clear()
      .rect(x, y + height * from, width, height * share)
      .fill(0xffffff);
  }
}
