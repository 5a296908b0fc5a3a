import { showInterstitial } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { matchKits } from '../../../kits/event-sheet/cups/rules/match-kits.ts';
import { afterMatch } from '../../../kits/event-sheet/cups/rules/next-screen.ts';
import { ballFlight3, type ShootOutCup } from '../../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import { isDecided } from '../../../kits/event-sheet/cups/shoot-out/order.ts';
import { shooter } from './shooter.ts';
import { stands } from './stands.ts';

/** Seconds from the first step of the run-up to the kick. */
const RUN_UP = 1.4;

export interface PenaltyCup extends ShootOutCup {
  /** A script of the page can replace `skipAd`, which continues the cup after a match. */
  matchFunctions: ShootOutCup['matchFunctions'] & { skipAd(): void };
}

/** The match of the cup: a shoot-out in front of the home team's spectators. */
export const match = ballFlight3({
  scenery(screen, back, front) {
    const cup = screen.cup as ShootOutCup;
    const jump = stands(screen, back);
    const [mine, theirs] = matchKits(cup);
    const taker = front();
    // When the match is decided, no shooter comes to the spot any more.
    taker.visible = !isDecided(cup.match.shotNumber, cup.state.tempResultPlayer, cup.state.tempResultCPU);
    const { run, leave } = shooter(screen, taker, cup.match.whoShoots === 'player' ? mine : theirs);
    return { runUp: RUN_UP, run, leave, jump };
  },
  end: ({ cup }) => (cup as PenaltyCup).matchFunctions.skipAd(),
});

/** Stops all sounds, shows an advert if there is one, and continues the cup unless the player has left the match. */
export function skipAd({ cup }: Pick<CupScreen, 'cup'>): void {
  const { sound, shown, state } = cup;
  sound.stop();
  showInterstitial(cup, () => shown?.goTo(afterMatch(state)));
}
