import { perspective, SHADOW } from './pitch.ts';

type EnemyState =
  'entering' | 'on_the_pitch' | 'fight' | 'knockout_fly' | 'laying' | 'getting_up' | 'got_up' | 'still' | 'fading';

export interface Monster {
  readonly enemyNumber: number;
  readonly enemyKind: number;
  enemyState: EnemyState;
  /** The point on the ground below the monster, and its height above the ground. */
  x: number;
  y: number;
  height: number;
  /** Speed over the ground. */
  vx: number;
  vy: number;
  walkSpeed: number;
  health: number;
  readonly maxHealth: number;
  /** Seconds in this state. */
  time: number;
  /** Seconds for which the monster lies on the ground after it has landed. */
  lies: number;
  /** How many other monsters it can still knock over in this flight. */
  force: number;
}

/** Seconds for which a monster that is knocked down flies, and how high it gets. */
export const IN_THE_AIR = 1;
const HIGHEST = 75;
const BRAKES = 90;
/** Seconds until a new monster appears and begins to walk, and seconds in which a defeated one disappears. */
export const HIDES = 0.1;
export const FADES = 0.5;

export function enter(monster: Monster, state: EnemyState): void {
  monster.enemyState = state;
  monster.time = 0;
}

/** Sends a monster in a direction, in radians. */
export function head(monster: Monster, heading: number, speed: number): void {
  monster.vx = speed * Math.cos(heading);
  monster.vy = speed * Math.sin(heading);
}

/** Knocks a monster into the air. On its way it can knock over `force` others. */
export function launch(monster: Monster, heading: number, force: number): void {
  monster.force = force;
  head(monster, heading, 100);
  enter(monster, 'knockout_fly');
}

/** Whether the shadows of two monsters overlap. */
export function touches(a: Monster, b: Monster): boolean {
  const size = perspective(a.y) + perspective(b.y);
  return a !== b && Math.abs(a.x - b.x) < SHADOW.half * size && Math.abs(a.y - b.y) < SHADOW.deep * size;
}

/** Moves a monster by one step. */
export function move(monster: Monster, seconds: number): void {
  monster.time += seconds;
  const { enemyState, time } = monster;
  if (enemyState === 'entering' && time < HIDES) return;
  if (enemyState === 'knockout_fly') {
    const speed = Math.hypot(monster.vx, monster.vy);
    const slower = speed > 0 ? Math.max(0, speed - BRAKES * seconds) / speed : 0;
    monster.vx *= slower;
    monster.vy *= slower;
    monster.x = Math.min(430, Math.max(20, monster.x + monster.vx * seconds));
    monster.y = Math.max(190, monster.y + monster.vy * seconds);
    monster.height = HIGHEST * Math.max(0, Math.sin((Math.PI * time) / IN_THE_AIR));
    return;
  }
  if (enemyState !== 'entering' && enemyState !== 'on_the_pitch') return;
  monster.x += monster.vx * seconds;
  monster.y += monster.vy * seconds;
}
