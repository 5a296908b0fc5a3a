import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import type { HitData, RectPlace } from '../../../kits/canvas-studio/hitArea.ts';
import type { ScreenName } from '../../../shell/sdk-names.ts';
import type { PictureName } from '../assets.ts';
import { oImageIds } from '../assets.ts';
import type { TableTennis } from '../game.ts';
import { type Art, ScreenPanel } from './panel.ts';

type Pair = readonly [number, number];

/** A button of the game's sheet: anchor as shares of the canvas, and the way from there to its middle. */
export const button = (
  game: TableTennis,
  picture: PictureName,
  align: Pair,
  aPos: Pair,
  more: { noMove?: boolean; scale?: number } = {},
): ButtonDescriptor => ({
  oImgData: game.pictures.sheet(picture),
  id: oImageIds[picture],
  align,
  aPos,
  noMove: true,
  ...more,
});

export interface MenuScreen {
  state: string;
  report?: ScreenName;
  buttons: readonly (readonly [area: string, button: ButtonDescriptor])[];
  rects?: readonly (readonly [area: string, place: RectPlace, oData: HitData])[];
  /** Buttons that can't be pressed yet. */
  drawn?: readonly ButtonDescriptor[];
  art: Art;
  /** The screen's play button swells to and fro (default). */
  moves?: boolean;
  hasMuteButton?: boolean;
  /** Drawn over the panel, buttons included. */
  overlay?: () => void;
}

/** Opens a screen on the menu picture: all but the match itself. */
export function openMenu(game: TableTennis, screen: MenuScreen): void {
  const { art, drawn = [], moves = true, hasMuteButton = true, overlay, ...plan } = screen;
  game.studio.openScreen({
    ...plan,
    hasMuteButton,
    panel: (aButs) => new ScreenPanel(game, plan.state, [...drawn, ...aButs], art),
    frame: () => {
      game.background.renderMenu();
      if (moves) game.panel.update();
      game.panel.render();
      overlay?.();
    },
  });
}

/** The bats on the title and before a match, smaller on a low screen. */
export const batsScale = (game: TableTennis) =>
  Math.min(game.studio.canvas.height / 3 / game.pictures.frame('titleBats').height, 1);
