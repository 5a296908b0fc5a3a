import type { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import { Ball } from './Ball.ts';
import type { Board } from './Board.ts';
import { Flight } from './Flight.ts';
import type { Settings } from './settings.ts';
import type { Spot } from './throw.ts';

export interface Preview {
  /** Where the ball is after each sub-step. */
  path: (Spot & { scale: number })[];
  /** When the ball comes down to the rim's height or touches it (index in `path`), and where the rim is then. */
  rim: { step: number; at: Spot } | undefined;
  scores: boolean;
}

const LONGEST = 200;

/** Simulates a throw that the player hasn't made yet. The board keeps moving during the throw. */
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
