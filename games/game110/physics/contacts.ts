import { Narrowphase, Transform, Vec3 } from 'cannon-es';

const local = new Vec3();
const beyond = (at: number, half: number) => Math.max(0, Math.abs(at) - half);
/** A margin that is larger than any rounding error. */
const HAIR = 1e-6;

/**
 * Finds the points where bodies touch. For a ball and a box, the engine checks all sides, edges and corners of the box,
 * even if the two are far apart. This took a third of the time while pins fall, so the distance is checked first.
 */
export class Contacts extends Narrowphase {
  override sphereBox(...pair: Parameters<Narrowphase['sphereBox']>) {
    const [{ radius }, { halfExtents: half }, ball, box, , turn] = pair;
    const { x, y, z } = Transform.pointToLocalFrame(box, turn, ball, local);
    const away = beyond(x, half.x) ** 2 + beyond(y, half.y) ** 2 + beyond(z, half.z) ** 2;
    return away < radius ** 2 + HAIR ? super.sphereBox(...pair) : undefined;
  }
}
