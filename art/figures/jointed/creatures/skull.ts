import { clamp, dot, length3, lerp, mix3, sub3, unit3, type Vec3 } from '../../../base/maths.ts';
import { Material, type MaterialId } from '../../render/materials.ts';
import { Join } from '../../render/model.ts';
import type { Part } from '../../render/part.ts';

/** An oval that forms a part of the skull: half its width, height and depth, and the position of its centre. */
export type Lump = readonly [w: number, h: number, d: number, x?: number, y?: number, z?: number];

export interface Mouth {
  y: number;
  w: number;
  /** Height of the opening. At 1.5 the mouth is a closed line. */
  open: number;
  /** How much higher the corners are than the middle. */
  smile?: number;
  teeth?: 'none' | 'row' | 'gap' | 'points' | 'fangs' | 'tusks' | 'grille';
  tongue?: boolean;
}

/** Gives some places of the skin another colour: a muzzle, stripes, spots. */
export type Marks = (x: number, y: number, z: number) => MaterialId | undefined;

/** A creature's head. The origin is the centre of the skull, with x to the creature's left, y up and z forward. */
export class Skull {
  constructor(
    readonly part: Part,
    private readonly lumps: readonly Lump[],
  ) {}

  /** The z coordinate of the face's surface at x, y. */
  front(x: number, y: number): number {
    let z = 0;
    for (const [w, h, d, cx = 0, cy = 0, cz = 0] of this.lumps) {
      const inside = 1 - ((x - cx) / w) ** 2 - ((y - cy) / h) ** 2;
      if (inside > 0) z = Math.max(z, cz + d * Math.sqrt(inside));
    }
    return z;
  }

  /** A part on the surface of the face, turned so that its z axis points straight out of the face. */
  on(x: number, y: number, out = 0): Part {
    const e = 1.5;
    const dx = (this.front(x + e, y) - this.front(x - e, y)) / (2 * e);
    const dy = (this.front(x, y + e) - this.front(x, y - e)) / (2 * e);
    const [nx, ny, nz] = unit3([-dx, -dy, 1]);
    const turned = this.part.at(x, y, this.front(x, y) + out).turnY((Math.atan2(nx, nz) * 180) / Math.PI);
    return turned.turnX((-Math.asin(ny) * 180) / Math.PI);
  }

  /** The skin, with the mouth cut out of it. */
  skin(mouth: Mouth | undefined, marks?: Marks, blend = 7): void {
    const path = mouth && mouthPath(this, mouth);
    this.part.group(Material.skin, (x, y, z) => {
      if (path && inside(path, [x, y, z])) return [0, 0, 0, Material.boot];
      return [9, 9, -1, marks?.(x, y, z) ?? Material.skin];
    });
    this.lumps.forEach(([w, h, d, x = 0, y = 0, z = 0], i) => {
      this.part.oval([x, y, z], [w, h, d], i ? blend : 0);
    });
    if (!path) return;
    for (let i = 0; i + 1 < path.length; i++) {
      const [a, ra] = path[i]!;
      const [b, rb] = path[i + 1]!;
      this.part.cone(a, b, ra, rb, 0.5, Join.cut);
    }
  }

  /** Teeth and tongue. */
  bite(mouth: Mouth): void {
    const { w, open, teeth = 'none', tongue = open > 5 } = mouth;
    const at = (t: number) => {
      const [x, y] = mouthPoint(mouth, t);
      return { x, y, r: mouthHalf(mouth, t), z: this.front(x, y) };
    };
    if (tongue) {
      const m = at(0.05);
      this.part.group(Material.boot, () => [0, 0, 1]);
      this.part.oval([m.x, m.y - m.r * 0.75, m.z - m.r * 0.55], [w * 0.2, m.r * 0.62, m.r * 0.7]);
    }
    if (teeth === 'none') return;
    this.part.group(Material.string);
    const upper = (t: number, length: number, wide: number, sharp: boolean) => {
      const m = at(t);
      const top = m.y + m.r * 0.96;
      const z = this.front(m.x, top) - 0.9;
      if (sharp) this.part.cone([m.x, top + 0.4, z], [m.x, top - length, z + 0.5], wide, 0.3);
      else this.part.box([m.x, top - length / 2, z], [wide, length / 2 + 0.4, 0.9], 0.7);
    };
    const lower = (t: number, length: number, wide: number, sharp: boolean) => {
      const m = at(t);
      const foot = m.y - m.r * 0.96;
      const z = this.front(m.x, foot) - 0.5;
      if (sharp) this.part.cone([m.x, foot - 0.5, z], [m.x, foot + length, z + 0.9], wide, 0.35);
      else this.part.box([m.x, foot + length / 2, z], [wide, length / 2 + 0.4, 0.9], 0.7);
    };
    const across = (count: number, draw: (t: number, i: number) => void, reach = 0.74) => {
      for (let i = 0; i < count; i++) draw(count > 1 ? reach * ((2 * i) / (count - 1) - 1) : 0, i);
    };
    if (teeth === 'row') across(5, (t) => upper(t, open * 0.34, w * 0.083, false));
    if (teeth === 'gap') {
      upper(-0.3, open * 0.42, w * 0.1, false);
      upper(0.12, open * 0.42, w * 0.1, false);
      lower(0.55, open * 0.34, w * 0.085, false);
    }
    if (teeth === 'points') {
      across(6, (t) => upper(t, open * 0.42, w * 0.066, true), 0.8);
      across(5, (t) => lower(t, open * 0.36, w * 0.062, true), 0.66);
    }
    if (teeth === 'fangs') for (const t of [-0.58, 0.58]) upper(t, Math.max(4.4, open * 0.62), 1.5, true);
    if (teeth === 'tusks') for (const t of [-0.66, 0.66]) lower(t, 7.5, 2.2, true);
    if (teeth === 'grille') {
      across(6, (t) => upper(t, open * 0.44, w * 0.064, false), 0.8);
      across(6, (t) => lower(t, open * 0.44, w * 0.064, false), 0.8);
    }
  }
}

/** Whether a point is inside the mouth's opening or on its wall. */
function inside(path: readonly (readonly [Vec3, number])[], p: Vec3): boolean {
  for (let i = 0; i + 1 < path.length; i++) {
    const [a, ra] = path[i]!;
    const [b, rb] = path[i + 1]!;
    const way = sub3(b, a);
    const t = clamp(dot(sub3(p, a), way) / dot(way, way));
    if (length3(sub3(p, mix3(a, b, t))) < lerp(ra, rb, t) + 0.3) return true;
  }
  return false;
}

const mouthPoint = ({ y, w, smile = 2 }: Mouth, t: number) => [(t * w) / 2, y + smile * t * t] as const;
const mouthHalf = ({ open }: Mouth, t: number) => (open / 2) * (1 - 0.62 * t * t);

function mouthPath(skull: Skull, mouth: Mouth): [Vec3, number][] {
  return Array.from({ length: 11 }, (_, i) => {
    const t = i / 5 - 1;
    const [x, y] = mouthPoint(mouth, t);
    return [[x, y, skull.front(x, y) + 0.4], mouthHalf(mouth, t)];
  });
}
