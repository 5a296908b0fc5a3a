import { Narrowphase, Transform, Vec3 } from 'cannon-es';

const local = new Vec3();
const beyond = (at: number, half: number) => Math.max(0, Math.abs(at) - half);
/** More than rounding can take away. */
const HAIR = 1e-6;

/**
 * Finds where bodies touch. For each ball the engine tries all sides, edges and corners of a box, even if they are far from
 * each other, as most of a pin is from the floor: that took a third of the time while pins fall.
 */
export class Contacts extends Narrowphase {
  override sphereBox(...pair: Parameters<Narrowphase['sphereBox']>) {
    const [{ radius }, { halfExtents: half }, ball, box, , turn] = pair;
    const { x, y, z } = Transform.pointToLocalFrame(box, turn, ball, local);
    const away = beyond(x, half.x) ** 2 + beyond(y, half.y) ** 2 + beyond(z, half.z) ** 2;
    return away < radius ** 2 + HAIR ? super.sphereBox(...pair) : undefined;
  }
}
