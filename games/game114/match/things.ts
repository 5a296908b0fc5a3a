import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Zone } from '../zones.ts';

/** The ball that the rules move. It is invisible, and `ballImage` shows it. */
export class Ball extends Thing {
  /** Progress of the flight: 0 at the kick, 1 at the aim. */
  flightProgress = 0;
  /** If true, a goal neither shakes the goal nor drops the ball into the net. */
  noGoalReaction = false;
  /** Whether a keeper who saves the ball deflects it instead of catching it. */
  parry = false;
}

/** A zone of the goal. It decides how the keeper dives for a tap on it, or for a ball that flies into it. */
export class DiveZone extends Thing {
  readonly diveCode: number;
  readonly zoneClass: number;

  constructor(readonly zone: Zone) {
    const [x, y, width, height] = zone.area;
    super('diveZone', x + width / 2, y + height / 2, { width, height, picture: 'kalealan', frame: zone.diveCode });
    this.diveCode = zone.diveCode;
    this.zoneClass = zone.zoneClass;
  }

  /** Leaves this many units free between the post and the zone. */
  leave(room: number): void {
    const [x, y, width, height] = this.zone.area;
    const side = this.zoneClass === 1 ? 1 : this.zoneClass === 2 ? -1 : 0;
    const less = side === 0 ? 0 : room;
    this.width = width - less;
    this.place(x + width / 2 + (side * less) / 2, y + height / 2);
  }
}
