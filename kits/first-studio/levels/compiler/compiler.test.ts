/*
 * Tests the compiler from source to compressed pack. The first test compiles a valid source,
 * unpacks it and compares the values; the second feeds in one wrong setup per row and expects
 * `compilePack` to throw. Both start from the same small source, which is valid without additions,
 * so a fault comes from what a row adds.
 */
import { expect, test } from 'vitest';
import { unpack, unpackText } from '../pack.ts';
import type { LevelSetup } from '../setup.ts';
import { compilePack, type ElementSource, packText, type Surroundings } from './index.ts';

/**
 * The picture's width and height differ, so a mix-up of the two would show in the expected -20 and
 * -10.
 */
const around: Surroundings = {
  pictures: { dot: { w: 40, h: 20 } },
  backgrounds: ['bg'],
  sounds: ['click'],
  functions: ['start'],
};
/**
 * The clip "ten" has an animation "show" from frame 1 to 4. Setup and elements are empty unless a
 * test passes its own.
 */
const source = (setup: LevelSetup = {}, elements: ElementSource[] = []) => ({
  clips: { dot: 'dot', ten: { frames: Array.from({ length: 10 }, () => 'dot'), labels: { show: [1, 4] as const } } },
  levels: [{ bg: { i: 'bg' }, setup, elements }],
});

test('a compiled pack contains everything from its source, and a damaged pack is rejected', () => {
  const elements = [
    { clip: 'dot', name: 'back', x: 100, y: 50, scale: 2 },
    { clip: 'ten', name: 'front', x: 0, y: 0, alpha: 0.5 },
  ];
  const packed = compilePack(source({ fonSound: 'click' }, elements), around);
  const { levels, classes } = unpack(packed);
  // The source lists elements from back to front and the pack stores them the other way round, so
  // "back" comes second.
  expect(levels[0]!.elements.map(({ name }) => name)).toEqual(['front', 'back']);
  // The scale of 2 doesn't shift tx and ty, because the centring is in the frames of the clip and
  // not in the element.
  expect(levels[0]!.elements[1]!.element).toMatchObject({ libName: 'dot', a: 2, d: 2, tx: 100, ty: 50 });
  expect(classes.dot!.frames).toEqual([['dot', 1, 0, 0, 1, -20, -10, 1]]);
  expect(unpackText(JSON.parse(packText(source(), around))).levels).toHaveLength(1);
  // A zlib stream ends with a checksum, so this flips one bit of the checksum and leaves the
  // compressed data as it was. It changes `packed` itself, so it has to come after the checks of
  // the valid pack.
  packed[packed.length - 1]! ^= 1;
  expect(() => unpack(packed)).toThrow('damaged');
});

/**
 * The parameter is a plain `object`, so that rows can contain setups which the type `LevelSetup`
 * would reject.
 */
const wrong = (setup: object, elements: ElementSource[] = []) => [setup, elements] as const;
const tool = { clip: 'dot', name: 'tool1', x: 0, y: 0 };
// Each row has a title, the setup with its elements, and a piece of the expected message.
// `toThrow` only looks for this piece, so a row still passes if its setup causes further faults:
// the tool without a target element is one fault among the lines of the error.
test.each([
  ['an unknown key', wrong({ autoAlign: true }), 'unknown key autoAlign'],
  ['a value of the wrong kind', wrong({ autoAlignTools: 'yes' }), 'autoAlignTools is no flag'],
  ['a tool without a record', wrong({}, [tool]), '"tool1" has no record'],
  ['a tool that lacks its target', wrong({ tools: { tool1: { action: 'ANIMATION', target: 'x' } } }, [tool]), '"x"'],
  ['an unknown kind of tool', wrong({ tools: { tool1: { action: 'DANCE' } } }, [tool]), 'none of CHANGE_FRAME'],
  ['a script for a missing element', wrong({ initAction: ['now.x.hide()'] }), 'no element "x"'],
  ['a missing sequence', wrong({ initAction: ['now.delay.delay(1).onEnd(next)'] }), 'no sequence "next"'],
  ['a sequence that nothing starts', wrong({ initAction: ['late.delay.delay(1)'] }), 'nothing leads to "late"'],
  ['a line that can’t be read', wrong({ initAction: ['now.delay'] }), 'can\'t read "now.delay"'],
  ['a function that the game doesn’t have', wrong({ initAction: ['now.config.call(eval)'] }), 'no function "eval"'],
  ['a level that doesn’t exist', wrong({ completeAction: ['now.config.gotolevel(7)'] }), 'no level 7'],
  ['a missing sound', wrong({ fonSound: 'hum' }), 'no sound "hum"'],
  ['a missing clip', wrong({}, [{ clip: 'none', x: 0, y: 0 }]), 'no clip "none"'],
  [
    'a missing animation',
    wrong({ initAction: ['now.tool9.gotoAndPlay(fly)'] }, [{ ...tool, name: 'x', clip: 'ten' }]),
    'tool9',
  ],
  ['a cheating game without its settings', wrong({ cheatingMode: true }), 'cheatingMode needs cheatingModeData'],
  ['a spinner without its middle part', wrong({ isSpinnMode: true }), '"spinner" in folder SpinnerParts'],
])('the compiler reports %s', (_, [setup, elements], fault) => {
  // The cast brings the wrong setup past the type check, so that the compiler itself has to find
  // the fault.
  expect(() => compilePack(source(setup as LevelSetup, elements), around)).toThrow(fault);
});
