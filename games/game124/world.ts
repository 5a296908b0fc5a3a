import { addEffect, Effect } from '../../kits/canvas-studio/effects.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { CareerRecord } from '../../kits/canvas-studio/race/career.ts';
import type { Looks, LookTab, Owner, Vehicle } from '../../kits/canvas-studio/race/garage.ts';
import type { UpgradeTab } from '../../kits/canvas-studio/race/upgrades.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { type CarPart, carSheets, type PictureName, sheets } from './assets.ts';
import type { RaceType } from './rules/opponents.ts';
import { DragRecord } from './rules/record.ts';
import type { Background } from './screens/background.ts';
import type { CarElement } from './screens/car.ts';
import type { DragPanel } from './screens/panel.ts';
import type { RaceScene } from './screens/race-scene.ts';

/** What all screens share: the player's career and garage, and what is chosen on the screens. */
export class DragRacing implements Owner {
  readonly saveDataHandler: DragRecord;
  oUserCareerData!: CareerRecord;
  aUserGarageData!: Vehicle[];
  raceType: RaceType = 'career';
  /** How many career races were lost in this visit since the last one was won. */
  defeats = 0;
  /** Nothing has been won or spent yet: the first race explains itself. */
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
  /** The first of the rims that show. */
  curRimScroll = 0;
  /** The looks that the current car has paid for, while others are tried on. */
  oCustomiseSaveData: Looks = { colour: 0, rims: 0, shadow: 0 };
  /** The car on the screen; in a race the player's. */
  userCar: CarElement | null = null;
  scene: RaceScene | null = null;
  /** Picture behind the current menu. */
  background: Background | null = null;
  aFireworks: Effect[] = [];
  readonly pictures: Pictures<PictureName>;
  readonly cars: readonly Pictures<CarPart>[];

  constructor(readonly studio: Studio) {
    this.saveDataHandler = new DragRecord('haldorixv4', studio.store, this);
    this.pictures = new Pictures(studio, sheets);
    this.cars = carSheets.map((sheet) => new Pictures(studio, sheet));
    this.readRecord();
  }

  /** Goes back to what was stored last. */
  readRecord(): void {
    this.oUserCareerData = this.saveDataHandler.getCareerData();
    this.aUserGarageData = this.saveDataHandler.getGarageData();
  }

  /** The current screen, as this game draws it. */
  get panel(): DragPanel {
    return this.studio.panel as DragPanel;
  }

  get levelName(): string {
    return String(this.oUserCareerData.careerStage);
  }

  click(): void {
    this.studio.audio.playSound('click');
  }

  /** Bursts at a point, unless the sky is full. */
  addFirework(x: number, y: number, scale = 1): boolean {
    return addEffect(this.aFireworks, () => {
      const firework = new Effect(this.studio.assetLib.getData('firework'), 20, 45, 'exploding');
      return Object.assign(firework, { x, y, scaleX: scale, scaleY: scale });
    });
  }

  /** This many bursts somewhere in a box, between two sizes. */
  addFireworks(count: number, [x, y, width, height]: Box, least: number, most: number): void {
    const { random } = this.studio.world;
    for (let i = 0; i < count; i++)
      this.addFirework(x + width * random(), y + height * random(), least + (most - least) * random());
  }
}

type Box = readonly [x: number, y: number, width: number, height: number];
