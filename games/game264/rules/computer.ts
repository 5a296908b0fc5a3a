import { clamp } from '../../../platform/numbers.ts';
import type { Random } from '../../../platform/random.ts';
import { fallsAt } from './ball.ts';
import { atRest, BODY_WIDTH, type Body, type Input, isUp } from './body.ts';
import { FLOOR, goalOf, MIDDLE, otherSide, RINGS, type Side } from './court.ts';
import { GRAB_REACH } from './hands.ts';
import type { Match } from './match.ts';
import { BEST, SLAM } from './throw.ts';

const WEAKEST = 50;
const STRONGEST = 95;
const LAST_MATCH = 6;

/** The computer's level. The number of the match (0 to 6) counts for three quarters, and the team for one quarter. */
export const levelOf = (strength: number, match: number): number =>
  WEAKEST +
  (STRONGEST - WEAKEST) *
    (0.75 * clamp(match / LAST_MATCH, 0, 1) + 0.25 * clamp((strength - WEAKEST) / (STRONGEST - WEAKEST), 0, 1));

/** The computer's skills at a level. Values without a unit are probabilities from 0 to 1. */
function skillOf(level: number) {
  const part = Math.min(1, (level - WEAKEST) / (STRONGEST - WEAKEST));
  const mix = (weak: number, strong: number) => weak + (strong - weak) * part;
  return {
    /** Seconds until it reacts to the opponent. */
    late: mix(0.55, 0.21),
    /** Typical error of its throws: seconds before or after the top of the jump. */
    hand: mix(0.12, 0.042),
    /** Share of the time in which it runs. */
    speed: Math.max(0.72, mix(0.72, 1)),
    /** Distance that it keeps from a dribbler, in units. */
    gap: mix(120, 62),
    /** How often it reacts to a jump. */
    block: mix(0.2, 0.65),
    /** How often it jumps as soon as a dribbler comes close to the ring, without waiting for the throw. */
    guess: mix(0, 0.75),
    /** Grabs per second beside a dribbler, and how often it waits for the bounce of the ball. */
    grab: mix(0.25, 0.7),
    eye: mix(0.4, 0.6),
    /** How often it hops on the spot, so that the opponent jumps, too. */
    feint: mix(0, 0.4),
    /** How often it throws from close to the ring, and how often from far away. */
    drive: mix(0.25, 0.5),
    long: mix(0.25, 0.2),
  };
}

type Leap = 'shot' | 'over' | 'hop';
type Go = (x: number, near?: number) => void;

/** Plays for a side. It presses the same buttons as a person, but late and with small errors. */
export class Computer {
  private readonly skill: ReturnType<typeof skillOf>;
  /** Distance from which it throws next, error of that throw in seconds, and purpose of its next jump. */
  private plan = { far: 150, off: 0, leap: 'shot' as Leap };
  /** It jumps as soon as the dribbler is this close to the ring. */
  private guards = 0;
  private patience = 0.3;
  private had: Side | -1 = -1;
  /** Seconds for which the opponent has been in the air. */
  private seen = 0;
  private answers = false;
  private rest = 0;

  constructor(
    private readonly side: Side,
    level: number,
    private readonly random: Random,
  ) {
    this.skill = skillOf(level);
  }

  think(match: Match): Input {
    const { side, skill, random } = this;
    const me = match.bodies[side];
    const you = match.bodies[otherSide(side)];
    const input = atRest();
    if (match.holder !== this.had) {
      this.had = match.holder;
      this.choose();
    }
    if (match.phase === 'ready') this.rest = random() * (0.2 + skill.late);
    if (match.phase !== 'play') return input;
    this.rest = Math.max(0, this.rest - 1 / 60);
    const go: Go = (x, near = 8) => {
      if (Math.abs(x - me.x) < near || (match.time * 1.7 + side) % 1 > skill.speed) return;
      input[x > me.x ? 'right' : 'left'] = true;
    };
    if (isUp(you)) {
      if (this.seen === 0) this.answers = random() < skill.block;
      this.seen += 1 / 60;
    } else this.seen = 0;
    if (match.holder === side) this.attack(match, me, you, input, go);
    else if (match.holder >= 0) this.defend(me, you, input, go);
    else if (match.phaseTime > this.rest || match.next >= 0) this.chase(match, me, input, go);
    return input;
  }

  private choose(): void {
    const { random, skill } = this;
    const r = random();
    const off = Math.sqrt(-2 * Math.log(1 - random())) * Math.cos(2 * Math.PI * random()) * skill.hand;
    const far = r < skill.drive ? 40 : r < skill.drive + skill.long ? 320 + 60 * random() : 110 + 150 * random();
    this.plan = { far, off, leap: 'shot' };
    this.guards = random() < skill.guess ? 105 + 45 * random() : 0;
  }

  private chase({ ball }: Match, me: Body, input: Input, go: Go): void {
    const x = fallsAt(ball, FLOOR - 110);
    const isMine = ball.from === this.side && ball.isShot;
    go(ball.isShot ? x + (x < MIDDLE ? 50 : -50) : x, isMine ? 30 : 10);
    const isHigh = ball.y < me.y - 130 && ball.y > me.y - 250;
    if (ball.isShot || isUp(me) || !isHigh || ball.vy <= 0 || Math.abs(ball.x - me.x) >= 45 || this.rest > 0) return;
    input.jump = true;
    this.rest = this.skill.late;
  }

  private attack(match: Match, me: Body, you: Body, input: Input, go: Go): void {
    const { plan, skill, random } = this;
    const ring = goalOf(this.side);
    const far = Math.abs(ring - me.x);
    const ahead = (you.x - me.x) * Math.sign(ring - me.x);
    if (isUp(me)) {
      if (plan.leap === 'over' || (far < 110 && far > 45)) go(ring);
      if (plan.leap === 'shot' || (plan.leap === 'over' && far < SLAM.x)) input.throw = me.air >= BEST + plan.off;
      return;
    }
    if (far > plan.far + 10 && match.clock > 1.2) {
      go(ring);
      if (ahead <= 0 || ahead >= BODY_WIDTH + 12 || isUp(you)) return;
      this.patience -= 1 / 60;
      if (this.patience > 0) return;
      const r = random();
      plan.leap = r < skill.feint ? 'hop' : r < 0.75 ? 'over' : 'shot';
      this.patience = 0.25 + skill.late * random();
    } else plan.leap = 'shot';
    input.jump = !me.had.jump;
  }

  private defend(me: Body, you: Body, input: Input, go: Go): void {
    const { skill, random } = this;
    const gap = Math.abs(you.x - me.x);
    go(you.x + Math.sign(RINGS[this.side] - you.x) * skill.gap, 12);
    if (isUp(me)) return;
    if (!isUp(you) && gap < 110 && Math.abs(RINGS[this.side] - you.x) < this.guards) {
      input.jump = true;
      this.guards = 0;
      return;
    }
    if (this.answers && this.seen > skill.late && gap < 120) {
      input.jump = true;
      this.answers = false;
      return;
    }
    if (gap > GRAB_REACH - 6 || isUp(you) || this.rest > 0) return;
    const isGood = you.beat > 0.24 && you.beat < 0.5;
    if (random() >= (skill.grab / 60) * (isGood ? 2 : 2 * (1 - skill.eye))) return;
    input.throw = true;
    this.rest = 0.5;
    me.face = you.x > me.x ? 1 : -1;
  }
}
