import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';

const LENGTH = 7;

/** A pale trail behind a ball, at the places where the ball was drawn last. */
export class BallTrail {
  private readonly ghosts: Sprite[];
  /** Number of places recorded since the ball appeared, at most `LENGTH`. */
  private known = 0;

  constructor(parent: Container) {
    this.ghosts = Array.from({ length: LENGTH }, () => {
      const ghost = parent.addChild(createCentred(getSprite('ball')));
      ghost.alpha = 0;
      return ghost;
    });
  }

  /** Call it once per frame, when the ball has its new place. */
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
