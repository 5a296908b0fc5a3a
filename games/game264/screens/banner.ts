import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { first } from '../../../kits/event-sheet/cups/screens/first.ts';
import { leaguePlaces, pickLeague } from '../../../kits/event-sheet/cups/screens/pick-league.ts';
import type { HoopsCup } from '../world.ts';

// The host's banner stands on the first menus; it goes when the player goes on.

export function hideBanner({ state, adverts }: Pick<HoopsCup, 'state' | 'adverts'>): void {
  if (state.appType === 'android' && adverts.showsBanner) adverts.hideBanner();
}

export function leagues(cup: HoopsCup): CupScreen {
  if (cup.state.appType === 'android') {
    cup.adverts.loadInterstitial();
    cup.adverts.loadBanner();
  }
  return pickLeague(leaguePlaces())(cup);
}

export function loadingTeams(cup: HoopsCup): CupScreen {
  hideBanner(cup);
  return first(cup);
}
