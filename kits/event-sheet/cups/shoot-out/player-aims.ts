import { holds } from './holding.ts';
import { chooseDive, learn } from './keeper-choice.ts';
import type { Kick } from './kick.ts';

/** Seconds by which the computer's keeper lags behind the player's aim. */
const LATE = 1;

/** The player holds to aim, and releases to shoot. */
export function playerAims({ cup, screen, aim, keeper, scenery, kick }: Kick): (seconds: number) => void {
  const { match, state, random } = cup;
  /** Seconds since the kick began, and the times when the player began and stopped holding. */
  let time = 0;
  let from = Infinity;
  let until = Infinity;
  const begin = () => {
    if (match.touchStarted || match.tempFlag) return;
    match.tempFlag = 1;
    from = time;
    aim.markStart();
  };
  const release = () => {
    if (match.touchStarted || !match.tempFlag) return;
    match.touchStarted = 1;
    until = time;
    aim.sweeps = false;
    aim.fadeArrow();
    scenery.run?.();
    screen.wait(scenery.runUp, () => {
      const at = aim.at;
      kick(at);
      aim.fade();
      keeper.dive(chooseDive(match, state.roundNum, at, random), false);
      learn(match, at);
    });
  };
  const forget = () => {
    match.tempFlag = 0;
    from = Infinity;
    aim.dropMark();
  };
  const isHeld = holds(screen, begin, release, forget, () => aim.isHigh && !match.touchStarted);
  return (seconds) => {
    time += seconds;
    if (isHeld() && !match.touchStarted) aim.rise(seconds);
    // The keeper follows the aim a second late. In games without a run-up he doesn't follow it.
    if (scenery.runUp > 0 && !keeper.hasDived && time > from + LATE && time < until + LATE)
      keeper.push(4, aim.at, seconds);
  };
}
