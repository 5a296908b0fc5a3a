import { publish, publishClasses } from '../../platform/page-names.ts';
import { oImageIds } from './assets.ts';
import { pageClasses } from './page-classes.ts';
import { Bird } from './play/birds.ts';
import { treeNum } from './play/lane.ts';
import { aBalloonData } from './rules/balloons.ts';
import { aTargetTypes } from './rules/challenge.ts';
import { aLevelData } from './rules/levels.ts';
import { moveDistSeg } from './rules/range.ts';
import { aimTargetRadius, hitTargetRadius } from './rules/shot.ts';
import { initCreditsScreen } from './screens/credits.ts';
import { initAnimateMap, initMap } from './screens/map.ts';
import { initPause } from './screens/pause.ts';
import { initArrowFire, initGame, initNextShot, openRange } from './screens/play.ts';
import { initLevelPreview } from './screens/preview.ts';
import { initChallengeFail, initLevelFail, initLevelSuccess } from './screens/result.ts';
import { initSplash, initStartScreen } from './screens/start.ts';
import type { Archery, GameMode } from './world.ts';

const SCREENS = {
  initSplash,
  initStartScreen,
  initCreditsScreen,
  initMap,
  initAnimateMap,
  initLevelPreview,
  initPause,
  resumeGame: openRange,
  initArrowFire,
  initNextShot,
  initLevelSuccess,
  initLevelFail,
  initChallengeFail,
};

/** Defines global variables for the game's state, and functions that open its screens. */
export function publishGame(game: Archery): void {
  const { page } = game.studio.world;
  publish<Archery>(
    game,
    [
      'gameMode',
      'levelNum',
      'levelScore',
      'quiver',
      'challengeLevelNum',
      'firstRun',
      'hitPosX',
      'hitPosY',
      'aArrowsFired',
      'aLevelBalloonData',
      'oChallengeBalloon',
      'oTargetType',
      'targRot',
      'moveIncX',
      'moveIncY',
      'moveState',
      'circleAngle',
      'archeryView',
      'bow',
      'hud',
      'scrollGround',
      'background',
      'aFireworks',
      'aDrifters',
      'aBirds',
      'saveDataHandler',
    ],
    page,
  );
  publish(game.map, ['mapPosX', 'mapPosY', 'mapPosRealX', 'mapPosRealY', 'mapScale', 'mapTouchFirst'], page);
  const fixed = {
    aLevelData,
    aBalloonData,
    aTargetTypes,
    // The button to the app has its own picture, but scripts of the page know it by the number of `moreGamesBut`.
    oImageIds: { ...oImageIds, crossPromoBut: oImageIds.moreGamesBut },
    aimTargetRadius,
    hitTargetRadius,
    moveDistSeg,
    treeNum,
    radian: Math.PI / 180,
  };
  publish(fixed, Object.keys(fixed) as (keyof typeof fixed)[], page);
  for (const [name, open] of Object.entries(SCREENS)) Object.assign(page, { [name]: () => open(game) });
  publishClasses(page, pageClasses(game));
  Object.assign(page, {
    initGame: (mode: GameMode, isRestart?: boolean) => initGame(game, mode, isRestart),
    addFirework: game.addFirework,
    addPop: game.addPop,
    addBird: () => void game.aBirds.push(new Bird(game)),
    setMapData: game.setMapData,
  });
}
