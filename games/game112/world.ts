import type { Background } from '../../kits/canvas-studio/background.ts';
import { addEffect, type Effect, Firework } from '../../kits/canvas-studio/effects.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { type PictureName, sheets } from './assets.ts';
import { getDefaultLevel, getDefaultUserCar } from './rules/career.ts';
import type { Race } from './rules/race.ts';
import { Garage } from './rules/record.ts';
import type { Track } from './rules/track-view.ts';
import type { Hud } from './screens/hud.ts';
import { Smoke } from './screens/smoke.ts';
import { TyreMarks } from './screens/tyre-marks.ts';

/** Most puffs of smoke and fireworks that are visible at the same time. */
const MOST_PUFFS = 21;
const MOST_FIREWORKS = 11;

/** State that all screens share: the player's garage and choices, and the current race. */
export class DriftRacing {
  readonly garage: Garage;
  readonly pictures: Pictures<PictureName>;
  curCar = 0;
  /** Number of the level: seven tracks forwards, then the same tracks backwards. */
  curLevelAll = 0;
  /** Whether the next race begins with the tutorial. */
  firstRun = false;
  /** Result of the last race: the place (0 is first), the prize, and whether the player won a car. */
  raceEndPosition = 0;
  curWinnings = 0;
  wonBonusCar = false;
  race: Race | null = null;
  track: Track | null = null;
  hud: Hud | null = null;
  /** The picture behind the current menu. */
  background: Background | null = null;
  aEffects: Effect[] = [];
  marks = new TyreMarks();
  /** Seconds until the next engine sound. */
  timerInc = 0;
  /** True in every second frame. Only then, cars and objects are sorted by their distance. */
  sortFlipFlop = true;

  constructor(readonly studio: Studio) {
    this.garage = new Garage(studio.store);
    this.pictures = new Pictures(studio, sheets);
  }

  /** Selects the best car and the last level that the player has opened. */
  readRecord(): void {
    this.curCar = getDefaultUserCar(this.garage);
    this.curLevelAll = getDefaultLevel(this.garage);
    this.firstRun = this.garage.curCash === 0 && this.curLevelAll === 0;
  }

  get levelName(): string {
    return String(this.curLevelAll);
  }

  addSmoke(x: number, y: number, sprite = 'smoke', scale = 1): void {
    const { track, studio } = this;
    // Smoke outside the screen would use up the limited number of puffs.
    if (!track?.isSeen(x, y)) return;
    const make = () => new Smoke(studio.assetLib.getData(sprite), track, x, y, scale);
    addEffect(this.aEffects, make, MOST_PUFFS);
  }

  addFirework(x: number, y: number, scale = 1): void {
    const { tweens, assetLib } = this.studio;
    const make = () => new Firework(assetLib.getData('firework0'), tweens, x, y, scale);
    addEffect(this.aEffects, make, MOST_FIREWORKS);
  }
}
