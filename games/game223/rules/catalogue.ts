import { LOOK_TABS, type LookTab } from '../../../kits/canvas-studio/race/garage.ts';
import type { Machine } from '../../../kits/canvas-studio/race/machine.ts';
import { UPGRADE_TABS, type UpgradeTab } from '../../../kits/canvas-studio/race/upgrades.ts';
import type { Truck } from './player.ts';

/** Price of the first step or look, and the factor by which each further one costs more. */
export interface Price {
  startCost: number;
  increaseAmount: number;
}
interface Upgrade extends Price {
  /** Value of the stat after the last step. */
  maxUpgradeLevel: number;
}

interface Model extends Pick<Machine, 'engine' | 'gearBox' | 'grip' | 'weight'> {
  cost: number;
  upgrades: Record<UpgradeTab, Upgrade>;
  customise: Record<LookTab, Price>;
}

interface CatalogueTruck extends Truck {
  id: string;
  cost: number;
}

/**
 * The columns: rims, gears, [engine, gear box, grip, weight, price], first prices of the upgrades, stats after their
 * last step, first prices of the looks.
 */
const TRUCKS = [
  [0, 6, [0.29, 0.19, 0.23, 0.54, 1595], [150, 100, 75, 75, 150], [0.34, 0.26, 0.37, 0.41, 0.31], [100, 75, 150]],
  [2, 6, [0.33, 0.24, 0.36, 0.62, 2795], [200, 150, 100, 100, 200], [0.43, 0.33, 0.43, 0.5, 0.37], [150, 100, 200]],
  [4, 6, [0.41, 0.32, 0.38, 0.74, 5995], [275, 200, 150, 150, 275], [0.48, 0.43, 0.49, 0.6, 0.44], [200, 150, 275]],
  [1, 6, [0.45, 0.39, 0.44, 0.48, 9995], [350, 275, 250, 250, 350], [0.54, 0.5, 0.57, 0.32, 0.51], [275, 250, 350]],
  [5, 6, [0.52, 0.44, 0.57, 0.32, 15495], [450, 400, 350, 350, 450], [0.57, 0.58, 0.67, 0.24, 0.59], [400, 350, 450]],
  [3, 7, [0.55, 0.58, 0.53, 0.54, 22000], [550, 500, 450, 450, 550], [0.63, 0.6, 0.64, 0.46, 0.61], [500, 450, 550]],
  [9, 7, [0.59, 0.54, 0.62, 0.47, 35495], [750, 650, 550, 550, 750], [0.65, 0.71, 0.7, 0.36, 0.66], [650, 550, 750]],
  [10, 7, [0.62, 0.68, 0.69, 0.5, 48000], [1000, 750, 500, 500, 1000], [0.7, 0.74, 0.73, 0.38, 0.7], [750, 500, 1000]],
  [
    6,
    7,
    [0.64, 0.61, 0.67, 0.52, 62000],
    [1200, 800, 600, 600, 1200],
    [0.77, 0.76, 0.81, 0.33, 0.74],
    [800, 600, 1200],
  ],
  [
    8,
    8,
    [0.76, 0.72, 0.81, 0.46, 99000],
    [1500, 1000, 750, 750, 1500],
    [0.85, 0.81, 0.81, 0.26, 0.79],
    [1000, 750, 1500],
  ],
  [
    7,
    8,
    [0.84, 0.74, 0.56, 0.61, 150000],
    [2000, 1500, 1000, 1000, 2000],
    [0.91, 0.85, 0.76, 0.43, 0.9],
    [1500, 1000, 2000],
  ],
  [
    11,
    8,
    [0.82, 0.78, 0.78, 0.41, 250000],
    [3000, 2000, 1500, 1500, 3000],
    [0.97, 0.93, 0.92, 0.27, 0.95],
    [2000, 1500, 3000],
  ],
] as const;

const idOf = (body: number) => `model${String(body).padStart(2, '0')}`;
const record = <Name extends string, Value>(names: readonly Name[], make: (i: number) => Value) =>
  Object.fromEntries(names.map((name, i) => [name, make(i)])) as Record<Name, Value>;

/** All numbers that balance the game. */
export const defaultConfig = {
  raceRewardMultiplier: 1,
  enemyDifficultyMultiplier: 1.02,
  carSaleMultiplier: 1,
  carBaseStats: Object.fromEntries(
    TRUCKS.map(([, , [engine, gearBox, grip, weight, cost], costs, levels, looks], body): [string, Model] => [
      idOf(body),
      {
        engine,
        gearBox,
        grip,
        weight,
        cost,
        upgrades: record(UPGRADE_TABS, (i) => ({
          startCost: costs[i]!,
          increaseAmount: 1.2,
          maxUpgradeLevel: levels[i]!,
        })),
        customise: record(LOOK_TABS, (i) => ({ startCost: looks[i]!, increaseAmount: 1.05 })),
      },
    ]),
  ),
};

/** The trucks in the shop. */
export const aCarBaseData: readonly CatalogueTruck[] = TRUCKS.map(([rims, gearNum], body) => ({
  id: idOf(body),
  body,
  colour: 0,
  rims,
  gearNum,
  shadow: 0,
  engine: 0,
  gearBox: 0,
  grip: 0,
  weight: 0,
  nitro: 0,
  cost: 0,
  engineUpgrade: 0,
  accUpgrade: 0,
  wheelsUpgrade: 0,
  weightUpgrade: 0,
  nitroUpgrade: 0,
  aColoursOwned: [0],
  aRimsOwned: [rims],
  aNeonOwned: [0],
}));
export const aUpgradeData: Record<UpgradeTab, Upgrade>[] = [];
export const aCustomiseData: Record<LookTab, Price>[] = [];

/** Updates the catalogue and the price tables after a change of `defaultConfig`. */
export function setConfig(): void {
  for (const [i, truck] of aCarBaseData.entries()) {
    const { upgrades, customise, ...base } = defaultConfig.carBaseStats[truck.id]!;
    Object.assign(truck, base);
    aUpgradeData[i] = upgrades;
    aCustomiseData[i] = customise;
  }
}
setConfig();

export const LAST_MODEL = TRUCKS.length - 1;
/** Number of looks of each kind. */
export const LOOKS: Record<LookTab, number> = { colour: 4, rims: 18, shadow: 18 };

/** A new truck from the shop. It gets its own lists of owned looks. */
export function newTruck(body: number): Truck {
  const { cost: _, id: __, aColoursOwned, aRimsOwned, aNeonOwned, ...truck } = aCarBaseData[body]!;
  return {
    ...truck,
    aColoursOwned: [...aColoursOwned],
    aRimsOwned: [...aRimsOwned],
    aNeonOwned: [...aNeonOwned],
  };
}
