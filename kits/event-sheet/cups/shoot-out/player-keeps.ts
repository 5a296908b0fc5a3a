import type { Point } from '../../geometry/angles.ts';
import { holds } from './holding.ts';
import { chooseAim } from './keeper-choice.ts';
import { BEGINS, type Kick } from './kick.ts';
import { GOAL_LINE } from './pitch.ts';

/** Seconds from the shooter's start until the aim is visible, and the additional seconds for each later round. */
const SHOWS = 0.6;
const SHOWS_LATER = 0.08;
const TOP = 25;

/** The player presses where the keeper should go, and releases to dive. */
export function playerKeeps({ cup, screen, targets, aim, keeper, scenery, kick }: Kick): (seconds: number) => void {
  const { match, state, random } = cup;
  aim.sweeps = false;
  aim.show(false);
  const at = chooseAim(match, random);
  Object.assign(aim.target, at);
  screen.wait(BEGINS, () => {
    scenery.run?.();
    screen.wait(scenery.runUp, () => {
      kick(at);
      if (scenery.runUp > 0) aim.fade();
    });
  });
  screen.wait(BEGINS + SHOWS + SHOWS_LATER * state.roundNum, () => {
    aim.target.visible = true;
    // Without a run-up the ball has already been kicked, so the aim disappears at once.
    if (scenery.runUp === 0) aim.fade();
  });
  const marker = targets.picture('playergoalietarget', 400, 110, 48, 48, { visible: false });
  const begin = (finger?: Point) => {
    if (match.touchStarted) return;
    match.goalieStarted = 1;
    if (finger) marker.place(finger.x, finger.y);
    marker.visible = true;
  };
  const release = () => {
    if (match.touchStarted || !match.goalieStarted) return;
    match.touchStarted = 1;
    match.gkpImpulse = 0;
    match.gkpTargetX = marker.x;
    match.gkpTargetY = Math.max(TOP, marker.y);
    keeper.dive({ x: match.gkpTargetX, y: match.gkpTargetY }, true);
    screen.time.to(marker, { opacity: 0 }, 1);
  };
  const forget = () => {
    match.goalieStarted = 0;
    marker.visible = false;
  };
  holds(screen, begin, release, forget, () => !match.touchStarted);
  return (seconds) => {
    if (match.touchStarted) return;
    steer(seconds);
    if (match.goalieStarted) keeper.push(5, { x: marker.x, y: keeper.y }, seconds);
  };

  /** Arrow keys move the marker; the space bar dives. */
  function steer(seconds: number): void {
    const { down } = screen.keys;
    const way = (less: string, more: string) => (down.has(more) ? 1 : 0) - (down.has(less) ? 1 : 0);
    const [x, y] = [way('ArrowLeft', 'ArrowRight'), way('ArrowUp', 'ArrowDown')];
    if (!x && !y) return;
    marker.visible = true;
    marker.x = Math.min(640, Math.max(160, marker.x + x * 620 * seconds));
    marker.y = Math.min(GOAL_LINE, Math.max(TOP, marker.y + y * 420 * seconds));
  }
}
