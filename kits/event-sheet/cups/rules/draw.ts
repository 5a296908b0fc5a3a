import { headline } from './headline.ts';
import type { Rules } from './library.ts';
import { numberAt, TEAM, type YesNo } from './state.ts';

/** Columns of `competitionArray`: the strength of both teams together, and a team's lead over its opponent. */
const TOGETHER = 3;
const AHEAD = 4;

/** Results of a draw, for the next match and the newspapers. Scripts of the page read and set them by these names. */
export const newDraw = () => ({
  /** 1 if the player's team was drawn first, and so plays at home. */
  areWeHosts: 0,
  areWeStillIn: 'no' as YesNo,
  /** Rows of `competitionArray`. Once the headline is written, favourite and outsider are team numbers instead. */
  biggestFavoriteID: 0,
  biggestOutsiderID: 1,
  derbyID: 0,
  /** The first round with a newspaper. */
  roundNumForHeadlinesMin: 1,
});
export type Draw = ReturnType<typeof newDraw>;

type Drawing = Pick<Rules, 'state' | 'random'> & { draw: Draw };

/**
 * Draws the teams of `winnersArray` into pairs: rows 2k and 2k + 1 of `competitionArray` meet, the first one at home.
 * `myOpponentId` becomes the row of the opponent, not its team number. If `winnersArray` is empty, the pairs have
 * already been drawn.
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

/** Copies opponent and home side of the player's match to the cup's state, where the next screens read them. */
export function takeMatch({ state, draw }: Pick<Drawing, 'state' | 'draw'>): void {
  state.opponentID = state.myOpponentId;
  state.wePlayHome = draw.areWeHosts === 1 ? 'yes' : 'no';
}

/** The headline before a round. It also changes favourite and outsider from rows to team numbers. */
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
