import { clamp } from '../../platform/numbers.ts';
import type { Picture } from './frames.ts';
import type { HitData } from './hit-area.ts';

interface Point {
  x: number;
  y: number;
}

/** A press isn't a tap if the finger moves this many canvas pixels up or down, or if the map moves that far. */
const TAP = 10;

/**
 * A map that is larger than the screen. The player drags it, and the view glides after the finger. If the canvas is
 * larger than the map, the map is enlarged.
 */
export class MapView {
  /**
   * Point of the map in the top-left corner of the canvas. `mapPosX` and `mapPosY` are the target of the view,
   * `mapPosRealX` and `mapPosRealY` its current position.
   */
  mapPosX = 0;
  mapPosY = 0;
  mapPosRealX = 0;
  mapPosRealY = 0;
  /** Canvas pixels per map pixel. It is updated when the map is centred. */
  mapScale: number;
  /** A press on the map is in progress. */
  mapTouchFirst = false;
  /** Where the press began: first on the map, then on the canvas. */
  mapStartX = 0;
  mapStartY = 0;
  mapDragX = 0;
  mapDragY = 0;
  private hasStrayed = false;
  /** The map has visibly moved since the press. */
  private hasMoved = false;

  constructor(
    private readonly canvas: { readonly width: number; readonly height: number },
    /** Size of the map's picture. */
    private readonly size: { readonly width: number; readonly height: number },
  ) {
    this.mapScale = this.fittingScale;
  }

  /** Shows a point in the middle of the canvas at once, or as near to the middle as the map's edges allow. */
  centreOn({ x, y }: Point): void {
    const { canvas, fittingScale: mapScale } = this;
    this.mapScale = mapScale;
    this.aim(x - canvas.width / mapScale / 2, y - canvas.height / mapScale / 2);
    this.mapPosRealX = this.mapPosX;
    this.mapPosRealY = this.mapPosY;
  }

  /** Handles a report of the touch area. If this ends a tap, returns the tapped point of the map. */
  touch({ isDown, isBeingDragged, hasLeft, isTaken, x = 0, y = 0 }: HitData): Point | null {
    const { mapScale } = this;
    if (isDown && !isBeingDragged) {
      this.mapStartX = this.mapPosRealX + x / mapScale;
      this.mapStartY = this.mapPosRealY + y / mapScale;
      this.mapDragX = x;
      this.mapDragY = y;
      // If a second finger takes over from the first one, it doesn't tap.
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
    // A finger that slipped only sideways still taps, if the map didn't move. The point where it was lifted counts.
    const isTap = !this.hasMoved && Math.abs(y - this.mapDragY) < TAP;
    return !isTap || hasLeft || isTaken ? null : this.toMap(x, y);
  }

  /** Moves the view closer to its target. */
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

  /** Converts a point of the map to a point of the canvas. `toMap` does the opposite. */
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
