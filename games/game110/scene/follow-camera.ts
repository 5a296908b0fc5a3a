import type { ViewCamera } from './view-camera.ts';

/** So much of the way to its place is left after a sixtieth of a second. */
const LEFT = 0.93;
const FRAME = 1000 / 60;

interface Followed {
  readonly position: { readonly z: number };
}

/** Lets a camera trail something along the lane. Of the camera it changes only how far ahead it is. */
export class FollowCameraControler {
  autoUpdate = true;
  /** The last update has reached the end of its way. */
  gotMaxZ = false;
  /** Only counts along; the camera stays where others put it. */
  ignoreSetPos = false;
  camZ: number;
  readonly initDz: number;
  /** What the camera lags behind at first: it eases into its place. */
  maxAddDZ: number;

  constructor(
    readonly toFollowObject: Followed,
    readonly camera: ViewCamera,
    readonly dz = toFollowObject.position.z - camera.z,
    readonly maxZ = Number.POSITIVE_INFINITY,
  ) {
    this.camZ = camera.z;
    this.initDz = dz;
    this.maxAddDZ = toFollowObject.position.z - this.camZ - dz;
  }

  update(milliseconds = FRAME): void {
    this.maxAddDZ *= LEFT ** (milliseconds / FRAME);
    if (Math.abs(this.maxAddDZ) < 0.1) this.maxAddDZ = 0;
    this.camZ = this.toFollowObject.position.z - (this.initDz + this.maxAddDZ);
    this.gotMaxZ = this.camZ > this.maxZ;
    if (this.gotMaxZ) this.camZ = this.maxZ;
    if (!this.ignoreSetPos) this.camera.z = this.camZ;
  }

  /** A new throw begins. */
  reset(): void {
    this.camZ = this.camera.z;
    this.maxAddDZ = this.toFollowObject.position.z - this.camZ - this.dz;
  }
}
