import type { Random } from '../../../platform/random.ts';
import { bringMonsters } from './arrivals.ts';
import { type Car, moveCar } from './car.ts';
import { enemyMovement } from './enemies.ts';
import { type Globals, MATCH_TIME } from './globals.ts';
import { type Keeper, moveKeeper, newKeeper } from './goal.ts';
import { type Level, levelOf, starsFor } from './levels.ts';
import { FADES, type Monster, move } from './monster.ts';
import { PLAYER } from './pitch.ts';
import { type Ball, endShot, type Finger, moveBall, press, type Shot } from './shot.ts';

/** Something that happens in a step, and that is shown or heard. */
export type Happening =
  /** `hard` is the strength in percent. */
  | { what: 'kick'; x: number; y: number; hard: number }
  | { what: 'miss' | 'post' | 'saved' | 'goal' | 'car' | 'landed' | 'fight'; x: number; y: number }
  | { what: 'hurt' | 'knockout' | 'crash' | 'finished'; x: number; y: number; monster: Monster }
  | { what: 'points'; x: number; y: number; points: number };

export type Result = 'win' | 'lose' | 'lose_out_of_time';

/** The state of a level that is being played. It doesn't include any pictures. */
export interface Match {
  readonly globals: Globals;
  readonly level: Level;
  readonly random: Random;
  readonly monsters: Monster[];
  readonly keeper: Keeper;
  readonly finger: Finger;
  ball: Ball | undefined;
  car: Car | undefined;
  /** A shot that the player has released while the last ball was still flying. */
  waiting: Shot | undefined;
  /** Seconds until the next monsters arrive. */
  nextMonster: number;
  nextCar: number;
  arrived: number;
  /** Stars for the time that is left. */
  stars: number;
  /** Seconds for which monsters have been beating up the player. */
  beaten: number;
  tell(happening: Happening): void;
}

/** Seconds for which the beating is visible before the level is lost. */
const BEATING = 2;

export function newMatch(globals: Globals, random: Random, tell: Match['tell'] = () => undefined): Match {
  const level = levelOf(globals.levelToPlay);
  const monsters: Monster[] = [];
  Object.assign(globals, {
    shift: 0,
    actionState: 0,
    playerDead: 'no',
    ballStatus: 0,
    shotStrength: 0,
    points: 0,
    timeLeft: MATCH_TIME,
    enemies: monsters,
  });
  return {
    globals,
    level,
    random,
    monsters,
    keeper: newKeeper(level),
    finger: { x: 0, y: 0, down: false },
    ball: undefined,
    car: undefined,
    waiting: undefined,
    nextMonster: 0.5,
    nextCar: 6,
    arrived: 0,
    stars: 0,
    beaten: 0,
    tell,
  };
}

/** Plays one step. A result ends the match. A player who is being beaten up loses, whatever else happens until then. */
export function stepMatch(match: Match, seconds: number): Result | undefined {
  const { globals, monsters } = match;
  const isBeaten = globals.playerDead === 'yes';
  if (isBeaten) beatUp(match, seconds);
  else {
    keepTime(match, seconds);
    press(match, seconds);
    bringMonsters(match, seconds);
    moveKeeper(match, seconds);
    moveBall(match, seconds);
  }
  moveCar(match, seconds);
  for (const monster of monsters) move(monster, seconds);
  globals.shift = (globals.shift + 1) % Math.max(1, Math.floor(globals.shiftLimit) || 1);
  enemyMovement(match);
  for (let i = monsters.length - 1; i >= 0; i--)
    if (monsters[i]!.enemyState === 'fading' && monsters[i]!.time >= FADES) monsters.splice(i, 1);
  if (isBeaten) return match.beaten < BEATING ? undefined : 'lose';
  if (globals.points >= globals.pointsNeededToWin) return 'win';
  return globals.timeLeft <= 0 ? 'lose_out_of_time' : undefined;
}

/** Continues the beating. The ball disappears when it begins. */
function beatUp(match: Match, seconds: number): void {
  if (match.beaten === 0) {
    endShot(match);
    match.tell({ what: 'fight', x: PLAYER.x, y: PLAYER.y });
  }
  match.beaten += seconds;
}

/** The number of stars changes as time runs out. Until the next change, scripts of the page can set another number. */
function keepTime(match: Match, seconds: number): void {
  const { globals } = match;
  globals.timeLeft = Math.max(0, globals.timeLeft - seconds);
  const stars = starsFor(globals.timeLeft);
  if (stars === match.stars) return;
  match.stars = stars;
  globals.starsWonOnThisLevel = stars;
}
