import type { Random } from '../../../platform/random.ts';
import { Gloves } from './gloves.ts';
import { away, fromLine, type Point } from './goal.ts';
import { dealShots, type Kind, SHOTS, type Shot } from './shot.ts';

/** Number of gloves on the board that become a goal. */
export const ROW = 3;

/**
 * Pixels from a glove within which a ball is saved, and from the line between both gloves within which it is caught.
 * For a catch, the gloves must have rested for `WAITED` seconds.
 */
const REACH = 45;
const PALM = 17;
const WAITED = 0.2;

/** Times in seconds. A flight is shorter by `FLIGHT_LESS` for each level. */
const RUN_UP = 0.8;
const FLIGHT = 0.9;
const FLIGHT_LESS = 0.05;
const SLOWER: Record<Kind, number> = { straight: -0.18, bent: 0.03, high: 0.25, touched: 0, post: 0 };
const SHORTEST = 0.3;
/** The other team's shots are this many seconds slower for each goal that it leads by, and faster if it is behind. */
const PRESS = 0.045;
const PRESS_GOALS = 4;
/** Least seconds between a defender's touch and the goal line. Each round takes away `AFTER_TOUCH_LESS`. */
const AFTER_TOUCH = 0.52;
const AFTER_TOUCH_LESS = 0.042;
const MARKER = 0.1;
const BREATH = [0.7, 1.5] as const;
const AFTER_SAVE = 1.5;
const AFTER_GOAL = 2.6;

/** A team of this strength plays on the level of its round. A team of 95 is half a level better. */
const USUAL_STRENGTH = 65;
const STRENGTH_A_ROUND = 60;

export type Happening =
  'run' | 'kick' | 'touched' | 'save' | 'catch' | 'post' | 'goalAgainst' | 'goalFor' | 'extraTime' | 'end';

/** The score of the match. It belongs to the cup's state, which scripts of the page can change. */
interface Score {
  tempResultPlayer: number;
  tempResultCPU: number;
  savesMade: number;
  totalPointsInTheCup: number;
}

interface MatchPlan {
  /** 0 to 2 in the group, 3 to 6 in the knockout. */
  round: number;
  /** Strength of the other team. */
  strength: number;
  random: Random;
  score: Score;
}

/** A match from the keeper's view. The other team shoots twelve times, and goes on while the score is level. */
export class KeeperMatch {
  phase: 'breath' | 'run' | 'flight' | 'after' | 'over' = 'breath';
  /** Seconds since the phase began. */
  time = 0;
  shot: Shot;
  /** Number of finished shots. */
  taken = 0;
  /** The ball's progress: 1 at the goal line. */
  way = 0;
  readonly gloves = new Gloves();
  /** Number of gloves on the board. */
  row = 0;
  /** Whether the target is visible for this shot. The player's setting at the start of the run-up decides. */
  hasMarker = true;
  private readonly level: number;
  private deck: Shot[] = [];
  private lasts: number;
  private flightTime = 0;

  constructor(private readonly plan: MatchPlan) {
    this.level = plan.round + (plan.strength - USUAL_STRENGTH) / STRENGTH_A_ROUND;
    this.lasts = this.breath();
    this.shot = this.deal();
  }

  /** Seconds until the phase ends. 0 in a flight, which ends when the ball arrives. */
  get left(): number {
    return Math.max(0, this.lasts - this.time);
  }

  get isExtraTime(): boolean {
    return this.taken >= SHOTS;
  }

  /** Advances the match. `wanted` is the position to which the gloves move. */
  step(seconds: number, wanted: Point, wantsMarker: boolean): Happening[] {
    if (this.phase === 'over' || seconds === 0) return [];
    this.time += seconds;
    this.gloves.move(wanted, seconds, this.phase === 'breath' || this.phase === 'run');
    if (this.phase === 'flight') return this.fly(seconds);
    if (this.time < this.lasts) return [];
    if (this.phase === 'breath') {
      this.hasMarker = wantsMarker;
      this.enter('run', RUN_UP);
      return ['run'];
    }
    if (this.phase === 'run') {
      this.flightTime = this.flightNow();
      this.enter('flight');
      return ['kick'];
    }
    return this.goOn();
  }

