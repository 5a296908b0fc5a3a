/** Physics and picture of a kind of ball. */
export interface BallRecord {
  radius: number;
  density: number;
  /** Restitution. Above 1 the ball gets faster with each bounce. */
  rest: number;
  friction: number;
  /** The ball's frame, and the scale at which the picture is as large as the body. */
  frame: number;
  scale: number;
}

export const BALLS = {
  normal: { radius: 10, density: 1.5, rest: 0.6, friction: 1, frame: 0, scale: 0.6 },
  bounce: { radius: 10, density: 0.5, rest: 2, friction: 1, frame: 2, scale: 0.6 },
  bowling: { radius: 16, density: 5, rest: 0.7, friction: 5, frame: 1, scale: 1 },
} satisfies Record<string, BallRecord>;
