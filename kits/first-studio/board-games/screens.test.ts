// @vitest-environment happy-dom
import { Rectangle, type Sprite, Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { LocalSaves } from '../app/local-saves.ts';
import { Menu } from '../menus/menu.ts';
import { boardBed } from './board-bed.fixture.ts';
import { boardSize } from './board-size.ts';
import { readSlot, saveToSlot } from './dated-saves.ts';
import { FullScreen } from './full-screen.ts';
import { InformWindow } from './inform-window.ts';
import { NumFontFromBatch } from './num-font-from-batch.ts';
import { Plate } from './plate.ts';

// A wide window gets a height of 650 units: 1280 × 720 gives 1280 × 650 / 720 ≈ 1156 across. At
// 1024 × 768 that would be only 867, less than 890, so the width is 890 and the height 668. The
// tall window of 720 × 1280 keeps 640 although 806 is asked for.
test.each([
  [1280, 720, 806, 1156, 650],
  [720, 1280, 806, 640, 1138],
  [768, 1024, 806, 806, 1075],
  [800, 800, 806, 806, 806],
  [500, 700, 890, 890, 1246],
  [1024, 768, 890, 890, 668],
  [1370, 1000, 890, 891, 650],
])(
  'in a window of %i × %i pixels, a game that needs a width of %i units has a screen of %i × %i units',
  (width, height, least, sWidth, sHeight) => {
    expect(boardSize(width, height, least)).toMatchObject({ sWidth, sHeight });
  },
);

class TestMenu extends Menu {
  readonly heard: string[] = [];
  constructor(batch: ConstructorParameters<typeof Menu>[0], where: number) {
    super(batch);
    for (const name of ['first', 'second']) {
      // Both buttons lie at the same place, so a tap there shows which of them is asked first.
      this.getBimap('button', () => this.heard.push(name)).position.set(where);
    }
  }
  stop(): void {
    this.fire();
  }
}

function open() {
  const bed = boardBed({ button: [100, 50], plashka_A: [400, 300], yes: [60, 60], no: [60, 60], dig_1: [22, 28] });
  bed.main.start(() => {});
  return bed;
}

test('a tap presses the newest button of the topmost menu, and a menu that has called fire() ignores taps', () => {
  const bed = open();
  const below = bed.main.addChild(new TestMenu(bed.main.batch, 10));
  const above = bed.main.addChild(new TestMenu(bed.main.batch, 40));
  // Here the buttons of both menus overlap. The next tap, at 20, lies outside the upper menu,
  // whose buttons begin at 40.
  bed.tap(70, 45);
  bed.tap(20, 20);
  expect([below.heard, above.heard]).toEqual([['second'], ['second']]);
  // With the newest button hidden, the tap goes to 'first' behind it.
  above.children[1]!.alpha = 0;
  bed.tap(70, 62);
  expect(above.heard).toEqual(['second', 'first']);
  above.stop();
  bed.tap(70, 62);
  expect([below.heard.length, above.heard.length]).toEqual([1, 2]);
  const [first] = below.children;
  expect([first!.x, first!.scale.x]).toEqual([10, 1]);
});

test('a tap on a screen that slides in counts only if the screen has nearly arrived', async () => {
  const bed = open();
  const { main } = bed;
  const heard: string[] = [];
  class Sliding extends FullScreen {
    constructor() {
      super();
      // The button fills the screen, so the moment of the tap decides whether it counts, not a
      // narrow target.
      this.getBimap('button', () => heard.push('pressed')).setSize(main.sWidth, main.sHeight);
      this.slideIn();
    }
    leave(): void {
      this.slideOut();
    }
  }
  let before = main.addChild(new Sliding());
  for (const [wait, expected] of [
    [0.1, 0],
    [0.22, 1],
    // The previous screen disappears while the finger is down.
    [0.28, 2],
  ] as const) {
    await bed.run(0.5);
    const screen = main.addChild(new Sliding());
    before.leave();
    before = screen;
    await bed.run(wait);
    bed.tap(400, 600);
    await bed.run(0.3);
    // The count runs over all rounds: the tap after 0.1 seconds adds nothing, and those after 0.22
    // and 0.28 seconds add one each.
    expect(heard).toHaveLength(expected);
  }
});

test('a menu stays in the middle when the size of the screen changes', () => {
  const bed = open();
  const menu = bed.main.addChild(new TestMenu(bed.main.batch, 0));
  let called = 0;
  menu.moveThisOnResize = true;
  menu.moveByResizeCallBack = () => called++;
  bed.resize(720, 1280);
  // The menu moves by half the change in size: (640 − 1156) / 2 = −258 across and (1138 − 650) / 2
  // = 244 down. Going back must end at exactly 0, without drift.
  expect([menu.x, menu.y, called]).toEqual([(640 - 1156) / 2, (1138 - 650) / 2, 1]);
  bed.resize(1280, 720);
  expect([menu.x, menu.y, called]).toEqual([0, 0, 2]);
});

test('a question blocks the board and takes one answer, and only the first window darkens the screen', async () => {
  const bed = open();
  const { main } = bed;
  const below = main.addChild(new TestMenu(main.batch, 0));
  const answers: boolean[] = [];
  const first = main.addChild(new InformWindow('', true, (answer) => answers.push(answer), ['button']));
  const second = main.addChild(new InformWindow('', false, null, []));
  expect(main.overlayMaker).toBe(first);
  await bed.run(0.5);
  // A button of `below` lies here, so a tap that got past the windows would be recorded in
  // `heard`.
  bed.tap(20, 20);
  second.yesClick();
  // The first window is still open, so closing the second must not end the block.
  expect(InformWindow.isActive).toBe(true);
  await bed.run(0.5);
  bed.tapImage('no');
  // The question has already been answered with no, and a late yes must not be added to `answers`.
  first.yesClick();
  expect([answers, InformWindow.isActive, main.overlayMaker]).toEqual([[false], false, null]);
  await bed.run(0.5);
  expect([below.heard, main.openMenus]).toEqual([[], [below]]);
});

test('a timed notice closes itself', async () => {
  const bed = open();
  bed.main.addChild(new InformWindow('', false, null, [], 0.5, true));
  await bed.run(1.9);
  expect(InformWindow.isActive).toBe(true);
  await bed.run(0.2);
  expect(InformWindow.isActive).toBe(false);
});

test('a plate becomes visible when its picture is loaded', () => {
  const picture = new Texture({ source: Texture.EMPTY.source, frame: new Rectangle(0, 0, 90, 90) });
  const plate = new Plate(picture, 30).resize(300, 200);
  // A new source stands for the end of loading. The sprites must take it over without another call
  // to `resize`.
  picture.source = Texture.WHITE.source;
  expect((plate.children as Sprite[]).every(({ texture }) => texture.source === picture.source)).toBe(true);
  expect([plate.width, plate.height]).toEqual([300, 200]);
});

test('a row of digits is centred in its width', () => {
  const { main } = open();
  const digits = new NumFontFromBatch(main.batch, 'dig_').centerIn(100);
  digits.text = '11';
  const [first, second] = digits.children;
  // The left margin is `first.x` and the right edge of the second digit is `second.x` + 22, so a
  // sum of 100 means equal margins.
  expect(first!.x + (second!.x + 22)).toBe(100);
  digits.text = '';
  expect(digits.children).toHaveLength(0);
});

test('if the store has no room for a new save, the slot keeps its old game', () => {
  const store = memoryStore();
  const open = (most: number) =>
    new LocalSaves({ ...store, write: (key, text) => text.length < most && store.write(key, text) }, 'chess', 'page');
  saveToSlot(open(1000), 0, 'yesterday', new Date(2026, 2, 5));
  // This game alone has 5 × 20 = 100 characters, and `write` refuses a text unless it is shorter
  // than 100.
  saveToSlot(open(100), 0, 'today'.repeat(20), new Date(2026, 2, 6));
  expect(readSlot(open(0), 0)).toBe('yesterday');
});
