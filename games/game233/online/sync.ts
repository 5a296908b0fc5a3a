import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Pitch } from '../screens/pitch.ts';
import type { Marker } from './marker.ts';

// The device that runs the match sends the table to the other one: the goals of both sides, and the position and angle
// of the ball and each piece.

const FAR = 120;
const round = (value: number) => Math.round(value * 10) / 10;

export function picture({ ball, discs }: Pitch, markers: readonly Marker[]): number[] {
  const things = [ball, ...discs.map(({ thing }) => thing)];
  return [...markers.map(({ goals }) => goals), ...things.flatMap(({ x, y, angle }) => [x, y, angle])].map(round);
}

const near = (from: number, to: number, part: number) => from + (to - from) * part;

/** The table on the second device. Everything moves to the positions that the first device sends. */
export class Copy {
  private target: number[] | undefined;

  constructor(private readonly pitch: Pitch) {
    // The physics engine moves nothing on this device.
    for (const { body } of pitch.discs) body.enabled = false;
    pitch.ballBody.enabled = false;
  }

  /** Returns false if the data is invalid. */
  take(data: unknown, markers: readonly Marker[]): boolean {
    const length = 2 + 3 * (1 + this.pitch.discs.length);
    if (!Array.isArray(data) || data.length !== length || !data.every(Number.isFinite)) return false;
    markers.forEach((marker, i) => {
      marker.goals = data[i] as number;
    });
    this.target = data.slice(2) as number[];
    return true;
  }

  step(): void {
    const { pitch, target } = this;
    if (!target) return;
    [pitch.ball, ...pitch.discs.map(({ thing }) => thing)].forEach((thing, i) => {
      const [x, y, angle] = target.slice(3 * i) as [number, number, number];
      const isFar = distance(thing, { x, y }) > FAR;
      if (isFar) thing.place(x, y);
      else Object.assign(thing, { x: near(thing.x, x, 0.4), y: near(thing.y, y, 0.4) });
      thing.angle = angle;
    });
  }
}
