import { beside, type CentreLine, centreLine, type Spot } from '../../../../art/world/track/centre-line.ts';
import type { TrackDesign } from './designs.ts';

/** Distance from the start line to the first marker, and from the last marker to the line. */
const FIRST_MARKER = 60;
const LAST_MARKER = 45;
/** Greatest distance of rivals from the middle of the road. */
const ASIDE = 26;
/** Rivals drive `ASIDE` from the middle in bends of this radius or less, and beside a boost that is this near. */
const SHARP = 60;
const BOOST_NEAR = 45;

/** The centre line of a track. Distances are measured from the painted start line. */
export class Course {
  readonly line: CentreLine;
  private readonly origin: number;

  constructor(private readonly design: TrackDesign) {
    this.line = centreLine(design.points);
    this.origin = this.indexAt(design.finish);
  }

  private indexAt([x, y]: Spot): number {
    const { line } = this;
    const away = (i: number) => Math.hypot(line.x[i]! - x, line.y[i]! - y);
    let best = 0;
    for (let i = 0; i < line.count; i++) if (away(i) < away(best)) best = i;
    return best;
  }

  /** Distance from the start line to a spot along the lap, from 0 to the length of the lap. */
  along(spot: Spot): number {
    const { count, step } = this.line;
    return ((this.indexAt(spot) - this.origin + count) % count) * step;
  }

  private index(along: number): number {
    const { count, step } = this.line;
    return (((this.origin + Math.round(along / step)) % count) + count) % count;
  }

  /** The spot at this distance along the lap, `across` units to the right of the centre line. */
  spot(along: number, across = 0): Spot {
    return beside(this.line, this.index(along) * this.line.step, across);
  }

  heading(along: number): number {
    const i = this.index(along);
    return Math.atan2(this.line.dy[i]!, this.line.dx[i]!);
  }

  /**
   * How far to the right of the centre line rivals drive here. They drive wide in bends, and pass beside boosts, so
   * that the best line is free for the player.
   */
  rivalsAt(along: number): number {
    const boost = this.design.boosts.find((spot) => Math.abs(this.along(spot) - along) < BOOST_NEAR);
    if (boost) return this.across(boost) > 0 ? -ASIDE : ASIDE;
    const bend = SHARP * this.line.bend[this.index(along)]!;
    return -ASIDE * Math.max(-1, Math.min(1, bend));
  }

  /** How far to the right of the centre line a spot lies. */
  private across([x, y]: Spot): number {
    const { line } = this;
    const i = this.indexAt([x, y]);
    return (y - line.y[i]!) * line.dx[i]! - (x - line.x[i]!) * line.dy[i]!;
  }

  /** Distance of each marker along the lap. */
  markers(): number[] {
    const gap = (this.line.length - FIRST_MARKER - LAST_MARKER) / (this.design.markers - 1);
    return Array.from({ length: this.design.markers }, (_, id) => FIRST_MARKER + id * gap);
  }
}
