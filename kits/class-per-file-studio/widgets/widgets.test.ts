// @vitest-environment happy-dom
import { Container } from 'pixi.js';
import { expect, test } from 'vitest';
import { comesDown } from '../../../platform/pointers.ts';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { getSprite, globals } from '../globals.ts';
import { listen, StagePointers, unlisten } from '../input/StagePointers.ts';
import { Layer } from '../Layer.ts';
import { ON_MOUSE_DOWN, ON_MOUSE_UP } from '../settings.ts';
import { openTestPage, rectangle } from '../test-page.fixture.ts';
import { TVWText } from '../texts/TVWText.ts';
import { CGfxButton } from './CGfxButton.ts';
import { CToggle } from './CToggle.ts';
import { createAudioToggle } from './switches.ts';

test('a press reaches the topmost object that listens, even a transparent one, and the touch stays with it', () => {
  const { stage, pointers } = openTestPage(handFrames());
  const log: string[] = [];
  const add = (name: string, x: number, parent: Container = stage) => {
    const object = parent.addChild(rectangle(x, 0, 100, 100));
    listen(object, {
      press: () => log.push(`${name} down`),
      move: () => log.push(`${name} move`),
      release: (_, cancelled) => log.push(`${name} ${cancelled ? 'lost' : 'up'}`),
    });
    return object;
  };
  const left = add('left', 0);
  add('right', 50).alpha = 0;
  // This one lies above `left` at x = 10, so it would take the first press if invisible objects
  // counted.
  add('hidden', 0).visible = false;
  // An object without a listener doesn't block presses.
  stage.addChild(rectangle(0, 0, 500, 500));
  const group = stage.addChild(new Container());
  group.position.set(300, 0);
  group.scale.set(2);
  // The scale doubles this to 40 by 40 pixels from x = 300, so the press at (335, 35) hits it at
  // (17.5, 17.5) in the group's own coordinates.
  group.addChild(rectangle(0, 0, 20, 20));
  listen(group, { press: () => log.push('group down') });

  pointers.press({ id: 1, x: 10, y: 10 });
  // At x = 70 both rectangles overlap. The right one was added later, so it gets the press
  // although its alpha is 0.
  pointers.press({ id: 2, x: 70, y: 10 });
  pointers.move({ id: 1, x: 600, y: 600 });
  // Finger 2 is lifted above `left`, but `right` gets the release because the touch began there.
  pointers.release({ id: 2, x: 10, y: 10 }, false);
  pointers.release({ id: 1, x: 600, y: 600 }, true);
  pointers.press({ id: 3, x: 335, y: 35 });
  // `splice(0)` also empties the log, so the next check sees only new entries.
  expect(log.splice(0)).toEqual(['left down', 'right down', 'left move', 'right up', 'left lost', 'group down']);

  // A destroyed object gets no more events.
  pointers.press({ id: 1, x: 10, y: 10 });
  // Finger 1 is still down here, so its move and release have a destroyed target and must not be
  // logged.
  left.destroy();
  pointers.move({ id: 1, x: 20, y: 10 });
  pointers.release({ id: 1, x: 20, y: 10 }, false);
  expect(log).toEqual(['left down']);
});

test('taps that began on the last screen don’t press a button, but a new tap does', () => {
  const { pointers, tap } = openTestPage(handFrames());
  let pressed = 0;
  new CGfxButton(50, 50, getSprite('any')).addEventListener(ON_MOUSE_UP, () => pressed++);
  const { row } = comesDown({ id: 1, x: 50, y: 50 });
  const panel = new Layer();
  panel.addShade(0.5);
  panel.remove();
  // This touch takes over the row of the first one, which came down before the panel was removed.
  // It therefore belongs to the old taps, and the count stays 0.
  const again = comesDown({ id: 1, x: 50, y: 50 }, row);
  pointers.press(again);
  pointers.release(again, false);
  expect(pressed).toBe(0);
  tap(50, 50);
  expect(pressed).toBe(1);

  // A new tap also counts while a panel that lets presses through fades away.
  const fading = new Layer();
  // Without its listener, the shade lets the press through to the button below.
  unlisten(fading.addShade(0));
  const other = comesDown({ id: 1, x: 50, y: 50 });
  pointers.press(other);
  // The panel goes away between press and release, and the release must still raise the count from
  // 1 to 2.
  fading.remove();
  pointers.release(other, false);
  expect(pressed).toBe(2);
});

