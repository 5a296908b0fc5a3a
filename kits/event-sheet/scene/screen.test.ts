/*
 * Checks the behaviour of a `GameScreen` with its layers, objects, waits, touches and keys,
 * together with the behaviours and controls that act on them. Most tests get a fresh screen from
 * `stage`, set something up, let game time pass with `run`, and compare the state or a list of
 * what was heard. Time passes only in steps of 1/60 second, so nothing depends on the real clock.
 * Where events are collected in a list, their order is part of the expectation.
 */
import { expect, test } from 'vitest';
import { comesDown, screenOpened } from '../../../platform/pointers.ts';
import { Animation } from '../behaviours/animation.ts';
import { Bullet } from '../behaviours/bullet.ts';
import { fade } from '../behaviours/fade.ts';
import { Flash, Pin, Rotate } from '../behaviours/simple.ts';
import { Sine } from '../behaviours/sine.ts';
import { Anchor, Cover, Drag, ScrollTo } from '../behaviours/window.ts';
import { asButton } from '../controls/button.ts';
import { curtain } from '../controls/curtain.ts';
import { Panel } from '../controls/panel.ts';
import { firstTouch } from '../flow/first-touch.ts';
import { Functions } from '../flow/functions.ts';
import { linesOf } from './font-text.ts';
import { framesOf } from './frames.ts';
import { played } from './played.fixture.ts';
import { GameScreen } from './screen.ts';
import { Thing } from './thing.ts';

/**
 * The thing's origin is its centre, so it covers x 40 to 60 and y 95 to 105, and a tap at 50, 100
 * hits it. The functions from `played` hold on to the screen themselves, so tests can take them
 * out of the result and call them alone.
 */
function stage() {
  const screen = new GameScreen('test', 100, 200);
  const layer = screen.layer('all');
  const thing = layer.add(new Thing('thing', 50, 100, { width: 20, height: 10 }));
  return { screen, layer, thing, ...played(screen) };
}

test('waits use game time and never end in the same step, and a signal calls each waiting function once', () => {
  const { screen, run } = stage();
  const heard: string[] = [];
  screen.rule(() => {
    if (screen.once.now('start')) {
      screen.wait(0, () => heard.push('next step'));
      screen.wait(0.5, () => heard.push('half'));
      screen.waitFor('go', () => heard.push('go'));
      heard.push('rule');
    }
  });
  // Exactly one step: the rule runs and starts the waits, but even the wait of 0 seconds must not
  // end yet.
  run(1 / 60);
  expect(heard).toEqual(['rule']);
  // At scale 0 the 60 steps bring no game time, so the wait of 0 seconds stays open too. Signals
  // need no time: the first one calls the function, the second finds nobody waiting.
  screen.timeScale = 0;
  run(1);
  screen.signal('go');
  screen.signal('go');
  expect(heard).toEqual(['rule', 'go']);
  screen.timeScale = 2;
  // 18 steps at double speed are 0.6 seconds of game time, enough for the wait of 0.5.
  run(0.3);
  expect(heard).toEqual(['rule', 'go', 'next step', 'half']);
});

test('an object with its own time scale can move while the screen is paused, and stop while the screen runs', () => {
  const { screen, thing, run } = stage();
  thing.x = 0;
  thing.does(new Bullet(thing, { speed: 60, angle: 0 }));
  // Measures how far the bullet flies in one second. It compares with the position before the run,
  // because the thing is never put back between the calls. Without `own`, the thing follows the
  // screen's time again.
  const went = (whole: number, own?: number) => {
    const from = thing.x;
    screen.timeScale = whole;
    thing.timeScale = own;
    run(1);
    return Math.round(thing.x - from);
  };
  expect([went(1), went(0), went(0, 1), went(1, 0), went(2)]).toEqual([60, 0, 60, 0, 120]);
});

