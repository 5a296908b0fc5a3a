import { Container, Sprite } from 'pixi.js';
import type { Batching } from '../gfx/batching.ts';

/** Where pieces lie on a plate, from its upper left corner as it is read. */
export interface StripGrid {
  left: number;
  top: number;
  perRow: number;
  across: number;
  down: number;
}

const SCALE = 0.5;

/** The pieces that a side has taken, small, in rows. */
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
