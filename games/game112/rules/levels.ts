import tracks from '../assets/tables/tracks.json';

export interface Point {
  x: number;
  y: number;
}

/**
 * An item of a track, with coordinates in units of the track's picture. `p1` is the other end of a wall. For a marker,
 * its `y` is the marker's number. For a start place, it contains the `heading` and the `marker` of
 * `art/parts/start-places.ts`.
 */
export interface LevelItem {
  type: string;
  p0: Point;
  p1: Point;
}

/** The tracks as `art/levels.ts` creates them, from the same lines as their pictures. */
export const aLevelData: readonly { aData: readonly LevelItem[] }[] = tracks.map((items) => ({
  aData: items.map(([type, x0, y0, x1, y1]) => ({
    type: type as string,
    p0: { x: x0 as number, y: y0 as number },
    p1: { x: x1 as number, y: y1 as number },
  })),
}));

/** There are seven tracks. The first seven levels run forwards, the others backwards. */
export const totalLevels = 14;
export const aLapData: readonly number[] = [2, 2, 3, 3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5];
export const aWinningsData: readonly number[] = aLapData.map(() => 1000);

export const trackOf = (level: number) => level % aLevelData.length;
export const isReversed = (level: number) => level >= totalLevels / 2;

/** Prize for a place, 0 for the first. */
export const prize = (level: number, place: number) => Math.round(aWinningsData[level]! / (place + 1));