test('`once.now` reports a condition once, and again after it was false or its group of rules was off', () => {
  const { screen, run } = stage();
  const group = { active: true };
  let holds = true;
  let fired = 0;
  screen.rule(() => {
    if (screen.once.now('it', holds)) fired++;
  }, group);
  run(0.1);
  expect(fired).toBe(1);
  // While the group is off, its rule doesn't ask `once.now`, although `holds` stays true. That gap
  // alone makes the condition count as new.
  group.active = false;
  run(0.1);
  group.active = true;
  run(0.1);
  expect(fired).toBe(2);
  holds = false;
  run(0.1);
  holds = true;
  run(0.1);
  expect(fired).toBe(3);
});

// A function without a result and a name that doesn't exist both give 0, so a caller can go on
// calculating with the answer.
test('functions are found in upper and lower case, and return 0 if they have no result', () => {
  const functions = new Functions({ addUp: (a: number, b: number) => a + b, quiet: () => undefined });
  expect([functions.call('ADDUP', 2, 3), functions.call('quiet'), functions.call('missing')]).toEqual([5, 0, 0]);
});

test('behaviours pin, rotate, resize, flash and fade an object', () => {
  const { screen, layer, thing, run } = stage();
  const pinned = layer.add(new Thing('pinned', 60, 100));
  pinned.does(new Pin(pinned, thing));
  const shadow = layer.add(new Thing('shadow', 60, 100));
  // With `false`, the shadow follows the position but doesn't turn around the thing: it stays 10
  // to the right at y 100, while `pinned` swings along.
  shadow.does(new Pin(shadow, thing, false));
  thing.does(new Rotate(thing, 90));
  const wave = thing.does(new Sine(thing, 'size', { period: 2, magnitude: 10 }));
  const flash = thing.does(new Flash(thing));
  fade(screen, thing, 1, { wait: 0.5, remove: true });
  flash.start(0.2);
  thing.x += 5;
  run(1 / 60);
  expect([shadow.x, thing.visible]).toEqual([65, false]);
  // Together with the first step this makes 0.5 seconds: a turn of 45 degrees, and a quarter of
  // the wave's period, where it peaks at 20 + 10 = 30. The height grows in proportion, from 10 to
  // 15.
  run(0.5 - 1 / 60);
  expect([thing.angle, thing.width, thing.height].map(Math.round)).toEqual([45, 30, 15]);
  expect(thing.visible).toBe(true);
  // The distance of 10, turned by 45 degrees, is about 7.07 each way. From the thing at 55, 100
  // that gives 62, 107.
  expect([pinned.x, pinned.y, pinned.angle, shadow.y].map(Math.round)).toEqual([62, 107, 45, 100]);
  wave.rest();
  expect(thing.width).toBeCloseTo(20);
  // The fade waited for 0.5 seconds, so now half of its one second is over. The next run goes just
  // past its end, where `remove` takes the thing off the layer.
  run(0.5);
  expect(thing.opacity).toBeCloseTo(50);
  run(0.51);
  expect(layer.things).toEqual([pinned, shadow]);
});

test('an animation stops on its last frame, continues if played again, or starts again from a given frame', () => {
  const { thing, run } = stage();
  const animation = thing.does(new Animation(thing));
  let done = 0;
  animation.play('kick', { frames: 3, speed: 10, done: () => done++ });
  // 15 steps at 10 frames a second reach frame 2.5, the last frame but not yet its end, so `done`
  // must still be 0.
  run(0.25);
  expect([thing.animation, Math.floor(thing.frame), done]).toEqual(['kick', 2, 0]);
  run(1);
  expect([thing.frame, done]).toEqual([2, 1]);
  animation.play('run', { frames: 3, speed: 10, loop: true });
  // 4.5 frames of a loop of 3 end at 1.5. Playing the same animation again must not disturb that,
  // unless `from` is given.
  run(0.45);
  animation.play('run', { frames: 3, speed: 10, loop: true });
  expect(Math.floor(thing.frame)).toBe(1);
  animation.play('run', { frames: 3, speed: 10, loop: true, from: 0 });
  expect(thing.frame).toBe(0);
});

