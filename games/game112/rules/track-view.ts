import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { nearTo, radian } from './car.ts';
import type { Point } from './levels.ts';
import type { Race } from './race.ts';

/** How far from its racing angle the view begins. */
const SPIN = 90 * radian;
/** Room that the player's car keeps to the canvas' edge, and what the displays take at its top. */
const BORDER = 60;
const DISPLAYS = 76;

/** The eye on a race: it looks down on the player's car, and turns slowly as the car crosses the map. */
export class Track {
  rotation: number;
  trackScaleX = 3;
  trackScaleY = 1.5;
  /** The track's picture, as soon as it has been drawn. */
  oTrackImgData: AssetData | null = null;
  /** What lies behind the pictures of each track. */
  aBgColours = [
    'rgba(198, 188, 117, 1)',
    'rgba(255, 255, 255, 1)',
    'rgba(167, 168, 167, 1)',
    'rgba(76, 136, 152, 1)',
    'rgba(27, 29, 27, 1)',
    'rgba(220, 187, 144, 1)',
    'rgba(73, 137, 151, 1)',
  ];
  /** How far behind the middle of the screen the car drives. */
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

  /** By how much the picture is turned against the clock. */
  get turn(): number {
    return this.rotation + 45 * radian;
  }

  /** Where the player's car is on the screen: on a low or narrow one not beyond its border or under the displays. */
  get centre(): Point {
    const { width, height } = this.canvas;
    return {
      x: clamp(width / 2 - this.viewOffsetX, BORDER, width - BORDER),
      y: clamp(height / 2 - this.viewOffsetY, DISPLAYS + BORDER, height - BORDER),
    };
  }

  /** Where a spot of the track is on the screen. */
  project(trackX: number, trackY: number): Point {
    const { x, y } = this.centre;
    const dx = trackX - this.offsetX;
    const dy = trackY - this.offsetY;
    const cos = Math.cos(this.turn);
    const sin = Math.sin(this.turn);
    return { x: x + this.trackScaleX * (dx * cos + dy * sin), y: y + this.trackScaleY * (dy * cos - dx * sin) };
  }

  /** Under which angle the player sees a spot of the track from his car. */
  angleTo(trackX: number, trackY: number): number {
    return nearTo(Math.atan2(trackY - this.offsetY, trackX - this.offsetX) - this.turn, 0);
  }

  /** The spot of the track that is seen at a point of the screen. */
  spotAt(x: number, y: number): Point {
    const { centre } = this;
    const across = (x - centre.x) / this.trackScaleX;
    const down = (y - centre.y) / this.trackScaleY;
    const cos = Math.cos(this.turn);
    const sin = Math.sin(this.turn);
    return { x: this.offsetX + across * cos - down * sin, y: this.offsetY + across * sin + down * cos };
  }

  /** Whether something that stands on a spot can be seen. */
  isSeen(trackX: number, trackY: number, reach = 40): boolean {
    const { x, y } = this.project(trackX, trackY);
    return x > -reach && x < this.canvas.width + reach && y > -reach && y < this.canvas.height + reach;
  }
}
