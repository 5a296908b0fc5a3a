/** The penalties of both teams, in order: true is a goal. */
export interface Series {
  ours: boolean[];
  theirs: boolean[];
}

/** Penalties of each team before sudden death. */
export const KICKS = 5;

export const newSeries = (): Series => ({ ours: [], theirs: [] });
export const goalsIn = (kicks: readonly boolean[]) => kicks.filter(Boolean).length;
const leadIn = ({ ours, theirs }: Series) => goalsIn(ours) - goalsIn(theirs);

/** Whether the match is over, because one team can't catch up any more. */
export function isDecided(series: Series): boolean {
  const { ours, theirs } = series;
  const lead = leadIn(series);
  if (Math.min(ours.length, theirs.length) >= KICKS) return ours.length === theirs.length && lead !== 0;
  return lead > KICKS - theirs.length || -lead > KICKS - ours.length;
}

export const isWon = (series: Series) => leadIn(series) > 0;

/** Whether each pair of penalties can now end the match. */
export const isSuddenDeath = ({ ours, theirs }: Series) => Math.min(ours.length, theirs.length) >= KICKS;

/** Whether the player's next shot can end the match. */
export const isDecisive = ({ ours, theirs }: Series) =>
  [true, false].some((goes) => isDecided({ ours: [...ours, goes], theirs }));
