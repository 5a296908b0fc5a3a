import tracks from '../assets/tables/tracks.json';

export interface Point {
  x: number;
  y: number;
}

/** A thing of a track, in units of its picture. What `p1` means depends on the type. */
export interface LevelItem {
  type: string;
  p0: Point;
  p1: Point;
}

/** The tracks as `art/levels.ts` compiles them, from the same lines that paint their pictures. */
export const aLevelData: readonly { aData: readonly LevelItem[] }[] = tracks.map((items) => ({
  aData: items.map(([type, x0, y0, x1, y1]) => ({
    type: type as string,
    p0: { x: x0 as number, y: y0 as number },
    p1: { x: x1 as number, y: y1 as number },
  })),
}));

/** Each track is driven forwards first, and backwards when all have been. */
export const totalLevels = 14;
export const aLapData: readonly number[] = [2, 2, 3, 3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5];
export const aWinningsData: readonly number[] = aLapData.map(() => 1000);

export const trackOf = (level: number) => level % aLevelData.length;
export const isReversed = (level: number) => level >= totalLevels / 2;

/** What a place pays, 0 for the first. */
export const prize = (level: number, place: number) => Math.round(aWinningsData[level]! / (place + 1));
