import { currentVehicle, stepsOf } from '../../../kits/canvas-studio/race/garage.ts';
import { MOST_STEPS, stepGain, UPGRADE_TABS, UPGRADES } from '../../../kits/canvas-studio/race/upgrades.ts';
import type { PictureName } from '../assets.ts';
import { aCarBaseData, aUpgradeData } from '../rules/catalogue.ts';
import { truckData } from './draw-garage.ts';
import type { TruckPanel } from './panel.ts';

/** Marks on the bar how the next step would change it. A step for the weight makes the bar shorter. */
function preview(panel: TruckPanel): void {
  const { pictures, upgradeTab: tab } = panel.game;
  const truck = currentVehicle(panel.game);
  const gain = stepGain(tab, aCarBaseData[truck.body]!, aUpgradeData[truck.body]!);
  const { width, height } = pictures.frame('upgradePreviewBar');
  const from = width * (truck[UPGRADES[tab].stat] + Math.min(0, gain));
  const top = 152 + 35 * UPGRADE_TABS.indexOf(tab) + panel.posY;
  pictures.at('upgradePreviewBar', 557 + from, top, Math.max(4, width * Math.abs(gain)), height);
}

export function upgrade(panel: TruckPanel): void {
  const { game, posY } = panel;
  const { pictures, upgradeTab: tab, curUpgradeCost } = game;
  const truck = currentVehicle(game);
  const steps = Math.min(MOST_STEPS, stepsOf(truck, tab));
  const isFull = steps === MOST_STEPS;
  panel.renderTopFlare();
  panel.backdrop(1);
  truckData(panel, truck, 160);
  panel.status();
  panel.offer(curUpgradeCost, isFull);
  for (const [i, one] of UPGRADE_TABS.entries())
    pictures.at(`upgradeTab${one === tab ? 'On' : 'Off'}${i}` as PictureName, 12 + 95 * i, 55 + posY);
  const [x, y] = panel.aUpgradePos[tab];
  pictures.at(`${tab}Icon`, x, y + posY);
  pictures.centred(`upgradeStage${steps}` as PictureName, x + 30, y + 25 + posY);
  for (let step = 0; step < steps; step++) pictures.at('stageBar', x + 51.5 + 25.5 * step, y + 9 + posY);
  if (!isFull) preview(panel);
}
