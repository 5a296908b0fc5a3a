import { openPage } from '../../services/open-page.ts';
import type { ButtonOptions, CupScreen } from './cup-screen.ts';
import type { ButtonPlace, MenuButton } from './menu-button.ts';
import { whenSet } from './outside.ts';

interface Rating {
  id: number;
  at: ButtonPlace;
  looks: ButtonOptions;
  /** Address of the game's page in its store. */
  address(): string;
  opensIn?: string;
  rated(button: MenuButton): void;
}

/** A button that opens the game's page in its store. After a press, the player isn't asked for a rating again. */
export function ratingButton(screen: CupScreen, { id, at, looks, address, opensIn, rated }: Rating): void {
  const { state, store } = screen.cup;
  whenSet(screen, address, () => {
    const button = screen.button(id, at, looks, () => {
      state.appRated = 'yes';
      store.write('appRated', 'yes');
      rated(button);
      openPage(address(), opensIn);
    });
  });
}

/** After every second round, asks players on Android for a rating. */
export function askToRate(screen: CupScreen, at: ButtonPlace): void {
  const { appType, appRated, roundNum } = screen.cup.state;
  if (roundNum < 2 || roundNum % 2 === 0 || appType !== 'android' || appRated !== 'no') return;
  ratingButton(screen, {
    id: 7,
    at,
    looks: { look: 'choice', caption: 'PLEASE RATE THIS APP!', edges: ['right', 'bottom'], from: { x: 1108 } },
    address: () => screen.cup.state.STORE_PAGE,
    rated(button) {
      button.remove();
      button.caption?.remove();
      const thanks = screen.write(at[0], 'bigtext', button.x, button.y, 'THANK YOU!');
      screen.time.to(thanks, { opacity: 0 }, 0.4, { delay: 1.2 });
    },
  });
}
