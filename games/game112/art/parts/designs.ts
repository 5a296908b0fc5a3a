import type { Spot } from '../../../../art/world/track/centre-line.ts';
import { TRACKS, type TrackPlan } from '../../../../art/world/track/tracks.ts';

type Starts = readonly [player: Spot, first: Spot];

/** A track. Both its picture and the data for races are made from this. */
export interface TrackDesign extends TrackPlan {
  /** Number of straight walls along the edges of the road, of markers in a lap, and of posts behind bends. */
  walls: number;
  markers: number;
  posts: number;
  /**
   * Start places of the player and of the first rival, for races forwards and for races backwards. Without them, all
   * cars start close together before the line.
   */
  starts?: readonly [Starts, Starts];
}

export const DESIGNS: readonly TrackDesign[] = [
  {
    ...TRACKS[0]!,
    walls: 50,
    markers: 41,
    posts: 25,
    starts: [
      [
        [367, 598],
        [671, 440],
      ],
      [
        [366, 166],
        [672, 368],
      ],
    ],
  },
  { ...TRACKS[1]!, walls: 34, markers: 35, posts: 11 },
  { ...TRACKS[2]!, walls: 41, markers: 33, posts: 13 },
  { ...TRACKS[3]!, walls: 57, markers: 38, posts: 23 },
  { ...TRACKS[4]!, walls: 29, markers: 38, posts: 15 },
  { ...TRACKS[5]!, walls: 59, markers: 37, posts: 28 },
  { ...TRACKS[6]!, walls: 39, markers: 30, posts: 6 },
];
