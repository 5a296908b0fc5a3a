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

/** Puffs and bursts that live at once. */
const MOST_PUFFS = 21;
const MOST_FIREWORKS = 11;

/** What all screens share: the player's garage, his choices, and the race that is driven. */
export class DriftRacing {
  readonly garage: Garage;
  readonly pictures: Pictures<PictureName>;
  curCar = 0;
  /** The level: seven tracks forwards, then backwards. */
  curLevelAll = 0;
  /** The next race shows how to steer. */
  firstRun = false;
  /** How the last race ended: the place is 0 for the first. */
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
  /** Seconds until an engine is heard again. */
  timerInc = 0;
  /** What is drawn is put in order on every second frame: when this is true. */
  sortFlipFlop = true;

  constructor(readonly studio: Studio) {
    this.garage = new Garage(studio.store);
    this.pictures = new Pictures(studio, sheets);
  }

  /** Begins where the record says that the player has got to. */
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
    // What nobody sees must not take the place of what one does.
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
