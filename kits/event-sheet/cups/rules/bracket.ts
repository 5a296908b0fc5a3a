import type { Table } from '../../documents/table.ts';
import type { Rules } from './library.ts';
import { numberAt } from './state.ts';

// The way to the final is a list of places. Places 0 to 15 are the first round, place 16 + k is for the winner of
// places 2k and 2k + 1, and place 30 is for the cup winner.

const TEAMS = 16;
export const WINNER = 30;
const NOBODY = -1;

/** The first place of each round. */
const ROUNDS = [0, 16, 24, 28, 30] as const;

/** The place of the player's team in the next round, or -1 if it is out. */
export function myPlace({ state }: Pick<Rules, 'state'>): number {
  const round = roundOf(state);
  const first = ROUNDS[round]!;
  for (let place = first; place < (ROUNDS[round + 1] ?? WINNER + 1); place++)
    if (state.bracketArray.at(place) === state.myTeamID) return place;
  return -1;
}

/** Number of knockout matches that the player has finished. */
const roundOf = ({ COMPETITION_ROUND, GROUP_PHASE_FINAL_ROUND }: Rules['state']) =>
  Math.min(ROUNDS.length - 1, Math.max(0, COMPETITION_ROUND - GROUP_PHASE_FINAL_ROUND));

export const isAfterFinal = (state: Rules['state']): boolean => roundOf(state) === ROUNDS.length - 1;

/** Puts sixteen teams into the first round, in the order of this list, and empties all later places. */
export function openBracket({ bracketArray: places }: Rules['state'], teams: Table): void {
  places.resize(WINNER + 1, 1, 1);
  places.clear(NOBODY);
  for (let place = 0; place < TEAMS; place++) places.set(teams.at(place), place);
}

/**
 * Fills the bracket up to the player's round, and keeps the places that are already known. Call it only after a win or
 * a draw, because it lets the player's team go through. Returns whether another match follows, and sets its opponent
 * and home side.
 */
export function playBracket({ state, functions }: Rules): boolean {
  const { bracketArray: places, qualifiedArray, myTeamID } = state;
  const round = roundOf(state);
  if (round === 0) openBracket(state, qualifiedArray);
  for (let place = TEAMS; place < (ROUNDS[round + 1] ?? WINNER + 1); place++) {
    if (places.at(place) !== NOBODY) continue;
    const pair = 2 * (place - TEAMS);
    const [first, second] = [numberAt(places, pair), numberAt(places, pair + 1)];
    const isMine = first === myTeamID || second === myTeamID;
    if (!isMine) functions.generateMatchResult(first, second, 'penalties');
    places.set(isMine ? myTeamID : state.team1Goals > state.team2Goals ? first : second, place);
  }
  const mine = myPlace({ state });
  if (mine < 0 || mine === WINNER) return false;
  state.wePlayHome = mine % 2 === 0 ? 'yes' : 'no';
  state.opponentID = numberAt(places, mine % 2 === 0 ? mine + 1 : mine - 1);
  return true;
}
