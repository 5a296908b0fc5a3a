import { add3, length3, mix3, scale3, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import { type Frame, point } from './frame.ts';
import type { MaterialId } from './materials.ts';

// A model is a list of groups. The simple shapes of a group blend smoothly into one body.
// `field.ts` measures the distance to its surface.

export const Form = { cone: 0, oval: 1, drum: 2, box: 3, ring: 4, plane: 5 } as const;
/** How a shape changes the earlier shapes of its group: it is added, cut out of them, or only their overlap is kept. */
export const Join = { add: 0, cut: 1, keep: 2 } as const;
export type JoinId = (typeof Join)[keyof typeof Join];

interface Shape {
  form: number;
  group: number;
  join: JoinId;
  /** Width of the smooth transition to the rest of the group. */
  blend: number;
  /** A bounding sphere. */
  centre: Vec3;
  reach: number;
  /** Measures of the shape, which `field.ts` reads. Their order depends on the form. */
  values: number[];
  /** Ends and radius of a cone, so that culling can be exact. */
  ends?: { a: Vec3; b: Vec3; thick: number };
}

/**
 * Texture coordinates of a point on cloth or skin. `dyes.ts` and `paint.ts` read them, and each material uses them in
 * its own way. A fourth value replaces the group's material.
 */
export type Spot = [u: number, v: number, w: number, material?: MaterialId];

export interface Group {
  material: MaterialId;
  spot?: (p: Vec3) => Spot;
  /** Height of folds in the cloth. They change only the light, not the shape. */
  folds?: (p: Vec3) => number;
  from: number;
  to: number;
}

export class Model {
  readonly shapes: Shape[] = [];
  readonly groups: Group[] = [];

  /** Starts a new group. Its shapes blend smoothly with each other, but meet other groups in a sharp crease. */
  group(material: MaterialId, spot?: Group['spot'], folds?: Group['folds']): this {
    this.groups.push({ material, spot, folds, from: this.shapes.length, to: this.shapes.length });
    return this;
  }

  /** The space that a ball fills when it moves from `a` to `b` and its radius changes from `ra` to `rb`. */
  cone(a: Vec3, b: Vec3, ra: number, rb: number, blend = 0, join: JoinId = Join.add): this {
    const h = length3(sub3(b, a)) || 1e-6;
    const along = scale3(sub3(b, a), 1 / h);
    const sine = Math.max(-0.999, Math.min(0.999, (ra - rb) / h));
    const values = [...a, ...along, h, ra, rb, sine, Math.sqrt(1 - sine * sine)];
    const thick = Math.max(ra, rb);
    return this.add(Form.cone, mix3(a, b, 0.5), h / 2 + thick, values, blend, join, { a, b, thick });
  }
  ball(centre: Vec3, r: number, blend = 0, join: JoinId = Join.add): this {
    return this.cone(centre, add3(centre, [0, 0.001, 0]), r, r, blend, join);
  }
  chain(points: Vec3[], radii: number[], blend = 0): this {
    for (let i = 0; i + 1 < points.length; i++) this.cone(points[i]!, points[i + 1]!, radii[i]!, radii[i + 1]!, blend);
    return this;
  }
  /** An ellipsoid along the frame's axes. `curls` is [height, fineness] of a woolly surface. */
  oval(f: Frame, c: Vec3, r: Vec3, blend = 0, join: JoinId = Join.add, curls: [number, number] = [0, 0]): this {
    const values = [...f.x, ...f.y, ...f.z, 1 / r[0], 1 / r[1], 1 / r[2], ...curls];
    return this.add(Form.oval, point(f, ...c), Math.max(...r) + curls[0], values, blend, join);
  }
  /** A cone with flat ends and rounded edges, for sleeves and cuffs. */
  drum(a: Vec3, b: Vec3, ra: number, rb: number, rim = 0.5, blend = 0, join: JoinId = Join.add): this {
    const h = length3(sub3(b, a));
    const middle = mix3(a, b, 0.5);
    const values = [...middle, ...scale3(sub3(b, a), 1 / h), h / 2 - rim, ra - rim, rb - rim, rim];
    return this.add(Form.drum, middle, Math.hypot(h / 2, Math.max(ra, rb)) + rim, values, blend, join);
  }
  box(f: Frame, c: Vec3, half: Vec3, rim: number, blend = 0, join: JoinId = Join.add): this {
    const values = [...f.x, ...f.y, ...f.z, half[0] - rim, half[1] - rim, half[2] - rim, rim];
    return this.add(Form.box, point(f, ...c), Math.hypot(...half), values, blend, join);
  }
  /** An oval ring around the frame's y axis. */
  ring(f: Frame, c: Vec3, rx: number, rz: number, thick: number, blend = 0): this {
    const values = [...f.x, ...f.y, ...f.z, rx, rz, thick];
    return this.add(Form.ring, point(f, ...c), Math.max(rx, rz) + thick, values, blend, Join.add);
  }
  /** Cuts off everything in the group that is beyond `p` in the direction of `away`. */
  trim(p: Vec3, away: Vec3, blend = 0): this {
    return this.add(Form.plane, p, 1e9, unit3(away), blend, Join.keep);
  }

  /** The greatest `blend` of each group's shapes. */
  widestMelts(): number[] {
    return this.groups.map((g) => Math.max(...this.shapes.slice(g.from, g.to).map((s) => s.blend)));
  }

  private add(
    form: number,
    centre: Vec3,
    reach: number,
    values: number[],
    blend: number,
    join: JoinId,
    ends?: Shape['ends'],
  ): this {
    this.shapes.push({ form, group: this.groups.length - 1, join, blend, centre, reach, values, ends });
    this.groups.at(-1)!.to = this.shapes.length;
    return this;
  }
}
