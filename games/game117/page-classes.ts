import { Background } from '../../kits/canvas-studio/background.ts';
import type { AssetData } from '../../kits/canvas-studio/frames.ts';
import { TextDisplay } from '../../kits/canvas-studio/text-display.ts';
import { pageClass } from '../../platform/page-names.ts';
import { Bike } from './rules/bike.ts';
import { Hud } from './rules/hud.ts';
import type { Race } from './rules/race.ts';
import { BikeRecord } from './rules/record.ts';
import { Road } from './rules/road.ts';
import { Scenery } from './rules/scenery.ts';
import { tables } from './rules/tables.ts';
import { Coin, Vehicle } from './rules/traffic.ts';
import type { Motorbike } from './world.ts';

/** Classes with which scripts of the page can create parts of the game. Parts of a race belong to the current race. */
export function pageClasses(game: Motorbike, race: () => Race) {
  const { studio } = game;
  /** Where new traffic appears, in the left lane. */
  const place = () => [race(), tables.vehicleStartRowNum, 0, tables.aLanePos[0]!] as const;
  const Utils = {
    TextDisplay: pageClass(TextDisplay, () => new TextDisplay(studio)),
    SaveDataHandler: pageClass(BikeRecord, (key: string) => new BikeRecord(key, studio.store)),
  };
  const Elements = {
    Background: pageClass(Background, (id: string) => new Background(studio.ctx, studio.assetLib.getData(id), id)),
    Road: pageClass(Road, () => new Road(race())),
    Bike: pageClass(Bike, () => new Bike(race().tweens, race().random)),
    Hud: pageClass(Hud, () => new Hud(race(), race().tweens)),
    Vehicle: pageClass(Vehicle, () => new Vehicle(...place())),
    Coin: pageClass(Coin, (kind: 'coin' | 'bonusCoin') => new Coin(kind, ...place())),
    Scenery: pageClass(Scenery, (_atlas: AssetData, side: number) => new Scenery(race(), side)),
  };
  return { Utils, Elements };
}
