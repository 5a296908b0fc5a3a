import { pick, type Random } from '../../../platform/random.ts';

/** Pixels between the foot of each kind of object and the lower edge of its picture. */
const aOffset: readonly number[] = [
  26, 26, 26, 26, 26, 18, 18, 11, 22, 22, 26, 26, 26, 26, 26, 26, 26, 12, 21, 12, 82, 5,
];
/** The kinds of objects that stand beside each track. */
const aLevelObjects: readonly (readonly number[])[] = [
  [1, 5, 6, 12, 15],
  [5, 6, 7, 8, 9, 10],
  [2, 13, 16],
  [0, 11, 14, 7],
  [17],
  [10, 5, 6],
  [19, 0, 1, 2, 11, 12, 13, 14, 15, 16],
];
export const LIGHTHOUSE = 18;
export const HALL = 20;
const BARRIER = 21;

/** An object beside the road. */
export class TrackSideObject {
  readonly aOffset = aOffset;
  readonly aLevelObjects = aLevelObjects;
  /** The kind of the object. */
  id!: number;
  offsetY!: number;
  trackX = 0;
  trackY = 0;
  /** Where the object was last drawn on the screen. */
  x = 0;
  y = 0;

  constructor(
    random: Random,
    private readonly track: number,
  ) {
    this.setAs(pick(random, this.aLevelObjects[track]!));
  }

  private setAs(kind: number): void {
    this.id = kind;
    this.offsetY = this.aOffset[kind]!;
  }

  setAsBuilding(): void {
    if (this.track === 6) this.setAs(LIGHTHOUSE);
    if (this.track === 4) this.setAs(HALL);
  }

  setAsBarrier(): void {
    this.setAs(BARRIER);
  }
}
