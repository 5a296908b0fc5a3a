import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { MENU_NEEDS } from '../assets.ts';
import type { TableTennis } from '../world.ts';
import { type Art, ScreenPanel } from './panel.ts';

/** Opens a screen with the menu picture behind it. Only the match has another background. */
export function openMenu(game: TableTennis, screen: Omit<ScreenPlan, 'art'> & { art: Art }): void {
  const { art, ...plan } = screen;
  game.studio.openScreen({
    needs: MENU_NEEDS,
    ...plan,
    panel: (aButs) => new ScreenPanel(game, plan.state, aButs, art),
    under: () => {
      game.background.renderMenu();
      plan.under?.();
    },
  });
}

/** Scale of the bats on the title screen and before a match. They are smaller on a short screen. */
export const batsScale = (game: TableTennis) =>
  Math.min(game.studio.canvas.height / 3 / game.pictures.frame('titleBats').height, 1);
