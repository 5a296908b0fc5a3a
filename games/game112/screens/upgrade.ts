import { MENU_NEEDS, oImageIds, type PictureName } from '../assets.ts';
import { canBuy, nextCost } from '../rules/career.ts';
import { MOST_STEPS } from '../rules/cars.ts';
import type { DriftRacing } from '../world.ts';
import { openMenu, type ScreenPanel } from './panel.ts';

const MIDDLE = [0.5, 0.5] as const;
/** For each upgrade: where its row of dots begins, and the place of the button below. */
const UPGRADES = [
  { row: [-143, -154], button: [-80, -55] },
  { row: [15, -154], button: [80, -55] },
  { row: [-143, -6], button: [-80, 94] },
  { row: [15, -6], button: [80, 94] },
] as const;

/** Draws a dot for each step of an upgrade, bought or not, and the price of the next step. */
function addUpgradeInfo(panel: ScreenPanel, stat: number, x: number, y: number): void {
  const { game, width, height, posY } = panel;
  const { pictures, garage, curCar } = game;
  const left = width / 2 + x + posY / 2;
  const top = height / 2 + y;
  const steps = garage.aUserCarData[curCar]![stat]!;
  for (let k = 0; k < MOST_STEPS; k++)
    if (k < steps) pictures.at('upgradeDot1', left + 24.5 * k + 2, top + 2);
    else pictures.at('upgradeDot0', left + 24.5 * k, top);
  const cost = nextCost(garage, curCar, stat);
  if (cost === null) return;
  const slide = posY / 1.5;
  const coin = pictures.frame('coin');
  pictures.at('coin', width / 2 + x + 15 + slide, top + 33, coin.width * 0.7, coin.height * 0.7);
  panel.price(cost, x + 45 + slide, y + 36, 0.5);
}

/** The buttons of upgrades that the player can't buy turn pale. */
function dimUpgrades({ garage, curCar, studio }: DriftRacing): void {
  for (const stat of UPGRADES.keys())
    if (!canBuy(garage, curCar, stat)) {
      const [lit, dim] = [`upgradeBut${stat}`, `upgradeButDim${stat}`] as PictureName[];
      studio.panel!.switchBut(oImageIds[lit!], oImageIds[dim!]);
    }
}

function art(panel: ScreenPanel): void {
  panel.centred('upgradePanel', 3, -10);
  panel.centred(`heroCar${panel.game.curCar}` as PictureName, -127, -194, 0.24);
  for (const [stat, { row }] of UPGRADES.entries()) addUpgradeInfo(panel, stat, row[0], row[1]);
  panel.addCash();
  dimUpgrades(panel.game);
}

export function initUpgrade(game: DriftRacing): void {
  const { pictures, studio } = game;
  openMenu(game, {
    state: 'upgrade',
    report: 'SCREEN_SHOP',
    needs: MENU_NEEDS,
    buttons: [
      ['playFromUpgrade', pictures.button('playBut', MIDDLE, [0, 190], { noMove: false })],
      ['backFromUpgrade', pictures.button('backBut', [0, 1], [30, -30])],
    ],
    art,
  });
  const upgrades = UPGRADES.map(({ button: aPos }, id) => {
    const button = pictures.button(`upgradeBut${id}` as PictureName, MIDDLE, aPos);
    studio.userInput.addHitArea('upgrade', (...press) => studio.butEventHandler(...press), { id }, 'image', button);
    return button;
  });
  studio.panel!.aButs.splice(2, 0, ...upgrades);
}
