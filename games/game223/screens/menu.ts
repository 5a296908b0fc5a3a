import { playEffects } from '../../../kits/canvas-studio/effects.ts';
import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { MENU_NEEDS } from '../assets.ts';
import type { RaceData } from '../rules/opponents.ts';
import type { MonsterTrucks } from '../world.ts';
import { Background, type BackgroundId } from './background.ts';
import { TruckPanel } from './panel.ts';

interface Menu extends Omit<ScreenPlan, 'panel' | 'art' | 'under' | 'over' | 'frame'> {
  background: BackgroundId;
  /** `below` draws between the background and the panel, `above` draws over the panel. */
  below?: () => void;
  above?: () => void;
  raceData?: RaceData;
}

/** Opens any screen except the race and its preview. */
export function openMenu(game: MonsterTrucks, { background, below, above, raceData, ...plan }: Menu): void {
  const { studio } = game;
  const backdrop = new Background(game, background);
  game.background = backdrop;
  game.aFireworks = [];
  studio.openScreen({
    ...plan,
    needs: plan.state === 'start' ? [] : MENU_NEEDS[background],
    panel: (aButs) => Object.assign(new TruckPanel(game, plan.state, aButs), { oRaceData: raceData ?? null }),
    under: () => {
      game.background?.render(studio.ctx);
      below?.();
    },
    over: () => {
      above?.();
      playEffects(game.aFireworks, studio.ctx, studio.delta);
    },
  });
}
