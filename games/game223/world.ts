import { addEffect, type Effect, Firework } from '../../kits/canvas-studio/effects.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { Looks, LookTab } from '../../kits/canvas-studio/race/garage.ts';
import type { UpgradeTab } from '../../kits/canvas-studio/race/upgrades.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { type BodyName, type PictureName, sheets, truckSheets } from './assets.ts';
import { LAST_MODEL } from './rules/catalogue.ts';
import { isAllWon, type Journey, lastPage, type Pin } from './rules/map.ts';
import type { RacePlace, RaceType } from './rules/opponents.ts';
import type { CareerData, Player, Truck } from './rules/player.ts';
import { TruckRecord } from './rules/record.ts';
import type { Background } from './screens/background.ts';
import type { TruckPanel } from './screens/panel.ts';
import type { RaceScene } from './screens/race-scene.ts';
import type { Road } from './screens/road.ts';
import type { TruckElement } from './screens/truck.ts';

/** What all screens share: the player's career, map and garage, and what is chosen on the screens. */
export class MonsterTrucks implements Player, Journey {
  readonly saveDataHandler: TruckRecord;
  oUserCareerData!: CareerData;
  aUserGarageData!: Truck[];
  aPinDisplay!: Pin[];
  pinPage = 0;
  newPinPage = false;
  gameComplete = false;
  raceType: RaceType = 'career';
  /** How many career races were lost in this visit since the last one was won. */
  defeats = 0;
  /** The race chosen last. */
  oPrevCareerData!: RacePlace;
  /** Point of the map that was chosen last. */
  curPinSelectedId: number | undefined;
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
  /** The first of the rims or flags that show. */
  curRimScroll = 0;
  /** The looks that are the current truck's own, while others are tried on. */
  oCustomiseSaveData: Looks = { colour: 0, rims: 0, shadow: 0 };
  /** The truck on the screen; in a race the player's. */
  userCar: TruckElement | null = null;
  enemyCar: TruckElement | null = null;
  scene: RaceScene | null = null;
  /** Picture behind the current menu. */
  background: Background | null = null;
  aFireworks: Firework[] = [];
  /** Smoke in front of the player's truck, and behind it. */
  aOverEffects: Effect[] = [];
  aUnderEffects: Effect[] = [];
  /** Before a race: phase of the trucks' rocking, and seconds since the last puff. */
  swayX = 0;
  smokeInc = 0;
  /** The road of the race, or of its preview. */
  scrollGround: Road | null = null;
  readonly pictures: Pictures<PictureName>;
  readonly trucks: readonly Pictures<BodyName>[];

  constructor(readonly studio: Studio) {
    this.saveDataHandler = new TruckRecord('brakkenfel', studio.store, this);
    this.pictures = new Pictures(studio, sheets);
    this.trucks = truckSheets.map((sheet) => new Pictures(studio, sheet));
    this.readAll();
  }

  /** Goes back to the garage and career that were stored last. */
  readPlayer(): void {
    this.oUserCareerData = this.saveDataHandler.getCareerData();
    this.aUserGarageData = this.saveDataHandler.getGarageData();
    this.curShopCarId = Math.min(LAST_MODEL, this.oUserCareerData.curCarId + 1);
    this.firstNitroStage = this.aUserGarageData.some((truck) => truck.nitroUpgrade > 0) ? 2 : 0;
  }

  /** The same with the map. */
  readAll(): void {
    this.readPlayer();
    this.aPinDisplay = this.saveDataHandler.getPinData();
    this.pinPage = lastPage(this.aPinDisplay);
    this.newPinPage = false;
    this.gameComplete = isAllWon(this.aPinDisplay);
    const { careerStage, careerRace, posId } = this.aPinDisplay[0]!;
    this.oPrevCareerData = { careerStage, careerRace, posId };
    this.raceType = 'career';
  }

  /** The current screen, as this game draws it. */
  get panel(): TruckPanel {
    return this.studio.panel as TruckPanel;
  }

  get levelName(): string {
    return String(this.oUserCareerData.careerStage);
  }

  click(): void {
    this.studio.audio.playSound('click');
  }

  newFirework(x = 0, y = 0, scale = 1): Firework {
    const { assetLib, tweens, world } = this.studio;
    const sheet = assetLib.getData(world.random() < 0.5 ? 'firework0' : 'firework1');
    return new Firework(sheet, tweens, x, y, scale);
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

type Box = readonly [x: number, y: number, width: number, height: number];
