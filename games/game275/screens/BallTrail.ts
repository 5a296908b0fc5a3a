import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';

const LENGTH = 7;

/** A pale streak behind a ball: it shows where the ball was drawn last. */
export class BallTrail {
  private readonly ghosts: Sprite[];
  /** Places that are known since the ball came. */
  private known = 0;

  constructor(parent: Container) {
    this.ghosts = Array.from({ length: LENGTH }, () => {
      const ghost = parent.addChild(createCentred(getSprite('ball')));
      ghost.alpha = 0;
      return ghost;
    });
  }

  /** Once a frame, with the ball as it is drawn. */
  follow(ball: Sprite): void {
    const { ghosts } = this;
    const last = ghosts.pop()!;
    ghosts.unshift(last);
    last.position.copyFrom(ball.position);
    last.scale.copyFrom(ball.scale);
    this.known = Math.min(LENGTH, this.known + 1);
    for (const [i, ghost] of ghosts.entries()) ghost.alpha = i < this.known ? 0.28 * (1 - i / LENGTH) : 0;
  }

  hide(): void {
    this.known = 0;
    for (const ghost of this.ghosts) ghost.alpha = 0;
  }
}