test('objects keep their distance to the window’s edges or fill it, and the view follows an object and shakes', () => {
  const { screen, layer, thing, run } = stage();
  const corner = layer.add(new Thing('corner', 90, 10));
  corner.does(new Anchor(screen, corner, ['right', 'top']));
  const band = layer.add(new Thing('band', 50, 150, { width: 100, height: 10 }));
  band.does(new Anchor(screen, band, ['left', 'right', 'bottom']));
  const wall = layer.add(new Thing('wall', 50, 100, { width: 120, height: 240 }));
  wall.does(new Cover(screen, wall));
  const camera = thing.does(new ScrollTo(screen, thing, () => 1));
  // The window now shows more than the 100 by 200 screen: x from -30 to 130, y from -5 to 205. The
  // corner stays 10 from the right and top edges, at 120, 5. The band stays 50 above the bottom
  // edge and stretches to 160.
  screen.seen = { x: -30, y: -5, w: 160, h: 210 };
  camera.shake(20, 1);
  run(0.5);
  expect([corner.x, corner.y]).toEqual([120, 5]);
  expect([band.x, band.width, band.y, band.height]).toEqual([50, 160, 155, 10]);
  // The wall keeps its shape: a width of 160 needs a factor of 4/3, which makes the height 320,
  // more than the 210 needed.
  expect([wall.width, wall.height]).toEqual([160, 320]);
  // Half of the shake's time is over, so half of its strength of 20 is left. The fixed random
  // function makes the deflection predictable.
  expect(screen.view.x - thing.x).toBeCloseTo(10);
  run(0.6);
  expect(screen.view.x).toBe(thing.x);
});

test('an object reports touches, taps and drags, but not while its layer is hidden', () => {
  const { screen, layer, thing, run } = stage();
  const heard: string[] = [];
  screen.touches.onStart(thing, () => heard.push('start'));
  screen.touches.onTap(thing, () => heard.push('tap'));
  screen.touches.onTap(undefined, () => heard.push('anywhere'));
  const drag = thing.does(new Drag(screen, thing));
  const touch = (id: number, x: number, y: number) => ({ id, x, y });
  // The finger lies 2 to the right of the centre and 1 below it. The drag keeps that distance, so
  // moving to 12, 31 puts the thing at 10, 30.
  screen.touches.press(touch(1, 52, 101));
  screen.touches.move(touch(1, 12, 31));
  run(1 / 60);
  expect([thing.x, thing.y, drag.held]).toEqual([10, 30, true]);
  screen.touches.release(touch(1, 12, 31), false);
  run(1 / 60);
  expect([heard, drag.held]).toEqual([['start'], false]);
  layer.visible = false;
  screen.touches.press(touch(2, 10, 30));
  screen.touches.release(touch(2, 11, 30), false);
  layer.visible = true;
  screen.touches.press(touch(3, 10, 30));
  screen.touches.release(touch(3, 10, 30), true);
  screen.touches.press(touch(4, 10, 30));
  screen.touches.release(touch(4, 10, 34), false);
  // The drag gives only a start, as it went too far for a tap. The touch on the hidden layer is
  // heard only as `anywhere`, the cancelled one only as a start. The last one moves by 4 pixels
  // and still counts as a tap.
  expect(heard).toEqual(['start', 'anywhere', 'start', 'start', 'tap', 'anywhere']);
});

test('lifting a finger on an object counts wherever it came down, unless it is cancelled or from an old screen', () => {
  const { screen, thing } = stage();
  const ended: string[] = [];
  // `from` is where the finger came down, here 5, 5, outside the thing.
  screen.touches.onEnd(thing, ({ from }) => ended.push(`from ${from.x}`));
  screen.touches.press({ id: 1, x: 5, y: 5 });
  screen.touches.release({ id: 1, x: 50, y: 100 }, false);
  screen.touches.press({ id: 2, x: 50, y: 100 });
  screen.touches.release({ id: 2, x: 50, y: 100 }, true);
  screen.touches.press({ id: 3, x: 50, y: 100 });
  screenOpened();
  screen.touches.release({ id: 3, x: 50, y: 100 }, false);
  expect(ended).toEqual(['from 5']);
});

