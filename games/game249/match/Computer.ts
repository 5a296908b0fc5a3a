import type { Random } from '../../../platform/random.ts';
import { getRand } from '../rules/maths.ts';

interface Point {
  x: number;
  y: number;
}

/** What the computer knows about the match in one frame. */
interface Sight {
  me: Point;
  ball: Point;
  /** The ball's speed along x. */
  ballSpeed: number;
  legAngle: number;
  frozen: boolean;
  opponentFrozen: boolean;
  /** Whether the opponent has more goals. */
  isBehind: boolean;
  /** Whether a goal has been scored or the match is over. */
  celebrates: boolean;
  secondsLeft: number;
}

interface Strength {
  /** The club's rating. */
  rating: number;
  /** Matches that the player has finished since the game was started. */
  level: number;
  /**
   * Whether the game runs on a desktop computer. On phones the computer plays worse, because people are slower there.
   */
  desktop: boolean;
}

/**
 * Frames until the computer notices what the ball does. The delay shrinks with each match, and is gone after half a
 * season.
 */
const late = (level: number) => Math.max(0, 10 - Math.floor(level / 2));

/** The computer's player, on the left. It moves further away from its goal as time passes. */
export class Computer {
  aiKickTimer = 0;
  pointTimer = 0;
  /** The ball in the last frames. The newest frame comes first. */
  private seen: Pick<Sight, 'ball' | 'ballSpeed'>[] = [];

  constructor(
    private readonly strength: () => Strength,
    private readonly random: Random,
  ) {}

  /** Decides what to do in one frame. `xspeed` is the current speed of the computer's player. */
  decide(xspeed: number, now: Sight): { xspeed: number; jumps: boolean; kicks: boolean } {
    const { rating, level, desktop } = this.strength();
    const sight = { ...now, ...this.look(now, late(level)) };
    const { me, ball, frozen } = sight;
    this.aiKickTimer--;
    this.pointTimer += 2;
    const cap = this.oppRightCap(rating, sight);
    const effort = (desktop ? 40 + rating / 2 : 30) + (level / 22) * 10;
    const jumpChance = (desktop ? 4 : 3) + (level / 22) * 5;
    // The computer is slow in the first two matches.
    xspeed *= [0.25, 0.6][level] ?? 1;

    let jumps = false;
    const isBehindMe = ball.x < me.x + 10;
    if (isBehindMe && me.x > 75 && ball.x < cap && !frozen) xspeed -= effort;
    if (sight.celebrates && me.x > 150) {
      xspeed -= 60;
      jumps = true;
    }
    const isAtMyFeet = ball.y > me.y - 20 && ball.x > me.x && ball.x < me.x + 70;
    const stands = sight.legAngle < 0.4 && isAtMyFeet && !frozen;
    if (!stands && ball.x > me.x + 25 && ball.x < cap && !frozen) xspeed += effort;
    const drops = ball.x < me.x + 80 && ball.y < me.y - 10 && sight.ballSpeed < 0;
    if ((ball.x < me.x || drops) && me.y > 0 && getRand(this.random, 10) < jumpChance) jumps = true;
    if (isAtMyFeet && xspeed > -0.5 && this.aiKickTimer < 0) this.aiKickTimer = 50;
    return { xspeed, jumps, kicks: this.aiKickTimer > 30 };
  }

  /** Returns the ball as it was `behind` frames ago, because the computer reacts late, as people do. */
  private look({ ball: { x, y }, ballSpeed }: Sight, behind: number): Pick<Sight, 'ball' | 'ballSpeed'> {
    this.seen = [{ ball: { x, y }, ballSpeed }, ...this.seen.slice(0, behind)];
    return this.seen[this.seen.length - 1]!;
  }

  /** The computer doesn't run after the ball beyond this x. */
  private oppRightCap(rating: number, { secondsLeft, opponentFrozen, isBehind, celebrates }: Sight): number {
    let cap = Math.min(700, 400 + 100 * Math.floor(this.pointTimer / 1000));
    cap += Math.floor(10 * Math.max(0, 30 - secondsLeft));
    if (rating > 8 || opponentFrozen || cap > 700) cap = 700;
    return isBehind || celebrates ? cap : cap + 100;
  }
}
