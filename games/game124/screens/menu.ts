import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { MENU_NEEDS } from '../assets.ts';
import type { RaceData } from '../rules/opponents.ts';
import type { DragRacing } from '../world.ts';
import { Background, type BackgroundId } from './background.ts';
import { DragPanel } from './panel.ts';

interface Menu extends Omit<ScreenPlan, 'panel' | 'art' | 'under' | 'over' | 'frame'> {
  background: BackgroundId;
  /** Whether the current car stands in the middle. */
  showsCar?: boolean;
  raceData?: RaceData;
}

/** Place and size of a car in the garage. */
const STAND = { x: 320, y: 375, scale: 1 };

/** Opens any screen except the race. */
export function openMenu(game: DragRacing, { background, showsCar, raceData, ...plan }: Menu): void {
  const { studio } = game;
  game.background = new Background(game, background);
  game.aFireworks = [];
  studio.hidesMute = false;
  studio.openScreen({
    ...plan,
    needs: MENU_NEEDS[background],
    panel: (aButs) => Object.assign(new DragPanel(game, plan.state, aButs), { oRaceData: raceData ?? null }),
    under: () => {
      game.background?.render(studio.ctx);
      if (showsCar && game.userCar) Object.assign(game.userCar, STAND).render();
    },
    over: () => playEffects(game.aFireworks, studio.ctx, studio.delta),
  });
}
