import { say } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { matchIntro } from '../../../kits/event-sheet/cups/screens/match-intro.ts';
import { COINS_A_POINT } from '../rules/purse.ts';
import type { HoopsCup } from '../world.ts';
import { creature } from './emblem.ts';

/** The creatures of both teams, face to face, and the coins that the player can earn. */
export function matchIntroBasket(cup: HoopsCup): CupScreen {
  const screen = matchIntro({ emblem: creature(cup) }, 'matchIntroBasket')(cup);
  const earns = () => `${say(cup, 'EARN')} ${COINS_A_POINT} COINS ${say(cup, 'FOR EACH POINT YOU SCORE')}`;
  // This layer has room below the panel that explains the match.
  const layer = screen.layers.find(({ name }) => name === 'teams');
  if (layer) screen.write(layer, 'bigtext', 400, 350, earns, { scale: 0.62 });
  return screen;
}
