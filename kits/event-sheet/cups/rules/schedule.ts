import type { Library, Rules } from './library.ts';

/**
 * The table row that plays in this column of a round. Columns 0 and 1 are a pair, then 2 and 3, the home side first.
 */
function sideOf(round: number, column: number, teams: number): number {
  const half = Math.floor(round / 2);
  const last = teams - 1;
  let side: number;
  if (round % 2 === 0) {
    if (column === 1) return last;
    side = column % 2 === 0 ? column / 2 + half : teams - (column - 3) / 2 - 2 + half;
  } else {
    if (column === 0) return last;
    side = teams / 2 + half + (column % 2 === 0 ? column / 2 : -Math.floor(column / 2));
  }
  return column >= 2 && side >= last ? side - last : side;
}

/** Every team plays every other team, then again with home and away exchanged. Each row is a round. */
export const schedule = ({ state }: Rules): Pick<Library, 'bergerCalc'> => ({
  bergerCalc() {
    const { groupTableArray: table, roundPairsArray: rounds } = state;
    const teams = table.width;
    const half = teams - 1;
    rounds.resize(0);
    rounds.resize(2 * half, teams, 1);
    for (let round = 0; round < half; round++)
      for (let column = 0; column < teams; column++) {
        const team = table.at(sideOf(round, column, teams));
        rounds.set(team, round, column);
        rounds.set(team, round + half, column % 2 === 0 ? column + 1 : column - 1);
      }
  },
});
