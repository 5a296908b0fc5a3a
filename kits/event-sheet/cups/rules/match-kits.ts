import type { Rules } from './library.ts';
import { TEAM } from './state.ts';

/** The kits of both teams in a match. If their shirts have the same colour, the guests change. */
export function matchKits({ state }: Pick<Rules, 'state'>): [mine: string, theirs: string] {
  const { teamsArray, myTeamID, myOpponentId, areWeHostsLocal } = state;
  const kit = (team: number, isAway: boolean) => String(teamsArray.at(team, isAway ? TEAM.away : TEAM.home));
  const mine = kit(myTeamID, false);
  const theirs = kit(myOpponentId, false);
  const areAlike = mine.slice(2, 4) === theirs.slice(2, 4);
  return [
    areAlike && !areWeHostsLocal ? kit(myTeamID, true) : mine,
    areAlike && areWeHostsLocal ? kit(myOpponentId, true) : theirs,
  ];
}
