// The way to the final in a window held upright: each match stands between the two that lead to it, a little further in.

/** Width of a team's plate before its shirt, and how much further in each round is. */
const FIRST = 171;
const FURTHER = 64;
/** From one match to the next, and between its two teams. */
const ROW = 46;
const TEAMS = 21;
const ROWS = 15;

const MATCHES = [8, 4, 2, 1];

const PLACES: readonly (readonly [x: number, y: number])[] = [
  ...MATCHES.flatMap((count, round) =>
    Array.from({ length: 2 * count }, (_, team) => {
      const row = 2 ** round - 1 + 2 ** (round + 1) * Math.floor(team / 2);
      const y = 225 + ROW * (row - (ROWS - 1) / 2) + TEAMS * ((team % 2) - 0.5);
      return [FIRST + FURTHER * round, y] as const;
    }),
  ),
  [509, 225],
];

/** So large, around the middle of the screen; the middles of the shirts, from the sixteen first teams to the winner. */
export const TALL_TREE = { picture: 'cup_tree_tall', width: 490, height: ROWS * ROW, places: PLACES };
