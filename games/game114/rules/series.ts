/** Penalties taken by both sides: whether each went in. */
export interface Series {
  ours: boolean[];
  theirs: boolean[];
}

/** Best of this many, then pair by pair. */
export const KICKS = 5;

export const newSeries = (): Series => ({ ours: [], theirs: [] });
export const goalsIn = (kicks: readonly boolean[]) => kicks.filter(Boolean).length;
const leadIn = ({ ours, theirs }: Series) => goalsIn(ours) - goalsIn(theirs);

/** Over as soon as nobody can catch up. */
export function isDecided(series: Series): boolean {
  const { ours, theirs } = series;
  const lead = leadIn(series);
  if (Math.min(ours.length, theirs.length) >= KICKS) return ours.length === theirs.length && lead !== 0;
  return lead > KICKS - theirs.length || -lead > KICKS - ours.length;
}

export const isWon = (series: Series) => leadIn(series) > 0;

/** Each pair of kicks may be the last one now. */
export const isSuddenDeath = ({ ours, theirs }: Series) => Math.min(ours.length, theirs.length) >= KICKS;

/** Whether the player's next shot can end the match. */
export const isDecisive = ({ ours, theirs }: Series) =>
  [true, false].some((goes) => isDecided({ ours: [...ours, goes], theirs }));
