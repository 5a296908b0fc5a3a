import type { FailReason } from '../../../shell/sdk-names.ts';
import { raceNeeds } from '../assets.ts';
import type { DragRacing } from '../world.ts';
import { RaceScene } from './race-scene.ts';
import { initRaceComplete } from './result.ts';
import { initStartScreen } from './start.ts';

const PAUSE_AREA = [0, 0, 60, 58] as const;
/** After the first pause, the area of the button is larger, so that the player finds it more easily. */
const PAUSE_AREA_AGAIN = [0, 0, 68, 68] as const;

export function initRace(game: DragRacing): void {
  const { studio, levelName, oUserCareerData: career } = game;
  game.aFireworks = [];
  const scene = new RaceScene(game, () => initRaceComplete(game));
  game.scene = scene;
  game.userCar = scene.userCar;
  studio.openScreen({
    state: 'race',
    report: 'SCREEN_LEVEL',
    needs: raceNeeds(scene.oRaceProgress.background, [
      scene.userCar.oCarTypeData.body,
      scene.enemyCar.oCarTypeData.body,
    ]),
    slide: false,
    rects: [
      ['accPedal', { aRect: [558, 126, 684, 290] }, { multiTouch: true, isDraggable: true, isPedal: true }],
      ['pause', { aRect: PAUSE_AREA }, {}],
    ],
    frame: () => scene.frame(),
  });
  void studio.sdk.trackEvent('EVENT_LEVELSTART', { levelName });
  studio.audio.fadeMusic('play', 0.5);
  studio.audio.playSound('engineStart');
  // In the player's first race, the countdown waits until the player has found the pedal.
  scene.hud.pauseStartTimer = game.firstRun && career.careerStage === 1 && career.careerRace === 1;
}

/** Opens the pause over the race, or closes it. */
export function toggleManualPause(game: DragRacing): void {
  const { studio, pictures } = game;
  if (studio.manualPause) {
    studio.closeOverlay();
    studio.userInput.removeHitArea('pause');
    studio.addRect('pause', { aRect: PAUSE_AREA_AGAIN }, {});
    void studio.sdk.trackScreen('SCREEN_LEVEL');
    return;
  }
  studio.openOverlay({
    report: 'SCREEN_PAUSE',
    buttons: [
      ['quitFromPause', pictures.button('quitBut', [0, 0], [81, 414])],
      ['resumeFromPause', pictures.button('continueBut', [0, 0], [265, 225])],
      ['restartFromPause', pictures.button('restartBut', [0, 0], [435, 225])],
    ],
    rects: [['pause', { aRect: PAUSE_AREA }, {}]],
    art: (panel) => {
      panel.veil();
      pictures.centred('pausedPlate', 350, 150, 0.78);
    },
  });
}

/** Ends the race. It stays on the screen, paused, until the host has answered. The host may show an advert first. */
function giveUp({ studio, levelName }: DragRacing, reason: FailReason): Promise<unknown> {
  if (!studio.manualPause) studio.openOverlay({ art: (panel) => panel.veil() });
  studio.userInput.clear();
  if (studio.panel) studio.panel.aButs = [];
  return studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason }).then(() => studio.audio.stopSounds());
}

export const quitRace = (game: DragRacing) => void giveUp(game, 'quit').then(() => initStartScreen(game));
export const restartRace = (game: DragRacing) => void giveUp(game, 'draw').then(() => initRace(game));
