import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { results as roundResults } from '../../../kits/event-sheet/cups/screens/results.ts';
import type { LeagueCup } from '../league-cup.ts';

const OVER = 5;

/** The results of a round. After the final, the host's picture for its other games appears, if there is one. */
export function results(cup: LeagueCup): CupScreen {
  const { state, qorvela, pictures } = cup;
  const screen = roundResults(cup);
  const address = state.roundNum === OVER ? qorvela.GetMoreGamesButtonImage : '';
  if (address) {
    const logo = screen.layer('partner').picture('partnerlogo', 110, 396, 121, 77, { visible: false });
    void pictures.loadPicture('partnerlogo', address).then(() => {
      logo.visible = true;
    });
  }
  return screen;
}
