import { type Random, seeded } from '../../../platform/random.ts';
import { CAR } from './car.ts';
import { type Globals, newGlobals } from './globals.ts';
import { monsterPoints, pointsNeeded } from './levels.ts';
import { type Happening, type Match, newMatch, type Result, stepMatch } from './match.ts';
import type { Monster } from './monster.ts';
import { BALL, GOAL, PLAYER } from './pitch.ts';
import { FLIGHT_TIME, reach, release } from './shot.ts';

// Simulated players. They react late, aim ahead of moving targets, and miss by some degrees.

const STEP = 1 / 60;

interface Skill {
  /** Seconds until the player reacts to what happens. */
  late: number;
  /** Spread of the aim, in degrees. */
  miss: number;
  /** Seconds between the release of a shot and the next press. */
  pause: number;
  /** How far the player aims ahead of a moving target, as a share of the right distance. */
  lead: number;
  /** The player first shoots at monsters that can reach them within this many seconds. */
  worry: number;
  /** Whether the player checks if the way is free, chooses crowds, and plans the strength of a shot. */
  plans: boolean;
}

export const PEOPLE = {
  beginner: { late: 0.2, miss: 5, pause: 0.45, lead: 0.5, worry: 6, plans: false },
  ordinary: { late: 0.18, miss: 3.5, pause: 0.3, lead: 0.85, worry: 8, plans: true },
  good: { late: 0.15, miss: 2.2, pause: 0.18, lead: 1, worry: 9, plans: true },
} satisfies Record<string, Skill>;

interface Touch {
  x: number;
  y: number;
  down: boolean;
}
type Hand = (match: Match) => Touch;

interface Aim {
  x: number;
  y: number;
  strength: number;
  worth: number;
  monster?: Monster;
  car?: boolean;
}

const bell = (random: Random) => random() + random() + random() + random() + random() + random() - 3;

export const idle = (): Hand => () => ({ x: 0, y: 0, down: false });

/** Presses at random places, for random times. */
export function drummer(random: Random): Hand {
  let [down, left, x, y] = [false, 0, 0, 0];
  return () => {
    left -= STEP;
    if (left <= 0) {
      down = !down;
      left = down ? random() * 1.2 : 0.05 + random() * 0.2;
      [x, y] = [random() * 450, random() * 800];
    }
    return { x, y, down };
  };
}

export function person(skill: Skill, random: Random): Hand {
  let [pause, held, aim] = [0.5, 0, undefined as Aim | undefined];
  return (match) => {
    pause -= STEP;
    if (pause > 0) return { x: 0, y: 0, down: false };
    if (!aim) {
      aim = choose(match, skill, random);
      held = 0;
      if (!aim) pause = 0.1;
      return { x: PLAYER.x, y: 300, down: aim !== undefined };
    }
    held += STEP;
    // If the target is gone, the player chooses another one and keeps the strength of the shot.
    const isGone = aim.monster ? aim.monster.health <= 0 : aim.car && !match.car;
    if (isGone) aim = choose(match, skill, random) ?? aim;
    const wanted = aim.strength / 100 + (aim.strength >= 100 ? skill.late * 0.5 : 0);
    if (held < wanted || match.ball) return { x: aim.x, y: aim.y, down: true };
    const at = target(match, aim, skill);
    const angle = Math.atan2(at.y - BALL.y, at.x - BALL.x) + (skill.miss * bell(random) * 1.41 * Math.PI) / 180;
    aim = undefined;
    pause = skill.pause * (0.7 + 0.6 * random());
    return { x: BALL.x + 300 * Math.cos(angle), y: BALL.y + 300 * Math.sin(angle), down: false };
  };
}

/** Where a moving target will be when the ball gets there, as far as the player can estimate it. */
function target(match: Match, aim: Aim, skill: Skill): { x: number; y: number } {
  const thing = aim.car ? match.car && { ...match.car, vy: 0 } : aim.monster;
  if (!thing) return aim;
  const away = Math.hypot(thing.x - BALL.x, thing.y - BALL.y);
  const ahead = (skill.late + (FLIGHT_TIME * away) / reach(aim.strength)) * skill.lead - skill.late;
  return { x: thing.x + thing.vx * ahead, y: thing.y + thing.vy * ahead };
}

