import { AnimSprite } from '../../../kits/canvas-studio/sprites.ts';
import type { Archery } from '../world.ts';

/** Shows a new player how to aim, then how to shoot, again and again. */
export class Tutorial extends AnimSprite {
  /** The card behind the animation: 0 for aiming, 1 for shooting. */
  tutBg = 0;

  constructor(private readonly game: Archery) {
    super(game.studio.assetLib.getData('tutorial'), 15, 45, 'tut0');
    this.animEndedFunc = () => this.play(1 - this.tutBg);
    this.play(0);
  }

  private play(step: number): void {
    this.tutBg = step;
    this.setAnimType('once', `tut${step}`);
  }

  /** Draws the tutorial over the darkened range. */
  show(): void {
    const { studio, pictures, panel } = this.game;
    this.updateAnimation(studio.delta);
    this.x = studio.canvas.width / 2;
    this.y = studio.canvas.height / 2;
    panel.dim(0.75);
    pictures.centred(this.tutBg === 0 ? 'tutBg0' : 'tutBg1', this.x, this.y);
    this.renderSimple(studio.ctx);
  }
}
