import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';

type Switch = 'on' | 'off';
/** A side of the match: "cpu" has the top half of the table, "player" the bottom half. */
export type Side = 'cpu' | 'player';
export const OPPONENT = { cpu: 'player', player: 'cpu' } as const satisfies Record<Side, Side>;

/** State that all screens share. It isn't stored. */
export const newGlobals = () => ({
  MaxGoal: 8,
  /** 1: one player against the computer. 2: two players on one device. */
  gamePlayer: 1,
  sSound: 'on' as Switch,
  sMusic: 'off' as Switch,
  sParticle: 'on' as Switch,
  /** 1 if the next point is the first of a match. */
  FirstPlay: 1,
  /** All speeds are in pixels a second. */
  ballSpeed: 900,
  CPUspeed: 400,
  PlayerSpeed: 600,
  /** The side that conceded the last goal. */
  Goal: '' as Side | '',
  /** Goals in the top goal: the score of the bottom side. */
  GoalCPU: 0,
  /** Goals in the bottom goal: the score of the top side. */
  GoalPlayer: 0,
  /** With two players: the id of the touch that steers the bottom paddle, or -1. */
  PlayerXID: -1,
  PlayerYID: -1,
  Player2xID: -1,
  Player2yID: -1,
  PlayerXPosEnd: 0,
  PlayerYPosEnd: 0,
  Player2XPosEnd: 0,
  Player2YPosEnd: 0,
});

export type Globals = ReturnType<typeof newGlobals>;

/** Speeds of the puck, the computer and the players' paddles. Null leaves the computer's speed as it was. */
const SPEEDS = {
  easy: [900, 400, 600],
  medium: [1000, 500, 700],
  hard: [1200, 600, 800],
  slow: [900, null, 600],
  smedium: [1000, null, 700],
  fast: [1200, null, 800],
} as const;

export type Pace = keyof typeof SPEEDS;

export function setPace(globals: Globals, pace: Pace): void {
  const [ball, cpu, player] = SPEEDS[pace];
  globals.ballSpeed = ball;
  if (cpu !== null) globals.CPUspeed = cpu;
  globals.PlayerSpeed = player;
}

/** Resets the scores: the next point is the first of a new match. */
export function reset(globals: Globals): void {
  globals.GoalCPU = 0;
  globals.GoalPlayer = 0;
  globals.FirstPlay = 1;
  globals.Goal = '';
}

/** Counts a goal that `side` has conceded. */
export function countGoal(globals: Globals, side: Side): void {
  if (side === 'cpu') globals.GoalCPU += 1;
  else globals.GoalPlayer += 1;
  globals.Goal = side;
}

export const matchIsOver = (globals: Globals) => Math.max(globals.GoalCPU, globals.GoalPlayer) >= globals.MaxGoal;

/** Where the puck lies when a point begins: in the half of the side that conceded the last goal. */
export function startOf(globals: Globals): Point {
  if (globals.Goal === 'player') return { x: 360, y: 787 };
  return { x: 360, y: globals.Goal === 'cpu' ? 490 : 640 };
}
