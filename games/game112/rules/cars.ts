/** How a car drives. All rates are per second. */
export interface Handling {
  /** Top speed. 1 means 120 units of the track per second. */
  maxSpeed: number;
  /** How fast the car's movement turns towards the direction in which it points. */
  groundFriction: number;
  accRate: number;
  /** The higher this value, the less speed the car loses while it steers. */
  steerDamper: number;
  /** Seconds in which the car turns by one radian. */
  steerRate: number;
  /** How fast the drawn body turns towards the steering direction. */
  steerReaction: number;
}

const car = (
  maxSpeed: number,
  groundFriction: number,
  accRate: number,
  steerDamper: number,
  steerRate: number,
  steerReaction: number,
): Handling => ({ maxSpeed, groundFriction, accRate, steerDamper, steerRate, steerReaction });

/** The cars without upgrades, in the order in which the player wins them. */
export const aStoredCarData: readonly Handling[] = [
  car(1.5, 2.3, 1.5, 5, 0.3, 10),
  car(1.6, 1.9, 1.6, 3, 0.29, 10),
  car(1.45, 2.5, 1.8, 5, 0.28, 10),
  car(1.65, 1.6, 1.7, 2.7, 0.26, 7),
  car(1.7, 1.7, 1.9, 3, 0.27, 8),
  car(1.6, 2.2, 1.8, 3.5, 0.29, 10),
];

/** The same cars with all upgrades. Only rivals get the better steering, because the player can't buy it. */
export const aCarUpgradeData: readonly Handling[] = [
  car(1.7, 2.6, 1.6, 7, 0.2, 10),
  car(1.8, 2.2, 1.9, 5, 0.19, 10),
  car(1.65, 3.1, 2.1, 7, 0.18, 10),
  car(1.85, 1.9, 2, 4.7, 0.16, 7),
  car(1.9, 2, 2.2, 5, 0.17, 8),
  car(1.8, 2.5, 2.1, 5.5, 0.19, 10),
];

/** Values that the player can upgrade, in the order of the buttons. */
export const aStatData = ['maxSpeed', 'groundFriction', 'accRate', 'steerDamper'] as const;
export const MOST_STEPS = 5;
/** Prices of the steps of an upgrade, for each car. */
export const aUpgradeCosts: readonly (readonly number[])[] = aStoredCarData.map(() => [300, 450, 600, 850, 1000]);

/** Pixels by which each car's picture is moved down from its spot. */
export const aCarYOffset: readonly number[] = [-1, -5, 0, 0, -3, -1];

/** Handling of a car with this many steps of each upgrade. */
export function upgraded(type: number, steps: readonly number[]): Handling {
  const handling = { ...aStoredCarData[type]! };
  for (const [i, stat] of aStatData.entries())
    handling[stat] += ((aCarUpgradeData[type]![stat] - handling[stat]) / MOST_STEPS) * (steps[i] ?? 0);
  return handling;
}
