import type { Vehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { UPGRADE_TABS, type UpgradeTab } from '../../../kits/canvas-studio/race/upgrades.ts';

interface CatalogueCar extends Vehicle {
  cost: number;
}

/** Price of the first step, how much more each further step costs, and the value that the last step reaches. */
interface Upgrade {
  startCost: number;
  increaseAmount: number;
  maxUpgradeLevel: number;
}

/** For each car: rims, number of gears, engine, gear box, grip, weight, price. */
const CARS = [
  [0, 6, 0.29, 0.19, 0.23, 0.54, 1595],
  [0, 6, 0.33, 0.24, 0.36, 0.62, 2795],
  [0, 6, 0.41, 0.32, 0.38, 0.74, 5995],
  [3, 6, 0.45, 0.39, 0.44, 0.48, 9995],
  [4, 6, 0.52, 0.44, 0.57, 0.32, 15495],
  [2, 7, 0.55, 0.58, 0.53, 0.54, 24000],
  [3, 7, 0.59, 0.54, 0.62, 0.47, 42495],
  [6, 7, 0.62, 0.68, 0.69, 0.5, 67000],
  [5, 7, 0.64, 0.61, 0.67, 0.52, 99000],
  [8, 8, 0.76, 0.72, 0.81, 0.46, 150000],
  [9, 8, 0.84, 0.74, 0.56, 0.61, 250000],
  [10, 8, 0.82, 0.78, 0.78, 0.41, 500000],
] as const;

/**
 * For each car: how much more each step costs, the prices of the first steps, and the values that the last steps reach.
 * Prices and values are in the order of the tabs.
 */
const UPGRADES = [
  [50, [150, 100, 75, 75, 150], [0.34, 0.26, 0.37, 0.41, 0.31]],
  [50, [200, 150, 100, 100, 200], [0.43, 0.33, 0.43, 0.5, 0.37]],
  [75, [275, 200, 150, 150, 275], [0.48, 0.43, 0.49, 0.6, 0.44]],
  [85, [350, 275, 250, 250, 350], [0.54, 0.5, 0.57, 0.32, 0.51]],
  [100, [450, 400, 350, 350, 450], [0.57, 0.58, 0.67, 0.24, 0.59]],
  [125, [550, 500, 450, 450, 550], [0.63, 0.6, 0.64, 0.46, 0.61]],
  [200, [750, 650, 550, 550, 750], [0.65, 0.71, 0.7, 0.36, 0.66]],
  [275, [1000, 750, 500, 500, 1000], [0.7, 0.74, 0.73, 0.38, 0.7]],
  [300, [1200, 800, 600, 600, 1200], [0.77, 0.76, 0.81, 0.33, 0.74]],
  [350, [1500, 1000, 750, 750, 1500], [0.85, 0.81, 0.81, 0.26, 0.79]],
  [400, [2000, 1500, 1000, 1000, 2000], [0.91, 0.85, 0.76, 0.43, 0.9]],
  [500, [3000, 2000, 1500, 1500, 3000], [0.97, 0.93, 0.92, 0.27, 0.95]],
] as const;

export const aCarBaseData: readonly CatalogueCar[] = CARS.map(
  ([rims, gearNum, engine, gearBox, grip, weight, cost], body) => ({
    body,
    colour: 0,
    rims,
    gearNum,
    shadow: 0,
    engine,
    gearBox,
    grip,
    nitro: 0,
    weight,
    cost,
    engineUpgrade: 0,
    accUpgrade: 0,
    wheelsUpgrade: 0,
    weightUpgrade: 0,
    nitroUpgrade: 0,
  }),
);

export const aUpgradeData: readonly Record<UpgradeTab, Upgrade>[] = UPGRADES.map(([increaseAmount, costs, levels]) => {
  const entry = (tab: UpgradeTab, i: number) =>
    [tab, { startCost: costs[i]!, increaseAmount, maxUpgradeLevel: levels[i]! }] as const;
  return Object.fromEntries(UPGRADE_TABS.map(entry)) as Record<UpgradeTab, Upgrade>;
});

export const LAST_MODEL = CARS.length - 1;
