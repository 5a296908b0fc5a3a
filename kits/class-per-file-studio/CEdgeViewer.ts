/*
 * Keeps one bar on the stage from construction until `unload` destroys it; moves shift it by
 * relative steps.
 */
import { Graphics } from 'pixi.js';
import type { EdgeViewer } from './geometry/CEdge.ts';
import { main, stage } from './globals.ts';

/** Draws a visible edge as a bar above everything else on the stage. */
export class CEdgeViewer implements EdgeViewer {
  private readonly shape = new Graphics();

  constructor(x1: number, y1: number, x2: number, y2: number, iLength: number, iHeight: number) {
    const [x, y] = x1 > x2 || y1 > y2 ? [x2, y2] : [x1, y1];
    const [width, height] = y1 === y2 ? [iLength, iHeight] : [iHeight, iLength];
    this.shape.rect(x, y, width, height).fill(main().options.edgeFill ?? '#fff');
    // Centres a horizontal bar on its edge: with y 100 and `iHeight` 10, it covers 95 to 105.
    this.shape.y = -iHeight / 2;
    stage().addChild(this.shape);
  }

  moveX(dx: number): void {
    this.shape.x += dx;
  }

  moveY(dy: number): void {
    this.shape.y += dy;
  }

  unload(): void {
    this.shape.destroy();
  }
}
