import { openPage } from '../../services/open-page.ts';
import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { whenSet } from '../parts/outside.ts';

/** Thanks for playing, and the way to the studio's page. */
export const interstitialScreen =
  (thanks: readonly string[]) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'InterstitialScreen');
    screen.layer('panel').picture('panel', 400, 205, 700, 400, { frame: 1 });
    const layer = screen.layer('texts');
    thanks.forEach((line, i) => {
      screen.write(layer, 'bigtext', 400, 110 + 36 * i, line, { scale: 0.8, most: 600 });
    });
    const address = () => cup.state.MARROWFIELD;
    whenSet(screen, address, () => {
      screen.button(55, [layer, 400, 320], { look: 'more', caption: 'MORE GAMES' }, () => openPage(address()));
    });
    screen.button(0, [layer, 409, 403], { look: 'start', caption: 'BACK TO MENU', isMain: true }, () =>
      screen.goTo('mainMenu'),
    );
    screen.back = () => screen.goTo('mainMenu');
    return screen;
  };
