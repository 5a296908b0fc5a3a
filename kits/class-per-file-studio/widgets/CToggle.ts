import type { Container, Texture } from 'pixi.js';
import { createBitmap, cutFrames } from '../motion/sprites.ts';
import { Widget } from './Widget.ts';

/** A switch. Its image contains two pictures side by side: the left one means on, the right one means off. */
export class CToggle extends Widget {
  private readonly states: Texture[];

  constructor(
    x: number,
    y: number,
    image: Texture,
    private active: boolean,
    parent?: Container,
  ) {
    const states = halves(image);
    super(createBitmap(states[active ? 0 : 1]!), x, y, parent);
    this.states = states;
  }

  /** Shows a state without calling the listener. */
  setActive(active: boolean): void {
    this.active = active;
    this.image.texture = this.states[active ? 0 : 1]!;
  }

  protected override onRelease(): void {
    this.setActive(!this.active);
  }
}

export function halves(image: Texture): [Texture, Texture] {
  const [left = image, right = image] = cutFrames([image], Math.max(1, image.width / 2), image.height);
  return [left, right];
}
