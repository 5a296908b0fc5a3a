// @vitest-environment happy-dom
import { Container, Rectangle, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Button } from './button.ts';
import { Pointer } from './pointer.ts';

function screen() {
  const stage = new Container();
  const pointer = new Pointer(
    stage,
    () => undefined,
    () => undefined,
  );
  /** What the next steps see. */
  const steps = (count: number) =>
    Array.from({ length: count }, () => {
      pointer.step();
      return pointer.isDown;
    });
  return { stage, pointer, steps };
}

test('a tap between two steps is seen once, and what the system takes away is known as lost', () => {
  const { pointer, steps } = screen();
  pointer.press({ id: 1, x: 5, y: 5 });
  pointer.release({ id: 1, x: 5, y: 5 }, false);
  expect(steps(2)).toEqual([true, false]);
  pointer.press({ id: 1, x: 5, y: 5 });
  expect(steps(2)).toEqual([true, true]);
  pointer.release({ id: 1, x: 5, y: 5 }, true);
  expect([...steps(1), pointer.lost]).toEqual([false, true]);
});

test('a second finger takes over from one that rests, not from one that draws the cue', () => {
  const { pointer, steps } = screen();
  pointer.press({ id: 1, x: 0, y: 0 });
  steps(1);
  pointer.press({ id: 2, x: 90, y: 0 });
  expect([...steps(2), pointer.x]).toEqual([false, true, 90]);
  pointer.release({ id: 1, x: 0, y: 0 }, false);
  expect([...steps(1), pointer.x]).toEqual([true, 90]);
  pointer.keeps = true;
  pointer.press({ id: 3, x: 50, y: 0 });
  expect([...steps(1), pointer.x]).toEqual([true, 90]);
});

test('a button acts when it is let go on it, also a little beside it, and only while it can be seen', () => {
  const { stage, pointer, steps } = screen();
  const acted: string[] = [];
  const texture = new Texture({ source: Texture.EMPTY.source, frame: new Rectangle(0, 0, 100, 100) });
  const look = { out: texture, over: texture };
  const button = new Button(look, () => acted.push('pressed'));
  button.position.set(200, 200);
  stage.addChild(button);
  const tap = (x: number, to = x) => {
    pointer.press({ id: 1, x, y: 200 });
    pointer.release({ id: 1, x: to, y: 200 }, false);
  };
  tap(200);
  tap(260);
  expect([acted.length, ...steps(1)]).toEqual([2, false]);
  tap(200, 500);
  button.alpha = 0;
  steps(30);
  tap(200);
  expect([acted.length, ...steps(1)]).toEqual([2, true]);
});

test('the second tap of a double tap presses nothing that the first has brought up', () => {
  const { stage, pointer, steps } = screen();
  const acted: string[] = [];
  const texture = new Texture({ source: Texture.EMPTY.source, frame: new Rectangle(0, 0, 100, 100) });
  const button = (name: string, act: () => void) => {
    const made = new Button({ out: texture, over: texture }, () => {
      acted.push(name);
      act();
    });
    stage.addChild(made);
    return made;
  };
  const behind = button('second', () => undefined);
  const first = button('first', () => {
    if (acted.length > 1) first.visible = false;
  });
  const tap = () => {
    pointer.press({ id: 1, x: 0, y: 0 });
    pointer.release({ id: 1, x: 0, y: 0 }, false);
  };
  tap();
  tap();
  expect([first.visible, behind.visible]).toEqual([false, true]);
  tap();
  expect([acted, ...steps(1)]).toEqual([['first', 'first'], false]);
  steps(30);
  tap();
  expect(acted).toEqual(['first', 'first', 'second']);
  // Nor does one that follows a press which closed something wherever it landed.
  pointer.press({ id: 1, x: 150, y: 0 });
  steps(1);
  pointer.spend();
  pointer.release({ id: 1, x: 150, y: 0 }, false);
  behind.x = 150;
  pointer.press({ id: 1, x: 150, y: 0 });
  pointer.release({ id: 1, x: 150, y: 0 }, false);
  expect([acted.length, ...steps(1)]).toEqual([3, false]);
});