  /** Where the ball will cross the goal line. A defender's touch changes it. */
  get aim(): Point {
    const { touch, target } = this.shot;
    return touch && this.way >= touch.at ? touch.target : target;
  }

  /** Position of the target. Undefined while the target is hidden. */
  get marker(): Point | undefined {
    return this.hasMarker && this.phase === 'flight' && this.time >= MARKER ? this.aim : undefined;
  }

  private flightNow(): number {
    const { tempResultPlayer, tempResultCPU } = this.plan.score;
    const ahead = Math.min(PRESS_GOALS, Math.max(-PRESS_GOALS, tempResultCPU - tempResultPlayer));
    return Math.max(SHORTEST, FLIGHT - FLIGHT_LESS * this.level + SLOWER[this.shot.kind] + PRESS * ahead);
  }

  private fly(seconds: number): Happening[] {
    const { touch } = this.shot;
    const before = this.way;
    this.way = Math.min(1, before + seconds / this.flightTime);
    const isTouched = !!touch && before < touch.at && this.way >= touch.at;
    if (isTouched) {
      const least = AFTER_TOUCH - AFTER_TOUCH_LESS * this.plan.round;
      this.flightTime = Math.max(least / (1 - touch.at), this.flightTime);
    }
    const news: Happening[] = isTouched ? ['touched'] : [];
    return this.way < 1 ? news : [...news, ...this.judge()];
  }

  /** Decides about a ball that has reached the goal line: caught, saved, post or goal. */
  private judge(): Happening[] {
    const { score } = this.plan;
    const ball = this.aim;
    const { left, right, rested } = this.gloves;
    const isHeld = rested >= WAITED && fromLine(ball, left, right) <= PALM;
    const isSaved = isHeld || Math.min(away(ball, left), away(ball, right)) <= REACH;
    if (!isSaved) {
      if (this.shot.kind === 'post') {
        this.enter('after', AFTER_SAVE);
        return ['post'];
      }
      score.tempResultCPU++;
      this.row = 0;
      this.enter('after', AFTER_GOAL);
      return ['goalAgainst'];
    }
    score.savesMade++;
    this.row += isHeld ? 2 : 1;
    this.count();
    const news: Happening[] = [isHeld ? 'catch' : 'save'];
    this.enter('after', this.row < ROW ? AFTER_SAVE : AFTER_GOAL);
    if (this.row < ROW) return news;
    this.row -= ROW;
    score.tempResultPlayer++;
    this.count();
    return [...news, 'goalFor'];
  }

  /** Adds the points for a save or a goal. Later rounds give more points, and without the target they count twice. */
  private count(): void {
    this.plan.score.totalPointsInTheCup += (this.plan.round + 1) * (this.hasMarker ? 1 : 2);
  }

  private goOn(): Happening[] {
    const { tempResultPlayer, tempResultCPU } = this.plan.score;
    this.taken++;
    if (this.isExtraTime && tempResultPlayer !== tempResultCPU) {
      this.enter('over');
      return ['end'];
    }
    this.shot = this.deal();
    this.way = 0;
    this.enter('breath', this.breath());
    return this.taken === SHOTS ? ['extraTime'] : [];
  }

  private enter(phase: KeeperMatch['phase'], lasts = 0): void {
    this.phase = phase;
    this.lasts = lasts;
    this.time = 0;
  }

  private breath(): number {
    return BREATH[0] + (BREATH[1] - BREATH[0]) * this.plan.random();
  }

  private deal(): Shot {
    if (this.deck.length === 0) this.deck = dealShots(this.plan.random, this.level);
    return this.deck.pop()!;
  }
}
