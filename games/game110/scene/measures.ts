// Everything in centimetres: x to the bowler's right, y up, `ahead` from the foul line towards the pins.

export const BALL_RADIUS = 10.8;
/** The ball waits on a stand, so that a player who pushes it forward doesn't push it into the floor. */
export const BALL_START = { x: 0, y: BALL_RADIUS + 5, z: 0 };

/** `middle`: the height of a pin's position above its foot. The pin turns around this point. */
export const PIN = { height: 38, spacing: 30.5, head: 1830, middle: 14.7, radius: 6.05 };

export const LANE = {
  half: 53,
  gutter: 24,
  gutterDepth: 9,
  /** The distance between the middles of two lanes. Two gutters and a capping are between the lanes. */
  pitch: 172,
  /** Where the boards end and the pit begins. */
  end: 1921,
  pitEnd: 2001,
  approach: -600,
};

export const HALL = {
  lanesEachSide: 4,
  ceiling: 222,
  /** The lit picture hangs in front of the pins, high enough that all pins are visible below it. */
  maskAhead: 1762,
  maskBottom: 80,
  maskTop: 184,
};
/** From the middle of the hall to its side walls. */
export const HALL_HALF = (HALL.lanesEachSide + 0.5) * LANE.pitch;

/** The positions of the ten pins, row by row. */
export const PIN_SPOTS: [x: number, ahead: number][] = [0, 1, 2, 3].flatMap((row) =>
  Array.from({ length: row + 1 }, (_, i): [number, number] => [
    (i - row / 2) * PIN.spacing,
    PIN.head + (row * PIN.spacing * Math.sqrt(3)) / 2,
  ]),
);

/** Height above the floor and radius of a pin, from its foot to its crown. */
export const PIN_PROFILE: [height: number, radius: number][] = [
  [0, 0],
  [0, 2.4],
  [0.5, 2.8],
  [1.9, 3.3],
  [5.7, 4.9],
  [8.6, 5.8],
  [11.4, 6.05],
  [14.9, 5.6],
  [18.4, 4.4],
  [22, 3.1],
  [25.4, 2.35],
  [28, 2.5],
  [31.5, 3.1],
  [34.3, 3.23],
  [36.5, 2.5],
  [37.7, 1.1],
  [38, 0],
];
