import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { leaguePlaces, pickLeague } from '../../../kits/event-sheet/cups/screens/pick-league.ts';
import { isHandheld } from '../../../platform/device.ts';
import type { HoopsCup } from '../world.ts';

// Adverts on the first menus. They disappear when the player continues.

export function hideBanner({ state, adverts }: Pick<HoopsCup, 'state' | 'adverts'>): void {
  if (state.appType === 'android' && adverts.showsBanner) adverts.hideBanner();
}

export function leagues(cup: HoopsCup): CupScreen {
  if (cup.state.appType === 'android') cup.adverts.loadInterstitial();
  const screen = pickLeague(leaguePlaces())(cup);
  // Phones show the host's banner. Desktop browsers show a web page instead.
  if (typeof navigator !== 'undefined' && !isHandheld())
    cup.hostFrame.put(screen, { x: 166, y: 382, w: 468, h: 60 }, { y: 500 }, cup.hoops.ADVERT_PAGE);
  return screen;
}
