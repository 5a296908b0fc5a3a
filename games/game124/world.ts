import { Effect } from '../../kits/canvas-studio/effects.ts';
import { Pictures } from '../../kits/canvas-studio/pictures.ts';
import type { CareerRecord } from '../../kits/canvas-studio/race/career.ts';
import type { Vehicle } from '../../kits/canvas-studio/race/garage.ts';
import { RaceWorld } from '../../kits/canvas-studio/race/race-world.ts';
import type { Studio } from '../../kits/canvas-studio/studio.ts';
import { type CarPart, carSheets, type PictureName, sheets } from './assets.ts';
import type { RaceType } from './rules/opponents.ts';
import { DragRecord } from './rules/record.ts';
import type { Background } from './screens/background.ts';
import type { CarElement } from './screens/car.ts';
import type { DragPanel } from './screens/panel.ts';
import type { RaceScene } from './screens/race-scene.ts';

/** State that all screens share: the player's career and garage, and what is selected on the screens. */
export class DragRacing extends RaceWorld {
  readonly saveDataHandler: DragRecord;
  oUserCareerData!: CareerRecord;
  aUserGarageData!: Vehicle[];
  raceType: RaceType = 'career';
  userCar: CarElement | null = null;
  scene: RaceScene | null = null;
  background: Background | null = null;
  readonly pictures: Pictures<PictureName>;
  readonly cars: readonly Pictures<CarPart>[];

  constructor(studio: Studio) {
    super(studio);
    this.saveDataHandler = new DragRecord('haldorixv4', studio.store, this);
    this.pictures = new Pictures(studio, sheets);
    this.cars = carSheets.map((sheet) => new Pictures(studio, sheet));
    this.readRecord();
  }

  /** Restores the career and the garage from the stored record. */
  readRecord(): void {
    this.oUserCareerData = this.saveDataHandler.getCareerData();
    this.aUserGarageData = this.saveDataHandler.getGarageData();
  }

  /** The current screen, as this game draws it. */
  get panel(): DragPanel {
    return this.studio.panel as DragPanel;
  }

  newFirework(x: number, y: number, scale = 1): Effect {
    const firework = new Effect(this.studio.assetLib.getData('firework'), 20, 45, 'exploding');
    return Object.assign(firework, { x, y, scaleX: scale, scaleY: scale });
  }
}
