import { type Cup, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { myPlace, WINNER } from '../../../kits/event-sheet/cups/rules/bracket.ts';
import { knockoutPhase as bracket } from '../../../kits/event-sheet/cups/screens/knockout-phase.ts';
import type { HoopsCup } from '../world.ts';
import { dancer } from './dancer.ts';
import { logo } from './emblem.ts';

/** Most letters that fit into a place of the bracket. Longer names have only the first letter of their first word. */
const LONGEST = 11;

function briefly(cup: Pick<Cup, 'state'>, team: number): string {
  const name = teamName(cup, team);
  return name.length > LONGEST ? name.replace(/^(\S)\S* /, '$1. ') : name;
}

/** The bracket. If the player has won the cup, their creature dances below it. */
export function knockoutPhase(cup: HoopsCup): CupScreen {
  const screen = bracket({ emblem: logo, name: briefly })(cup);
  screen.layer('logo').picture('gamelogo', 566, 124, 104, 108);
  if (myPlace(cup) === WINNER) {
    cup.creatures.load(cup.state.myTeamID);
    dancer(screen.layer('champion'), cup.state.myTeamID, 538, 436)(true);
  }
  return screen;
}
