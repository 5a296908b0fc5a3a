import { Mesh, type Texture } from 'three';
import { Faces } from './faces.ts';
import { colour, times } from './light.ts';
import { painted } from './materials.ts';
import { HALL, LANE, PIN } from './measures.ts';
import { ORDER } from './order.ts';
import type { Pose } from './pose.ts';

const HIGH = 108;
const FRONT = PIN.head - 32;
const BACK = LANE.end + 6;
/**
 * When the pins are lifted and set down again, and when the bar comes, sweeps and goes, as shares of the machine's
 * time.
 */
const LIFT = { from: 0, up: 0.2, down: 0.62, end: 0.86 };
const BAR = { from: 0.08, low: 0.26, back: 0.62, gone: 0.8 };

const along = (from: number, to: number, share: number) => Math.min(1, Math.max(0, (share - from) / (to - from)));
const soft = (share: number) => share * share * (3 - 2 * share);

/** The machine that lifts the standing pins, sweeps away the fallen ones, and sets the standing ones down again. */
export class PinMachine {
  readonly bar: Mesh;
  /** The share of its work that is done, or null while the machine rests. */
  private share: number | null = null;

  constructor(white: Texture) {
    const half = LANE.half + LANE.gutter - 1;
    const shape = new Faces()
      .box([-half, 0, 0], [2 * half, 17, 5], ([, y], side) =>
        times(colour(side[1] > 0 ? '#9AA0FF' : '#4A4FC0'), 0.6 + 0.5 * (y / 17)),
      )
      .box([-half, 7, -0.6], [2 * half, 3, 0.6], () => colour('#BFEBFF'));
    this.bar = new Mesh(shape.geometry(), painted(white));
    this.bar.renderOrder = ORDER.things;
    this.work(null);
  }

  work(share: number | null): void {
    this.share = share;
    const { bar } = this;
    bar.visible = share !== null && share > BAR.from && share < BAR.gone;
    if (share === null) return;
    const high = 1 - soft(along(BAR.from, BAR.low, share)) + soft(along(BAR.back, BAR.gone, share));
    bar.position.set(0, 1 + (HALL.maskTop - 60) * high, -this.barAhead(share));
  }

  /** The pose of a pin's foot while the machine works. A pin that has been swept away has none. */
  place(pose: Pose, isStanding: boolean): Pose | undefined {
    const { share } = this;
    if (share === null) return pose;
    if (isStanding) {
      const lifted = soft(along(LIFT.from, LIFT.up, share)) - soft(along(LIFT.down, LIFT.end, share));
      return { ...pose, y: pose.y + HIGH * lifted };
    }
    const z = Math.max(pose.z, this.barAhead(share) + 12);
    if (share > BAR.back) return undefined;
    return { ...pose, z, y: pose.y - Math.max(0, z - Math.max(pose.z, LANE.end)) };
  }

  private barAhead(share: number): number {
    return FRONT + (BACK - FRONT) * soft(along(BAR.low, BAR.back, share));
  }
}
