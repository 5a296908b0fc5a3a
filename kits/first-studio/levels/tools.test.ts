// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import type { ElementSource } from './compiler/source.ts';
import { levelBed } from './level-bed.fixture.ts';
import type { LevelSetup, ToolRecord } from './setup.ts';
import { MaskPicture } from './tools/mask-picture.ts';

/**
 * Tools stand at height 550 and things at 100, so a tap on one can't hit the other even if they
 * share the same `x`.
 */
const tool = (name: string, x: number, clip = 'ten'): ElementSource => ({ clip, name, x, y: 550 });
const thing = (name: string, x: number, clip = 'dot'): ElementSource => ({ clip, name, x, y: 100 });
/**
 * Adds a next button to each level, because several tests check whether it has appeared.
 */
const bedOf = (elements: ElementSource[], tools: Record<string, ToolRecord>, setup: LevelSetup = {}) =>
  levelBed([{ elements: [thing('nextBtn', 1200), ...elements], setup: { ...setup, tools } }]);

test('tools work only in their order, and the last one makes the next button appear', async () => {
  // Hides one element and ends the tool's step, so the hidden elements show which tools have
  // worked.
  const hide = (name: string) => [`now.${name}.hide().onEnd(nextTool)`];
  const { desk, tapOn, run, element } = bedOf(
    [thing('a', 100), thing('b', 200), thing('c', 300), tool('tool3', 300), tool('tool1', 100), tool('tool2', 200)],
    {
      tool1: { action: 'ACTION', mainAction: hide('a') },
      tool2: { action: 'ACTION', mainAction: hide('b') },
      tool3: { action: 'ACTION', mainAction: hide('c') },
    },
    { completeAction: ['now.a.show()'] },
  );
  expect(element('nextBtn').visible).toBe(false);
  // tool1 is first, and the others follow in the order of their elements, not of their numbers. So
  // tool3 has step 2 and tool2 has step 3.
  expect(desk.tools.toolsArr.map(({ steps }) => steps[0])).toEqual([2, 1, 3]);
  // tool2 is last in the order, so this early tap must change nothing.
  tapOn('tool2');
  expect(element('b').visible).toBe(true);
  for (const name of ['tool1', 'tool3', 'tool2']) {
    tapOn(name);
    await run(0.1);
  }
  // `a` was hidden by tool1 and is visible again, which shows that `completeAction` ran after the
  // last tool.
  expect(['a', 'b', 'c', 'nextBtn'].map((name) => element(name).visible)).toEqual([true, false, false, true]);
});

test("a tool is used only if press and release are on it, and the touch wasn't cancelled", () => {
  const { main, press, release, middleOf, element } = bedOf([thing('a', 100), tool('tool1', 100)], {
    tool1: { action: 'ACTION', mainAction: ['now.a.hide()'] },
  });
  press(...middleOf('tool1'));
  // The first touch ends away from the tool. The second one ends on it, but the last argument of
  // `main.release` marks it as cancelled.
  release(700, 300);
  press(...middleOf('tool1'));
  main.release(...middleOf('tool1'), true);
  main.update(0.02);
  expect(element('a').visible).toBe(true);
});

test('a tool that changes frames counts once, however often it is pressed', async () => {
  const { desk, tapOn, run, element } = bedOf(
    [thing('hat', 100, 'ten'), tool('tool1', 100), tool('tool1_shaddow', 100), tool('tool2', 200)],
    { tool1: { action: 'CHANGE_FRAME', target: 'hat' }, tool2: { action: 'CHANGE_FRAME', target: 'hat' } },
  );
  // Three taps lead the hat to frame 3, but the tool counts as used once. The short pause of 0.1
  // seconds makes one press follow another quickly, and both the tool and its shadow must still
  // return to scale 1.
  for (const pause of [0.4, 0.1, 0.4]) {
    tapOn('tool1');
    await run(pause);
  }
  expect([element('hat').curFrame, desk.tools.numUsedTools, element('nextBtn').visible]).toEqual([3, 1, false]);
  expect([element('tool1').scaleX, element('tool1_shaddow').scaleX]).toEqual([1, 1]);
  tapOn('tool2');
  expect([desk.tools.numUsedTools, element('nextBtn').visible]).toEqual([2, true]);
});

