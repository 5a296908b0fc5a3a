// The way to the final, for an upright window. Each match is to the right of the two matches that lead to it, halfway
// between them.

/** The x of the shirts in the first round, and the distance to the next round. */
const FIRST = 171;
const FURTHER = 64;
/** Distance between two matches, and between the two teams of a match. */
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

/** The tree's picture, around the middle of the screen, and the middle of each shirt, up to the winner's. */
export const TALL_TREE = { picture: 'cup_tree_tall', width: 490, height: ROWS * ROW, places: PLACES };
