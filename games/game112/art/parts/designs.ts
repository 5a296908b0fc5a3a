import type { Spot } from '../../../../art/world/track/centre-line.ts';
import { type RoadsidePlan, TRACKS, type TrackPlan } from '../../../../art/world/track/tracks.ts';
import { aLevelObjects, HALL, LIGHTHOUSE } from '../../rules/roadside.ts';

type Starts = readonly [player: Spot, first: Spot];

/** A track to look at and to drive on: its picture and all that the game measures come from this. */
export interface TrackDesign extends TrackPlan {
  /** How many straight walls stand for its edges, how many markers lead round, how many posts stand behind bends. */
  walls: number;
  markers: number;
  posts: number;
  /** Where the player and the first rival start, forwards and backwards, if not close together before the line. */
  starts?: readonly [Starts, Starts];
}

/** Trees and lamps stand where even the tallest of the track's kinds hides no car. */
const things = (track: number, count: number, more: Partial<RoadsidePlan> = {}): RoadsidePlan => ({
  kinds: aLevelObjects[track]!,
  high: 130,
  count,
  apart: 46,
  ...more,
});

/** A moon: long bends to slide through on its outside, waves on its inside. */
const moon = {
  points: [
    [92, 400],
    [108, 301],
    [153, 212],
    [224, 141],
    [313, 96],
    [412, 80],
    [520, 94],
    [622, 140],
    [650, 218],
    [584, 268],
    [500, 240],
    [430, 196],
    [344, 218],
    [284, 272],
    [268, 346],
    [222, 416],
    [264, 492],
    [318, 572],
    [412, 596],
    [498, 556],
    [590, 546],
    [652, 600],
    [612, 672],
    [512, 708],
    [412, 720],
    [313, 704],
    [224, 659],
    [153, 588],
    [108, 499],
  ],
  boosts: [
    [313, 92],
    [646, 222],
    [276, 318],
    [540, 552],
    [160, 588],
  ],
  slips: [],
  finish: [92, 400],
} satisfies Partial<TrackPlan>;

/** The same track, so much larger about the picture's middle. */
function enlarged(plan: TrackPlan, by: number): TrackPlan {
  const spot = ([x, y]: Spot): Spot => [Math.round(400 + (x - 400) * by), Math.round(400 + (y - 400) * by)];
  const { points, boosts, slips, finish } = plan;
  return { ...plan, points: points.map(spot), boosts: boosts.map(spot), slips: slips.map(spot), finish: spot(finish) };
}

export const DESIGNS: readonly TrackDesign[] = [
  {
    ...TRACKS[0]!,
    walls: 50,
    markers: 41,
    posts: 25,
    roadside: [things(0, 19)],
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
  { ...TRACKS[1]!, walls: 34, markers: 35, posts: 11, roadside: [things(1, 25)] },
  { ...TRACKS[2]!, ...moon, walls: 41, markers: 33, posts: 13, roadside: [things(2, 18)] },
  { ...enlarged(TRACKS[3]!, 1.022), walls: 57, markers: 38, posts: 23, roadside: [things(3, 21, { from: 36 })] },
  {
    ...TRACKS[4]!,
    walls: 29,
    markers: 38,
    posts: 15,
    roadside: [things(4, 4, { kinds: [HALL], from: 44, apart: 96 }), things(4, 23)],
  },
  { ...TRACKS[5]!, walls: 59, markers: 37, posts: 28, roadside: [things(5, 21)] },
  {
    ...TRACKS[6]!,
    walls: 39,
    markers: 30,
    posts: 6,
    roadside: [things(6, 1, { kinds: [LIGHTHOUSE], high: 214, until: 26 }), things(6, 18, { until: 26 })],
  },
];
