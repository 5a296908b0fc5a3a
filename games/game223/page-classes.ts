import { Firework } from '../../kits/canvas-studio/effects.ts';
import type { AssetData } from '../../kits/canvas-studio/frames.ts';
import { raceElements } from '../../kits/canvas-studio/race/page-classes.ts';
import { pageClass } from '../../platform/page-names.ts';
import type { Truck } from './rules/player.ts';
import { TruckRecord } from './rules/record.ts';
import { Background, type BackgroundId } from './screens/background.ts';
import { DustSpray } from './screens/dust.ts';
import { Hud } from './screens/hud.ts';
import { Road } from './screens/road.ts';
import { TruckElement } from './screens/truck.ts';
import type { MonsterTrucks } from './world.ts';

/** The classes with which scripts of the page create objects of the game. */
export function pageClasses(game: MonsterTrucks) {
  const { studio } = game;
  const Utils = {
    SaveDataHandler: pageClass(TruckRecord, (key: string) => new TruckRecord(key, studio.store, game)),
  };
  const Elements = {
    ...raceElements(game, Hud, () => game.scrollGround),
    Background: pageClass(Background, (id: BackgroundId) => new Background(game, id)),
    Car: pageClass(TruckElement, (isUser: boolean, truck: Truck) => new TruckElement(game, isUser, truck)),
    ScrollGround: pageClass(Road, () => new Road(game, game.scrollGround?.background ?? 0)),
    Firework: pageClass(Firework, () => game.newFirework()),
    DustSpray: pageClass(DustSpray, (sheet: AssetData) => {
      if (!game.userCar) throw new Error('dust needs wheels');
      return new DustSpray(sheet, game.userCar);
    }),
  };
  return { Utils, Elements };
}
