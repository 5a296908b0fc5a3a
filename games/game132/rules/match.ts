import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { Ball } from './ball.ts';
import { EnemyBat } from './enemy-bat.ts';
import type { View } from './projection.ts';
import { TableTop } from './table-top.ts';
import { levelNumber, skillOf, type TourPosition } from './tour.ts';
import { UserBat } from './user-bat.ts';

/** The player or the computer. */
export type Side = 'user' | 'enemy';

/** A shot: its target on the table, its speed from 0.3 to 0.6 and its sidespin from -1 to 1. */
export interface HitRecord {
  x: number;
  y: number;
  speed: number;
  spin: number;
}

/** Tour position, countries and score of the current match. */
export interface GameData extends TourPosition {
  userId: number | undefined;
  enemyId: number | undefined;
  userScore: number;
  enemyScore: number;
}

/** The services that a match uses. */
interface MatchWorld {
  view: View;
  tweens: Tweens;
  random: Random;
  playSound(clip: string, options?: { volume: number }): void;
  /** Called when a side wins a point, before the score changes. */
  pointWon(side: Side): void;
  matchOver(): void;
}

const POINTS_TO_WIN = 11;
const MOST_POINTS = 99;
/** Longest step in seconds. Longer frames are split, so that no ball passes through a bat on a slow device. */
const LONGEST_STEP = 1 / 50;

/** Which cheers the crowd can give after a point: the longer the rally, the louder. */
function cheerRange(rallyHits: number): number {
  if (rallyHits <= 4) return 0;
  if (rallyHits <= 7) return 1;
  return rallyHits <= 10 ? 2 : 3;
}

export class Match {
  readonly view: View;
  readonly tweens: Tweens;
  readonly random: Random;
  readonly playSound: MatchWorld['playSound'];
  readonly tableTop: TableTop;
  readonly userBat: UserBat;
  readonly enemyBat: EnemyBat;
  readonly ball: Ball;
  /** Hits of the current point after the serve. */
  rallyHits = 0;
  over = false;

  constructor(
    readonly game: GameData,
    private readonly world: MatchWorld,
  ) {
    this.view = world.view;
    this.tweens = world.tweens;
    this.random = world.random;
    this.playSound = world.playSound;
    game.userScore = 0;
    game.enemyScore = 0;
    const level = levelNumber(game);
    this.tableTop = new TableTop(level % 4, this.tweens);
    this.userBat = new UserBat(this);
    this.enemyBat = new EnemyBat(this, skillOf(game), level % 7);
    this.ball = new Ball(this);
  }

  /** Moves the player's bat last, so that the ball meets the bat where the last frame showed it. */
  update(delta: number): void {
    const steps = Math.max(1, Math.ceil(delta / LONGEST_STEP));
    for (let step = 0; step < steps && !this.over; step++) {
      this.ball.update(delta / steps);
      this.enemyBat.update(delta / steps);
    }
    this.userBat.update(delta);
  }

  /** Call it when the table has moved on the screen. Positions in screen pixels move with it. */
  moveBy(x: number, y: number): void {
    const { ball, enemyBat, userBat } = this;
    for (const thing of [ball, ...ball.aTrailPoints, enemyBat]) {
      thing.x += x;
      thing.y += y;
    }
    userBat.moveBy(x, y);
  }

  updateScore(scorer: Side): void {
    if (this.over) return;
    this.world.pointWon(scorer);
    this.cheer();
    const { game } = this;
    if (scorer === 'user') game.userScore += 1;
    else game.enemyScore += 1;
    this.playSound(`${scorer}Point`);
    const most = scorer === 'user' ? game.userScore : game.enemyScore;
    const lead = most - (scorer === 'user' ? game.enemyScore : game.userScore);
    if ((most >= POINTS_TO_WIN && lead >= 2) || most >= MOST_POINTS) {
      this.over = true;
      this.world.matchOver();
    }
  }

  private cheer(): void {
    if (this.rallyHits <= 4 && this.random() <= 0.5) return;
    const quieter = cheerRange(this.rallyHits);
    this.playSound(`cheer${quieter + (this.random() < 0.5 ? 0 : 1)}`);
  }
}
