import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { back } from '../../../platform/ease.ts';
import { FADES, HIDES, type Monster } from '../rules/monster.ts';
import { perspective } from '../rules/pitch.ts';

type MonsterPose = 'walking' | 'fighting' | 'flying' | 'lying';

/** Seconds in which one comes up out of the ground, and in which a blow swings out. */
const RISES = 0.45;
const SWINGS = 0.55;
const ONE_SHOT = 60;
/** Units a second at which a step takes half of one. */
const STROLL = 30;

/** One monster on the screen, as numbers: `view/monster.ts` puts it together from its pictures. */
export class MonsterThing extends Thing {
  pose: MonsterPose = 'walking';
  /** Steps walked, two for each whole number. */
  steps = 0;
  /** Units above the ground. */
  high = 0;
  /** From 1, just hit or landed, to 0. */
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

  /** Walks on the spot, or answers a blow. */
  live(seconds: number, pace = STROLL): void {
    this.steps += (seconds * pace) / STROLL;
    this.posed += seconds;
    this.squash = Math.max(0, this.squash - seconds / SWINGS);
    if (this.squash < 0.45) this.isHurt = false;
  }

  /** Takes over how a monster of the match is now. */
  show(monster: Monster, seconds: number): void {
    const { enemyState, time, x, y } = monster;
    this.x = x;
    this.y = y;
    this.high = monster.height;
    // It bursts as it is, lying or standing.
    if (enemyState !== 'fading') this.setPose(POSES[enemyState] ?? 'walking');
    this.live(seconds, enemyState === 'fight' ? 0 : monster.walkSpeed);
    this.size = perspective(y) * risen(monster);
    this.health = monster.health;
    this.maxHealth = monster.maxHealth;
    // Who falls by one full shot needs none until it is hurt.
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

/** How far it has come out of the ground, or swells before it bursts. */
function risen({ enemyState, time }: Monster): number {
  if (enemyState === 'fading') return 1 + time;
  if (enemyState !== 'entering') return 1;
  const part = (time - HIDES) / RISES;
  return part >= 1 ? 1 : part <= 0 ? 0 : back.out(part);
}
