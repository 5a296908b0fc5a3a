import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { nearTo, radian } from './car.ts';
import type { Point } from './levels.ts';
import type { Race } from './race.ts';

/** Before the start, the view is turned away by this angle. */
const SPIN = 90 * radian;
/**
 * Least distance of the player's car from the edges of the canvas, and height of the displays at its top, in pixels.
 */
const BORDER = 60;
const DISPLAYS = 76;

/** The camera of a race. It looks down on the player's car, and turns slowly as the car crosses the track. */
export class Track {
  rotation: number;
  trackScaleX = 3;
  trackScaleY = 1.5;
  /** The picture of the track. It is set when the track is first drawn. */
  oTrackImgData: AssetData | null = null;
  /** Background colour of each track, behind its pictures. */
  aBgColours = [
    'rgba(198, 188, 117, 1)',
    'rgba(255, 255, 255, 1)',
    'rgba(167, 168, 167, 1)',
    'rgba(76, 136, 152, 1)',
    'rgba(27, 29, 27, 1)',
    'rgba(220, 187, 144, 1)',
    'rgba(73, 137, 151, 1)',
  ];
  /** How many pixels behind the middle of the screen the car drives. */
  centreOffset = 0;
  viewOffsetX: number;
  viewOffsetY: number;
  offsetX = 0;
  offsetY = 0;

  constructor(
    private readonly race: Race,
    private readonly canvas: { readonly width: number; readonly height: number },
  ) {
    this.rotation = race.userCar.rotation;
    this.viewOffsetX = Math.cos(-45 * radian);
    this.viewOffsetY = Math.sin(-45 * radian);
  }

  get colour(): string {
    return this.aBgColours[this.race.trackNum]!;
  }

  private get raceRotation(): number {
    const { trackX, trackY } = this.race.userCar;
    return (trackX + trackY) / 1900 - 25 * radian;
  }

  tweenStartSpin(tweens: Tweens): void {
    this.rotation = this.raceRotation + SPIN;
    tweens.to(this, { rotation: this.raceRotation }, 2.5, { ease: quad.out });
  }

  update(delta: number): void {
    const { userCar, raceStartState } = this.race;
    this.offsetX = userCar.trackX;
    this.offsetY = userCar.trackY;
    if (raceStartState === 0) this.rotation = this.raceRotation + SPIN;
    if (raceStartState === 2) this.rotation = this.raceRotation;
    if (raceStartState === 3) this.rotation += delta;
    const heading = userCar.rotation - this.turn;
    this.viewOffsetX += 1.5 * (this.centreOffset * Math.cos(heading) - this.viewOffsetX) * delta;
    this.viewOffsetY += 1.5 * (this.centreOffset * Math.sin(heading) - this.viewOffsetY) * delta;
  }

  /** Angle by which the picture of the track is turned anticlockwise. */
  get turn(): number {
    return this.rotation + 45 * radian;
  }

  /**
   * Place of the player's car on the screen. Even on a small screen it stays away from the edges and below the
   * displays.
   */
  get centre(): Point {
    const { width, height } = this.canvas;
    return {
      x: clamp(width / 2 - this.viewOffsetX, BORDER, width - BORDER),
      y: clamp(height / 2 - this.viewOffsetY, DISPLAYS + BORDER, height - BORDER),
    };
  }

  /** Converts a spot of the track to a point of the screen. */
  project(trackX: number, trackY: number): Point {
    const { x, y } = this.centre;
    const dx = trackX - this.offsetX;
    const dy = trackY - this.offsetY;
    const cos = Math.cos(this.turn);
    const sin = Math.sin(this.turn);
    return { x: x + this.trackScaleX * (dx * cos + dy * sin), y: y + this.trackScaleY * (dy * cos - dx * sin) };
  }

  /** Direction on the screen from the player's car to a spot of the track, in radians. */
  angleTo(trackX: number, trackY: number): number {
    return nearTo(Math.atan2(trackY - this.offsetY, trackX - this.offsetX) - this.turn, 0);
  }

  /** Converts a point of the screen to a spot of the track. */
  spotAt(x: number, y: number): Point {
    const { centre } = this;
    const across = (x - centre.x) / this.trackScaleX;
    const down = (y - centre.y) / this.trackScaleY;
    const cos = Math.cos(this.turn);
    const sin = Math.sin(this.turn);
    return { x: this.offsetX + across * cos - down * sin, y: this.offsetY + across * sin + down * cos };
  }

  /** Whether an object on this spot can be seen. `reach` is its size in pixels. */
  isSeen(trackX: number, trackY: number, reach = 40): boolean {
    const { x, y } = this.project(trackX, trackY);
    return x > -reach && x < this.canvas.width + reach && y > -reach && y < this.canvas.height + reach;
  }
}
