import { bare } from '../body/anatomy.ts';
import { Material } from '../render/materials.ts';
import type { Part } from '../render/part.ts';

/** An eye of a creature or monster. */
interface Eyeball {
  r: number;
  /** Size of the iris. 1 is normal. */
  iris?: number;
  /** Direction of the eye: 1 looks to the corner of the eye. */
  look?: readonly [x: number, y: number];
  /**
   * How far the lid is closed, 0 to 1, and its slant in degrees.
   * A positive slant looks angry on the figure's left eye and sad on its right eye.
   */
  lid?: number;
  slant?: number;
}

/** Draws an eye around the origin of a part whose z axis points out of the face. */
export function eyeball(eye: Part, { r, iris = 1, look = [0, 0], lid = 0, slant = 0 }: Eyeball): void {
  const size = r * 1.12 * iris;
  eye.group(Material.eye, (u, v) => [u / size - look[0] * 0.5, v / size - look[1] * 0.5, 0]);
  eye.oval([0, 0, 0], [r, r * 1.06, r * 0.82]);
  eye.group(Material.lash); // a dark rim, so that the white stands out on pale skin
  eye.oval([0, 0.1, -r * 0.3], [r * 1.1, r * 1.16, r * 0.68]);
  if (lid <= 0) return;
  const edge = r * (1.05 - lid * 2);
  const over = eye.turnZ(slant);
  eye.group(Material.lash);
  eye.oval([0, 0.1, 0], [r * 1.09, r * 1.13, r * 0.91]);
  over.trim([0, edge - r * 0.15, 0], [0, -1, 0], 0.4);
  eye.model.group(Material.skin, bare);
  eye.oval([0, 0.1, 0], [r * 1.16, r * 1.2, r * 0.98]);
  over.trim([0, edge, 0], [0, -1, 0], 0.4);
}
