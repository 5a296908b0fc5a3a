import { headline } from './headline.ts';
import type { Rules } from './library.ts';
import { numberAt, TEAM, type YesNo } from './state.ts';

/** Columns of `competitionArray`: how strong a pair is together, and how much stronger a side is than its opponent. */
const TOGETHER = 3;
const AHEAD = 4;

/** What a draw says about the player's team and to the papers. The page reads and sets it by these names. */
export const newDraw = () => ({
  /** 1 when the player's team was drawn first: it plays at home. */
  areWeHosts: 0,
  areWeStillIn: 'no' as YesNo,
  /** Rows of `competitionArray`; favourite and outsider are teams as soon as the papers have come. */
  biggestFavoriteID: 0,
  biggestOutsiderID: 1,
  derbyID: 0,
  /** The first round that the papers write about. */
  roundNumForHeadlinesMin: 1,
});
export type Draw = ReturnType<typeof newDraw>;

type Drawing = Pick<Rules, 'state' | 'random'> & { draw: Draw };

/**
 * Draws the teams in `winnersArray` into pairs: rows 2k and 2k + 1 of `competitionArray` meet, the first one at home. The
 * player's opponent is a row, too, until the match is prepared. Where the hat is empty they have been drawn already.
 */
export function drawPairs({ state, random, draw }: Drawing): void {
  const { winnersArray: hat, competitionArray: teams, teamsArray } = state;
  if (hat.width === 0) return;
  Object.assign(draw, { areWeStillIn: 'no', biggestFavoriteID: 0, biggestOutsiderID: 0, derbyID: 0 });
  const strength = (row: number) => numberAt(teamsArray, numberAt(teams, row), TEAM.strength);
  const isAhead = (row: number) => numberAt(teams, row, AHEAD) >= numberAt(teams, draw.biggestFavoriteID, AHEAD);
  const count = hat.width;
  for (let row = 0; row < count; row++) {
    const isHome = row % 2 === 0;
    const other = isHome ? row + 1 : row - 1;
    const pick = Math.floor(random() * hat.width);
    const team = hat.at(pick);
    hat.removeRow(pick);
    teams.set(team, row);
    if (team === state.myTeamID) {
      Object.assign(draw, { areWeStillIn: 'yes', areWeHosts: isHome ? 1 : 0 });
      state.myOpponentId = other;
    }
    if (isHome) continue;
    teams.set(strength(other) + strength(row), other, TOGETHER);
    teams.set(strength(other) - strength(row), other, AHEAD);
    teams.set(strength(row) - strength(other), row, AHEAD);
    if (numberAt(teams, other, TOGETHER) > numberAt(teams, draw.derbyID, TOGETHER)) draw.derbyID = other;
    if (isAhead(row)) Object.assign(draw, { biggestFavoriteID: row, biggestOutsiderID: other });
    if (isAhead(other)) Object.assign(draw, { biggestFavoriteID: other, biggestOutsiderID: row });
  }
}

/** The player's match of this round, as screens before a match want it. */
export function takeMatch({ state, draw }: Pick<Drawing, 'state' | 'draw'>): void {
  state.opponentID = state.myOpponentId;
  state.wePlayHome = draw.areWeHosts === 1 ? 'yes' : 'no';
}

/** What the papers write before the round; from now on they know favourite and outsider as teams. */
export function drawHeadline({ state, random, draw }: Drawing): string {
  const { competitionArray: teams, teamsArray } = state;
  draw.biggestFavoriteID = numberAt(teams, draw.biggestFavoriteID);
  draw.biggestOutsiderID = numberAt(teams, draw.biggestOutsiderID);
  const name = (team: number) => String(teamsArray.at(team, TEAM.headline));
  return headline({ state, random }, state.headlinesArray, [
    ['*', name(draw.biggestFavoriteID)],
    ['#', name(draw.biggestOutsiderID)],
    ['$', ''],
    ['%', name(numberAt(teams, draw.derbyID))],
    ['QQ', name(numberAt(teams, draw.derbyID + 1))],
  ]);
}
