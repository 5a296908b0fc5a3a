import { perspective, SHADOW } from './pitch.ts';

type EnemyState =
  'entering' | 'on_the_pitch' | 'fight' | 'knockout_fly' | 'laying' | 'getting_up' | 'got_up' | 'still' | 'fading';

export interface Monster {
  readonly enemyNumber: number;
  readonly enemyKind: number;
  enemyState: EnemyState;
  /** The ground below it, and how high above that it is. */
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
  /** How long it lies once it has landed. */
  lies: number;
  /** How many others it can still knock over in this flight. */
  force: number;
}

/** Seconds that a knocked-out monster is in the air, and how high it gets. */
export const IN_THE_AIR = 1;
const HIGHEST = 75;
const BRAKES = 90;
/** Seconds before a new monster shows and begins to walk, and in which a beaten one disappears. */
export const HIDES = 0.1;
export const FADES = 0.5;

export function enter(monster: Monster, state: EnemyState): void {
  monster.enemyState = state;
  monster.time = 0;
}

/** Sends it off in a direction, in radians. */
export function head(monster: Monster, heading: number, speed: number): void {
  monster.vx = speed * Math.cos(heading);
  monster.vy = speed * Math.sin(heading);
}

/** Knocks it into the air; on its way it can knock over this many others. */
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

/** What moves by itself, in every step. */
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
