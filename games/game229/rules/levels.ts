/** How a target moves. */
export type PatternId =
  'static' | 'horiz' | 'vert' | 'diag0' | 'diag1' | 'circle0' | 'circle1' | 'triangle0' | 'triangle1' | 'square';

/** Target faces: 0 is plain, 1 and 2 have large covers, 3 is the board for balloons, 4 to 6 have small covers. */
export type FaceStyle = 0 | 1 | 2 | 3 | 4 | 5 | 6;

/** Points for one, two and three stars. */
type ScoreTargets = readonly [one: number, two: number, three: number];

/**
 * One level in named form, built from a `Row`. Its `id`, `moveDist`, `windMin` and `windMax` have
 * the names and types that `TargetType` in range.ts needs.
 */
export interface LevelRow {
  id: PatternId;
  /** For a level with balloons, `num` is the index of their layout. */
  misc: { id: 'balloons'; num: number } | { id: null; num: null };
  /**
   * Each row with a balloon layout has face 3, but the row at `OPEN_RANGE` has face 3 without a
   * layout. Test `misc.id`, not the face, to find out whether a level has its own balloons.
   */
  targType: FaceStyle;
  /** Rotation of the face in radians per second. */
  rot: number;
  /** Index of the scene, which has its own ground, horizon and trees. */
  bg: number;
  /** Index of the distance: 30, 50, 70 or 90 metres. */
  targPosId: number;
  /**
   * Multiplied by `moveDistSeg` to get range units: 0.3 gives 0.3 * 400 = 120 units, which is the
   * full width of a horizontal track or the diameter of a circle. It is 0 for targets that stand
   * still.
   */
  moveDist: number;
  /**
   * Lower limit of the wind's strength. If both limits are 0, the level has no wind.
   */
  windMin: number;
  windMax: number;
  /**
   * Must ascend, and the last must be above 0, because the star bar divides by it. A score equal
   * to a target earns its star: 8 points against [6, 8, 10] give two stars.
   */
  aScoreTargs: ScoreTargets;
  /**
   * Number of arrows at the start of the level. In the levels with balloons it equals the target
   * for three stars, so change both together.
   */
  quiver: number;
  /** Position of the level on the map. */
  mapX: number;
  mapY: number;
}

/**
 * The labels only document the order, and the compiler doesn't compare them with the names used
 * when a row is unpacked. Most columns are plain numbers, so two swapped values, such as `rot` and
 * `bg`, would still compile.
 */
type Row = readonly [
  id: PatternId,
  balloons: number | null,
  targType: FaceStyle,
  rot: number,
  bg: number,
  targPosId: number,
  moveDist: number,
  windMin: number,
  windMax: number,
  aScoreTargs: ScoreTargets,
  quiver: number,
  mapX: number,
  mapY: number,
];

/** Number of levels on the map. */
export const LEVELS = 50;
/** Index of the row for the start screen and the challenge. */
export const OPEN_RANGE = LEVELS;

/**
 * The index is the level, counted from 0, so inserting or moving a row renumbers the levels after
 * it. The first 50 rows are the map's levels, ten for each scene, and the last of every five has
 * balloons. The row after them must stay at index 50, where `OPEN_RANGE` points.
 */
