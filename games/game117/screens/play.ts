import { FIRST_VEHICLE, raceNeeds } from '../assets.ts';
import { Race } from '../rules/race.ts';
import { areaOf, tables } from '../rules/tables.ts';
import type { Motorbike } from '../world.ts';
import { clearControl, setControl } from './controls.ts';
import { drawBike } from './draw-bike.ts';
import { drawHud } from './draw-hud.ts';
import { RoadView } from './draw-road.ts';
import { ScreenPanel } from './panel.ts';
import { isReady, readyPictures } from './ready-pictures.ts';
import { initLevelComplete, initLevelFail } from './result.ts';

/** The object that draws a race. If possible, it is the one from the last race. */
function viewOf(game: Motorbike, race: Race): RoadView {
  if (game.roadView?.follow(race)) return game.roadView;
  readyPictures(game.studio);
  game.roadView = new RoadView(game, race);
  return game.roadView;
}

export function updateGameEvent(game: Motorbike, race: Race): void {
  const { studio } = game;
  const road = viewOf(game, race);
  race.update(studio.delta);
  if (studio.gameState !== 'game') return;
  road.render();
  drawBike(game, race);
  drawHud(game, race);
  studio.ctx.imageSmoothingQuality = 'high';
  game.panel.render();
}

/** Opens the screen of a race, either a new one or one that was interrupted. */
function openRace(game: Motorbike, race: Race): void {
  const { studio, pictures } = game;
  studio.openScreen({
    state: 'game',
    report: 'SCREEN_LEVEL',
    needs: raceNeeds(areaOf(race.look), tables.aLevelData[race.look]!.sky, game.curBike),
    buttons: [['pause', pictures.button('pauseBut', [1, 0], [-80, 30])]],
    panel: (aButs) => new ScreenPanel(game, 'game', aButs, () => undefined),
    frame: () => updateGameEvent(game, race),
  });
  setControl(game);
}

/** Creates a race with the selected level. It doesn't run yet. */
export function newRace(game: Motorbike): Race {
  const { studio, steering } = game;
  const { audio, world } = studio;
  return new Race(game, {
    view: studio.canvas,
    random: world.random,
    steering,
    playSound: audio.playSound,
    stopSounds: () => audio.stopSounds(),
    hasVehicle: (kind) => kind === FIRST_VEHICLE || isReady(studio.assetLib, `vehicle${kind}`),
    over: () => {
      clearControl(game);
      studio.userInput.removeHitArea('pause');
    },
    ended: (success) => {
      if (!game.isBonusLevel) game.lost[game.levelNum] = success ? 0 : game.defeats + 1;
      if (success) initLevelComplete(game);
      else initLevelFail(game);
    },
  });
}

export function initGame(game: Motorbike): void {
  const { audio } = game.studio;
  audio.playSound('raceStart');
  audio.fadeMusic('play', 1);
  game.steering.rest();
  game.race = newRace(game);
  openRace(game, game.race);
}

/** Continues after a pause, with the way to steer that the player selected there. */
export function resumeGame(game: Motorbike): void {
  const { race } = game;
  if (!race) return;
  race.engineInc = 0;
  race.road.curveTween?.resume();
  clearControl(game);
  openRace(game, race);
}
