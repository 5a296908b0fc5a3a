/** A wall or a goal, in pixels of a screen of 1280 × 720. `angle` points into the field. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
  angle: number;
}

export interface Plan {
  goals: readonly [left: Box, right: Box];
  walls: readonly Box[];
  ball: { size: number; density: number };
  disc: { density: number; elasticity: number };
  /**
   * Impulses: for a flick, for a disc that is pushed out of a goal, and for a ball that hits a wall. The last one is
   * doubled.
   */
  flick: number;
  pushOut: number;
  offWall: number;
}

const box = (x: number, y: number, width: number, height: number, angle: number): Box => ({
  x,
  y,
  width,
  height,
  angle,
});

export const LOCAL: Plan = {
  goals: [box(93, 361, 86, 220, 0), box(1187, 359, 86, 220, 180)],
  walls: [
    box(103.072, 153.379, 62, 218, 0),
    box(103.693, 566.203, 62, 218, 0),
    box(1180.65, 571.032, 70.691, 227.935, 180),
    box(1180.96, 154, 70.0728, 218, 180),
    box(642.242, 61.5884, 10, 1014, 90),
    box(640.622, 657.686, 10, 1022.26, -90),
    box(55, 366, 10, 218, 0),
    box(1223, 364, 10, 218, 180),
  ],
  ball: { size: 30, density: 3 },
  disc: { density: 1, elasticity: 0.5 },
  flick: 60,
  pushOut: 10,
  offWall: 0.1,
};

export const ONLINE: Plan = {
  goals: [box(92, 365, 86, 220, 0), box(1188, 365, 86, 220, 180)],
  walls: [
    box(95, 155.5, 62, 223, 0),
    box(95, 573.5, 62, 225, 0),
    box(1185, 573.5, 62, 221, 180),
    box(1185, 157, 62, 226, 180),
    box(641, 55, 10, 1014, 90),
    box(640, 666, 10, 1022.26, -90),
    box(55, 365, 10, 218, 0),
    box(1223, 363, 10, 218, 180),
  ],
  ball: { size: 31.68, density: 0.7 },
  disc: { density: 0.2, elasticity: 0.4 },
  flick: 12,
  pushOut: 2,
  offWall: 0.01,
};

export const MIDDLE = { x: 640, y: 360 };
/** Places of the discs at a kick-off: first the blue ones, then the red ones in the order of their bits. */
export const SPOTS = [
  { x: 340, y: 208 },
  { x: 340, y: 500 },
  { x: 440, y: 360 },
  { x: 835, y: 360 },
  { x: 940, y: 208 },
  { x: 940, y: 500 },
] as const;

type Corners = readonly (readonly [number, number])[];
const shares = (corners: Corners, width: number, height: number) => ({
  corners: corners.map(([x, y]) => [x / width, y / height] as const),
});

/** Outlines with which the rules check whether objects overlap. The physics engine uses circles instead. */
export const OUTLINES = {
  disc: shares(
    [
      [-34.4, -34.4],
      [0, -48.8],
      [35.2, -35.2],
      [48.4, 0],
      [34.8, 34.8],
      [0, 48],
      [-34.4, 34.4],
      [-48.4, 0],
    ],
    100,
    100,
  ),
  ball: shares(
    [
      [-10.8, -10.8],
      [-0.5, -15.5],
      [9.8, -10.8],
      [14.5, -0.5],
      [10.3, 10.3],
      [-0.5, 14.5],
      [-11.2, 10.3],
      [-15.5, -0.5],
    ],
    30,
    30,
  ),
  goal: shares(
    [
      [-30.6, -98.5],
      [-1.6, -98.5],
      [35.3, -104.7],
      [37.5, 104.8],
      [-1.6, 98.6],
      [-35.1, 100.7],
      [-40.6, -1.5],
    ],
    86,
    220,
  ),
  /** The foot of the arrow, in a picture of 240 × 120 pixels. */
  arrow: shares(
    [
      [16.7, -21.9],
      [12.6, 21.7],
      [-31.9, 0.9],
    ],
    240,
    120,
  ),
  aim: { radius: 0.5 },
};
