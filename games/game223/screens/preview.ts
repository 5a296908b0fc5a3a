import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { previewNeeds } from '../assets.ts';
import { getEnemy, getRaceData } from '../rules/opponents.ts';
import type { MonsterTrucks } from '../world.ts';
import { TruckPanel } from './panel.ts';
import { initRace } from './race.ts';
import { Road } from './road.ts';
import { addSmoke } from './smoke.ts';
import { TruckElement } from './truck.ts';

/** Seconds between two puffs of smoke while the engines wait. */
const PUFFING = 0.25;

/** Opens the preview of a race, in which both trucks rock on its road. */
export function initRacePreview(game: MonsterTrucks): void {
  const { studio, pictures, raceType, oUserCareerData: career, oPrevCareerData: place } = game;
  const oRaceData = getRaceData(career, raceType, place);
  const road = new Road(game, oRaceData.background);
  const user = new TruckElement(game, true, currentVehicle(game));
  const enemy = new TruckElement(game, false, getEnemy(career, raceType, place));
  Object.assign(game, { scrollGround: road, userCar: user, enemyCar: enemy });
  Object.assign(game, { aOverEffects: [], aUnderEffects: [], aFireworks: [], swayX: 0, smokeInc: 0 });
  studio.openScreen({
    state: 'racePreview',
    report: 'SCREEN_LEVELINTRO',
    needs: previewNeeds(oRaceData.background, [user.oCarTypeData.body, enemy.oCarTypeData.body]),
    buttons: [['gotoMapFromRacePreview', pictures.button('backBut', [0, 0], [40, 425])]],
    rects: [['gotoRaceStart', { aRect: [506, 367, 700, 450] }, {}]],
    panel: (aButs) => Object.assign(new TruckPanel(game, 'racePreview', aButs), { oRaceData }),
    under: () => {
      const { ctx, delta } = studio;
      game.swayX += 0.75 * delta;
      game.smokeInc += delta;
      road.scrollX = 50 * Math.sin(game.swayX);
      road.render(ctx);
      user.x = 350 - 2 * road.scrollX - 100;
      enemy.x = 350 - 1.5 * road.scrollX - 75;
      for (const truck of [enemy, user]) {
        truck.wheelRot = truck.x / 55;
        truck.render();
      }
      if (game.smokeInc > PUFFING) {
        game.smokeInc = 0;
        addSmoke(game, user, 0.5);
      }
      playEffects(game.aOverEffects, ctx, delta);
    },
  });
}

export function startRace(game: MonsterTrucks): void {
  void game.studio.sdk.trackEvent('EVENT_LEVELSTART', { levelName: game.levelName });
  initRace(game);
}
