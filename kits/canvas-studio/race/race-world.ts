import { addEffect, type Effect } from '../effects.ts';
import type { Studio } from '../studio.ts';
import type { CareerRecord } from './career.ts';
import { currentVehicle, type Looks, type LookTab, type Owner, type Vehicle } from './garage.ts';
import type { RaceVehicle } from './race-vehicle.ts';
import type { ShownRace } from './shown-race.ts';
import type { UpgradeTab } from './upgrades.ts';

export type Box = readonly [x: number, y: number, width: number, height: number];

/** What all screens of a game share: the player's career and garage, and what is chosen on the screens. */
export abstract class RaceWorld implements Owner {
  abstract readonly saveDataHandler: object;
  abstract oUserCareerData: CareerRecord;
  abstract aUserGarageData: Vehicle[];
  abstract raceType: string;
  /** The race that runs now, or whose result shows. */
  abstract scene: ShownRace | null;
  /** The vehicle on the screen; in a race the player's. */
  abstract userCar: RaceVehicle | null;
  /** Picture behind the current menu. */
  abstract background: object | null;
  /** How many career races were lost in this visit since the last one was won. */
  defeats = 0;
  /** Nothing has been won yet: the first race explains itself. */
  firstRun = true;
  /** 0: no nitro bought yet; 1: the next race shows what it is for; 2: known. */
  firstNitroStage = 0;
  curShopCarId = 0;
  upgradeTab: UpgradeTab = 'engine';
  curUpgradeCost = 0;
  customiseTab: LookTab = 'colour';
  curCustomiseCost = 0;
  /** The look that is chosen, bought or not. */
  curCustomiseButHighlight = 0;
  /** The first look that shows of those that don't fit in at once. */
  curRimScroll = 0;
  /** The looks that are the current vehicle's own, while others are tried on. */
  oCustomiseSaveData: Looks = { colour: 0, rims: 0, shadow: 0 };
  aFireworks: Effect[] = [];

  constructor(readonly studio: Studio) {}

  abstract newFirework(x: number, y: number, scale?: number): Effect;

  get levelName(): string {
    return String(this.oUserCareerData.careerStage);
  }

  click(): void {
    this.studio.audio.playSound('click');
  }

  /** The player sees and hears that he has bought a step; a first nitro is explained in the next race. */
  praiseUpgrade(): void {
    if (this.upgradeTab === 'nitro' && this.firstNitroStage === 0) this.firstNitroStage = 1;
    this.studio.audio.playSound('buy');
    this.addFireworks(3, [475, 340, 200, 100], 1, 1.5);
  }

  /** The looks that the current vehicle has now are its own. */
  keepLooks(): void {
    const { colour, rims, shadow } = currentVehicle(this);
    this.oCustomiseSaveData = { colour, rims, shadow };
  }

  /** Takes off what was tried on and not paid for. */
  undoLooks(): void {
    Object.assign(currentVehicle(this), this.oCustomiseSaveData);
  }

  /** Bursts at a point, unless the sky is full. */
  addFirework(x: number, y: number, scale?: number): boolean {
    return addEffect(this.aFireworks, () => this.newFirework(x, y, scale));
  }

  /** This many bursts somewhere in a box, between two sizes. */
  addFireworks(count: number, [x, y, width, height]: Box, least: number, most: number): void {
    const { random } = this.studio.world;
    for (let i = 0; i < count; i++)
      this.addFirework(x + width * random(), y + height * random(), least + (most - least) * random());
  }
}
