import { addEffect, type Effect } from '../effects.ts';
import type { Studio } from '../studio.ts';
import type { CareerRecord } from './career.ts';
import { currentVehicle, type Looks, type LookTab, type Owner, type Vehicle } from './garage.ts';
import type { RaceVehicle } from './race-vehicle.ts';
import type { ShownRace } from './shown-race.ts';
import type { UpgradeTab } from './upgrades.ts';

export type Box = readonly [x: number, y: number, width: number, height: number];

/** State that all screens of a game share: the player's career and garage, and the choices on the screens. */
export abstract class RaceWorld implements Owner {
  abstract readonly saveDataHandler: object;
  abstract oUserCareerData: CareerRecord;
  abstract aUserGarageData: Vehicle[];
  abstract raceType: string;
  /** The current race, also while its result is shown. */
  abstract scene: ShownRace | null;
  /** The vehicle on the screen. In a race, this is the player's vehicle. */
  abstract userCar: RaceVehicle | null;
  /** Picture behind the current menu. */
  abstract background: object | null;
  /** Number of career races that the player has lost since the last win. It isn't stored. */
  defeats = 0;
  /** The player is new, so a race shows explanations. Each game decides when this ends. */
  firstRun = true;
  /** 0: the player has never bought nitro. 1: the next race explains it. 2: it has been explained. */
  firstNitroStage = 0;
  curShopCarId = 0;
  upgradeTab: UpgradeTab = 'engine';
  curUpgradeCost = 0;
  customiseTab: LookTab = 'colour';
  curCustomiseCost = 0;
  /** Number of the selected look, even if the player doesn't own it yet. */
  curCustomiseButHighlight = 0;
  /** Number of the first visible look, if there are too many for the screen. */
  curRimScroll = 0;
  /** The current vehicle's own looks, while the player tries others. */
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

  /**
   * Plays a sound and fireworks after an upgrade was bought. If it was the first nitro, the next race explains nitro.
   */
  praiseUpgrade(): void {
    if (this.upgradeTab === 'nitro' && this.firstNitroStage === 0) this.firstNitroStage = 1;
    this.studio.audio.playSound('buy');
    this.addFireworks(3, [475, 340, 200, 100], 1, 1.5);
  }

  /** Stores the current looks of the vehicle as its own. */
  keepLooks(): void {
    const { colour, rims, shadow } = currentVehicle(this);
    this.oCustomiseSaveData = { colour, rims, shadow };
  }

  /** Removes the looks that the player has tried but not bought. */
  undoLooks(): void {
    Object.assign(currentVehicle(this), this.oCustomiseSaveData);
  }

  /** Adds a firework at a point, unless there are already too many. */
  addFirework(x: number, y: number, scale?: number): boolean {
    return addEffect(this.aFireworks, () => this.newFirework(x, y, scale));
  }

  /** Adds fireworks at random points in a box. `least` and `most` limit their random sizes. */
  addFireworks(count: number, [x, y, width, height]: Box, least: number, most: number): void {
    const { random } = this.studio.world;
    for (let i = 0; i < count; i++)
      this.addFirework(x + width * random(), y + height * random(), least + (most - least) * random());
  }
}
