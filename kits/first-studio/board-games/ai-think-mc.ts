import type { Batching } from '../gfx/batching.ts';
import { DisplayObjectBatch } from '../gfx/display-object-batch.ts';
import { DisplayObjectContainerBatch } from '../gfx/display-object-container-batch.ts';

/** From this level on the computer thinks for so long that a clock is shown. */
const SLOW_LEVEL = 4;
const SCALES = { clock_1: 1.5, clock_2: 1, clock_3: 1 };
/** Turns per second of the clock's face, its long hand and its short hand. */
const TURNS = [0, 0.5, 0.5 / 12];

/** A clock that is shown while the computer thinks. Its origin is its centre. */
export class AiThinkMC extends DisplayObjectContainerBatch {
  private readonly images: DisplayObjectBatch[];

  constructor(
    batch: Batching,
    private readonly game: { readonly computerLevel: number },
  ) {
    super();
    this.images = Object.entries(SCALES).map(([name, scale]) => {
      const image = this.addChild(new DisplayObjectBatch(batch, name));
      image.tx = image.width / 2;
      image.ty = image.height / 2;
      image.scaleX = image.scaleY = scale;
      return image;
    });
    this.visible = false;
  }

  update(seconds: number): void {
    if (!this.visible) return;
    this.images.forEach((image, i) => {
      image.rotation += 2 * Math.PI * TURNS[i]! * seconds;
    });
  }

  render(): void {
    if (!this.visible || this.game.computerLevel < SLOW_LEVEL) return;
    for (const image of this.images) image.render();
  }
}
