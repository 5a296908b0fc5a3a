import type { Play } from './play.ts';

const GROWS = 1.04;

/** After a goal, shakes the goal and lets the ball drop into the net. */
export function other(play: Play): () => void {
  const { world, screen, ball, goalSprite, body } = play;
  return () => {
    if (!screen.once.now('goal', world.globals.goal === 1) || ball.noGoalReaction) return;
    goalSprite.scaleTo(GROWS);
    screen.wait(0.1, () => {
      goalSprite.scaleTo(1);
      body.enabled = true;
      play.spin = 0;
    });
  };
}
