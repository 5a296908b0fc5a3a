import { InstancedMesh, Object3D, PlaneGeometry } from 'three';
import { shade } from './materials.ts';
import { LANE, PIN } from './measures.ts';
import { ORDER } from './order.ts';
import type { Pose } from './pose.ts';

/**
 * Soft shadows on the lane, drawn in one draw call. They fall to the lower right. The higher an object, the wider its
 * shadow.
 */
export class Shadows {
  readonly mesh = new InstancedMesh(new PlaneGeometry(2, 2).rotateX(-Math.PI / 2), shade(), 11);
  private readonly one = new Object3D();
  hasBall = true;

  constructor() {
    this.mesh.frustumCulled = false;
    this.mesh.renderOrder = ORDER.shadows;
  }

  private set(i: number, x: number, ahead: number, width: number, length: number, turn: number): void {
    const { one, mesh } = this;
    one.position.set(x, 0.15 + i * 0.01, -ahead);
    one.rotation.y = turn;
    one.scale.set(width, 1, length);
    one.updateMatrix();
    mesh.setMatrixAt(i, one.matrix);
    mesh.instanceMatrix.needsUpdate = true;
  }

  ball(x: number, ahead: number, height: number, radius: number): void {
    const wide = radius * (1.15 + height / 40);
    const there = ahead < LANE.end && this.hasBall ? 1 : 0;
    this.set(10, x + 2.5 + height * 0.3, ahead - 1, wide * there, wide * there, 0);
  }

  pin(i: number, pose: Pose | undefined): void {
    if (!pose || pose.z > LANE.end - 4) {
      this.set(i, 0, 0, 0, 0, 0);
      return;
    }
    const { x, y, z, w } = pose.turn;
    const axis = [2 * (x * y - w * z), 1 - 2 * (x * x + z * z), 2 * (y * z + w * x)] as const;
    const lying = Math.hypot(axis[0], axis[2]);
    const reach = (PIN.height / 2) * lying;
    const turn = Math.atan2(axis[0], -axis[2]);
    const high = 1 + Math.max(0, pose.y) / 30;
    this.set(i, pose.x + axis[0] * 19 + 2, pose.z + axis[2] * 19 - 1, 8.5 * high, (8.5 + reach) * high, turn);
  }
}
