import { kitColours } from '../../../kits/event-sheet/cups/rules/kit-colours.ts';
import { TEAM } from '../../../kits/event-sheet/cups/rules/state.ts';
import type { HoopsCup } from '../world.ts';

/** Whether the visiting team has to change its kit, because both home shirts have the same colour. */
export function wearsAway({ state }: Pick<HoopsCup, 'state'>, [home, guest]: readonly [number, number]): boolean {
  const shirtOf = (team: number) => kitColours(state, String(state.teamsArray.at(team, TEAM.home))).shirt;
  return shirtOf(home) === shirtOf(guest);
}
