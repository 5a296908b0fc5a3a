import type { Buttons } from '../../../kits/canvas-studio/screen-plan.ts';
import { MENU_NEEDS, type PictureName } from '../assets.ts';
import { getDefaultUserCar } from '../rules/career.ts';
import { trackOf } from '../rules/levels.ts';
import type { DriftRacing } from '../world.ts';
import { openMenu, type ScreenPanel } from './panel.ts';

const MIDDLE = [0.5, 0.5] as const;
const CUPS = ['cupFirst', 'cupSecond', 'cupThird'] as const;
/** Size of the prize's digits. */
const SCALE = 0.7;

function art(panel: ScreenPanel): void {
  const { game, height, posY } = panel;
  const { raceEndPosition, curWinnings, pictures } = game;
  panel.centred('levelSelectPanel', 3, -10);
  panel.centred(`levelPreview${trackOf(game.curLevelAll)}` as PictureName, 0, -42);
  panel.centred('endFlare', 0, -140);
  const badge = `position${raceEndPosition}` as PictureName;
  panel.centred(badge, 0, -170 + pictures.frame(badge).height / 2);
  panel.centred(CUPS[raceEndPosition] ?? 'cupLost', 0, -25);
  const length = String(curWinnings).length * panel.numberSpace * SCALE;
  pictures.at('coin', panel.width / 2 - 25 - length / 2 + posY / 2, height / 2 + 50);
  panel.price(curWinnings, 15 - length / 2 + posY / 2, 54, SCALE);
  panel.addCash();
}

function buttons(game: DriftRacing): Buttons {
  const { pictures, wonBonusCar, raceEndPosition } = game;
  const upgrade = ['upgradeFromRaceComplete', pictures.button('upgradeBut', MIDDLE, [150, 190])] as const;
  const back = ['backFromRaceComplete', pictures.button('backBut', [0, 1], [30, -30])] as const;
  if (wonBonusCar) {
    const car = `newCarBut${getDefaultUserCar(game.garage) - 1}` as PictureName;
    return [
      ['playFromRaceComplete', pictures.button('playBut', MIDDLE, [0, 190])],
      upgrade,
      ['newCarFromRaceComplete', pictures.button(car, MIDDLE, [-150, 170], { noMove: false })],
      back,
    ];
  }
  if (raceEndPosition < 3)
    return [
      ['playFromRaceComplete', pictures.button('playBut', MIDDLE, [0, 190], { noMove: false })],
      upgrade,
      ['restartFromRaceComplete', pictures.button('smallRestartBut', MIDDLE, [-150, 190])],
      back,
    ];
  return [
    ['restartFromRaceComplete', pictures.button('restartBut', MIDDLE, [0, 190], { noMove: false })],
    upgrade,
    back,
  ];
}

export function raceComplete(game: DriftRacing): void {
  const { studio, levelName, curWinnings } = game;
  openMenu(game, {
    state: 'raceComplete',
    report: 'SCREEN_LEVELRESULT',
    needs: [...MENU_NEEDS, 'gameElements'],
    buttons: buttons(game),
    art,
  });
  void studio.sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
  void studio.sdk.trackEvent('EVENT_LEVELSCORE', { levelName, levelScore: curWinnings });
  studio.audio.fadeMusic('menu', 0.5);
}
