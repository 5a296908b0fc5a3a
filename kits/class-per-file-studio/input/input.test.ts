// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { touchScreen } from '../../../platform/touch-screen.fixture.ts';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { getSprite } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { openTestPage } from '../test-page.fixture.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { hearKeys, StageKeys } from './StageKeys.ts';
import { followPointers } from './StagePointers.ts';
import { createSwipeArea } from './swipe-area.ts';

test('held keys and buttons are released by the player, or when the object that listens is removed', () => {
  const { pointers } = openTestPage(handFrames());
  const keys = new StageKeys();
  const log: string[] = [];
  const note = (name: string) => (isDown: boolean) => log.push(`${name} ${isDown ? 'down' : 'up'}`);
  const layer = new Layer();
  hearKeys(layer, { KeyA: note('a'), KeyD: note('d') });
  const button = new CGfxButton(50, 50, getSprite('any'), layer);
  button.whileHeld(note('arrow'));

  expect([keys.press('KeyA'), keys.press('KeyX')]).toEqual([true, false]);
  keys.release('KeyA');
  pointers.press({ id: 1, x: 50, y: 50 });
  button.setVisible(false);
  pointers.release({ id: 1, x: 50, y: 50 }, true);
  expect(log.splice(0)).toEqual(['a down', 'a up', 'arrow down', 'arrow up']);

  button.setVisible(true);
  keys.press('KeyD');
  pointers.press({ id: 1, x: 50, y: 50 });
  layer.remove();
  pointers.release({ id: 1, x: 50, y: 50 }, false);
  keys.release('KeyD');
  expect(log.sort()).toEqual(['arrow down', 'arrow up', 'd down', 'd up']);
  expect(keys.press('KeyA')).toBe(false);
});

test('a follower gets all presses and movements, also over a button, until its object is removed', () => {
  const { pointers } = openTestPage(handFrames());
  const layer = new Layer();
  const seen: number[] = [];
  followPointers(layer, ({ x }) => seen.push(x));
  new CGfxButton(50, 50, getSprite('any'));
  pointers.hover({ id: 1, x: 40, y: 50 });
  pointers.press({ id: 1, x: 50, y: 50 });
  pointers.move({ id: 1, x: 60, y: 50 });
  layer.remove();
  pointers.hover({ id: 1, x: 70, y: 50 });
  expect(seen).toEqual([40, 50, 60]);
});

test('one finger swipes, and fingers that only hold the phone are ignored', () => {
  const { stage, pointers } = openTestPage(handFrames());
  const log: string[] = [];
  const area = createSwipeArea({
    onPressDown: ({ x }) => log.push(`down ${x}`),
    onPressMove: ({ x }) => log.push(`to ${x}`),
    onPressUp: () => log.push('up'),
    onPressLost: () => log.push('lost'),
  });
  stage.addChild(area);
  const screen = touchScreen(pointers);
  const told = (act: keyof typeof screen, id: number, x: number) => {
    screen[act](id, x, 400);
    return log.splice(0);
  };
  expect([told('press', 1, 100), told('press', 2, 500)]).toEqual([['down 100'], ['lost', 'down 500']]);
  expect([told('move', 1, 104), told('move', 2, 510), told('move', 2, 600)]).toEqual([[], ['to 510'], ['to 600']]);
  // Finger 2 swipes now, and the others don't disturb it.
  expect([told('press', 3, 300), told('move', 3, 400), told('move', 1, 200)]).toEqual([[], [], []]);
  expect(told('release', 2, 600)).toEqual(['to 600', 'up']);
  expect(told('release', 1, 200)).toEqual([]);
  // Finger 4 swipes while finger 3 still rests on the screen.
  expect([told('press', 4, 500), told('move', 4, 700)]).toEqual([['down 500'], ['to 700']]);
  // A player who aims with care rests the finger for a long time. A thumb that comes down doesn't end the swipe.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  expect([told('press', 5, 20), told('move', 5, 25)]).toEqual([[], []]);
  expect(told('release', 4, 700)).toEqual(['to 700', 'up']);
  // A swipe also keeps its first part if a thumb comes down just before the finger moves.
  expect([told('press', 6, 100), told('press', 7, 700)]).toEqual([['down 100'], ['lost', 'down 700']]);
  expect([told('move', 6, 160), told('move', 6, 300)]).toEqual([['lost', 'down 100', 'to 160'], ['to 300']]);
});
