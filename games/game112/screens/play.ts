import { pick } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { raceNeeds } from '../assets.ts';
import { settleRace } from '../rules/career.ts';
import { Race, type RaceWorld } from '../rules/race.ts';
import { Track } from '../rules/track-view.ts';
import type { DriftRacing } from '../world.ts';
import { drawRace, sheetOfCar } from './draw-race.ts';
import { Hud } from './hud.ts';
import { ScreenPanel } from './panel.ts';
import { raceComplete } from './result.ts';
import { TyreMarks } from './tyre-marks.ts';

const REVS = ['rev0', 'rev1'] as const;
const ENGINES = ['engine0', 'engine1', 'engine2'] as const;
/** How many pixels behind the middle of the screen the player's car drives. */
const BEHIND = 200;
/** Fireworks per second after the finish. */
const FIREWORKS = 6;

const pauseButton = (game: DriftRacing) => game.pictures.button('pauseBut', [1, 0], [-85, 30]);

/** Adds the pause button and the steering: one half of the screen and one arrow key for each side. */
function addControls(game: DriftRacing): void {
  const { studio } = game;
  const { canvas, panel } = studio;
  panel!.aButs = [studio.addButton('pause', pauseButton(game)), ...panel!.aButs];
  const left = () => [0, 60, canvas.width / 2, canvas.height] as const;
  const right = () => [canvas.width / 2, 60, canvas.width, canvas.height] as const;
  studio.addRect('steerLeft', { aRect: left }, { multiTouch: true });
  studio.addRect('steerRight', { aRect: right }, { multiTouch: true });
  studio.addKey('steerLeft', 37);
  studio.addKey('steerRight', 39);
}

function removeControls({ studio, pictures }: DriftRacing): void {
  const { userInput, panel } = studio;
  for (const id of ['steerLeft', 'steerRight', 'pause']) userInput.removeHitArea(id);
  for (const id of ['steerLeft', 'steerRight']) userInput.removeKey(id);
  const { id } = pictures.button('pauseBut', [1, 0], [0, 0]);
  panel!.aButs = panel!.aButs.filter((button) => button.id !== id);
}

function playEngine(game: DriftRacing): void {
  const { studio, race } = game;
  const { random } = studio.world;
  game.timerInc -= studio.delta;
  if (game.timerInc > 0 || race!.raceStartState === 3) return;
  const isRacing = race!.raceStartState === 2;
  studio.audio.playSound(pick(random, isRacing ? ENGINES : REVS));
  game.timerInc = isRacing ? 3 + 1.5 * random() : 0.2 + 0.5 * random();
}

const burst = (game: DriftRacing) => {
  const { canvas, world } = game.studio;
  game.addFirework(world.random() * canvas.width, world.random() * canvas.height, 2 + world.random());
};

function celebrate(game: DriftRacing): void {
  const { studio, race } = game;
  if (race!.raceStartState !== 3 || studio.world.random() >= FIREWORKS * studio.delta) return;
  studio.audio.playSound('firework');
  burst(game);
}

export function updateGameEvent(game: DriftRacing): void {
  const { studio, race } = game;
  playEngine(game);
  race!.update(studio.delta);
  // If the car has left the track, a new race has begun.
  if (game.race !== race) return;
  game.track!.update(studio.delta);
  game.marks.follow(race!.userCar, game.track!);
  drawRace(game);
  game.hud!.render();
  studio.panel!.update();
  studio.panel!.render();
  celebrate(game);
}

/** The player has finished the last lap. The result is stored now, and nothing can change it any more. */
export function crossedFinishLine(game: DriftRacing): void {
  const { race, studio, garage } = game;
  race!.raceStartState = 3;
  removeControls(game);
  studio.audio.playSound('endRace');
  game.aEffects = [];
  for (let i = 0; i < 3; i++) burst(game);
  game.raceEndPosition = race!.userCar.positionNum;
  Object.assign(game, settleRace(garage, game.curLevelAll, game.curCar, game.raceEndPosition));
}

/** The start lights have turned green. */
export function raceStarted(game: DriftRacing): void {
  game.hud!.tweenLights(false);
  game.studio.audio.playSound('getaway');
  game.race!.raceStartState = 2;
  game.track!.centreOffset = BEHIND;
  addControls(game);
}

function openPlay(game: DriftRacing, plan: { isNew: boolean }): void {
  const { studio, firstRun, pictures } = game;
  const race = game.race!;
  studio.openScreen({
    state: 'game',
    needs: raceNeeds(race.trackNum, race.aCars.map(sheetOfCar)),
    report: plan.isNew ? 'SCREEN_LEVEL' : undefined,
    buttons:
      plan.isNew && firstRun
        ? [['tickFromTut', pictures.button('tickBut', [0.5, 0.5], [0, 190], { noMove: false })]]
        : [],
    panel: (aButs) => new ScreenPanel(game, 'game', aButs, () => undefined),
    frame: () => updateGameEvent(game),
  });
}

/** Creates a race with the selected level and car. It doesn't run yet. */
export function newRace(game: DriftRacing, tweens: Tweens): Race {
  const { studio, garage, curCar, curLevelAll } = game;
  const world: RaceWorld = {
    tweens,
    random: studio.world.random,
    playSound: studio.audio.playSound,
    addSmoke: (...puff) => game.addSmoke(...puff),
    raceBegun: () => game.hud!.tweenPositionNum(),
    crossedFinishLine: () => crossedFinishLine(game),
    raceComplete: () => raceComplete(game),
    leftTrack: () => {
      if (game.race === race) initGame(game);
    },
  };
  const race = new Race({ level: curLevelAll, carTypeId: curCar, stats: garage.aCarData[curCar]! }, world);
  // A rival whose paint hasn't been loaded yet gets the first paint.
  for (const car of race.aCars)
    if (car.carTypeId !== curCar && !studio.assetLib.has(sheetOfCar(car))) car.carVariation = 0;
  return race;
}

/** Starts the countdown, as soon as the tutorial no longer covers the race. */
function beginLights({ race, track, hud }: DriftRacing, tweens: Tweens): void {
  race!.raceStartState = 1;
  track!.tweenStartSpin(tweens);
  hud!.tweenLights(true);
}

export const newHud = (game: DriftRacing, tweens: Tweens): Hud =>
  new Hud(game, tweens, {
    tutorialOver: () => beginLights(game, tweens),
    raceStarted: () => raceStarted(game),
  });

export function initGame(game: DriftRacing): void {
  const { studio } = game;
  const tweens = studio.beginPlay();
  const race = newRace(game, tweens);
  const track = new Track(race, studio.canvas);
  const hud = newHud(game, tweens);
  Object.assign(game, { race, track, hud, aEffects: [], marks: new TyreMarks() });
  openPlay(game, { isNew: true });
  studio.audio.playSound('startCar');
  studio.audio.fadeMusic('play', 0.5);
  if (game.firstRun) {
    race.raceStartState = 0;
    hud.tweenTut(true);
  } else beginLights(game, tweens);
}

/** The player has closed the tutorial. */
export function endTutorial(game: DriftRacing): void {
  const { panel, userInput } = game.studio;
  game.firstRun = false;
  userInput.removeHitArea('tickFromTut');
  panel!.aButs = panel!.aButs.slice(1);
  game.hud!.tweenTut(false);
}

/** Continues a paused race. */
export function resumeGame(game: DriftRacing): void {
  game.timerInc = 0;
  openPlay(game, { isNew: false });
  addControls(game);
}
