import { clamp } from '../../platform/numbers.ts';
import type { Picture } from './frames.ts';
import type { HitData } from './hit-area.ts';

interface Point {
  x: number;
  y: number;
}

/** Canvas pixels that a finger may stray up or down, and the map may have moved, in a tap. */
const TAP = 10;

/**
 * A map larger than the screen, dragged by its one touch area. The view glides after the finger. On a canvas that is
 * larger than the map, the map grows.
 */
export class MapView {
  /** The map's point in the corner of the canvas: where the view is heading, and where it is. */
  mapPosX = 0;
  mapPosY = 0;
  mapPosRealX = 0;
  mapPosRealY = 0;
  /** Canvas pixels for one of the map, as of the last time that it was centred. */
  mapScale: number;
  /** A press on the map is in progress. */
  mapTouchFirst = false;
  /** The press: in pixels of the whole map, and on the canvas. */
  mapStartX = 0;
  mapStartY = 0;
  mapDragX = 0;
  mapDragY = 0;
  private hasStrayed = false;
  /** What lay under the finger at the press has been seen to move. */
  private hasMoved = false;

  constructor(
    private readonly canvas: { readonly width: number; readonly height: number },
    /** Size of the map's picture. */
    private readonly size: { readonly width: number; readonly height: number },
  ) {
    this.mapScale = this.fittingScale;
  }

  /** Shows a point in the middle at once, as near as the map's edges allow. */
  centreOn({ x, y }: Point): void {
    const { canvas, fittingScale: mapScale } = this;
    this.mapScale = mapScale;
    this.aim(x - canvas.width / mapScale / 2, y - canvas.height / mapScale / 2);
    this.mapPosRealX = this.mapPosX;
    this.mapPosRealY = this.mapPosY;
  }

  /** Takes what the touch area reports. Returns the point of the map that was tapped, if this ends a tap. */
  touch({ isDown, isBeingDragged, hasLeft, isTaken, x = 0, y = 0 }: HitData): Point | null {
    const { mapScale } = this;
    if (isDown && !isBeingDragged) {
      this.mapStartX = this.mapPosRealX + x / mapScale;
      this.mapStartY = this.mapPosRealY + y / mapScale;
      this.mapDragX = x;
      this.mapDragY = y;
      // A second finger that goes on after the first doesn't tap.
      this.hasStrayed = this.hasMoved = this.mapTouchFirst;
      this.mapTouchFirst = true;
      return null;
    }
    if (!this.mapTouchFirst) return null;
    this.hasStrayed ||= Math.hypot(x - this.mapDragX, y - this.mapDragY) >= TAP;
    const pressed = this.toCanvas(this.mapStartX, this.mapStartY);
    this.hasMoved ||= Math.hypot(pressed.x - this.mapDragX, pressed.y - this.mapDragY) >= TAP;
    if (isBeingDragged) {
      if (this.hasStrayed) this.aim(this.mapStartX - x / mapScale, this.mapStartY - y / mapScale);
      return null;
    }
    this.mapTouchFirst = false;
    // A finger that slips sideways over a map that keeps still means where it ends.
    const isTap = !this.hasMoved && Math.abs(y - this.mapDragY) < TAP;
    return !isTap || hasLeft || isTaken ? null : this.toMap(x, y);
  }

  /** Lets the view glide on. */
  update(delta: number): void {
    const share = Math.min(1, 8 * delta);
    this.mapPosRealX += (this.mapPosX - this.mapPosRealX) * share;
    this.mapPosRealY += (this.mapPosY - this.mapPosRealY) * share;
  }

  render(ctx: CanvasRenderingContext2D, map: Picture): void {
    const { canvas, mapScale, mapPosRealX: x, mapPosRealY: y } = this;
    const { width, height } = canvas;
    ctx.drawImage(map, x, y, width / mapScale, height / mapScale, 0, 0, width, height);
  }

  /** From a point of the map to the canvas, and back. */
  toCanvas(x: number, y: number): Point {
    const { mapScale } = this;
    return { x: (x - this.mapPosRealX) * mapScale, y: (y - this.mapPosRealY) * mapScale };
  }

  toMap(x: number, y: number): Point {
    const { mapScale } = this;
    return { x: x / mapScale + this.mapPosRealX, y: y / mapScale + this.mapPosRealY };
  }

  private get fittingScale(): number {
    const { canvas, size } = this;
    return Math.max(1, canvas.width / size.width, canvas.height / size.height);
  }

  private aim(x: number, y: number): void {
    const { canvas, size, mapScale } = this;
    this.mapPosX = clamp(x, 0, size.width - canvas.width / mapScale);
    this.mapPosY = clamp(y, 0, size.height - canvas.height / mapScale);
  }
}
