import type { Random } from '../../../platform/random.ts';
import { fallsAt } from './ball.ts';
import { atRest, type Body, type Input, isUp } from './body.ts';
import { FLOOR, goalOf, MIDDLE, otherSide, RINGS, type Side } from './court.ts';
import { GRAB_REACH } from './hands.ts';
import type { Match } from './match.ts';
import { BEST } from './throw.ts';

interface Habits {
  /** Seconds after which they see what happens. */
  sees: number;
  /** Typical error in seconds when they press a button, and their usual delay. */
  hand: number;
  late: number;
  /** Typical error in units when they judge a position. */
  place: number;
  /** How often they react to a jump, how many grabs they try per second, and how often they pick a good moment. */
  block: number;
  grab: number;
  wise: number;
}

export const PEOPLE = {
  beginner: { sees: 0.2, hand: 0.085, late: 0.04, place: 60, block: 0.3, grab: 0.5, wise: 0.15 },
  ordinary: { sees: 0.18, hand: 0.055, late: 0.015, place: 40, block: 0.6, grab: 0.6, wise: 0.55 },
  good: { sees: 0.15, hand: 0.035, late: 0, place: 25, block: 0.85, grab: 0.9, wise: 0.9 },
} satisfies Record<string, Habits>;

interface View {
  you: Body;
  ball: Match['ball'];
  holder: Match['holder'];
  clock: number;
}

/** A simulated player, who sees late, guesses what comes next, and presses the buttons with small errors. */
export class Person {
  private readonly views: View[] = [];
  private had: Match['holder'] = -1;
  private plan = { far: 200, release: 0, leap: 'shot' as 'shot' | 'over' | 'hop' };
  private patience = 0.4;
  private up = 0;
  private answers = false;
  private youWereUp = false;
  private hold = 0;
  private way = 0;
  private error = 0;
  private errorLasts = 0;

  constructor(
    private readonly side: Side,
    private readonly habits: Habits,
    private readonly random: Random,
  ) {}

  private spread(): number {
    return Math.sqrt(-2 * Math.log(1 - this.random())) * Math.cos(2 * Math.PI * this.random());
  }

  think(match: Match): Input {
    const { habits, random, side } = this;
    const input = atRest();
    const other = match.bodies[otherSide(side)];
    this.views.push({ you: { ...other }, ball: { ...match.ball }, holder: match.holder, clock: match.clock });
    if (this.views.length > Math.round(habits.sees * 60)) this.views.shift();
    if (match.phase !== 'play') return input;
    const view = this.views[0]!;
    const me = match.bodies[side];
    this.errorLasts -= 1 / 60;
    if (this.errorLasts < 0) {
      this.errorLasts = 0.4 + random() * 0.5;
      this.error = this.spread() * habits.place;
    }
    const you = view.you.x + view.you.vx * habits.sees * 0.8;
    if (view.holder !== this.had) {
      this.had = view.holder;
      this.choose();
    }
    if (isUp(view.you) && !this.youWereUp) this.answers = random() < habits.block;
    this.youWereUp = isUp(view.you);
    const goal =
      match.holder === side
        ? this.attack(view, me, you, input)
        : view.holder >= 0
          ? this.defend(view, me, you, input)
          : this.chase(view, me, input);
    this.hold -= 1 / 60;
    // A player changes direction only a few times per second.
    if (this.hold <= 0) {
      const way = Math.abs(goal.x - me.x) > goal.near ? Math.sign(goal.x - me.x) : 0;
      if (way !== this.way) this.hold = 0.12;
      this.way = way;
    }
    return { ...input, left: this.way < 0, right: this.way > 0 };
  }

  private choose(): void {
    const { random, habits } = this;
    const r = random();
    const near = 0.3 + 0.2 * habits.wise;
    this.plan = {
      far: r < near ? 45 : r < near + 0.2 ? 320 + random() * 120 : 120 + random() * 140,
      release: habits.late + this.spread() * habits.hand,
      leap: 'shot',
    };
  }

  private attack(view: View, me: Body, you: number, input: Input): { x: number; near: number } {
    const { plan, random, habits } = this;
    const ring = goalOf(this.side);
    const far = Math.abs(ring - me.x);
    const stays = { x: me.x, near: 14 };
    if (isUp(me)) {
      this.up += 1 / 60;
      const isNear = plan.leap === 'over' && far < 80;
      if (plan.leap === 'shot' || isNear) input.throw = this.up >= BEST + plan.release;
      return plan.leap === 'over' || (far < 110 && far > 45) ? { x: ring, near: 14 } : stays;
    }
    this.up = 0;
    if (far <= plan.far + 12 || view.clock <= 1.5) {
      plan.leap = 'shot';
      input.jump = !me.had.jump;
      return stays;
    }
    const ahead = (you - me.x) * Math.sign(ring - me.x);
    if (ahead > -10 && ahead < 75 && !isUp(view.you)) {
      this.patience -= 1 / 60;
      if (this.patience <= 0) {
        const r = random();
        plan.leap = r < 0.4 * habits.wise ? 'hop' : r < 0.4 + 0.4 * habits.wise ? 'over' : 'shot';
        input.jump = !me.had.jump;
        this.patience = 0.35 + random() * 0.5 * (1.3 - habits.wise);
      }
    }
    return { x: ring, near: 14 };
  }

  private defend(view: View, me: Body, you: number, input: Input): { x: number; near: number } {
    const { habits, random } = this;
    const gap = Math.abs(you - me.x);
    if (this.answers && isUp(view.you) && gap < 110 + this.error * 0.3) {
      input.jump = true;
      this.answers = false;
    } else if (gap < GRAB_REACH && !isUp(view.you)) {
      const waits = random() < habits.wise && !(view.you.beat > 0 && view.you.beat < 0.24);
      input.throw = random() < (habits.grab / 60) * (waits ? 0.1 : 2.2);
    }
    const x = you + Math.sign(RINGS[this.side] - you) * (130 - 70 * habits.wise) + this.error;
    return { x, near: 25 };
  }

  private chase({ ball }: View, me: Body, input: Input): { x: number; near: number } {
    const x = fallsAt(ball, FLOOR - 110);
    const comes = !ball.isShot && ball.vy > 0 && ball.y > 120 && ball.y < 230 && Math.abs(ball.x - me.x) < 50;
    if (comes && !isUp(me) && this.random() < 0.15 + 0.3 * this.habits.wise) input.jump = true;
    return { x: x + this.error * 0.5 + (ball.isShot ? (x < MIDDLE ? 50 : -50) : 0), near: 14 };
  }
}
