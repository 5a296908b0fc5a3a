/*
 * Builds a screen from the given lines of thanks, with link buttons below them and a main button
 * that returns to the menu. Each link button is created through `whenSet`, which gets the function
 * that reads its address from the cup's state.
 */
import { openPage } from '../../services/open-page.ts';
import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { whenSet } from '../parts/outside.ts';

/** Thanks the player, and links to the studio's page and, except on Android, to the game's page in its store. */
export const interstitialScreen =
  (thanks: readonly string[]) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'InterstitialScreen');
    screen.layer('panel').picture('panel', 400, 205, 700, 400, { frame: 1 });
    const layer = screen.layer('texts');
    thanks.forEach((line, i) => {
      // Lines are 36 apart from 110, so a sixth is at 290, but a seventh at 326 would run into the
      // link buttons at 320.
      screen.write(layer, 'bigtext', 400, 110 + 36 * i, line, { scale: 0.8, most: 600 });
    });
    const { state } = cup;
    const isAndroid = state.appType === 'android';
    const link = (buttonId: number, x: number, caption: string, address: () => string) =>
      whenSet(screen, address, () => {
        // The address is read again at the tap, so the page opened is the one in the state at that
        // moment.
        screen.button(buttonId, [layer, x, 320], { look: 'more', caption }, () => openPage(address()));
      });
    // A lone link is centred at 400; two share the row at 300 and 500.
    link(55, isAndroid ? 400 : 300, 'MORE GAMES', () => state.MARROWFIELD);
    if (!isAndroid) link(56, 500, 'GET THE APP', () => state.STORE_PAGE);
    screen.button(0, [layer, 409, 403], { look: 'start', caption: 'BACK TO MENU', isMain: true }, () =>
      screen.goTo('mainMenu'),
    );
    screen.back = () => screen.goTo('mainMenu');
    return screen;
  };
