import type { Vec3 } from '../../base/maths.ts';

/**
 * What each pixel of a picture shows, without colours. It is rendered once for each pose, side and size, and can then
 * be painted in any kit within milliseconds.
 */
export interface Surface {
  width: number;
  height: number;
  /** 0 where the picture is empty. */
  material: Uint8Array;
  /** Number of the model's group, from 1. */
  group: Uint16Array;
  /** Texture coordinates on cloth or skin. */
  u: Float32Array;
  v: Float32Array;
  w: Float32Array;
  /** The normal in the camera's coordinates: right, up, towards the viewer. */
  nx: Float32Array;
  ny: Float32Array;
  nz: Float32Array;
  /** Greater values are nearer to the viewer. */
  depth: Float32Array;
  /** Ambient occlusion: 1 on an open surface, 0 in a deep crease. */
  open: Float32Array;
  /** Direct light: 1 in full light, 0 in full shadow. */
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
  /** In degrees. */
  yaw?: number;
  pitch?: number;
  /** The point of the model in the centre of the picture. */
  at?: Vec3;
  /** Pixels per unit. */
  scale: number;
  /** Distance of the eye. Without it there is no perspective. */
  eye?: number;
}