test('a button calls only its newest listener for press and for release, until it is disabled', () => {
  const { tap, pointers } = openTestPage(handFrames());
  const log: string[] = [];
  const button = new CGfxButton(50, 50, getSprite('any'));
  button.addEventListener(ON_MOUSE_UP, () => log.push('replaced'));
  // A widget keeps one slot for each event, so this listener replaces the one above.
  button.addEventListener(
    ON_MOUSE_UP,
    function (this: { name: string }) {
      // `this` is the owner given as the third argument. An arrow function would ignore it.
      log.push(this.name);
    },
    { name: 'up' },
  );
  // This tap is 40 pixels from the centre in both directions but still on the picture, and gives
  // the first "up" below.
  tap(90, 90);
  // A second finger doesn't count as a second press.
  for (const id of [1, 2]) pointers.press({ id, x: 50, y: 50 });
  // Finger 2 is lifted first and ignored, because the widget remembers finger 1. Both fingers
  // together add just one "up".
  for (const id of [2, 1]) pointers.release({ id, x: 50, y: 50 }, false);
  expect(log.splice(0)).toEqual(['up', 'up']);

  // A lost touch doesn't press a plain button …
  pointers.press({ id: 1, x: 50, y: 50 });
  // With no listener for ON_MOUSE_DOWN, a cancelled release returns before the listener is told.
  pointers.release({ id: 1, x: 50, y: 50 }, true);
  expect(log).toEqual([]);

  // … but it releases a button that is held down.
  button.addEventListenerWithParams(ON_MOUSE_DOWN, (value) => log.push(`down ${value}`), null, 7);
  pointers.press({ id: 1, x: 50, y: 50 });
  pointers.release({ id: 1, x: 50, y: 50 }, true);
  expect(log.splice(0)).toEqual(['down 7', 'up']);

  button.disable();
  tap(50, 50);
  button.setClickable(true);
  pointers.press({ id: 1, x: 50, y: 50 });
  // The button is hidden while the finger is down. The release then ends without an "up", which
  // leaves only "down 7" from the press.
  button.setVisible(false);
  pointers.release({ id: 1, x: 50, y: 50 }, false);
  expect(log.splice(0)).toEqual(['down 7']);
  tap(50, 50);
  button.setVisible(true);
  // The button is made visible first, so that the last tap fails because of `unload` and not
  // because the button is hidden.
  button.unload();
  tap(50, 50);
  expect(log).toEqual([]);
});

test('the mouse pointer is a hand only above a button that accepts presses', () => {
  const { stage } = openTestPage(handFrames());
  const button = new CGfxButton(50, 50, getSprite('any'));
  const cursors: string[] = [];
  const pointers = new StagePointers(stage, (cursor) => cursors.push(cursor));
  for (const clickable of [true, false]) {
    button.setClickable(clickable);
    // The pointer stays at the same place. The cursor changes because `hand` is a getter that
    // reads the clickable state anew.
    pointers.hover({ id: 1, x: 50, y: 50 });
  }
  expect(cursors).toEqual(['pointer', 'default']);
});

test('a button that is pressed again at once stays down until the finger is lifted', () => {
  const { tap, pointers, play } = openTestPage(handFrames());
  const image = new CGfxButton(50, 50, getSprite('any')).getButtonImage();
  // The release starts an animation of 0.12 seconds back to full size. The next press has to stop
  // it, or the button would be at scale 1 after the second that is played below.
  tap(50, 50);
  pointers.press({ id: 1, x: 50, y: 50 });
  play(1);
  expect(image.scale.x).toBeLessThan(1);
  pointers.release({ id: 1, x: 50, y: 50 }, false);
  play(1);
  expect(image.scale.x).toBe(1);
});

test('a toggle changes with each release, and doesn’t call its listener when a script sets it', () => {
  const { tap } = openTestPage(handFrames());
  let told = 0;
  const toggle = new CToggle(50, 50, getSprite('audio_icon'), false);
  toggle.addEventListener(ON_MOUSE_UP, () => told++);
  // The x of the texture's frame tells which half of the image is shown: 0 is the left half, on,
  // and 100 the right half, off.
  const shown = () => toggle.getButtonImage().texture.frame.x;
  expect(shown()).toBe(100);
  tap(50, 50);
  expect([shown(), told]).toEqual([0, 1]);
  toggle.setActive(false);
  expect([shown(), told]).toEqual([100, 1]);
});

test('the sound switch shows changes by the player and by the page', () => {
  const { stage, tap, play } = openTestPage(handFrames());
  const toggle = createAudioToggle(stage)!;
  toggle.setPosition(50, 50);
  const shown = () => [globals.s_bAudioActive, toggle.getButtonImage().texture.frame.x];
  // This stands for a script of the page. The switch compares itself with the setting once a
  // frame, so a moment must be played before the picture follows.
  globals.s_bAudioActive = false;
  play(0.1);
  expect(shown()).toEqual([false, 100]);
  // The release flips the switch and then calls `toggleAudio`, which flips the setting from false
  // to true.
  tap(50, 50);
  play(0.1);
  expect(shown()).toEqual([true, 0]);
});

test('a text box makes its text small enough to fit', () => {
  const { stage } = openTestPage(handFrames());
  const words = 'a long message that has to go on for several lines before it ends, and then some more';
  const write = (text: string, multiLine: boolean) => {
    // biome-ignore format: one line for the box, one for its text
    const box = new TVWText(stage, 100, 100, 300, 120, 80, 'center', '#fff', 'sans-serif', 1, 10, 10,
      '', true, true, multiLine, false);
    box.refreshText(text);
    // The newest text is the last child, because a box without a visible frame adds nothing else.
    return stage.children.at(-1)!.getBounds();
  };
  for (const bounds of [write(words, true), write('one single line of text', false)]) {
    // The margins of 10 leave 280 of the 300 pixels in width and 100 of the 120 in height.
    expect(bounds.width).toBeLessThanOrEqual(280);
    expect(bounds.height).toBeLessThanOrEqual(100);
    // The centre of the box is at 100 + 300 / 2 = 250 and 100 + 120 / 2 = 160.
    expect(bounds.x + bounds.width / 2).toBeCloseTo(250, 0);
    expect(bounds.y + bounds.height / 2).toBeCloseTo(160, 0);
  }
  // Each box leaves one text, so the empty text from its constructor was destroyed by
  // `refreshText`.
  expect(stage.children).toHaveLength(2);
});
