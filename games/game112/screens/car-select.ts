import { MENU_NEEDS, type PictureName } from '../assets.ts';
import { isCarOpen } from '../rules/career.ts';
import { aCarUpgradeData, aStatData, aStoredCarData, MOST_STEPS } from '../rules/cars.ts';
import type { DriftRacing } from '../world.ts';
import { openMenu, type ScreenPanel } from './panel.ts';

const MIDDLE = [0.5, 0.5] as const;
const BARS = { x: -75, y: -16, row: 37.8 };

/** Draws a bar for each value: first the car's own part, then the part that its upgrades add. */
function bars({ game, width, height, posY, aBarLimits }: ScreenPanel): void {
  const { pictures, garage, curCar } = game;
  const full = pictures.frame('carSelectBar0');
  for (const [i, stat] of aStatData.entries()) {
    const [lower, upper] = aBarLimits[i]!;
    const share = (value: number) => value / (upper - lower);
    const stored = aStoredCarData[curCar]![stat];
    const steps = garage.aUserCarData[curCar]![i]!;
    const gain = share(((aCarUpgradeData[curCar]![stat] - stored) / MOST_STEPS) * steps);
    const left = width / 2 + BARS.x + posY / 2;
    const top = height / 2 + BARS.y + i * BARS.row;
    const whole = share(garage.aCarData[curCar]![stat] - lower);
    pictures.at('carSelectBar0', left, top, full.width * whole, full.height);
    if (gain > 0)
      pictures.at('carSelectBar1', left + full.width * share(stored - lower), top, full.width * gain, full.height);
  }
}

function art(panel: ScreenPanel): void {
  panel.centred('carSelectPanel', 3, -10);
  panel.centred(`heroCar${panel.game.curCar}` as PictureName, 0, -125);
  if (panel.lockOn) panel.centred('lock', 160, -180);
  bars(panel);
  panel.addCash();
}

function hides({ game: { curCar, garage } }: ScreenPanel): PictureName[] {
  const hidden: PictureName[] = isCarOpen(garage, curCar) ? [] : ['playBut', 'upgradeBut'];
  if (curCar === 0) hidden.push('leftBut');
  if (curCar === aStoredCarData.length - 1) hidden.push('rightBut');
  return hidden;
}

export function initCarSelect(game: DriftRacing): void {
  const { pictures } = game;
  openMenu(game, {
    state: 'carSelect',
    needs: MENU_NEEDS,
    buttons: [
      ['playFromCarSelect', pictures.button('playBut', MIDDLE, [0, 190], { noMove: false })],
      ['backFromCarSelect', pictures.button('backBut', [0, 1], [30, -30])],
      ['carSelectLeft', pictures.button('leftBut', MIDDLE, [-210, 0])],
      ['carSelectRight', pictures.button('rightBut', MIDDLE, [210, 0])],
      ['upgradeFromCarSelect', pictures.button('upgradeBut', MIDDLE, [150, 190])],
      ['levelSelectFromCarSelect', pictures.button('levelSelectBut', MIDDLE, [-150, 190])],
    ],
    art,
    hides,
  });
}
