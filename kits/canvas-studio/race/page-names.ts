import { publish } from '../../../platform/page-names.ts';
import { drawButton } from '../buttons.ts';
import { getRating } from './machine.ts';
import type { Race } from './race.ts';
import { newProgress } from './race-progress.ts';
import type { RaceWorld } from './race-world.ts';
import type { Racer } from './racer.ts';

const WORLD = [
  'saveDataHandler',
  'oUserCareerData',
  'aUserGarageData',
  'raceType',
  'firstRun',
  'firstNitroStage',
  'curShopCarId',
  'upgradeTab',
  'curUpgradeCost',
  'customiseTab',
  'curCustomiseCost',
  'curCustomiseButHighlight',
  'curRimScroll',
  'oCustomiseSaveData',
  'userCar',
  'aFireworks',
  'background',
] as const satisfies (keyof RaceWorld)[];

/**
 * Publishes fields of an object that the game may replace or remove. Scripts always get the current object's fields.
 */
export function publishCurrent<T extends object>(
  current: () => T | null | undefined,
  names: Record<string, keyof T>,
  page: object,
): void {
  for (const [name, field] of Object.entries(names))
    Object.defineProperty(page, name, {
      configurable: true,
      enumerable: true,
      get: () => current()?.[field],
      set: (value) => {
        const record = current();
        if (record) record[field] = value;
      },
    });
}

/** Publishes the state that all screens share, the current race, and the functions that act on it. */
export function publishRace(game: RaceWorld, togglePause: () => void, page: object): void {
  publish<RaceWorld>(game, WORLD, page);
  const names = {
    get oRaceProgress() {
      return game.scene?.oRaceProgress;
    },
    set oRaceProgress(record) {
      if (game.scene) Object.assign(game.scene.oRaceProgress, record);
    },
    get accPedalIsDown() {
      return game.scene?.race.accPedalIsDown ?? false;
    },
    set accPedalIsDown(isDown) {
      game.scene?.accelerate(isDown);
    },
    get manualPause() {
      return game.studio.manualPause;
    },
    set manualPause(isOn) {
      if (isOn !== game.studio.manualPause && game.studio.gameState === 'race') togglePause();
    },
  };
  publish(names, Object.keys(names) as (keyof typeof names)[], page);
  publishCurrent(() => game.scene, { hud: 'hud' }, page);
  const call = (act: (race: Race) => unknown) => () => {
    if (game.scene) act(game.scene.race);
  };
  Object.assign(page, {
    getRating,
    addFirework: (x: number, y: number, scale?: number) => game.addFirework(x, y, scale),
    raceStarted: call((race) => race.launch()),
    userChangeGear: call((race) => race.shiftUp()),
    enemyChangeGear: call((race) => race.shiftEnemyUp()),
  });
  for (const side of ['user', 'enemy'] as const) {
    const tweens = { [`${side}RevTween`]: 'revTween', [`${side}NitroTween`]: 'nitroTween' } as const;
    publishCurrent<Racer>(() => game.scene?.race[side], tweens, page);
    Object.assign(page, {
      [`${side}RevEvent`]: call((race) => race[side].nextPhase()),
      [`${side}NitroEndEvent`]: call((race) => race[side].fadeNitro()),
      [`${side}RaceComplete`]: call((race) => race.finish(race[side])),
    });
  }
}

/** Functions for the start and the pause of a game. Each game has its own. */
interface Steps {
  load(): void;
  /** Opens the first screen, after everything was loaded. */
  initSplash(): void;
  /** Returns the game's own fields for the progress of a new race, for example the reward. */
  newPrize(): object;
  /** Called when a pause of the whole game ends, if the game has more to resume than the race. */
  goOn?(): void;
}

/**
 * Publishes the steps of the start and of a pause as single functions. Files are loaded only once, even if a script
 * calls these functions several times.
 */
export function publishSteps(game: RaceWorld, { load, initSplash, newPrize, goOn }: Steps, page: object): void {
  const { studio } = game;
  const { audio, config } = studio;
  publish(audio, ['musicTween'], page);
  Object.assign(page, {
    loadPreAssets: load,
    initLoadAssets: load,
    loadAssets: load,
    initSplash,
    setRaceProgress: () => game.scene && Object.assign(game.scene.oRaceProgress, newProgress(), newPrize()),
    pauseCoreOn: () => studio.manualPause || studio.openOverlay({}),
    pauseCoreOff: () => {
      studio.closeOverlay();
      goOn?.();
    },
    renderMuteBut: () => {
      if (audio.audioType === 0 || studio.hidesMute) return;
      const { sheet, on, off, align = [1, 0], aPos } = config.mute;
      const oImgData = studio.assetLib.getData(sheet);
      drawButton(studio.ctx, { oImgData, id: audio.muted ? off : on, align, aPos, noMove: true });
    },
  });
}
