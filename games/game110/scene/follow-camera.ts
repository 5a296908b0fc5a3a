import type { ViewCamera } from './view-camera.ts';

/** The camera moves smoothly into its place. After 1/60 second, this share of the distance is left. */
const LEFT = 0.93;
const FRAME = 1000 / 60;

interface Followed {
  readonly position: { readonly z: number };
}

/** Makes a camera follow an object along the lane. Only the camera's `z` changes. */
export class FollowCameraControler {
  autoUpdate = true;
  /** Whether the camera has reached `maxZ`, where it stops. */
  gotMaxZ = false;
  /** If true, `camZ` and `gotMaxZ` are still updated, but the camera doesn't move. */
  ignoreSetPos = false;
  camZ: number;
  readonly initDz: number;
  /** The camera's distance from its place behind the object. It shrinks to 0. */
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

  /** Prepares for a new throw. */
  reset(): void {
    this.camZ = this.camera.z;
    this.maxAddDZ = this.toFollowObject.position.z - this.camZ - this.dz;
  }
}
