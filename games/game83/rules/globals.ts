import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';

type Switch = 'on' | 'off';
/** The half of the table: "cpu" is the top one, "player" the bottom one. */
export type Side = 'cpu' | 'player';
export const OPPONENT = { cpu: 'player', player: 'cpu' } as const satisfies Record<Side, Side>;

/** What lives on from screen to screen; nothing of it is stored. */
export const newGlobals = () => ({
  MaxGoal: 8,
  /** 1 against the computer, 2 for two people on one device. */
  gamePlayer: 1,
  sSound: 'on' as Switch,
  sMusic: 'off' as Switch,
  sParticle: 'on' as Switch,
  /** 1 when the next point is the first of a match. */
  FirstPlay: 1,
  /** Pixels a second, as all speeds. */
  ballSpeed: 900,
  CPUspeed: 400,
  PlayerSpeed: 600,
  /** The side that let in the last goal. */
  Goal: '' as Side | '',
  /** Goals into the top end: the bottom side's score. */
  GoalCPU: 0,
  /** Goals into the bottom end: the top side's score. */
  GoalPlayer: 0,
  /** The touch that steers the bottom paddle of two players, -1 for none. */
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

/** Puck, computer, paddle. Two people have no computer: its speed stays as it was. */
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

/** The next point is the first of a new match. */
export function reset(globals: Globals): void {
  globals.GoalCPU = 0;
  globals.GoalPlayer = 0;
  globals.FirstPlay = 1;
  globals.Goal = '';
}

/** `side` has let in a goal. */
export function countGoal(globals: Globals, side: Side): void {
  if (side === 'cpu') globals.GoalCPU += 1;
  else globals.GoalPlayer += 1;
  globals.Goal = side;
}

export const matchIsOver = (globals: Globals) => Math.max(globals.GoalCPU, globals.GoalPlayer) >= globals.MaxGoal;

/** Where the puck lies when a point begins: with the side that let in the last goal. */
export function startOf(globals: Globals): Point {
  if (globals.Goal === 'player') return { x: 360, y: 787 };
  return { x: 360, y: globals.Goal === 'cpu' ? 490 : 640 };
}