test('each tap removes one object, and the hint moves to the next one', async () => {
  const { desk, tapOn, run, element } = bedOf(
    [thing('leaf_1', 100), thing('leaf_2', 300), thing('hint_hidden', 500, 'ten'), tool('tool1', 100)],
    { tool1: { action: 'OBJECTS_REMOVE', target: 'leaf', tutorName: 'hint_hidden' } },
  );
  // The target `leaf` stands for both `leaf_1` and `leaf_2`. The step goes on after the first tap
  // and ends when no leaf is left.
  tapOn('tool1');
  await run(0.4);
  expect(element('hint_hidden').visible).toBe(true);
  tapOn('leaf_1');
  expect([element('leaf_1').visible, element('leaf_2').visible, desk.tools.currentSequent]).toEqual([false, true, 1]);
  expect(element('hint_hidden').x).toBe(300);
  tapOn('leaf_2');
  expect([element('hint_hidden').visible, desk.tools.currentSequent]).toEqual([false, 2]);
});

test('rubbing takes the given time, and only time with the finger on the zone counts', async () => {
  const { desk, tapOn, press, release, run, middleOf, element } = bedOf(
    [thing('pan', 600, 'big'), thing('sponge_hidden', 0), thing('bar_fill', 900, 'wide'), tool('tool1', 100)],
    {
      tool1: {
        action: 'HIT_HITZONE',
        target: 'pan',
        dragingObject: 'sponge_hidden',
        hitCounter: 1.5,
        progressBar: 'bar',
      },
    },
  );
  tapOn('tool1');
  press(...middleOf('pan'));
  // 0.74 of 1.5 seconds is about half, and so is the width of the bar.
  await run(0.74);
  expect(element('bar_fill').scaleX).toBeCloseTo(0.5, 1);
  expect(element('sponge_hidden').visible).toBe(true);
  // This point is outside the pan, so the two seconds that follow must add nothing.
  press(1100, 500);
  await run(2);
  expect(desk.tools.currentSequent).toBe(1);
  press(...middleOf('pan'));
  // Together with the first 0.74 seconds this makes 1.64, a little more than the 1.5 that are
  // needed. The time from before the pause has to be kept.
  await run(0.9);
  release();
  expect([desk.tools.currentSequent, element('sponge_hidden').visible]).toEqual([2, false]);
});

test('rubbing plays the animation of an element only while the finger is on it', async () => {
  const { desk, tapOn, press, release, run, middleOf, element } = bedOf(
    [thing('left', 100, 'mover'), thing('right', 400, 'mover'), thing('hint_hidden', 0, 'ten'), tool('tool1', 100)],
    { tool1: { action: 'HIT_HITZONE_ANIMATION', target: 'left', label: 'show', tutorName: 'hint_hidden' } },
  );
  tapOn('tool1');
  // Leaves the player idle long enough for the hint to appear. The animation must not have begun
  // by itself.
  await run(1.2);
  expect([element('hint_hidden').visible, element('left').curFrame]).toEqual([true, 1]);
  press(...middleOf('left'));
  await run(0.06);
  release();
  // The frame lies between the first and the last one. It has to stay the same for the second
  // without a finger, and the next press goes on from there.
  const half = element('left').curFrame;
  await run(1);
  expect([half > 1 && half < 4, element('left').curFrame]).toEqual([true, half]);
  press(...middleOf('left'));
  await run(0.2);
  expect(desk.tools.currentSequent).toBe(2);
});

