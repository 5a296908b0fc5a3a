import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Zone } from '../zones.ts';

/** The ball as the rules know it; `ballImage` is what one sees. */
export class Ball extends Thing {
  /** Share of the flight: 0 at the kick, 1 at the aim point. */
  flightProgress = 0;
  /** A goal gets no reaction. */
  noGoalReaction = false;
  /** A keeper who saves it turns it away instead of catching it. */
  parry = false;
}

/** A part of the goal's mouth: what a tap on it, or a ball that flies into it, means for the keeper. */
export class DiveZone extends Thing {
  readonly diveCode: number;
  readonly zoneClass: number;

  constructor(readonly zone: Zone) {
    const [x, y, width, height] = zone.area;
    super('diveZone', x + width / 2, y + height / 2, { width, height, picture: 'kalealan', frame: zone.diveCode });
    this.diveCode = zone.diveCode;
    this.zoneClass = zone.zoneClass;
  }

  /** Begins so far inside its post. */
  leave(room: number): void {
    const [x, y, width, height] = this.zone.area;
    const side = this.zoneClass === 1 ? 1 : this.zoneClass === 2 ? -1 : 0;
    const less = side === 0 ? 0 : room;
    this.width = width - less;
    this.place(x + width / 2 + (side * less) / 2, y + height / 2);
  }
}
