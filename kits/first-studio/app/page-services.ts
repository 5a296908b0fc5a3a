/*
 * Builds the object through which scripts of the page read the game's sizes, reach its sounds and
 * open links.
 */
import { isHandheld } from '../../../platform/device.ts';
import { windowSize } from '../../../platform/window-size.ts';
import type { Main } from './main.ts';

/** The game's sizes and sounds, as scripts of the page know them. */
export function pageServices(main: Main) {
  const { sdk, sounds } = main;
  return {
    Config: {
      graphicScale: 1,
      currentLevel: 0,
      // Computed on each access, so a kept reference follows the window: 1200 high with an
      // `sHeight` of 600 gives 2.
      get scale() {
        return windowSize().height / main.sHeight;
      },
      get sWidth() {
        return main.sWidth;
      },
      get sHeight() {
        return main.sHeight;
      },
      getCurSize: windowSize,
      getIsMobileBrowser: isHandheld,
      _getIsMobileBrowser: isHandheld,
      openLink: (address: string) => void window.open(address, '_blank')?.focus(),
      openMoreGames: () => sdk.moreGames(),
    },
    Sounds: { current: sounds },
  };
}
