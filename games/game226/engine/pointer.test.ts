// @vitest-environment happy-dom
import { Container, Rectangle, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { comesDown } from '../../../platform/pointers.ts';
import { Button } from './button.ts';
import { Pointer } from './pointer.ts';

function screen() {
  const stage = new Container();
  const pointer = new Pointer(
    stage,
    () => undefined,
    () => undefined,
  );
  /** Runs steps and returns for each one whether the play area is pressed. */
  const steps = (count: number) =>
    Array.from({ length: count }, () => {
      pointer.step();
      return pointer.isDown;
    });
  return { stage, pointer, steps };
}

test('a quick tap between two steps counts for one step, and a press that the system cancels is marked as lost', () => {
  const { pointer, steps } = screen();
  pointer.press({ id: 1, x: 5, y: 5 });
  pointer.release({ id: 1, x: 5, y: 5 }, false);
  expect(steps(2)).toEqual([true, false]);
  pointer.press({ id: 1, x: 5, y: 5 });
  expect(steps(2)).toEqual([true, true]);
  pointer.release({ id: 1, x: 5, y: 5 }, true);
  expect([...steps(1), pointer.lost]).toEqual([false, true]);
});

test('a second finger takes over from a resting finger, but not from a finger that draws the cue back', () => {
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

test('a button acts when a press ends on it or a little beside it, and only while the button is visible', () => {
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

test('after a screen has opened, further taps of the same row press no button and close nothing', () => {
  const { stage, pointer, steps } = screen();
  let acted = 0;
  const texture = new Texture({ source: Texture.EMPTY.source, frame: new Rectangle(0, 0, 100, 100) });
  stage.addChild(new Button({ out: texture, over: texture }, () => acted++));
  const first = comesDown({ id: 1, x: 0, y: 0 });
  const tapsOn = (x: number) => {
    const touch = comesDown({ id: 1, x, y: 0 }, first.row);
    pointer.press(touch);
    pointer.release(touch, false);
    return [acted, ...steps(1), pointer.closes];
  };
  expect([tapsOn(0), tapsOn(500)]).toEqual([
    [1, false, false],
    [1, true, true],
  ]);
  pointer.spend();
  expect([tapsOn(0), tapsOn(500)]).toEqual([
    [1, false, false],
    [1, true, false],
  ]);
});
