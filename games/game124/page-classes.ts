import { Effect } from '../../kits/canvas-studio/effects.ts';
import type { AssetData } from '../../kits/canvas-studio/frames.ts';
import type { Vehicle } from '../../kits/canvas-studio/race/garage.ts';
import { raceElements } from '../../kits/canvas-studio/race/page-classes.ts';
import { ScrollGround } from '../../kits/canvas-studio/race/scroll-ground.ts';
import { pageClass } from '../../platform/page-names.ts';
import { DragRecord } from './rules/record.ts';
import { Background, type BackgroundId } from './screens/background.ts';
import { CarElement } from './screens/car.ts';
import { Hud } from './screens/hud.ts';
import type { DragRacing } from './world.ts';

/** Classes with which scripts of the page can create parts of the game. */
export function pageClasses(game: DragRacing) {
  const { studio } = game;
  const data = (id: string) => studio.assetLib.getData(id);
  const Utils = {
    SaveDataHandler: pageClass(DragRecord, (key: string) => new DragRecord(key, studio.store, game)),
  };
  const Elements = {
    ...raceElements(game, Hud, () => game.scene?.scrollGround),
    Background: pageClass(Background, (id: BackgroundId) => new Background(game, id)),
    Car: pageClass(CarElement, (isUser: boolean, car: Vehicle) => new CarElement(game, isUser, car)),
    ScrollGround: pageClass(ScrollGround, () => {
      const background = game.scene?.oRaceProgress.background ?? 0;
      return new ScrollGround(data('road'), data(`roadBg${background}`));
    }),
    Firework: pageClass(Effect, (sheet: AssetData) => new Effect(sheet, 20, 45, 'exploding')),
  };
  return { Utils, Elements };
}
