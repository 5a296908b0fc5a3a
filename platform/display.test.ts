// @vitest-environment happy-dom
import { Container, Graphics } from 'pixi.js';
import { expect, test } from 'vitest';
import './display.ts';

test('a drawing takes its shapes along, however it is destroyed', () => {
  const alone = new Graphics();
  const part = new Graphics();
  const shapes = [alone.context, part.context];
  const menu = new Container();
  menu.addChild(part);
  alone.destroy();
  menu.destroy({ children: true });
  part.destroy({ children: true });
  expect(shapes.map(({ destroyed }) => destroyed)).toEqual([true, true]);
});
