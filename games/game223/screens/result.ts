import { heroPose } from '../../../kits/canvas-studio/race/hero.ts';
import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import { getRaceData } from '../rules/opponents.ts';
import { settleRace } from '../rules/result.ts';
import type { MonsterTrucks } from '../world.ts';
import { openMenu } from './menu.ts';
import { TruckElement } from './truck.ts';
import { changeUpgradeTab } from './upgrade.ts';
import { showsUpgradeTip } from './upgrade-tip.ts';

/**
 * Called when both trucks have finished and the last message has gone. The host may show an advert before the result.
 */
export async function initRaceComplete(game: MonsterTrucks): Promise<void> {
  const { scene, studio } = game;
  if (!scene || scene.isOver) return;
  scene.isOver = true;
  void studio.sdk.trackScreen('SCREEN_LEVELRESULT');
  await studio.sdk.showAd();
  // A script of the page may have opened another screen during the advert.
  if (game.scene !== scene) return;
  studio.audio.fadeMusic('menu', 1);
  settle(game);
  initRaceCompleteDisplay(game);
}

/**
 * Stores the result when the page is hidden during the advert, because the player may close the app then. If the game
 * goes on, the result is counted after the advert instead.
 */
export function keepUnderAdvert(game: MonsterTrucks): void {
  const { scene, studio, saveDataHandler: record } = game;
  if (!scene?.isOver || studio.gameState !== 'race') return;
  const { oUserCareerData, aPinDisplay, pinPage, newPinPage, gameComplete } = game;
  game.oUserCareerData = { ...oUserCareerData };
  game.aPinDisplay = aPinDisplay.map((pin) => ({ ...pin }));
  const race = { ...scene.oRaceProgress };
  settleRace(game, game.raceType, race, studio.world.random);
  if (!isLost(race)) record.setPinData();
  record.saveAll();
  Object.assign(game, { oUserCareerData, aPinDisplay, pinPage, newPinPage, gameComplete });
}

function settle(game: MonsterTrucks): void {
  const { studio, raceType } = game;
  const { race, oRaceProgress } = game.scene!;
  const { sdk } = studio;
  game.firstRun = false;
  if (game.firstNitroStage === 1) game.firstNitroStage = 2;
  race.user.nitroBoost = 0;
  const { levelName } = game;
  if (isLost(oRaceProgress)) void sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' });
  else void sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
  settleRace(game, raceType, oRaceProgress, studio.world.random);
  if (raceType === 'career') game.defeats = isLost(oRaceProgress) ? game.defeats + 1 : 0;
  const levelScore = game.oUserCareerData.cash;
  void sdk.trackEvent('EVENT_LEVELSCORE', { levelName: game.levelName, levelScore });
  if (!isLost(oRaceProgress)) game.saveDataHandler.setPinData();
  game.saveDataHandler.saveAll();
}

/** Draws the player's truck as large as the buttons allow, and both trucks small beside their times. */
function standBy(game: MonsterTrucks): void {
  const { userCar, enemyCar, panel, scene } = game;
  if (userCar && scene) {
    const { hop, bodyRot } = heroPose(isLost(scene.oRaceProgress), panel.incY);
    const [ground, scale] = showsUpgradeTip(game) ? [384, 0.42] : [444, 0.56];
    Object.assign(userCar, { x: 288, y: ground + panel.posY, scale, jumpHeight: -2 * hop, bodyRot }).render();
  }
  for (const [truck, x] of [
    [userCar, 166],
    [enemyCar, 454],
  ] as const)
    if (truck) Object.assign(truck, { x, y: 173 + panel.posY, scale: 0.23, jumpHeight: 0, bodyRot: 0 }).render();
}

export function initRaceCompleteDisplay(game: MonsterTrucks): void {
  const { studio, pictures, raceType, scene, oUserCareerData: career, oPrevCareerData: place } = game;
  if (!scene) return;
  game.userCar = new TruckElement(game, true, scene.userCar.oCarTypeData);
  game.enemyCar = new TruckElement(game, false, scene.enemyCar.oCarTypeData);
  studio.audio.stopSounds();
  const hasTip = showsUpgradeTip(game);
  // After the first two races the player can only go on.
  const isNew = career.careerStage === 1 && career.careerRace <= 2;
  const restart = ['restartRaceFromComplete', pictures.button('restartBut', [0, 0], [40, 425])] as const;
  const upgrade = [
    'gotoUpgradeFromComplete',
    pictures.button('upgradeBut', [0, 0], [283, 425], { noMove: false }),
  ] as const;
  changeUpgradeTab(game, game.upgradeTab);
  openMenu(game, {
    state: 'raceComplete',
    background: 'title',
    rects: [['gotoMapFromComplete', { aRect: [506, 367, 700, 450] }, {}]],
    buttons: hasTip ? [upgrade, restart] : isNew ? [] : [restart],
    raceData: getRaceData(career, raceType, place),
    above: () => standBy(game),
  });
}
