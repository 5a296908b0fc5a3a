import type { Stats } from './machine.ts';

/** For each upgrade: the stat that it changes, and the vehicle's field that counts its steps. */
export const UPGRADES = {
  engine: { stat: 'engine', steps: 'engineUpgrade' },
  acc: { stat: 'gearBox', steps: 'accUpgrade' },
  wheels: { stat: 'grip', steps: 'wheelsUpgrade' },
  weight: { stat: 'weight', steps: 'weightUpgrade' },
  nitro: { stat: 'nitro', steps: 'nitroUpgrade' },
} as const satisfies Record<string, { stat: keyof Stats; steps: string }>;

export type UpgradeTab = keyof typeof UPGRADES;
export const UPGRADE_TABS = Object.keys(UPGRADES) as UpgradeTab[];
export const MOST_STEPS = 5;

/** Number of steps that a vehicle has of each upgrade. */
export type Steps = Record<(typeof UPGRADES)[UpgradeTab]['steps'], number>;
/** Value of each stat after the last step. */
type Limits = Readonly<Record<UpgradeTab, { readonly maxUpgradeLevel: number }>>;

/** Rounds to hundredths. Halves are rounded up. The tiny number corrects rounding errors. */
const hundredths = (value: number) => Math.round(100 * value + 1e-9) / 100;

/** Change of the stat with each step. It is negative for the weight. */
export const stepGain = (tab: UpgradeTab, base: Stats, limits: Limits): number =>
  hundredths((limits[tab].maxUpgradeLevel - base[UPGRADES[tab].stat]) / MOST_STEPS);

/** Calculates the stats of a vehicle from its model's stats (`base`) and its upgrades. */
export function updateStats(vehicle: Stats & Steps, base: Stats, limits: Limits): void {
  for (const tab of UPGRADE_TABS) {
    const { stat, steps } = UPGRADES[tab];
    const way = limits[tab].maxUpgradeLevel - base[stat];
    vehicle[stat] = hundredths(base[stat] + (way / MOST_STEPS) * vehicle[steps]);
  }
}

export const totalSteps = (vehicle: Steps): number =>
  UPGRADE_TABS.reduce((sum, tab) => sum + vehicle[UPGRADES[tab].steps], 0);

/** Returns the next index to the left or right in a list. At the ends, the index stays the same. */
export function stepped(index: number, direction: 'left' | 'right', length: number): number {
  if (direction === 'left') return Math.max(0, index - 1);
  return Math.max(index, Math.min(length - 1, index + 1));
}
