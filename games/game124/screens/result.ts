import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import { getRaceData } from '../rules/opponents.ts';
import { settleRace } from '../rules/result.ts';
import type { DragRacing } from '../world.ts';
import { openMenu } from './menu.ts';
import type { RaceScene } from './race-scene.ts';
import { showsUpgradeTip } from './upgrade-tip.ts';

/** Runs when both cars have crossed the line and the last message has gone. */
export function initRaceComplete(game: DragRacing): void {
  const { scene } = game;
  if (!scene) return;
  game.studio.audio.fadeMusic('menu', 1);
  game.firstRun = false;
  if (game.firstNitroStage === 1) game.firstNitroStage = 2;
  const { user } = scene.race;
  user.nitroTween?.stop();
  user.nitroBoost = 0;
  settleRace(game, game.raceType, scene.oRaceProgress);
  if (game.raceType === 'career') game.defeats = isLost(scene.oRaceProgress) ? game.defeats + 1 : 0;
  game.saveDataHandler.saveAll();
  initRaceCompleteDisplay(game);
}

/** Reports the end of the race to the host, which may show an advert before it answers. */
async function tellEnd({ studio, levelName, oUserCareerData }: DragRacing, scene: RaceScene): Promise<void> {
  const { sdk } = studio;
  const end = isLost(scene.oRaceProgress)
    ? sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' })
    : sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
  const score = sdk.trackEvent('EVENT_LEVELSCORE', { levelName, levelScore: oUserCareerData.totalWinnings });
  await Promise.all([end, score]);
}

export function initRaceCompleteDisplay(game: DragRacing): void {
  const { studio, pictures, raceType, scene } = game;
  if (!scene) return;
  const raceBut = pictures.button('raceBut', [0, 0], [614, 377], { noMove: false });
  const toUpgrade = showsUpgradeTip(game);
  const second = toUpgrade
    ? pictures.button('upgradeBut', [0, 0], [442, 414])
    : pictures.button('garageBut', [0, 0], [102, 414]);
  openMenu(game, {
    state: 'raceComplete',
    report: 'SCREEN_LEVELRESULT',
    background: 'raceSelectBg',
    raceData: getRaceData(game, raceType),
    later: [raceBut, second],
  });
  studio.hidesMute = true;
  const { panel } = game;
  // The player may have left this screen, or the screen may have been opened again.
  const isOpen = () => game.panel === panel;
  const goOn = () => {
    if (!isOpen()) return;
    studio.hidesMute = false;
    studio.revealButton('gotoRaceSelectFromComplete', raceBut);
    studio.revealButton(toUpgrade ? 'gotoUpgradeFromComplete' : 'gotoGarageFromComplete', second);
  };
  studio.tweens.after(2, () => {
    if (isOpen()) void tellEnd(game, scene).then(goOn);
  });
}
