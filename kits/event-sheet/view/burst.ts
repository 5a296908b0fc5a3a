/*
 * Draws a burst as one container with a sprite for each particle. `burstNode` takes a container
 * from the shared `spare` or makes one, `update` copies the particles to its sprites, and `close`
 * gives it back.
 */
import { Container, Sprite, type Texture } from 'pixi.js';
import type { Burst } from '../scene/burst.ts';
import type { Node } from './nodes.ts';

/** Sprites of earlier bursts. They are used again, because creating new ones would interrupt play for a moment. */
const spare: Container<Sprite>[] = [];

export function burstNode(thing: Burst, texture: () => Texture): Node {
  const { particles, tint } = thing;
  const display = spare.pop() ?? new Container<Sprite>();
  const sprites = display.children;
  while (sprites.length < particles.length) display.addChild(new Sprite({ anchor: 0.5 }));
  for (let i = 0; i < sprites.length; i++) {
    const sprite = sprites[i]!;
    // A container used before may have more sprites than this burst needs, so the rest are hidden.
    sprite.visible = i < particles.length;
    sprite.tint = tint;
  }
  return {
    display,
    update() {
      const picture = texture();
      for (let i = 0; i < particles.length; i++) {
        const { x, y, size, angle } = particles[i]!;
        const sprite = sprites[i]!;
        sprite.texture = picture;
        sprite.position.set(x, y);
        sprite.scale.set(size / picture.width);
        sprite.angle = angle;
      }
    },
    close() {
      display.removeFromParent();
      // Close a node only once, or two later bursts would share this container.
      spare.push(display);
    },
  };
}
