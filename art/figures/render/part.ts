import { scale3, type Vec3 } from '../../base/maths.ts';
import { direction, type Frame, local, moved, point, turnX, turnY, turnZ } from './frame.ts';
import type { MaterialId } from './materials.ts';
import type { JoinId, Model, Spot } from './model.ts';

export type Side = 1 | -1;

/**
 * Builds a part of a body in its own coordinates. `size` scales all its shapes, and `side` −1 mirrors them, so that one
 * description is enough for a left and a right hand.
 */
export class Part {
  constructor(
    readonly model: Model,
    readonly frame: Frame,
    readonly size = 1,
    readonly side: Side = 1,
  ) {}

  private with(frame: Frame): Part {
    return new Part(this.model, frame, this.size, this.side);
  }
  at(x: number, y: number, z: number): Part {
    return this.with(moved(this.frame, this.side * x * this.size, y * this.size, z * this.size));
  }
  turnX(degrees: number): Part {
    return this.with(turnX(this.frame, degrees));
  }
  turnY(degrees: number): Part {
    return this.with(turnY(this.frame, this.side * degrees));
  }
  turnZ(degrees: number): Part {
    return this.with(turnZ(this.frame, this.side * degrees));
  }

  point(x: number, y: number, z: number): Vec3 {
    return point(this.frame, this.side * x * this.size, y * this.size, z * this.size);
  }
  direction(x: number, y: number, z: number): Vec3 {
    return direction(this.frame, this.side * x, y, z);
  }
  /** Converts a point from the model's coordinates to this part's. */
  local(p: Vec3): Vec3 {
    const q = local(this.frame, p);
    return [(q[0] / this.size) * this.side, q[1] / this.size, q[2] / this.size];
  }

  group(material: MaterialId, spot?: (x: number, y: number, z: number) => Spot): this {
    this.model.group(material, spot && ((p) => spot(...this.local(p))));
    return this;
  }
  cone(a: Vec3, b: Vec3, ra: number, rb: number, blend = 0, join?: JoinId): this {
    const s = this.size;
    this.model.cone(this.point(...a), this.point(...b), ra * s, rb * s, blend * s, join);
    return this;
  }
  ball(centre: Vec3, r: number, blend = 0, join?: JoinId): this {
    this.model.ball(this.point(...centre), r * this.size, blend * this.size, join);
    return this;
  }
  chain(points: Vec3[], radii: number[], blend = 0): this {
    for (let i = 0; i + 1 < points.length; i++) this.cone(points[i]!, points[i + 1]!, radii[i]!, radii[i + 1]!, blend);
    return this;
  }
  oval(centre: Vec3, radii: Vec3, blend = 0, join?: JoinId): this {
    this.model.oval(this.frame, this.own(centre), scale3(radii, this.size), blend * this.size, join);
    return this;
  }
  /** An oval with a curly surface. `height` is the height of the curls. A greater `fine` makes them finer. */
  wool(centre: Vec3, radii: Vec3, height: number, fine: number, blend = 0, join?: JoinId): this {
    const s = this.size;
    this.model.oval(this.frame, this.own(centre), scale3(radii, s), blend * s, join, [height * s, fine / s]);
    return this;
  }
  drum(a: Vec3, b: Vec3, ra: number, rb: number, rim = 0.5, blend = 0, join?: JoinId): this {
    const s = this.size;
    this.model.drum(this.point(...a), this.point(...b), ra * s, rb * s, rim * s, blend * s, join);
    return this;
  }
  box(centre: Vec3, half: Vec3, rim: number, blend = 0, join?: JoinId): this {
    const s = this.size;
    this.model.box(this.frame, this.own(centre), scale3(half, s), rim * s, blend * s, join);
    return this;
  }
  ring(centre: Vec3, rx: number, rz: number, thick: number, blend = 0): this {
    const s = this.size;
    this.model.ring(this.frame, this.own(centre), rx * s, rz * s, thick * s, blend * s);
    return this;
  }
  /** Cuts off everything in the group that is beyond `p` in the direction of `away`. */
  trim(p: Vec3, away: Vec3, blend = 0): this {
    this.model.trim(this.point(...p), this.direction(...away), blend * this.size);
    return this;
  }

  private own(p: Vec3): Vec3 {
    return [this.side * p[0] * this.size, p[1] * this.size, p[2] * this.size];
  }
}
