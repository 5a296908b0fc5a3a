import type { Owner, Vehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { RaceRecord, type RecordPlan } from '../../../kits/canvas-studio/race/record.ts';
import type { TextStore } from '../../../platform/storage.ts';
import { aCarBaseData } from './catalogue.ts';
import { LOOKS, refreshStats } from './garage.ts';

const plan: RecordPlan = {
  separator: ',',
  fields: ['250', '100', '11', '0', '0', '0', '0', '1'],
  vehicle: '000000000000000000',
  counts: { body: aCarBaseData.length, ...LOOKS },
};

export class DragRecord extends RaceRecord<Vehicle, Owner> {
  constructor(saveDataId: string, store: TextStore, player: Owner) {
    super(saveDataId, store, player, plan);
  }

  updateStats(cars: Vehicle[]): void {
    refreshStats(cars);
  }

  protected newVehicle(body: number): Vehicle {
    const { cost: _, ...car } = aCarBaseData[body]!;
    return car;
  }
}