test('elements that a tool enlarges return to their size, even if the next tool follows quickly', async () => {
  const record: ToolRecord = {
    action: 'ACTION',
    scaleData: { scalePrefixName: 'Near', x: 650, y: 300, scale: 2 },
    mainAction: ['now.delay.delay(0,5).onEnd(nextTool)'],
  };
  const { tapOn, run, element } = bedOf(
    [{ ...thing('hat', 500), folder: 'Near' }, tool('tool1', 100), tool('tool2', 200)],
    { tool1: record, tool2: record },
  );
  for (const name of ['tool1', 'tool2']) {
    tapOn(name);
    // The script ends the step after 0.5 seconds, so tool2 is tapped 0.05 seconds later, when the
    // elements may still be shrinking. Enlarged twofold around x = 650, the hat is at 650 - 150 *
    // 2 = 350. That place must not be taken for its normal one.
    await run(0.55);
  }
  await run(0.5);
  expect([element('hat').x, element('hat').scaleX]).toEqual([500, 1]);
});

test('a brush paints only where it has colour itself, and the picture is done when hardly any pixels are left', () => {
  const solid = (width: number, height: number, value = 0xff0000ff) => ({
    width,
    height,
    data: new Uint32Array(width * height).fill(value),
  });
  const full = solid(20, 10);
  const picture = new MaskPicture(full, true);
  const brush = solid(20, 8);
  // Makes the brush's top left pixel empty, so that it must not paint there.
  brush.data[0] = 0;
  picture.stamp(brush, 15, 5, true);
  // Of the brush, 5 columns and 5 rows lie on the picture. That makes 25 pixels, less the empty
  // one in the corner.
  expect(picture.shown.filter(Boolean)).toHaveLength(24);
  picture.stamp(brush, 0, -1, true);
  // Seven rows of the brush are on the picture and paint 140 pixels. The first stamp had painted
  // 15 more in the three rows below, so 45 are left.
  expect(picture.checkUndone(true)).toHaveLength(200 - 140 - 15);
  picture.stamp(solid(20, 2), 0, 7, true);
  // 15 of the 200 pixels are still unpainted, which is few enough. The picture then counts as done
  // and the rest is filled in, as the next line shows.
  expect(picture.checkUndone(true)).toEqual([]);
  expect(picture.shown).toEqual(full.data);
  picture.stamp(solid(20, 8), 0, 0, false);
  // Erasing follows the same rule: two full rows, 40 pixels, are too many. After the next stamp 24
  // are left, and these are cleared together.
  expect(picture.checkUndone(false)).toHaveLength(40);
  picture.stamp(solid(16, 1), 0, 8, false);
  expect(picture.checkUndone(false)).toEqual([]);
  expect(picture.shown.some(Boolean)).toBe(false);
});

test('sequences of a script run side by side or one after the other', async () => {
  const called = vi.fn();
  const { element, run, desk } = levelBed(
    [
      {
        elements: [thing('a', 100), thing('b', 300, 'mover'), { ...thing('c', 500), folder: 'F' }],
        setup: {
          initAction: [
            'NOW.a.move(50, 20, 500).onEnd(back)',
            'now.delay.delay(0,3).onEnd(later)',
            'now.b.gotoAndPlay(show).onEnd(shown)',
            'back.a.move(0,0,0)',
            'later.config.call(tell, x , y)',
            'later.folder:F.scale(200,500,100,0)',
            'shown.b.hide()',
          ],
        },
      },
    ],
    { game: { functions: { tell: called } } },
  );
  // After 0.25 seconds the delay of 0.3 is still running and `a` is on its way to x = 150. The
  // short animation of `b` has ended, and its next sequence has hidden it.
  await run(0.25);
  expect([called.mock.calls.length, element('a').x > 120, element('b').visible]).toEqual([0, true, false]);
  await run(0.1);
  // The arguments lose the spaces around them. The scale has a time of 0, so it is complete as
  // well.
  expect([called.mock.calls, element('c').scaleX]).toEqual([[['x', 'y']], 2]);
  await run(0.3);
  // `move(0,0,0)` brought `a` back to the place it had before the first move.
  expect([element('a').x, element('a').y]).toEqual([100, 100]);
  // `hide` makes `b` invisible but doesn't remove it from the level.
  expect(desk.levels.physicElements).toHaveLength(3);
});
