import type { Stats } from './machine.ts';

/** What each upgrade raises, and where a vehicle's record counts its steps. */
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

/** How many steps of each upgrade a vehicle has. */
export type Steps = Record<(typeof UPGRADES)[UpgradeTab]['steps'], number>;
/** What each stat reaches with the last step. */
type Limits = Readonly<Record<UpgradeTab, { readonly maxUpgradeLevel: number }>>;

/** Rounded to hundredths, halves upwards; a hair more than nothing makes up for sums of decimals. */
const hundredths = (value: number) => Math.round(100 * value + 1e-9) / 100;

/** What one step adds; less than nothing for the weight. */
export const stepGain = (tab: UpgradeTab, base: Stats, limits: Limits): number =>
  hundredths((limits[tab].maxUpgradeLevel - base[UPGRADES[tab].stat]) / MOST_STEPS);

/** Gives a vehicle the stats that follow from its model and its steps. */
export function updateStats(vehicle: Stats & Steps, base: Stats, limits: Limits): void {
  for (const tab of UPGRADE_TABS) {
    const { stat, steps } = UPGRADES[tab];
    const way = limits[tab].maxUpgradeLevel - base[stat];
    vehicle[stat] = hundredths(base[stat] + (way / MOST_STEPS) * vehicle[steps]);
  }
}

export const totalSteps = (vehicle: Steps): number =>
  UPGRADE_TABS.reduce((sum, tab) => sum + vehicle[UPGRADES[tab].steps], 0);

/** One place to the left or right in a list; at its ends it stays. */
export function stepped(index: number, direction: 'left' | 'right', length: number): number {
  if (direction === 'left') return Math.max(0, index - 1);
  return Math.max(index, Math.min(length - 1, index + 1));
}
