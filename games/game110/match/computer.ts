import { quad } from '../../../platform/ease.ts';
import { planThrow } from '../rules/bowler.ts';
import type { BowlingMode } from './bowling-mode.ts';
import { choice } from './choice.ts';

/** Before a throw, the computer's ball slides to its place at this speed, in centimetres per second. */
const SLIDE = 50;
const SWING = { wait: 0.15, seconds: 0.3, high: 10, back: 30 };

/** Throws the ball for the computer. The player sees all of it: slide, backswing, throw. */
export class Computer {
  constructor(private readonly match: BowlingMode) {}

  move(): void {
    const { match } = this;
    if (match.gameFinished || match.isHuman) return;
    const { ballBody, leftPins, initBallBodyX: middle, pinsDist, desk } = match;
    const plan = planThrow(
      choice.selectedDifficulty,
      leftPins.map(({ position }) => position),
      { middle, pinsDist, random: desk.main.random },
    );
    if (plan.isSureStrike) {
      match.forcedStrikePins = [];
      match.forceStrike = true;
    }
    const { target, power, side } = plan;
    const { y, z } = ballBody.position;
    const put = (x: number) => match.launch.putBall(x, y, z);
    const seconds = Math.abs(target - middle) / SLIDE;
    desk.tweens.value(middle, target, seconds, put, { ease: quad.inOut, done: () => this.aiBallPosXEnd(power, side) });
  }

  /** Swings the ball back at its current place, and then throws it. */
  aiBallPosXEnd(power: number, side: number, hook = 0): void {
    const { match } = this;
    const { tweens } = match.desk;
    const { x, y, z } = match.ballBody.position;
    const put = (share: number) => match.launch.putBall(x, y + SWING.high * share, z - SWING.back * share);
    const release = () => match.shoot(power, side, hook);
    const back = { delay: SWING.wait, ease: quad.out };
    tweens.value(0, 1, SWING.seconds, put, {
      ...back,
      done: () => tweens.value(1, 0, SWING.seconds, put, { ease: quad.in, done: release }),
    });
  }
}
