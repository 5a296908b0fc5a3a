import { MATCH_TIME } from './globals.ts';
import type { Level } from './levels.ts';
import type { Match } from './match.ts';
import { GOAL, seenBall } from './pitch.ts';
import { points_holder } from './score.ts';
import type { Ball } from './shot.ts';

/** The slime that lives in the goal. */
export interface Keeper {
  x: number;
  /** Half the slime's width. 0 on levels where the slime only appears after a goal. */
  half: number;
  /** Seconds for which the slime will still fill the whole goal. */
  swollen: number;
}

const POINTS = 10;
const MIDDLE = (GOAL.left + GOAL.right) / 2;
/** Seconds in which the slime moves to the other post and back. */
const ROUND = 5;
const POST = 8;

export const newKeeper = ({ keeper }: Level): Keeper => ({ x: MIDDLE, half: keeper / 2, swollen: 0 });

export function moveKeeper({ keeper, globals }: Match, seconds: number): void {
  keeper.swollen = Math.max(0, keeper.swollen - seconds);
  const room = (GOAL.right - GOAL.left) / 2 - keeper.half;
  keeper.x = MIDDLE + (keeper.half ? room * Math.sin(((MATCH_TIME - globals.timeLeft) * 2 * Math.PI) / ROUND) : 0);
}

/** Decides what happens to a ball at the goal. After a goal, the slime swells and closes the goal for a while. */
export function arriveAtGoal(match: Match, ball: Ball): void {
  const { keeper, level } = match;
  const { x, y, radius } = seenBall(ball);
  const beside = Math.max(GOAL.left - ball.x, ball.x - GOAL.right);
  if (beside > 0) {
    match.tell({ what: beside < POST + radius ? 'post' : 'miss', x, y });
    return;
  }
  const isThere = keeper.half > 0 && Math.abs(ball.x - keeper.x) < keeper.half + radius / 2;
  if (keeper.swollen > 0 || isThere) {
    match.tell({ what: 'saved', x, y });
    return;
  }
  keeper.swollen = level.rest;
  match.tell({ what: 'goal', x, y });
  points_holder(match, POINTS, x, y);
}
