import type { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import { Ball } from './Ball.ts';
import type { Board } from './Board.ts';
import { Flight } from './Flight.ts';
import type { Settings } from './settings.ts';
import type { Spot } from './throw.ts';

export interface Preview {
  /** Where the ball is after each sub-step. */
  path: (Spot & { scale: number })[];
  /** Where it comes down to the height of the rim or touches it, as a step of the path, and where the rim is then. */
  rim: { step: number; at: Spot } | undefined;
  scores: boolean;
}

const LONGEST = 200;

/** Follows a throw that hasn't been made yet. The board goes on meanwhile. */
export function previewThrow(force: CVector3, start: Spot, board: Board, settings: Settings): Preview {
  const preview: Preview = { path: [], rim: undefined, scores: false };
  const ball = new Ball(settings, start);
  ball.vCurForce().setV(force);
  const hoop = board.copy();
  const meetRim = () => {
    const at = { x: hoop.getX(), y: hoop.getBoardSideLeftPosition().getY() };
    preview.rim ??= { step: preview.path.length, at };
  };
  const flight = new Flight(ball, hoop, settings, {
    ballRisen() {},
    ringTouched: meetRim,
    netTouched: meetRim,
    basketMade() {
      preview.scores = true;
    },
  });
  for (let step = 0; ball.getY() <= start.y && step < LONGEST; step++) {
    if (step % settings.PHYSICS_ITERATIONS === 0) hoop.update(1000 / settings.FPS);
    flight.step();
    ball.updateSpritePosition();
    if (ball.vCurForce().getY() > 0 && ball.getY() >= hoop.getBoardSideLeftPosition().getY()) meetRim();
    preview.path.push({ x: ball.getX(), y: ball.getY(), scale: ball.getScale() });
  }
  return preview;
}
