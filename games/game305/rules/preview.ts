import type { CVector3 } from '../../../kits/class-per-file-studio/geometry/CVector3.ts';
import { Ball } from './Ball.ts';
import type { Board } from './Board.ts';
import { Flight } from './Flight.ts';
import type { Settings } from './settings.ts';
import type { Spot } from './throw.ts';

export interface Preview {
  /** Where the ball is after each sub-step. */
  path: (Spot & { scale: number })[];
  /** Whether it goes in, if the board stays where it is. */
  scores: boolean;
}

const LONGEST = 200;

/** Follows a throw that hasn't been made yet. */
export function previewThrow(force: CVector3, start: Spot, board: Board, settings: Settings): Preview {
  const preview: Preview = { path: [], scores: false };
  const ball = new Ball(settings, start);
  ball.vCurForce().setV(force);
  const flight = new Flight(ball, board, settings, {
    ballRisen() {},
    ringTouched() {},
    netTouched() {},
    basketMade() {
      preview.scores = true;
    },
  });
  while (ball.getY() <= start.y && preview.path.length < LONGEST) {
    flight.step();
    ball.updateSpritePosition();
    preview.path.push({ x: ball.getX(), y: ball.getY(), scale: ball.getScale() });
  }
  return preview;
}
