import { Container, Sprite } from 'pixi.js';
import type { Batching } from '../gfx/batching.ts';

/** Places of the taken pieces on a plate, from its upper left corner as the player sees it. */
export interface StripGrid {
  left: number;
  top: number;
  perRow: number;
  across: number;
  down: number;
}

const SCALE = 0.5;

/** Small pictures of the pieces that a side has taken, in rows. */
export class TakenStrip extends Container {
  constructor(private readonly batch: Batching) {
    super();
  }

  show(images: readonly string[], { left, top, perRow, across, down }: StripGrid): void {
    while (this.children.length < images.length) this.addChild(new Sprite({ scale: SCALE }));
    for (const [i, child] of this.children.entries()) {
      const image = images[i];
      child.visible = image !== undefined;
      if (image === undefined) continue;
      (child as Sprite).texture = this.batch.getTexture(image);
      child.position.set(left + across * (i % perRow), top + down * Math.floor(i / perRow));
    }
  }
}
