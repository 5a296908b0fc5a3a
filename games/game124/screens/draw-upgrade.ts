import { currentVehicle, stepsOf } from '../../../kits/canvas-studio/race/garage.ts';
import { MOST_STEPS, stepGain, totalSteps, UPGRADE_TABS, UPGRADES } from '../../../kits/canvas-studio/race/upgrades.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import { upgradesOf } from '../rules/garage.ts';
import { advise, price, statBlock } from './draw-garage.ts';
import type { DragPanel } from './panel.ts';

/** Shows how the next step would change the bar. The bar for the weight becomes shorter. */
function preview(panel: DragPanel): void {
  const { pictures, upgradeTab: tab } = panel.game;
  const car = currentVehicle(panel.game);
  const gain = stepGain(tab, aCarBaseData[car.body]!, upgradesOf(car));
  const { width, height } = pictures.frame('upgradePreviewBar');
  const from = width * (car[UPGRADES[tab].stat] + Math.min(0, gain));
  const top = 168 + 25 * UPGRADE_TABS.indexOf(tab) + panel.posY;
  pictures.at('upgradePreviewBar', 464 + from, top, Math.max(4, width * Math.abs(gain)), height);
}

export function upgrade(panel: DragPanel): void {
  const { game, posY } = panel;
  const { pictures, upgradeTab: tab, curUpgradeCost } = game;
  const car = currentVehicle(game);
  const steps = stepsOf(car, tab);
  const isFull = steps >= MOST_STEPS;
  const next = Math.min(MOST_STEPS, steps + 1) as 1 | 2 | 3 | 4 | 5;
  panel.backdrop('panels2', 2);
  panel.status();
  statBlock(panel, car, 464, 172);
  if (!isFull) preview(panel);
  price(panel, curUpgradeCost, isFull ? 'fullOverlay' : null);
  for (const [i, one] of UPGRADE_TABS.entries()) {
    const name = `upgradeTab${one === tab ? 'On' : 'Off'}${i as 0 | 1 | 2 | 3 | 4}` as const;
    pictures.at(name, 23 + 130 * i, 125 - pictures.frame(name).height + posY);
  }
  pictures.at(`${tab}Icon`, 57, 145 + posY);
  pictures.at(`stage${next}Text`, 166, 150 + posY);
  pictures.at(`${tab}${next}Text`, 166, 184 + posY);
  if (!isFull) {
    pictures.centred('priceCoin', 84, 306 + posY);
    panel.small(curUpgradeCost, 99, 295.5);
  }
  for (let step = 0; step < steps; step++) pictures.at('stageBar', 70 + 44.5 * step, 324 + posY);
  if (totalSteps(car) < 5) advise(panel, 'upgradeScreenTip');
}
