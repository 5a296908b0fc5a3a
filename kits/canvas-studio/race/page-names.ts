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

/** Names on the page for fields of a record that is another one from time to time, or none. */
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

/** Lets the page read and set what the screens share and what belongs to the current race, and call what happens in it. */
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

/** The steps of a game's start, in which it differs. */
interface Steps {
  load(): void;
  /** All has been loaded. */
  initSplash(): void;
  /** What a race is worth that begins now, beside its progress. */
  newPrize(): object;
  /** After a pause of the whole game, where more than the race goes on. */
  goOn?(): void;
}

/** Lets the page call the steps of the start and of a pause one by one. Files are loaded once, whatever it calls. */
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
