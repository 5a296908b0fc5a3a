import type { Background } from '../../kits/canvas-studio/background.ts';
import { MapView } from '../../kits/canvas-studio/map-view.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { Tilt } from '../../kits/canvas-studio/tilt.ts';
import { type PictureName, sheets } from './assets.ts';
import type { Race, Ride } from './rules/race.ts';
import { BikeRecord } from './rules/record.ts';
import { Steering } from './rules/steering.ts';
import { MAP, tables } from './rules/tables.ts';
import { devOrientHandler, tiltFound } from './screens/controls.ts';
import type { RoadView } from './screens/draw-road.ts';
import type { ScreenPanel } from './screens/panel.ts';

/** State that all screens share: the player's progress and choices, and the current race. */
export class Motorbike implements Ride {
  readonly saveDataHandler: BikeRecord;
  /** Index of the current level. */
  levelNum = 0;
  isBonusLevel = false;
  /** For each level: how often the player has lost it since last winning it. It isn't stored. */
  readonly lost: number[] = [];
  /** The race for the daily bonus looks like this level. */
  bonusLevelNum = 24;
  /** Whether the first race begins with the tutorial, because the player hasn't won anything yet. */
  firstRun = true;
  totalScore = 0;
  totalCoins = 0;
  /** The bike that the player rides, and the bike that the shop shows. */
  curBike = 0;
  curBikeShopId = 0;
  /** The picture behind the current menu. */
  background: Background | null = null;
  race: Race | null = null;
  /** Draws the race. If possible, the next race uses this object again, because its pictures are large. */
  roadView: RoadView | null = null;
  readonly steering = new Steering();
  readonly tilt = new Tilt(() => tiltFound(this));
  readonly heldOtherwise = (event: DeviceOrientationEvent): void => devOrientHandler(this, event);
  readonly map: MapView;
  readonly pictures: Pictures<PictureName>;

  constructor(readonly studio: Studio) {
    this.saveDataHandler = new BikeRecord('qorvelaquenvarv4', studio.store);
    this.pictures = new Pictures(studio, sheets);
    this.map = new MapView(studio.canvas, MAP);
  }

  /** Reads the player's progress and bike from the stored record. */
  getLatestData(): void {
    const { saveDataHandler: record } = this;
    this.readTotals();
    this.curBike = record.getLatestBike();
    if (record.getLastUnlockedLevel() > 0) this.firstRun = false;
  }

  readTotals(): void {
    this.totalScore = this.saveDataHandler.getTotalScore();
    this.totalCoins = this.saveDataHandler.getTotalCoins();
  }

  get defeats(): number {
    return this.lost[this.levelNum] ?? 0;
  }

  getBikeUpgrade(slot: number): number {
    return this.saveDataHandler.getBikeUpgrade(this.curBike, slot);
  }

  /** Takes a price from the player's coins, if there are enough of them. */
  pay(price: number): boolean {
    if (this.totalCoins < price) return false;
    this.totalCoins -= price;
    this.saveDataHandler.setTotalCoins(this.totalCoins);
    return true;
  }

  /** Whether the player has enough coins for the next bike after their best one. */
  get canBuyBike(): boolean {
    const next = tables.aBikeData[this.saveDataHandler.getLatestBike() + 1];
    return next !== undefined && this.totalCoins >= next.cost;
  }

  /** The current screen, as this game draws it. */
  get panel(): ScreenPanel {
    return this.studio.panel as ScreenPanel;
  }

  /** Name of the level in reports to the host. */
  get levelName(): string {
    return String(this.levelNum + 1);
  }
}
