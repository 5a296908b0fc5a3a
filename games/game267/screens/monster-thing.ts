import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { back } from '../../../platform/ease.ts';
import { FADES, HIDES, type Monster } from '../rules/monster.ts';
import { perspective } from '../rules/pitch.ts';

type MonsterPose = 'walking' | 'fighting' | 'flying' | 'lying';

/** Seconds in which a monster comes out of the ground, and seconds for which it wobbles after a hit. */
const RISES = 0.45;
const SWINGS = 0.55;
const ONE_SHOT = 60;
/** At this speed, in units a second, a step takes half a second. */
const STROLL = 30;

/** One monster on the screen, as plain values. `view/monster.ts` draws it from the pictures of its parts. */
export class MonsterThing extends Thing {
  pose: MonsterPose = 'walking';
  /** Number of steps that the monster has walked, divided by two. */
  steps = 0;
  /** Units above the ground. */
  high = 0;
  /** How much the monster wobbles: from 1, just after a hit or a landing, down to 0. */
  squash = 0;
  isHurt = false;
  /** Seconds in this pose. */
  posed = 0;
  size: number;
  health = 0;
  maxHealth = 0;
  showsHealth = false;

  constructor(
    readonly kind: number,
    x: number,
    y: number,
    size = 1,
  ) {
    super('enemy', x, y);
    this.size = size;
  }

  /** Lets the monster walk on the spot, and wobble after a hit. */
  live(seconds: number, pace = STROLL): void {
    this.steps += (seconds * pace) / STROLL;
    this.posed += seconds;
    this.squash = Math.max(0, this.squash - seconds / SWINGS);
    if (this.squash < 0.45) this.isHurt = false;
  }

  /** Copies the current state of a monster of the match. */
  show(monster: Monster, seconds: number): void {
    const { enemyState, time, x, y } = monster;
    this.x = x;
    this.y = y;
    this.high = monster.height;
    // A monster that bursts keeps its pose, lying or standing.
    if (enemyState !== 'fading') this.setPose(POSES[enemyState] ?? 'walking');
    this.live(seconds, enemyState === 'fight' ? 0 : monster.walkSpeed);
    this.size = perspective(y) * risen(monster);
    this.health = monster.health;
    this.maxHealth = monster.maxHealth;
    // A monster that one full shot can defeat has no health bar until it is hurt.
    const isTough = monster.maxHealth > ONE_SHOT || monster.health < monster.maxHealth;
    this.showsHealth = isTough && monster.health > 0 && enemyState !== 'entering';
    this.visible = enemyState !== 'entering' || time >= HIDES;
    if (enemyState === 'fading') this.opacity = 100 * Math.max(0, 1 - time / (0.5 * FADES));
  }

  private setPose(pose: MonsterPose): void {
    if (pose === this.pose) return;
    if (pose !== 'flying') this.squash = pose === 'fighting' ? 0 : 0.8;
    this.pose = pose;
    this.posed = 0;
  }
}

const POSES: Partial<Record<Monster['enemyState'], MonsterPose>> = {
  fight: 'fighting',
  knockout_fly: 'flying',
  laying: 'lying',
};

/** Scale of a monster that comes out of the ground, or that swells before it bursts. */
function risen({ enemyState, time }: Monster): number {
  if (enemyState === 'fading') return 1 + time;
  if (enemyState !== 'entering') return 1;
  const part = (time - HIDES) / RISES;
  return part >= 1 ? 1 : part <= 0 ? 0 : back.out(part);
}
