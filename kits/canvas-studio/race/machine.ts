import { seeded } from '../../../platform/random.ts';

/** Stats of a vehicle, from 0 to 1. A high value is good, except for the weight. */
export interface Stats {
  engine: number;
  gearBox: number;
  grip: number;
  weight: number;
  /** 0 if the vehicle has no nitro. */
  nitro: number;
}

/** A vehicle in a race. It is the same object as in the garage, so a change applies to both. */
export interface Machine extends Stats {
  /** Number of the vehicle's model. */
  body: number;
  gearNum: number;
  /** Marks on the rev counter, from 0 to 1. The first one is for the launch, the others are for the changes of gear. */
  aGearRatios?: number[];
  /** The current mark. */
  revMeterRot?: number;
  revRate?: number;
  speedMultiplier?: number;
}

export type TunedMachine = Required<Machine>;

/** Calculates the values that depend on the stats. The marks depend only on the model, so a player can learn them. */
export function tune<One extends Machine>(machine: One): One & TunedMachine {
  const { body, gearNum, engine, gearBox, weight } = machine;
  const random = seeded(body);
  const aGearRatios = Array.from({ length: gearNum }, () => 0.65 + 0.2 * random());
  return Object.assign(machine, {
    aGearRatios,
    revMeterRot: aGearRatios[0]!,
    revRate: engine + (1 - weight),
    speedMultiplier: 36 * (engine + (0.5 - weight / 2) + gearBox / 2),
  });
}

/** Sums up all stats of a vehicle in one number. */
export const getRating = ({ engine, gearBox, grip, weight, nitro }: Stats): number =>
  // Remove tiny errors of the sum first. Otherwise 0.5 could be rounded down.
  Math.round(Number((200 * engine + 150 * gearBox + 150 * grip + 150 * (1 - weight) + 100 * nitro).toFixed(6)));