function choose(match: Match, skill: Skill, random: Random): Aim | undefined {
  const { monsters, keeper, car, globals } = match;
  const worth = monsterPoints(globals.levelToPlay);
  const there = monsters.filter((one) => one.health > 0 && one.enemyState !== 'fading');
  const awake = there.filter(({ enemyState }) => enemyState === 'on_the_pitch' || enemyState === 'entering');
  const arrives = (one: Monster) => (Math.hypot(one.x - PLAYER.x, one.y - PLAYER.y) - 70) / Math.max(10, one.walkSpeed);
  const at = (monster: Monster, worth: number): Aim => {
    const away = Math.hypot(monster.x - BALL.x, monster.y - BALL.y);
    // Strength that is enough to reach and defeat the monster. A beginner always waits for full strength.
    const isAlone = !there.some(
      (other) => other !== monster && Math.hypot(other.x - monster.x, other.y - monster.y) < 70,
    );
    const enough = isAlone ? Math.max((monster.health / 60) * 100, (away - 70) / 4.6) + 6 : 100;
    return { x: monster.x, y: monster.y, strength: skill.plans ? Math.min(100, enough) : 100, worth, monster };
  };
  const near = awake.filter((one) => arrives(one) < skill.worry).sort((a, b) => arrives(a) - arrives(b))[0];
  if (near) return at(near, 0);

  const options: Aim[] = [];
  const isFree = (x: number, y: number) =>
    !there.some((one) => {
      if (one.y < y) return false;
      const share = (BALL.y - one.y) / (BALL.y - y);
      return Math.abs(one.x - (BALL.x + (x - BALL.x) * share)) < 45;
    });
  if (keeper.swollen < 0.8) {
    const places = [GOAL.left + 45, 170, 226, 282, GOAL.right - 45];
    const open = places.filter((x) => Math.abs(x - keeper.x) > keeper.half + 20 && isFree(x, GOAL.y));
    const x = skill.plans ? open[Math.floor(open.length / 2)] : places[1 + Math.floor(random() * 3)];
    if (x !== undefined) options.push({ x, y: GOAL.y, strength: 100, worth: 10 });
  }
  if (car) {
    const late = car.x + car.vx * 1.3;
    if (late > 20 && late < 430 && (!skill.plans || isFree(late, car.y))) {
      const hurt = there.filter((one) => Math.hypot(one.x - late, 1.5 * (one.y - car.y)) < CAR.blast).length;
      options.push({ x: late, y: car.y, strength: 100, worth: 12 + hurt * 0.5 * worth, car: true });
    }
  }
  for (const one of awake) {
    const crowd = there.filter((other) => other !== one && Math.hypot(other.x - one.x, 3 * (other.y - one.y)) < 60);
    options.push(at(one, worth * Math.min(1, 60 / one.health) * (skill.plans ? 1 + 0.4 * crowd.length : 1)));
  }
  if (!skill.plans) return options[Math.floor(random() * options.length)];
  return options.sort((a, b) => b.worth / (b.strength + 40) - a.worth / (a.strength + 40))[0];
}

interface Outcome {
  result: Result;
  globals: Globals;
  seen: Happening[];
}

/** Plays one whole level. */
export function playLevel(level: number, hand: (random: Random) => Hand, seed: string): Outcome {
  const globals = newGlobals();
  Object.assign(globals, { levelToPlay: level, pointsNeededToWin: pointsNeeded(level) });
  const seen: Happening[] = [];
  const match = newMatch(globals, seeded(`${seed} match`), (happening) => seen.push(happening));
  const moves = hand(seeded(`${seed} hand`));
  for (;;) {
    const { x, y, down } = moves(match);
    const wasDown = match.finger.down;
    Object.assign(match.finger, { x, y, down });
    if (wasDown && !down) release(match);
    const result = stepMatch(match, STEP);
    if (result) return { result, globals, seen };
  }
}
