import { AnimSprite } from '../../../kits/canvas-studio/sprites.ts';
import { wholeBetween } from '../../../platform/random.ts';
import type { Archery } from '../world.ts';

/** Pixels that a bird flies beyond the edges of the screen. */
const BEYOND = 250;

/** A small bird that crosses the sky from left to right. A smaller bird is farther away and slower. */
export class Bird extends AnimSprite {
  /** Position relative to the middle of the horizon, before any zoom. */
  posX = 0;
  posY = 0;
  speed = 0;

  constructor(private readonly game: Archery) {
    super(game.studio.assetLib.getData('bird'), 25, 45, 'fly');
    this.reset();
  }

  reset(): void {
    this.begin();
    this.posX = (this.game.studio.world.random() * 2 - 1) * this.farLeft;
  }

  update(): void {
    const { studio, archeryView } = this.game;
    const { width, height } = studio.canvas;
    const zoom = archeryView?.zoomScale ?? 1;
    this.updateAnimation(studio.delta);
    this.posX += this.speed * this.scaleX * studio.delta;
    if (this.x > width + BEYOND) {
      this.begin();
      this.posX = this.farLeft;
    }
    this.x = width / 2 + this.posX * zoom;
    this.y = height / 2 - this.posY * zoom;
  }

  private get farLeft(): number {
    return -this.game.studio.canvas.width / 2 - BEYOND;
  }

  private begin(): void {
    const { random } = this.game.studio.world;
    this.speed = 30 + 10 * random();
    this.posY = 150 + 200 * random();
    this.scaleX = this.scaleY = 0.2 + 0.7 * random();
  }
}

export const flock = (game: Archery): Bird[] =>
  Array.from({ length: wholeBetween(game.studio.world.random, 4, 7) }, () => new Bird(game));
