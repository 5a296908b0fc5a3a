// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { getSprite } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { openTestPage } from '../test-page.fixture.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { hearKeys, StageKeys } from './StageKeys.ts';
import { followPointers } from './StagePointers.ts';

test('held keys and buttons come up when they are let go, and when what hears them goes', () => {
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

test('whoever follows the pointers hears them pressed or not, whatever lies there, as long as it is there', () => {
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
