import { Background } from '../../../kits/canvas-studio/background.ts';
import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { GARAGE_NEEDS } from '../assets.ts';
import type { Motorbike } from '../world.ts';
import { type Art, ScreenPanel } from './panel.ts';

interface MenuPlan extends Omit<ScreenPlan, 'art' | 'panel' | 'frame'> {
  art: Art;
  /** The picture behind the screen. The map has none, because it fills the canvas itself. */
  background?: 'titleBg' | 'garageBg';
}

/** Opens a screen that isn't a race. */
export function openMenu(game: Motorbike, { art, background, ...plan }: MenuPlan): void {
  const { studio } = game;
  if (background) game.background = new Background(studio.ctx, studio.assetLib.getData(background), background);
  studio.openScreen({
    needs: background === 'garageBg' ? GARAGE_NEEDS : [],
    under: () => background && game.background?.render(),
    ...plan,
    panel: (aButs) => new ScreenPanel(game, plan.state, aButs, art),
  });
}

// Buttons that are in the same place on several screens.

export const backButton = ({ pictures }: Motorbike): ButtonDescriptor => pictures.button('backBut', [0, 1], [50, -40]);

export const shopButton = ({ pictures }: Motorbike): ButtonDescriptor =>
  pictures.button('shopBut', [1, 1], [-140, -40]);

/** Opens the bike shop. The button looks different when the player can buy a new bike. */
export const bikeButton = ({ pictures, canBuyBike }: Motorbike): ButtonDescriptor =>
  canBuyBike ? pictures.button('newBikeBut', [1, 1], [-50, -55]) : pictures.button('bikeBut', [1, 1], [-50, -40]);
