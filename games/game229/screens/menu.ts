import { pictureButton } from '../../../kits/canvas-studio/buttons.ts';
import type { Buttons, ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { needsOf } from '../assets.ts';
import type { Archery } from '../world.ts';
import { type Art, ScreenPanel } from './panel.ts';

type Plan = Omit<ScreenPlan, 'art' | 'panel'> & { art?: Art };

/** Opens a screen with this game's own panel. */
export function open(game: Archery, { art = () => undefined, ...plan }: Plan): void {
  const needs = needsOf(plan.state, game.archeryView?.scene ?? 0);
  game.studio.openScreen({ ...plan, needs, panel: (aButs) => new ScreenPanel(game, plan.state, aButs, art) });
}

/** Whether to offer the page of the app. The app itself doesn't offer it. */
export const offersApp = ({ studio }: Archery): boolean => !studio.sdk.hasFeature('standalone');

export const appButton = ({ studio }: Archery, y: number) =>
  pictureButton(studio.assetLib.getData('crossPromoBut'), [0.5, 0.5], [0, y], 0.3);

export const appButtons = (game: Archery, y: number): Buttons =>
  offersApp(game) ? [['crossPromoClicked', appButton(game, y)]] : [];

export const backButton = ({ pictures }: Archery) => pictures.button('backBut', [0, 1], [55, -35]);

/** A plain background, in case the pictures of the range are missing. */
function halves({ studio }: Archery): void {
  const { ctx, canvas } = studio;
  const { width, height } = canvas;
  ctx.fillStyle = '#FFFFFF';
  ctx.fillRect(0, 0, width, height / 2);
  ctx.fillStyle = '#000000';
  ctx.fillRect(0, height / 2, width, height / 2);
}

export function renderRange(game: Archery): void {
  halves(game);
  game.archeryView?.update();
  game.archeryView?.render();
}
