import { type Effect, Firework } from '../../kits/canvas-studio/effects.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import { RaceWorld } from '../../kits/canvas-studio/race/race-world.ts';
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

/** State that all screens share: the player's career, map and garage, and the player's choices on the screens. */
export class MonsterTrucks extends RaceWorld implements Player, Journey {
  readonly saveDataHandler: TruckRecord;
  oUserCareerData!: CareerData;
  aUserGarageData!: Truck[];
  aPinDisplay!: Pin[];
  pinPage = 0;
  newPinPage = false;
  gameComplete = false;
  raceType: RaceType = 'career';
  /** The race that the player chose last. */
  oPrevCareerData!: RacePlace;
  /** Index in `aPinPos` of the pin that the player chose last. */
  curPinSelectedId: number | undefined;
  userCar: TruckElement | null = null;
  enemyCar: TruckElement | null = null;
  scene: RaceScene | null = null;
  background: Background | null = null;
  /** Smoke in front of the player's truck, and smoke behind it. */
  aOverEffects: Effect[] = [];
  aUnderEffects: Effect[] = [];
  /** Used before a race: phase of the rocking trucks, and seconds since the last puff of smoke. */
  swayX = 0;
  smokeInc = 0;
  /** The road of the race, or of its preview. */
  scrollGround: Road | null = null;
  readonly pictures: Pictures<PictureName>;
  readonly trucks: readonly Pictures<BodyName>[];

  constructor(studio: Studio) {
    super(studio);
    this.saveDataHandler = new TruckRecord('brakkenfel', studio.store, this);
    this.pictures = new Pictures(studio, sheets);
    this.trucks = truckSheets.map((sheet) => new Pictures(studio, sheet));
    this.readAll();
  }

  /** Reads the garage and the career from the stored record. */
  readPlayer(): void {
    this.oUserCareerData = this.saveDataHandler.getCareerData();
    this.aUserGarageData = this.saveDataHandler.getGarageData();
    this.curShopCarId = Math.min(LAST_MODEL, this.oUserCareerData.curCarId + 1);
    this.firstNitroStage = this.aUserGarageData.some((truck) => truck.nitroUpgrade > 0) ? 2 : 0;
  }

  /** Reads the whole stored record, including the map. */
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

  /** The panel of the current screen. */
  get panel(): TruckPanel {
    return this.studio.panel as TruckPanel;
  }

  newFirework(x = 0, y = 0, scale = 1): Firework {
    const { assetLib, tweens, world } = this.studio;
    const sheet = assetLib.getData(world.random() < 0.5 ? 'firework0' : 'firework1');
    return new Firework(sheet, tweens, x, y, scale);
  }
}
