import { beside, type CentreLine, centreLine, type Spot } from '../../../../art/world/track/centre-line.ts';
import type { TrackDesign } from './designs.ts';

/** How far from the line the first marker lies, and the last. */
const FIRST_MARKER = 60;
const LAST_MARKER = 45;
/** How far from the middle of the road rivals drive at most. */
const ASIDE = 26;
/** They do so in bends of this radius, and this near to a boost. */
const SHARP = 60;
const BOOST_NEAR = 45;

/** The centre line of a track, measured from the painted line across it. */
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

  /** How far round a spot lies, from 0 to the length of a lap. */
  along(spot: Spot): number {
    const { count, step } = this.line;
    return ((this.indexAt(spot) - this.origin + count) % count) * step;
  }

  private index(along: number): number {
    const { count, step } = this.line;
    return (((this.origin + Math.round(along / step)) % count) + count) % count;
  }

  /** `across` goes to the right. */
  spot(along: number, across = 0): Spot {
    return beside(this.line, this.index(along) * this.line.step, across);
  }

  heading(along: number): number {
    const i = this.index(along);
    return Math.atan2(this.line.dy[i]!, this.line.dx[i]!);
  }

  /**
   * How far to the right of the middle rivals drive here: wide in bends, and past the boosts. They leave the good line to
   * the player.
   */
  rivalsAt(along: number): number {
    const boost = this.design.boosts.find((spot) => Math.abs(this.along(spot) - along) < BOOST_NEAR);
    if (boost) return this.across(boost) > 0 ? -ASIDE : ASIDE;
    const bend = SHARP * this.line.bend[this.index(along)]!;
    return -ASIDE * Math.max(-1, Math.min(1, bend));
  }

  /** How far to the right of the middle a spot lies. */
  private across([x, y]: Spot): number {
    const { line } = this;
    const i = this.indexAt([x, y]);
    return (y - line.y[i]!) * line.dx[i]! - (x - line.x[i]!) * line.dy[i]!;
  }

  /** How far round each marker lies. */
  markers(): number[] {
    const gap = (this.line.length - FIRST_MARKER - LAST_MARKER) / (this.design.markers - 1);
    return Array.from({ length: this.design.markers }, (_, id) => FIRST_MARKER + id * gap);
  }
}
