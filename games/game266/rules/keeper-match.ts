import type { Random } from '../../../platform/random.ts';
import { Gloves } from './gloves.ts';
import { away, fromLine, type Point } from './goal.ts';
import { dealShots, type Kind, SHOTS, type Shot } from './shot.ts';

/** This many gloves on the board are a goal. */
export const ROW = 3;

/** A save within this many pixels of a glove; a catch so near to the line between two gloves that have waited so long. */
const REACH = 45;
const PALM = 17;
const WAITED = 0.2;

/** Seconds. */
const RUN_UP = 0.8;
const FLIGHT = 0.9;
const FLIGHT_LESS = 0.05;
const SLOWER: Record<Kind, number> = { straight: -0.18, bent: 0.03, high: 0.25, touched: 0, post: 0 };
const SHORTEST = 0.3;
/** The side behind shoots faster, the side ahead slower: for each goal between them, up to this many. */
const PRESS = 0.045;
const PRESS_GOALS = 4;
/** What a touched ball needs at least from the defender's leg on. */
const AFTER_TOUCH = 0.52;
const AFTER_TOUCH_LESS = 0.042;
const MARKER = 0.1;
const BREATH = [0.7, 1.5] as const;
const AFTER_SAVE = 1.5;
const AFTER_GOAL = 2.6;

/** Clubs of this strength play as their round has it; one of 95 like half a round later. */
const USUAL_STRENGTH = 65;
const STRENGTH_A_ROUND = 60;

export type Happening =
  'run' | 'kick' | 'touched' | 'save' | 'catch' | 'post' | 'goalAgainst' | 'goalFor' | 'extraTime' | 'end';

/** The running score: the cup reads and sets it, too. */
interface Score {
  tempResultPlayer: number;
  tempResultCPU: number;
  savesMade: number;
  totalPointsInTheCup: number;
}

interface MatchPlan {
  /** 0 to 2 in the group, 3 to 6 in the knockout. */
  round: number;
  /** The other team's. */
  strength: number;
  random: Random;
  score: Score;
}

/** The match of a keeper: the other team shoots twelve times, and on while the score is level. */
export class KeeperMatch {
  phase: 'breath' | 'run' | 'flight' | 'after' | 'over' = 'breath';
  /** Seconds since the phase began. */
  time = 0;
  shot: Shot;
  /** Shots that are over. */
  taken = 0;
  /** The ball's share of its way: 1 at the line. */
  way = 0;
  readonly gloves = new Gloves();
  /** Gloves on the board. */
  row = 0;
  /** Whether the target shows for this shot: whoever wants double points does without from the run-up on. */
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

  /** Seconds until the phase ends; a flight ends with the ball's way. */
  get left(): number {
    return Math.max(0, this.lasts - this.time);
  }

  get isExtraTime(): boolean {
    return this.taken >= SHOTS;
  }

  /** One step; `wanted` is where the gloves are to be. */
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

  /** Where the ball will cross the line, as things stand. */
  get aim(): Point {
    const { touch, target } = this.shot;
    return touch && this.way >= touch.at ? touch.target : target;
  }

  /** Where the target shows now, if it does. */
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

  /** The ball is at the line. */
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

  /** A save or a goal: more in each round, and twice as much without the target. */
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
