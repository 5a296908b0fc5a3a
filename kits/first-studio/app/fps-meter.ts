/*
 * Keeps a smoothed frame rate and draws it as digits on a small canvas, which is the sprite's
 * texture. `update` needs the duration of each frame, but redraws at most every 200 milliseconds.
 */
import { Sprite, Texture } from 'pixi.js';
import type { NumericFont } from '../gfx/numeric-font.ts';

const SIZE = { w: 50, h: 20 };
const REDRAW = 200;

/** Shows how many frames are drawn per second. */
export class FPSMeter extends Sprite {
  currentFPS = 0;
  private readonly context: CanvasRenderingContext2D;
  private shownFPS = 0;
  private left = 0;

  constructor(
    private readonly numericFont: NumericFont,
    x = 10,
    y = 10,
  ) {
    const canvas = document.createElement('canvas');
    canvas.width = SIZE.w;
    canvas.height = SIZE.h;
    super(Texture.from(canvas, true));
    this.context = canvas.getContext('2d')!;
    this.position.set(x, y);
  }

  update(milliseconds: number): void {
    // Skip frames that took no time, because their rate would be infinite.
    if (milliseconds <= 0) return;
    // The new frame counts for a quarter: starting at 0, frames of 20 ms give 13, then 22.
    this.currentFPS = Math.round((1000 / milliseconds + 3 * this.currentFPS) / 4);
    this.left -= milliseconds;
    if (this.left > 0) return;
    this.left = REDRAW;
    if (this.currentFPS === this.shownFPS || !this.visible) return;
    this.shownFPS = this.currentFPS;
    this.context.clearRect(0, 0, SIZE.w, SIZE.h);
    this.numericFont.drawTo(this.context, String(this.currentFPS), SIZE.w / 2, 0, true);
    // Pixi uploads the canvas again only when it is told that the pixels have changed.
    this.texture.source.update();
  }
}