test('taps that began on the last screen and continue press no button, but the game receives them', () => {
  const { screen, thing, tap } = stage();
  const heard: string[] = [];
  asButton(screen, thing, () => heard.push('pressed'));
  screen.touches.onStart(undefined, () => heard.push('play'));
  const { row } = comesDown({ id: 1, x: 50, y: 100 });
  screenOpened();
  // Passing on `row` makes this touch a continuation of the tapping that began before the screen
  // opened. The taps of `tap` carry no row, so the later one presses the button.
  const again = comesDown({ id: 1, x: 50, y: 100 }, row);
  screen.touches.press(again);
  screen.touches.release(again, false);
  expect(heard).toEqual(['play']);
  tap(50, 100);
  expect(heard).toEqual(['play', 'play', 'pressed']);
});

test('touches find the objects of a layer that is enlarged, moved and scrolled', () => {
  const { screen, layer, thing } = stage();
  Object.assign(layer, { zoom: 2, x: 10, y: -30 });
  Object.assign(screen.view, { x: 55, y: 90 });
  const at = screen.inWindow(thing, layer);
  // Zoom works about the middle of the screen, 50, 100: x is (50 - 55) * 2 + 50 + 10 = 50, and y
  // is (100 - 90) * 2 + 100 - 30 = 90. The thing appears 40 wide, so 19 beside its centre is on it
  // and 21 is not.
  expect(at).toEqual({ x: 50, y: 90 });
  expect(screen.touches.isOn({ x: at.x + 19, y: at.y - 9 }, thing)).toBe(true);
  expect(screen.touches.isOn({ x: at.x + 21, y: at.y }, thing)).toBe(false);
});

test('a panel slides in while the game is paused, and objects below it react only after it has closed', () => {
  const { screen, layer, thing, run, tap } = stage();
  const heard: string[] = [];
  asButton(screen, thing, () => heard.push('play'));
  thing.does(new Bullet(thing, { speed: 60, angle: 0 }));
  const panel = new Panel(screen, 'pause');
  const frame = panel.layer.picture('frame', 50, 100, 60, 60);
  asButton(screen, panel.layer.picture('on', 50, 100, 20, 20), () => heard.push('on'));
  panel.closesBeside(frame);
  tap(50, 100);
  const thumb = { id: 2, x: 50, y: 190 };
  // This finger comes down before the panel opens and lifts beside the frame afterwards. It must
  // not close the panel.
  screen.touches.press(thumb);
  panel.open();
  expect(panel.layer.y).toBe(-200);
  tap(50, 100);
  run(0.5);
  screen.touches.release(thumb, false);
  expect([panel.layer.y, thing.x, panel.isOpen]).toEqual([0, 50, true]);
  tap(50, 100);
  // A tap beside the frame closes the panel. While it slides away, neither the tap nor the longer
  // press at 50, 100 may reach a button.
  tap(50, 190);
  tap(50, 100);
  screen.touches.press({ id: 2, x: 50, y: 100 });
  run(0.27);
  screen.touches.release({ id: 2, x: 50, y: 100 }, false);
  run(0.23);
  expect(thing.x).toBeGreaterThan(50);
  // The bullet flies again since the pause ended, so the tap has to aim at the thing's present
  // position.
  tap(thing.x, 100);
  expect(heard).toEqual(['play', 'on', 'play']);
  // An object belongs to one layer at a time: adding the frame here takes it out of the panel,
  // which keeps only its button.
  layer.add(frame);
  expect([panel.layer.things.length, layer.things]).toEqual([1, [thing, frame]]);
});

test('rules can change the order in which objects are drawn', () => {
  const { layer, thing } = stage();
  const [a, b] = ['a', 'b'].map((name, i) => layer.picture(name, 0, 300 - 100 * i, 1, 1));
  const names = () => layer.things.map(({ name }) => name).join(' ');
  layer.above(thing, a!);
  expect(names()).toBe('a thing b');
  layer.below(b!, a!);
  expect(names()).toBe('b a thing');
  // The y values are 100 for the thing, 200 for b and 300 for a, and the largest is drawn last, on
  // top.
  layer.sort(({ y }) => y);
  expect(names()).toBe('thing b a');
});

