import type { Vec3 } from '../../../base/maths.ts';
import { Material } from '../../render/materials.ts';
import type { Part } from '../../render/part.ts';

const around = (count: number, r: number, y: number, turn = 0): Vec3[] =>
  Array.from({ length: count }, (_, i) => {
    const a = ((i + turn) / count) * Math.PI * 2;
    return [Math.sin(a) * r, y, Math.cos(a) * r * 0.85];
  });

/** Bodies around the origin. The shapes of a body blend smoothly, so that it looks soft. */
export const BODIES = {
  ball(b) {
    b.oval([0, 0, 0], [20, 19, 17]);
  },
  pear(b) {
    b.oval([0, -7, 0], [20, 15, 16.5]);
    b.oval([0, 9, 0], [14, 14, 13], 9);
  },
  egg(b) {
    b.oval([0, -3, 0], [16.5, 19, 15]);
    b.oval([0, 9, 0], [13, 16, 12.4], 6);
  },
  block(b) {
    b.box([0, 0, 0], [18.5, 18, 14], 8);
  },
  fluff(b) {
    b.wool([0, 0, 0], [20, 19, 17], 1.2, 0.8);
    b.wool([0, 10, 0], [14, 13, 13], 1.2, 0.8, 5);
  },
  /** A dome whose lower edge runs down in drops. */
  slime(b) {
    b.oval([0, 3, 0], [17.6, 18, 15]);
    b.oval([0, -10, 0], [21, 9, 17], 7);
    around(9, 19, -14, 0.5).forEach((p, i) => {
      b.ball([p[0], p[1] - (i % 3) * 1.6, p[2]], 4.6, 4);
    });
  },
  /** A thick cap on a stalk. */
  mushroom(b) {
    b.oval([0, -8, 0], [14.6, 14, 13]);
    b.group(Material.accessory);
    b.oval([0, 10, 0], [25, 14, 21]);
    b.trim([0, 5.4, 0], [0, -1, 0.08], 3);
  },
  /** Ribs like those of a pumpkin. */
  ribs(b) {
    for (const [x, y, z] of around(9, 9.4, 0, 0)) b.oval([x, y, z], [11.6, 17.4, 10.6], 1.4);
  },
  /** Three thick rolls, one on top of the other. */
  rolls(b) {
    b.oval([0, -11, 0], [20.5, 10, 17]);
    b.oval([0, 1, 0], [18, 9.6, 15.4], 2.2);
    b.oval([0, 12.4, 0], [14.4, 10.4, 13], 2.2);
  },
  /** Boulders. */
  rocks(b) {
    b.turnZ(4).box([0, -7, 0], [20, 11.6, 15], 5);
    b.turnZ(-6).box([0, 9.4, 0], [15.6, 10.4, 12.6], 4.6, 1);
  },
  /** A tooth: wide at the top, with two narrow roots. */
  tooth(b) {
    b.oval([0, 7, 0], [20, 13, 15.4]);
    for (const k of [-1, 1]) b.cone([k * 8.4, 2, 0], [k * 8.6, -13, 0], 10.6, 6.4, 7);
  },
  /** Tall and thin. */
  pole(b) {
    b.cone([0, -10, 0], [0, 14, 0], 14, 12.4, 2);
  },
} satisfies Record<string, (b: Part) => void>;
export type BodyName = keyof typeof BODIES;
