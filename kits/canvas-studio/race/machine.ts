import { seeded } from '../../../platform/random.ts';

/** What a vehicle can do, as shares from 0 to 1; the lighter, the better. */
export interface Stats {
  engine: number;
  gearBox: number;
  grip: number;
  weight: number;
  /** 0: it has no nitro. */
  nitro: number;
}

/** A vehicle as it is driven. It is the very record that the garage keeps, so that both know the same values. */
export interface Machine extends Stats {
  /** Number of its model. */
  body: number;
  gearNum: number;
  /** Marks on the rev dial: the first for the launch, then one for leaving each gear but the last. */
  aGearRatios?: number[];
  /** The mark in force. */
  revMeterRot?: number;
  revRate?: number;
  speedMultiplier?: number;
}

export type TunedMachine = Required<Machine>;

/** Works out what follows from a machine's values. A model always has the same marks: they can be learnt. */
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

/** One number for all that a vehicle can do. */
export const getRating = ({ engine, gearBox, grip, weight, nitro }: Stats): number =>
  // Shares have two decimals: their sums must not fall below a half by a rounding error.
  Math.round(Number((200 * engine + 150 * gearBox + 150 * grip + 150 * (1 - weight) + 100 * nitro).toFixed(6)));
