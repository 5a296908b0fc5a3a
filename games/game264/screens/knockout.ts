import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { myPlace, WINNER } from '../../../kits/event-sheet/cups/rules/bracket.ts';
import { knockoutPhase as bracket } from '../../../kits/event-sheet/cups/screens/knockout-phase.ts';
import type { HoopsCup } from '../world.ts';
import { dancer } from './dancer.ts';
import { logo } from './emblem.ts';

/** The way to the final; the champion dances below it. */
export function knockoutPhase(cup: HoopsCup): CupScreen {
  const screen = bracket({ emblem: logo })(cup);
  screen.layer('logo').picture('gamelogo', 566, 124, 104, 108);
  if (myPlace(cup) === WINNER) {
    cup.creatures.load(cup.state.myTeamID);
    dancer(screen.layer('champion'), cup.state.myTeamID, 552, 436)(true);
  }
  return screen;
}
