// @vitest-environment happy-dom
import { Container, Graphics, Sprite, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import './display.ts';

test('destroyed Graphics free their shapes, and destroyed Sprites stop listening to their texture', () => {
  const texture = new Texture({ source: Texture.EMPTY.source, dynamic: true });
  const [alone, part] = [new Graphics(), new Graphics()];
  const shapes = [alone.context, part.context];
  const menu = new Container();
  menu.addChild(part, new Sprite(texture));
  const picture = new Sprite(texture);
  // Both sprites listen, one in the menu and one alone, because the texture is dynamic.
  expect(texture.listenerCount('update')).toBe(2);
  alone.destroy();
  picture.destroy();
  // Options without `context` reach `part` through its parent, the case in which its shapes would
  // otherwise be kept.
  menu.destroy({ children: true });
  // The menu has already destroyed `part`, so this second call must do nothing.
  part.destroy({ children: true });
  expect(shapes.map(({ destroyed }) => destroyed)).toEqual([true, true]);
  expect([texture.listenerCount('update'), texture.destroyed]).toEqual([0, false]);
});