const ROWS: readonly Row[] = [
  ['static', null, 0, 0, 0, 0, 0, 0, 0, [6, 8, 10], 5, 133, 618],
  ['static', null, 0, 0, 0, 1, 0, 0.2, 0.7, [9, 12, 15], 3, 271, 649],
  ['static', null, 0, 0, 0, 2, 0, 0.4, 0.9, [12, 16, 20], 3, 422, 592],
  ['static', null, 0, 0, 0, 3, 0, 0.5, 1, [15, 20, 25], 3, 592, 595],
  ['static', 0, 3, 0.1, 0, 1, 0, 0.5, 1, [2, 3, 4], 4, 749, 590],
  ['horiz', null, 0, 0, 0, 0, 0.3, 0, 0, [20, 25, 30], 4, 862, 499],
  ['horiz', null, 0, 0, 0, 1, 0.3, 0.5, 1, [20, 25, 30], 4, 720, 435],
  ['horiz', null, 0, 0, 0, 2, 0.3, 0.75, 1.25, [20, 25, 30], 4, 564, 443],
  ['horiz', null, 0, 0, 0, 3, 0.3, 1, 1.5, [20, 25, 30], 4, 400, 449],
  ['vert', 1, 3, 0.1, 0, 0, 0.2, 0, 0, [2, 3, 4], 4, 269, 412],
  ['vert', null, 4, 0.2, 1, 1, 0.2, 0.5, 1, [25, 30, 35], 4, 177, 307],
  ['vert', null, 0, 0, 1, 2, 0.2, 1, 2, [25, 30, 35], 4, 139, 163],
  ['vert', null, 0, 0, 1, 3, 0.2, 1, 2, [27, 31, 35], 4, 277, 186],
  ['diag0', null, 4, -0.2, 1, 1, 0.2, 1, 2, [27, 31, 35], 4, 357, 304],
  ['diag1', 2, 3, -0.15, 1, 2, 0.2, 1, 1.5, [2, 3, 4], 4, 433, 171],
  ['diag0', null, 0, 0, 1, 3, 0.2, 1, 2, [30, 33, 36], 4, 518, 300],
  ['circle0', null, 5, 0.2, 1, 0, 0.2, 1, 2, [30, 33, 36], 4, 587, 160],
  ['circle1', null, 0, 0, 1, 1, 0.3, 1, 2, [30, 33, 36], 4, 666, 300],
  ['circle0', null, 4, -0.2, 1, 2, 0.4, 1, 2, [30, 33, 36], 4, 761, 171],
  ['circle1', 3, 3, 0.15, 1, 1, 0.5, 1, 2, [3, 4, 5], 5, 823, 296],
  ['static', null, 1, -0.2, 2, 0, 0, 1, 2, [30, 34, 37], 4, 949, 373],
  ['static', null, 1, 0.3, 2, 1, 0, 1, 2, [30, 34, 37], 4, 974, 241],
  ['static', null, 1, -0.4, 2, 2, 0, 1, 2, [30, 34, 37], 4, 1089, 162],
  ['static', null, 1, 0.5, 2, 3, 0, 1, 2, [30, 34, 37], 4, 1240, 147],
  ['triangle0', 4, 3, -0.2, 2, 1, 0.4, 1, 2, [3, 4, 5], 5, 1361, 232],
  ['horiz', null, 1, 0.2, 2, 0, 0.3, 1, 1.5, [31, 34, 37], 4, 1358, 373],
  ['vert', null, 6, -0.2, 2, 1, 0.2, 1, 1.5, [31, 34, 37], 4, 1335, 500],
  ['horiz', null, 1, 0.3, 2, 2, 0.3, 1, 1.5, [31, 34, 37], 4, 1191, 441],
  ['vert', null, 6, -0.3, 2, 3, 0.2, 1, 1.5, [31, 34, 37], 4, 1062, 474],
  ['horiz', 5, 3, 0.3, 2, 2, 0.3, 1, 1.5, [3, 4, 5], 5, 1000, 592],
  ['triangle0', null, 0, 0, 3, 1, 0.4, 1.5, 2, [31, 34, 37], 4, 924, 702],
  ['triangle1', null, 4, 0.3, 3, 2, 0.4, 1.5, 2, [31, 34, 37], 4, 757, 746],
  ['triangle0', null, 1, -0.25, 3, 3, 0.4, 1.5, 2, [31, 34, 37], 4, 865, 842],
  ['triangle1', null, 1, 0.25, 3, 2, 0.3, 1.5, 2, [31, 34, 37], 4, 1033, 831],
  ['triangle0', 6, 3, 0.25, 3, 0, 0.3, 1.5, 2, [3, 4, 5], 5, 1119, 697],
  ['square', null, 1, 0.3, 3, 0, 0.3, 1, 2, [33, 35, 37], 4, 1275, 679],
  ['square', null, 2, -0.15, 3, 1, 0.3, 1, 2, [33, 35, 37], 4, 1351, 779],
  ['square', null, 6, 0.15, 3, 2, 0.3, 1, 2, [33, 35, 37], 4, 1361, 914],
  ['square', null, 2, -0.15, 3, 3, 0.3, 0.5, 1, [33, 35, 37], 4, 1230, 982],
  ['square', 7, 3, 0.25, 3, 2, 0.3, 1.5, 2.5, [3, 4, 5], 5, 1062, 998],
  ['circle1', null, 0, 0.4, 4, 3, 0.3, 1.7, 2.5, [33, 35, 37], 4, 900, 998],
  ['vert', null, 6, 0.2, 4, 2, 0.2, 1.7, 2.5, [33, 35, 37], 4, 737, 990],
  ['triangle0', null, 1, 0.4, 4, 3, 0.3, 1.7, 2.5, [33, 35, 37], 4, 603, 937],
  ['diag1', null, 0, 0.4, 4, 3, 0.2, 1.7, 2.5, [33, 35, 37], 4, 479, 973],
  ['horiz', 8, 3, 0.3, 4, 2, 0.3, 1.7, 2.5, [6, 7, 8], 8, 334, 987],
  ['circle0', null, 4, 0.5, 4, 2, 0.3, 2, 3, [34, 36, 38], 4, 189, 988],
  ['diag0', null, 2, 0.3, 4, 3, 0.2, 1, 2, [34, 36, 38], 4, 64, 930],
  ['triangle1', null, 6, 0.3, 4, 2, 0.4, 2, 3, [34, 36, 38], 4, 103, 812],
  ['square', null, 2, 0.3, 4, 3, 0.3, 1, 2, [34, 36, 38], 4, 234, 805],
  ['circle1', 9, 3, 0.2, 4, 2, 0.3, 1.8, 2.5, [7, 8, 9], 9, 374, 857],
  ['static', null, 3, 0, 1, 0, 0, 0.5, 1, [6, 8, 10], 5, 133, 618],
];

/**
 * Unpacks each row by position, in two parts: the first six columns here, and the rest through
 * `row`. A new column must go into the same place in `Row`, in the data and in one of these two
 * patterns.
 */
export const aLevelData: readonly LevelRow[] = ROWS.map(([id, num, targType, rot, bg, targPosId, ...row]) => {
  // Continues at the seventh column, so `moveDist` is the first value left in `row`.
  const [moveDist, windMin, windMax, aScoreTargs, quiver, mapX, mapY] = row;
  // Compares with null because 0 is a valid layout. A test for truth would take away the balloons
  // of the fifth level, whose `num` is 0.
  const misc: LevelRow['misc'] = num === null ? { id: null, num } : { id: 'balloons', num };
  const wind = { windMin, windMax };
  // The array of score targets is shared with the row, not copied; its readonly type keeps callers
  // from changing it.
  return { id, misc, targType, rot, bg, targPosId, moveDist, ...wind, aScoreTargs, quiver, mapX, mapY };
});

/** Number of stars for a score, from 0 to 3. */
export const starsFor = (score: number, aScoreTargs: ScoreTargets): number =>
  aScoreTargs.filter((points) => score >= points).length;
