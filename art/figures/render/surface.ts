import type { Vec3 } from '../../base/maths.ts';

/**
 * What each pixel of a picture shows, before any colour: one of these is made per pose, side and size, and can then be
 * painted in any kit within milliseconds.
 */
export interface Surface {
  width: number;
  height: number;
  /** 0 where there is nothing. */
  material: Uint8Array;
  /** Number of the group, from 1. */
  group: Uint16Array;
  /** Where on the cloth or skin. */
  u: Float32Array;
  v: Float32Array;
  w: Float32Array;
  /** Which way it faces, seen by the camera: right, up, towards us. */
  nx: Float32Array;
  ny: Float32Array;
  nz: Float32Array;
  /** Nearer is greater. */
  depth: Float32Array;
  /** 1 in the open, 0 in a deep crease. */
  open: Float32Array;
  /** 1 in full light, 0 in the shadow of something. */
  lit: Float32Array;
}

export function newSurface(width: number, height: number): Surface {
  const n = width * height;
  const numbers = () => new Float32Array(n);
  return {
    width,
    height,
    material: new Uint8Array(n),
    group: new Uint16Array(n),
    u: numbers(),
    v: numbers(),
    w: numbers(),
    nx: numbers(),
    ny: numbers(),
    nz: numbers(),
    depth: numbers().fill(-1e6),
    open: numbers(),
    lit: numbers(),
  };
}

export interface Camera {
  /** Degrees. */
  yaw?: number;
  pitch?: number;
  /** The point in the middle of the picture. */
  at?: Vec3;
  /** Pixels per unit. */
  scale: number;
  /** How far away the eye is; left out, all rays are parallel. */
  eye?: number;
}
