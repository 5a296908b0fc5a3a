import { renderBackground } from '../../../kits/canvas-studio/background.ts';
import type { Archery } from '../world.ts';
import { appButtons, open } from './menu.ts';
import type { ScreenPanel } from './panel.ts';
import { initStartScreen } from './start.ts';

const middle = [0.5, 0.5] as const;

function art(panel: ScreenPanel): void {
  panel.veil();
  if (panel.waits) panel.spinner();
  else panel.game.pictures.centred('pausedPlate', panel.middle.x, panel.middle.y - 178);
}

export function initPause(game: Archery): void {
  const { studio, pictures } = game;
  const { ctx, assetLib } = studio;
  game.background = { render: () => renderBackground(ctx, assetLib.getImg('background')) };
  open(game, {
    state: 'pause',
    report: 'SCREEN_PAUSE',
    buttons: () => [
      ['resumeGameFromPause', pictures.button('nextBut', middle, [0, -90])],
      ['restartGameFromPause', pictures.button('restart1But', middle, [0, 0])],
      ['quitGameFromPause', pictures.button('quitBut', middle, [0, 90])],
      ...appButtons(game, 190),
    ],
    hasMuteButton: false,
    moves: false,
    under: () => game.background?.render(),
    art,
  });
}

/** Leaves the level or run. The host may show an advert before the start screen opens. */
export function quitGame(game: Archery): void {
  const { studio, panel, levelName } = game;
  game.levelScore = 0;
  studio.userInput.clear();
  panel.aButs = [];
  panel.waits = true;
  void studio.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'quit' }).then(() => {
    if (studio.gameState === 'pause') initStartScreen(game);
  });
}
