import { MathUtils, type PerspectiveCamera, Vector3 } from 'three';

/** Adapts a camera to the shape of the window, which is its width divided by its height. */
export type Fit = (camera: ViewCamera, shape: number) => void;

interface Lens {
  /** Degrees from top to bottom. */
  fieldOfView: number;
  near: number;
  far: number;
  /** The position of the point straight ahead: its distance from the picture's upper edge, as a share of the height. */
  horizon: number;
}

export interface CameraPlace {
  x: number;
  y: number;
  z: number;
  /** In degrees: X turns down, Y to the right, Z clockwise. */
  rotationX: number;
  rotationY: number;
  rotationZ: number;
}

/** In portrait orientation, the picture shows this many times more from top to bottom. */
const UPRIGHT = 1.6;

const PLACE: (keyof CameraPlace)[] = ['x', 'y', 'z', 'rotationX', 'rotationY', 'rotationZ'];

/** A camera in the coordinates of the lane: z runs towards the pins. */
export class ViewCamera implements CameraPlace {
  x = 0;
  y = 0;
  z = 0;
  rotationX = 0;
  rotationY = 0;
  rotationZ = 0;
  /** The camera turns around this point, which is measured from the camera. */
  readonly pivotPoint = { x: 0, y: 0, z: 0 };
  readonly lens: Lens = { fieldOfView: 40, near: 40, far: 4000, horizon: 0.5 };

  constructor(
    public name: string,
    place: Partial<CameraPlace> = {},
    public fit: Fit | null = null,
  ) {
    Object.assign(this, place);
  }

  get transform(): CameraPlace {
    return Object.fromEntries(PLACE.map((key) => [key, this[key]])) as unknown as CameraPlace;
  }
  set transform(place: CameraPlace) {
    for (const key of PLACE) this[key] = place[key];
  }

  copy(other: ViewCamera): void {
    this.transform = other.transform;
    Object.assign(this.lens, other.lens);
    this.fit = other.fit;
  }

  clone(): ViewCamera {
    const twin = new ViewCamera(this.name);
    twin.copy(this);
    Object.assign(twin.pivotPoint, this.pivotPoint);
    return twin;
  }

  /** Applies these values to a camera of the 3D library, which looks along −z. */
  applyTo(camera: PerspectiveCamera, width: number, height: number): void {
    this.fit?.(this, width / height);
    const { lens, pivotPoint: pivot } = this;
    camera.rotation.set(
      -MathUtils.degToRad(this.rotationX),
      -MathUtils.degToRad(this.rotationY),
      MathUtils.degToRad(this.rotationZ),
      'YXZ',
    );
    const fromPivot = new Vector3(-pivot.x, -pivot.y, pivot.z).applyQuaternion(camera.quaternion);
    camera.position.set(this.x + pivot.x, this.y + pivot.y, -(this.z + pivot.z)).add(fromPivot);
    camera.aspect = width / height;
    camera.fov = this.fit || width >= height ? lens.fieldOfView : fieldOfView(UPRIGHT * spanOf(lens.fieldOfView));
    camera.near = lens.near;
    camera.far = lens.far;
    camera.setViewOffset(width, height, 0, (0.5 - lens.horizon) * height, width, height);
    camera.updateMatrixWorld();
  }
}

const spanOf = (degrees: number): number => 2 * Math.tan(MathUtils.degToRad(degrees / 2));

/** The field of view in degrees that shows a height of `span` at a distance of 1. */
export const fieldOfView = (span: number): number => MathUtils.radToDeg(2 * Math.atan(span / 2));
