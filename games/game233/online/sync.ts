import { distance } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Pitch } from '../screens/pitch.ts';
import type { Marker } from './marker.ts';

// How the table goes from the device that plays it to the other: places and angles, and the goals of both sides.

const FAR = 120;
const round = (value: number) => Math.round(value * 10) / 10;

export function picture({ ball, discs }: Pitch, markers: readonly Marker[]): number[] {
  const things = [ball, ...discs.map(({ thing }) => thing)];
  return [...markers.map(({ goals }) => goals), ...things.flatMap(({ x, y, angle }) => [x, y, angle])].map(round);
}

const near = (from: number, to: number, part: number) => from + (to - from) * part;

/** The second device's table: everything goes where the first one says. */
export class Copy {
  private target: number[] | undefined;

  constructor(private readonly pitch: Pitch) {
    // Nothing moves by itself here.
    for (const { body } of pitch.discs) body.enabled = false;
    pitch.ballBody.enabled = false;
  }

  /** False for what can't be a table. */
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
