import type { Vec3 } from '../../base/maths.ts';
import { type Frame, local } from './frame.ts';
import { Join, type Model } from './model.ts';

/** Width and height of the square tiles in which a picture is rendered, in pixels. */
export const TILE = 8;

/**
 * Finds the few shapes that are visible in a tile. The z axis of `view` points to the eye, which is `eye` units away.
 * If `eye` is 0, there is no perspective.
 */
export class Culler {
  readonly list: Int32Array;
  count = 0;
  /** Where the rays of this tile can start: just in front of its nearest shape. */
  front = 0;
  /** Behind this depth there are no shapes. */
  readonly back: number;

  private readonly shapes: {
    group: number;
    join: number;
    centre: Vec3;
    reach: number;
    front: number;
    /** Extra space for the widest smooth blend in the shape's group. */
    room: number;
    ends?: { a: Vec3; b: Vec3; thick: number };
  }[];

  constructor(
    model: Model,
    view: Frame,
    private readonly eye: number,
  ) {
    this.list = new Int32Array(model.shapes.length);
    const rooms = model.widestMelts();
    this.shapes = model.shapes.map((s) => {
      const centre = local(view, s.centre);
      const ends = s.ends && { a: local(view, s.ends.a), b: local(view, s.ends.b), thick: s.ends.thick };
      const front = centre[2] + s.reach + s.blend * 0.25 + 0.3;
      return { group: s.group, join: s.join, centre, reach: s.reach, front, room: rooms[s.group]!, ends };
    });
    this.back = Math.min(...this.shapes.filter((s) => s.join !== Join.keep).map((s) => s.centre[2] - s.reach));
  }

  /** Fills `list`, `count` and `front` for the tile with its centre at x, y. `half` is half its diagonal, in units. */
  at(x: number, y: number, half: number): void {
    let count = 0;
    let groupStart = 0;
    let group = -1;
    let solid = false;
    this.front = -1e9;
    for (let i = 0; i < this.shapes.length; i++) {
      const shape = this.shapes[i]!;
      if (shape.group !== group) {
        if (!solid) count = groupStart; // this group only has cuts here, nothing solid
        group = shape.group;
        groupStart = count;
        solid = false;
      }
      if (shape.join !== Join.keep && !this.touches(shape, x, y, half + shape.room + 0.2)) continue;
      this.list[count++] = i;
      if (shape.join === Join.add) {
        solid = true;
        if (shape.front > this.front) this.front = shape.front;
      }
    }
    this.count = solid ? count : groupStart;
  }

  private touches(shape: Culler['shapes'][number], x: number, y: number, room: number): boolean {
    const { eye } = this;
    const { centre, ends } = shape;
    if (ends && (!eye || Math.max(ends.a[2], ends.b[2]) + ends.thick < eye * 0.93)) {
      // For a long thin shape, check the distance to the line between its ends.
      const { a, b, thick } = ends;
      const ka = eye ? eye / (eye - a[2]) : 1;
      const kb = eye ? eye / (eye - b[2]) : 1;
      const ax = a[0] * ka;
      const ay = a[1] * ka;
      const ex = b[0] * kb - ax;
      const ey = b[1] * kb - ay;
      const length2 = ex * ex + ey * ey;
      const t = length2 ? Math.min(1, Math.max(0, ((x - ax) * ex + (y - ay) * ey) / length2)) : 0;
      const r = eye ? (((thick + 0.3) * eye) / (eye - Math.max(a[2], b[2]) - thick)) * 1.12 : thick;
      return within(x - ax - ex * t, y - ay - ey * t, r + room);
    }
    if (!eye) return within(x - centre[0], y - centre[1], shape.reach + room);
    const scale = eye / Math.max(1, eye - centre[2]);
    const near = eye / Math.max(1, eye - centre[2] - shape.reach);
    const r = shape.reach * near * 1.15 + Math.hypot(centre[0], centre[1]) * (near - scale);
    return within(x - centre[0] * scale, y - centre[1] * scale, r + room);
  }
}

const within = (dx: number, dy: number, r: number) => dx * dx + dy * dy < r * r;
