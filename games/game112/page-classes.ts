import { Background } from '../../kits/canvas-studio/background.ts';
import { Firework } from '../../kits/canvas-studio/effects.ts';
import { TextDisplay } from '../../kits/canvas-studio/text-display.ts';
import { pageClass } from '../../platform/page-names.ts';
import type { CarStart } from './rules/car.ts';
import { EnemyCar } from './rules/enemy-car.ts';
import { type Body, Physics2D, type Wall, wallBetween } from './rules/physics.ts';
import type { Race } from './rules/race.ts';
import { Garage } from './rules/record.ts';
import { TrackSideObject } from './rules/roadside.ts';
import { Track } from './rules/track-view.ts';
import { UserCar } from './rules/user-car.ts';
import { Hud } from './screens/hud.ts';
import { newHud } from './screens/play.ts';
import { Smoke } from './screens/smoke.ts';
import type { DriftRacing } from './world.ts';

/** Adds the fields that scripts of the page may leave out in walls and bodies. */
function worldOf(walls: Wall[], bodies: Body[]): Physics2D {
  for (const wall of walls) Object.assign(wall, wallBetween(wall.p0, wall.p1));
  for (const body of bodies) body.p1 = body.p0;
  return new Physics2D(walls, bodies);
}

/** Classes with which scripts of the page can create parts of the game. Parts of a race belong to the current race. */
export function pageClasses(game: DriftRacing, race: () => Race) {
  const { studio, garage } = game;
  const { random } = studio.world;
  const data = (id: string) => studio.assetLib.getData(id);
  const Utils = {
    TextDisplay: pageClass(TextDisplay, () => new TextDisplay(studio)),
    Physics2D: pageClass(Physics2D, worldOf),
    SaveDataHandler: pageClass(Garage, (key: string) => new Garage(studio.store, key)),
  };
  const Elements = {
    Background: pageClass(Background, () => new Background(studio.ctx, data('background'), 'background')),
    Hud: pageClass(Hud, () => newHud(game, studio.tweens)),
    Track: pageClass(Track, () => new Track(race(), studio.canvas)),
    TrackSideObject: pageClass(TrackSideObject, () => new TrackSideObject(random, race().trackNum)),
    UserCar: pageClass(UserCar, (start: CarStart) => {
      const look = { carTypeId: game.curCar, carVariation: 0 };
      return new UserCar(race(), garage.aCarData[game.curCar]!, { ...look, ...start });
    }),
    EnemyCar: pageClass(EnemyCar, (start: CarStart) => new EnemyCar(race(), start)),
    Smoke: pageClass(Smoke, (sprite?: string) => {
      const track = game.track ?? new Track(race(), studio.canvas);
      return new Smoke(data(sprite ?? 'smoke'), track, 0, 0, 1);
    }),
    Firework: pageClass(Firework, () => new Firework(data('firework0'), studio.tweens, 0, 0)),
  };
  return { Utils, Elements };
}
