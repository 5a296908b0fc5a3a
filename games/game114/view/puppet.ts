import { Container, Sprite, Texture } from 'pixi.js';
import { addNode, type Node } from '../../../kits/event-sheet/view/nodes.ts';
import type { Pictures } from '../../../kits/event-sheet/view/pictures.ts';
import { PuppetThing } from '../puppet/puppet-thing.ts';

/** Pixels in the pictures of the parts per game unit. */
const FINE = 3;

class PuppetNode implements Node {
  readonly display = new Container<Sprite>();

  constructor(
    private readonly thing: PuppetThing,
    private readonly pictures: Pictures,
  ) {}

  update(): void {
    const { display, thing, pictures } = this;
    const parts = thing.player.parts();
    display.scale.set(thing.zoom);
    while (display.children.length < parts.length) display.addChild(new Sprite());
    for (let i = 0; i < display.children.length; i++) {
      const sprite = display.children[i]!;
      const part = parts[i];
      sprite.visible = part !== undefined && part.part !== thing.without;
      if (!part || !sprite.visible) continue;
      sprite.texture = framesOf(pictures, part.part)[part.frame] ?? Texture.EMPTY;
      sprite.position.set(part.x, part.y - thing.lift);
      sprite.angle = part.angle;
      sprite.scale.set(part.scaleX / FINE, part.scaleY / FINE);
    }
  }
}

/** The second part of a pair, `…_2`, uses the pictures of the first. */
function framesOf(pictures: Pictures, part: string): readonly Texture[] {
  const own = pictures.frames(part);
  return own.length > 0 ? own : pictures.frames(part.replace(/_2$/, ''));
}

addNode(PuppetThing, (thing, pictures) => new PuppetNode(thing, pictures));
