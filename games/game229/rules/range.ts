import type { PatternId } from './levels.ts';

// The distances of the range, and the movement of the targets. Lengths are in range units: pixels of the nearest view.

export interface Slot {
  /** In metres. */
  dist: number;
  scale: number;
  /** Height of the face's middle above the horizon. */
  y: number;
}

export const aTargData: readonly Slot[] = [
  { dist: 30, scale: 0.77, y: 3 },
  { dist: 50, scale: 0.58, y: 3 },
  { dist: 70, scale: 0.45, y: 3 },
  { dist: 90, scale: 0.34, y: 3 },
];

/** Range units for one unit of `moveDist`. */
export const moveDistSeg = 400;

/** How a target moves, and the limits of the wind. */
export interface TargetType {
  id: PatternId;
  moveDist: number;
  windMin: number;
  windMax: number;
}

/**
 * Place of a target: offset from its stand to the left and up, current section of its track, and rotation of its face.
 */
export interface TargetPlace {
  moveIncX: number;
  moveIncY: number;
  moveState: number;
  circleAngle: number;
  targRot: number;
}

/** Current speed of a target, and the speed that it approaches. */
export interface Drive {
  moveSpeed: number;
  moveSpeedTarg: number;
}

interface Reach {
  half: number;
  top: number;
}
type Move = (place: TargetPlace, way: number, reach: Reach) => void;

/** Starts section 1 of the track at the upper limit, and section 0 at the lower limit. */
const turnAt = (place: TargetPlace, at: number, low: number, high: number) => {
  if (at >= high) place.moveState = 1;
  else if (at <= low) place.moveState = 0;
};

/** Tracks with two ends. The speed changes gradually, so that the target turns round smoothly. */
const SWINGS: Partial<Record<PatternId, Move>> = {
  horiz: (place, way, { half }) => {
    place.moveIncX += way;
    turnAt(place, place.moveIncX, -half, half);
  },
  vert: (place, way, { top }) => {
    place.moveIncY += way;
    turnAt(place, place.moveIncY, 0, top);
  },
  diag0: (place, way, { top }) => {
    place.moveIncX += way;
    place.moveIncY += way;
    turnAt(place, place.moveIncY, 0, top);
  },
  diag1: (place, way, { top }) => {
    place.moveIncX -= way;
    place.moveIncY += way;
    turnAt(place, place.moveIncY, 0, top);
  },
};

type Leg = readonly [across: number, up: number];
const go = (place: TargetPlace, way: number, legs: readonly Leg[]) => {
  const [across, up] = legs[place.moveState] ?? legs[0]!;
  place.moveIncX += across * way;
  place.moveIncY += up * way;
};

/** Closed tracks, which have several sections. */
const ROUNDS: Partial<Record<PatternId, Move>> = {
  triangle0: (place, way, { half, top }) => {
    go(place, way, [
      [1, 0],
      [-0.5, 0.8],
      [-0.5, -0.8],
    ]);
    if (place.moveIncX >= half) place.moveState = 1;
    else if (place.moveIncY >= top) place.moveState = 2;
    else if (place.moveIncX <= -half) place.moveState = 0;
  },
  triangle1: (place, way, { half }) => {
    go(place, way, [
      [-0.5, 0.8],
      [1, 0],
      [-0.5, -0.8],
    ]);
    if (place.moveIncX <= -half) place.moveState = 1;
    else if (place.moveIncX >= half) place.moveState = 2;
    else if (place.moveIncY <= 0) place.moveState = 0;
  },
  square: (place, way, { half, top }) => {
    go(place, way, [
      [1, 0],
      [0, 1],
      [-1, 0],
      [0, -1],
    ]);
    const { moveIncX: x, moveIncY: y } = place;
    const ends = [x >= half, y >= top, x <= -half, y <= 0];
    if (ends[place.moveState]) place.moveState = (place.moveState + 1) % 4;
  },
};

function circle(place: TargetPlace, angle: number, radius: number): void {
  place.circleAngle += angle;
  place.moveIncX = Math.cos(place.circleAngle) * radius;
  place.moveIncY = Math.sin(place.circleAngle) * radius + radius;
}

/** Moves a target by one step of the game. */
export function moveTarget(place: TargetPlace, type: TargetType, drive: Drive, seconds: number): void {
  const way = type.moveDist * moveDistSeg;
  const swing = SWINGS[type.id];
  if (swing) {
    const aim = place.moveState === 0 ? drive.moveSpeedTarg : -drive.moveSpeedTarg;
    drive.moveSpeed -= 0.05 * (drive.moveSpeed - aim);
    swing(place, drive.moveSpeed * seconds, { half: way / 2, top: way });
  } else if (type.id === 'circle0' || type.id === 'circle1') {
    const turn = (seconds * drive.moveSpeed) / 55;
    circle(place, type.id === 'circle0' ? turn : -turn, way / 2);
  } else {
    ROUNDS[type.id]?.(place, drive.moveSpeed * seconds, { half: way / 2, top: 0.8 * way });
  }
}

/** The rail of a target. Positions are relative to where the target rests, with y downwards. */
export type Track = { circle: number } | { points: readonly (readonly [x: number, y: number])[]; closed?: boolean };

export function trackOf({ id, moveDist }: TargetType): Track | null {
  const way = moveDist * moveDistSeg;
  const half = way / 2;
  const top = -0.8 * way;
  const line = (x: number, y: number, fromX = 0): Track => ({
    points: [
      [fromX, 0],
      [x, y],
    ],
  });
  const round = (...points: (readonly [number, number])[]): Track => ({ points, closed: true });
  switch (id) {
    case 'horiz':
      return line(-half, 0, half);
    case 'vert':
      return line(0, -way);
    case 'diag0':
      return line(-way, -way);
    case 'diag1':
      return line(way, -way);
    case 'circle0':
    case 'circle1':
      return { circle: half };
    case 'triangle0':
      return round([half, 0], [-half, 0], [0, top]);
    case 'triangle1':
      return round([half, top], [-half, top], [0, 0]);
    case 'square':
      return round([half, 0], [-half, 0], [-half, top], [half, top]);
    default:
      return null;
  }
}
