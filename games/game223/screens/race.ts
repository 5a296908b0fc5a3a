import { raceNeeds } from '../assets.ts';
import type { MonsterTrucks } from '../world.ts';
import { initRaceSelect } from './map.ts';
import { RaceScene } from './race-scene.ts';
import { initRaceComplete } from './result.ts';

const PAUSE_AREA = [610, 9, 646, 45] as const;

export function initRace(game: MonsterTrucks): void {
  const { studio } = game;
  studio.audio.playSound('engineStart');
  const scene = new RaceScene(game, () => void initRaceComplete(game));
  game.scene = scene;
  studio.openScreen({
    state: 'race',
    needs: raceNeeds(scene.road.background, [scene.userCar.oCarTypeData.body, scene.enemyCar.oCarTypeData.body]),
    slide: false,
    rects: [
      ['accPedal', { aRect: [558, 126, 684, 290] }, { multiTouch: true, isDraggable: true, isPedal: true }],
      ['pause', { aRect: PAUSE_AREA }, {}],
    ],
    frame: () => scene.frame(),
  });
  studio.audio.fadeMusic('play', 0.5);
  // In the first race the start lights wait until the player has found the pedal.
  if (game.firstRun) scene.hud.pauseStartTimer = true;
  else scene.hud.tweenLights();
}

/** Opens the pause over the race, or closes it. */
export function toggleManualPause(game: MonsterTrucks): void {
  const { studio, pictures } = game;
  if (studio.manualPause) {
    studio.closeOverlay();
    return;
  }
  studio.openOverlay({
    report: 'SCREEN_PAUSE',
    buttons: [
      ['quitFromPause', pictures.button('quitBut', [0, 0], [40, 425])],
      ['resumeFromPause', pictures.button('continueBut', [0, 0], [350, 225])],
      ['restartFromPause', pictures.button('restartBut', [0, 0], [350, 325])],
    ],
    rects: [['pause', { aRect: PAUSE_AREA }, {}]],
    art: (panel) => {
      panel.veil();
      pictures.centred('pausedPlate', 350, 146, 0.78);
    },
  });
}

/** Ends the race, so that its tweens and sounds can't affect a later race. */
function giveUp({ studio }: MonsterTrucks): void {
  studio.closeOverlay();
  studio.audio.stopSounds();
  studio.beginPlay();
}

export function quitRace(game: MonsterTrucks): void {
  giveUp(game);
  game.studio.audio.fadeMusic('menu', 1);
  initRaceSelect(game);
}

/** Starts the same race again, from the pause or the result. */
export function restartRace(game: MonsterTrucks): void {
  giveUp(game);
  void game.studio.sdk.trackEvent('EVENT_LEVELRESTART', { levelName: game.levelName });
  initRace(game);
}
