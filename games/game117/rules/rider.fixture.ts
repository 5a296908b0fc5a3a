import { silentVoice } from '../../../platform/voice.ts';
import { ROAD_WIDTH, ROWS } from './perspective.ts';
import { Race, type Ride } from './race.ts';
import { Steering } from './steering.ts';
import type { Traffic } from './traffic.ts';

/** Seconds from one look at the road to the next. */
const LOOK = 0.05;
/** Width of the nearest row. */
const NEAR = 8 * ROAD_WIDTH + 50;

interface Skill {
  /** Reaction time in seconds. */
  late: number;
  /** Pixels of distance that the rider keeps from vehicles, beyond what avoids a crash. */
  care: number;
  /** Whether the rider tries close passes and slipstreams. */
  daring: boolean;
}
export const BEGINNER: Skill = { late: 0.25, care: 260, daring: false };
export const SKILLED: Skill = { late: 0.17, care: 150, daring: true };

interface Seen {
  place: number;
  /** Sideways speeds to the right: `ease` comes from steering, `drift` from the bend. */
  ease: number;
  drift: number;
  others: { at: number; seconds: number; isCoin: boolean }[];
}

/** Seconds until a vehicle or coin is beside the bike. */
function secondsTo({ rowNum, speed }: Traffic, bikeSpeed: number): number {
  let row = rowNum;
  let seconds = 0;
  while (row < ROWS && seconds < 3) {
    const near = (row - 360) / 240;
    const cube = near * near * near;
    row += (bikeSpeed / 2 - speed + 150 * cube * cube) * 1.6 * LOOK;
    seconds += LOOK;
  }
  return seconds;
}

function look({ road, aVehicles, bikeX }: Race): Seen {
  const others = aVehicles
    .filter(({ rowNum }) => rowNum > 440)
    .map((one) => ({
      at: one.sideMultiplier * NEAR,
      seconds: secondsTo(one, road.speed),
      isCoin: one.typeId === 'coin',
    }));
  const drift = -6 * road.curve * road.speed;
  return { place: bikeX - road.aRowData[ROWS - 1]!.x, ease: -road.steerEaseX, drift, others };
}

/** The best place across the road for the bike now. */
function choose({ place, others }: Seen, { care, daring }: Skill): number {
  let best = place;
  let least = Number.POSITIVE_INFINITY;
  for (let at = 300; at <= 3750; at += 75) {
    let cost = Math.abs(at - place) / 900 + (Math.abs(at - NEAR / 2) / NEAR) * 0.6;
    for (const one of others) {
      const off = Math.abs(one.at - at);
      if (one.isCoin) cost -= off < 250 && one.seconds < 1.5 ? 0.8 : 0;
      else if (off < 350 + care) cost += one.seconds < 1.1 ? 12 * (1.3 - one.seconds) : daring ? -0.5 : 0.3;
      else if (daring && off < 620 && one.seconds < 1.5) cost -= 0.7;
    }
    if (cost < least) [least, best] = [cost, at];
  }
  return best;
}

/** Rides a whole race as a player with this skill would, with two steering buttons. */
export function rideRace(
  ride: Ride,
  skill: Skill,
  random: () => number,
): { race: Race; won: boolean; crashes: number } {
  const steering = new Steering();
  let won: boolean | null = null;
  let crashes = 0;
  const race = new Race(ride, {
    view: { width: 1082, height: 500 },
    random,
    steering,
    playSound: (name) => {
      if (name === 'rev0') crashes++;
      return { ...silentVoice(), fade() {} };
    },
    stopSounds() {},
    over() {},
    ended(success) {
      won = success;
    },
  });
  const memory: Seen[] = [];
  while (won === null) {
    for (let frame = 0; frame < 3; frame++) race.update(LOOK / 3);
    memory.push(look(race));
    const seen = memory.length > skill.late / LOOK ? memory.shift()! : null;
    if (!seen) continue;
    const goal = choose(seen, skill);
    // Where the bike comes to rest if the rider stops steering now.
    const brake = (seen.ease * Math.abs(seen.ease)) / (2 * race.road.steerRate);
    const rest = seen.place + (seen.ease + seen.drift) * skill.late + brake + seen.drift * 0.1;
    steering.leftSteer = rest > goal + 90 ? 1 : 0;
    steering.rightSteer = rest < goal - 90 ? -1 : 0;
  }
  return { race, won, crashes };
}