test('an object takes the size, origin and outline of its frame, and keeps its scale', () => {
  const table = {
    'man/run/00': [0, 0, 8, 10, 1, 0, 20, 40],
    'man/run/01': [8, 0, 30, 40],
    'man/lie/00': [0, 0, 60, 10],
  };
  // The seventh and eighth numbers, if present, replace the third and fourth as the size. At half
  // a unit a pixel, the frames of `run` measure 10 by 20 and 15 by 20, and the one of `lie` 30 by
  // 5.
  const frames = framesOf(table, 'man', 0.5);
  const man = new Thing('man', 0, 0, { frames, animation: 'run', originY: 1 });
  const size = () => [man.width, man.height];
  expect(size()).toEqual([10, 20]);
  man.scaleTo(2);
  // A fraction of a frame shows the frame already begun, here the second: 15 by 20, doubled by the
  // scale.
  man.frame = 1.5;
  expect(size()).toEqual([30, 40]);
  man.animation = 'lie';
  expect([...size(), man.originY]).toEqual([60, 10, 1]);
  man.scaleTo(1);
  expect(size()).toEqual([30, 5]);
});

test('a named point of a frame moves with the object when it turns, grows or is mirrored', () => {
  const frames = { '': [{ width: 100, height: 50, points: { hand: [90, 25] } }] } as const;
  const man = new Thing('man', 200, 100, { frames });
  const hand = () => Object.values(man.point('hand')).map(Math.round);
  expect(hand()).toEqual([240, 100]);
  man.scaleTo(2);
  man.mirrored = true;
  // The hand is 40 to the right of the centre. Doubled and mirrored it is 80 to the left, and a
  // quarter turn clockwise then brings it 80 above. An unknown point falls back to the object's
  // position.
  expect(hand()).toEqual([120, 100]);
  man.angle = 90;
  expect(hand()).toEqual([200, 20]);
  expect(man.point('tail')).toEqual({ x: 200, y: 100 });
});

test('two objects that begin to touch are reported once, and again after they have been apart', () => {
  const { thing, layer } = stage();
  const other = layer.picture('other', 55, 100, 20, 20);
  const began = firstTouch();
  // Each call also remembers its answer for the next one, so the number and order of the calls
  // matter.
  const asked = [began(thing, other), began(thing, other)];
  other.x = 200;
  asked.push(began(thing, other));
  other.x = 50;
  expect([...asked, began(thing, other)]).toEqual([true, false, false, true]);
});

test('a curtain closes the screen only once, and keys are reported and stay down until they are released', () => {
  const { screen, run, key } = stage();
  const leave = curtain(screen);
  // The player can leave a paused game, too.
  screen.timeScale = 0;
  let went = 0;
  expect([leave(() => went++), leave(() => went++)]).toEqual([true, false]);
  run(0.5);
  expect(went).toBe(1);
  const pressed: string[] = [];
  screen.keys.onPress('Space', (code) => pressed.push(code));
  // The result tells whether a function reacts to the key. `KeyA` has none, but counts as down all
  // the same.
  expect([screen.keys.press('Space'), screen.keys.press('KeyA')]).toEqual([true, false]);
  expect([...screen.keys.down]).toEqual(['Space', 'KeyA']);
  key('Space');
  expect([pressed, screen.keys.down.has('Space')]).toEqual([['Space', 'Space'], false]);
});

test('touches from before the curtain has opened count as soon as it is open', () => {
  const { screen, thing, run, tap } = stage();
  const heard: string[] = [];
  asButton(screen, thing, () => heard.push('tapped'));
  curtain(screen, { answersOpen: true, opens: 0.3 });
  run(0.1);
  // The curtain needs 0.3 seconds to open, so both taps are kept until then. Only the first lies
  // on the button, which is why one is heard.
  tap(50, 100);
  tap(5, 5);
  expect(heard).toEqual([]);
  run(0.3);
  expect(heard).toEqual(['tapped']);
  tap(50, 100);
  expect(heard).toHaveLength(2);
});

test('a text wraps at line breaks, and before a word that would make the line too long', () => {
  // With the length as width, "OF THE" measures 6 and fits into 7, while "TOTAL SCORE" measures 11
  // and is split.
  const lines = linesOf('TOTAL SCORE\nOF THE CUP', 7, (part) => part.length);
  expect(lines).toEqual(['TOTAL', 'SCORE', 'OF THE', 'CUP']);
});
