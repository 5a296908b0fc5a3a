import { Container, NineSliceSprite, Texture } from 'pixi.js';
import { addNode } from '../../../kits/event-sheet/view/nodes.ts';
import { Filling } from '../screens/filling.ts';

addNode(Filling, (thing, pictures) => {
  const display = new Container();
  const sprite = new NineSliceSprite({ texture: Texture.EMPTY });
  display.addChild(sprite);
  return {
    display,
    update() {
      const texture = pictures.frames('filling')[0] ?? Texture.EMPTY;
      if (sprite.texture !== texture) {
        sprite.texture = texture;
        sprite.leftWidth = sprite.rightWidth = texture.height / 2;
      }
      // Its picture's own height, drawn smaller: the ends are half a circle.
      const scale = thing.height / texture.height;
      sprite.scale.set(scale);
      sprite.width = Math.max(texture.height, thing.width / scale);
      sprite.height = texture.height;
      sprite.y = -thing.height / 2;
      sprite.visible = thing.width > 0;
      sprite.tint = thing.tint;
    },
  };
});
