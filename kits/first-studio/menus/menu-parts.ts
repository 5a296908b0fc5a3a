import { Container, Sprite, Text, type Texture } from 'pixi.js';
import { Main } from '../app/main.ts';
import type { Batching } from '../gfx/batching.ts';
import { MenuMC } from './menu-mc.ts';
import { ScrollContainer } from './scroll-container.ts';
import { ThreeStateBtn } from './three-state-btn.ts';

/** The function that a press on a button calls, with its parameters if it has any. */
type Handler = (() => void) | { callBack: (...params: never[]) => void; params: readonly unknown[] };

interface Button {
  object: Container;
  run: Handler;
}

const FONT = 'GameSans-Regular';
/** Size of a list for which no size is given. */
const ENDLESS = 5000;
/** Some fonts are too high or too low in their lines. Their texts move down by this share of the font size. */
const FONT_SHIFTS: Record<string, number> = { Aalgrs: 0.2, AgfRoman: -0.15, FrizQuBd: -0.16 };

/** The parts of a menu (pictures, buttons, texts, animations and lists), and methods that create and place them. */
export abstract class MenuParts extends Container {
  protected readonly main = Main.current;
  /** The screen size for which the menu was last laid out. */
  sWidth = this.main.sWidth;
  sHeight = this.main.sHeight;
  /** The picture that was added last. */
  protected lastBm: Container | null = null;
  protected readonly textFields: Text[] = [];
  protected readonly buttons: Button[] = [];
  protected readonly mcsArr: MenuMC[] = [];
  protected readonly scrollContainers: ScrollContainer[] = [];

  constructor(protected readonly mainBatch: Batching) {
    super();
  }

  /** Adds an empty group. */
  getSprite(parent: Container = this): Container {
    return parent.addChild(new Container());
  }

  getBitmapData(name: string, batch = this.mainBatch): Texture {
    return batch.getTexture(name);
  }

  /** Adds a picture, by its name in the sheet or as a texture. With a handler, the picture is a button. */
  getBimap(image: string | Texture, run?: Handler, parent: Container = this, batch = this.mainBatch): Sprite {
    const texture = typeof image === 'string' ? this.getBitmapData(image, batch) : image;
    const sprite = parent.addChild(new Sprite(texture));
    if (run) this.makeButton(sprite, run);
    this.lastBm = sprite;
    return sprite;
  }

  makeButton(object: Container, run: Handler): void {
    this.buttons.push({ object, run });
  }

  /** Adds a picture at a place, or in the middle of the screen. With `parent`, it is the middle of that group. */
  addButton(
    name: string,
    x = 0,
    y = 0,
    centerX = false,
    centerY = false,
    run?: Handler,
    parent?: Container,
    batch = this.mainBatch,
  ): Sprite {
    const room = parent ? { width: parent.width, height: parent.height } : this.screen;
    const button = this.getBimap(name, run, parent, batch);
    button.position.set(centerX ? (room.width - button.width) / 2 : x, centerY ? (room.height - button.height) / 2 : y);
    return button;
  }

  /**
   * Adds a picture near another one. With `relativeX`, `dx` is the distance from the other one's left edge. With
   * `relativeY`, `dy` is the distance from its lower edge. Otherwise `dx` and `dy` are x and y on the screen.
   */
  addButtonAfter(
    name: string,
    previous: Container,
    run?: Handler,
    dx = 0,
    dy = 0,
    relativeX = false,
    relativeY = false,
  ): Sprite {
    const { x, y, height } = previous;
    return this.addButton(name, relativeX ? x + dx : dx, relativeY ? y + height + dy : dy, false, false, run);
  }

  /** Adds a picture below another one, in the middle of the screen. */
  addCenterdXButtonAfter(name: string, previous: Container, run?: Handler, gap = 0): Sprite {
    return this.addButton(name, 0, previous.y + previous.height + gap, true, false, run);
  }

  /** Adds a picture below the one that was added last. */
  addAfterLastButton(name: string, run?: Handler, centerX = false, gap = 0, x = 0): Sprite {
    const { y, height } = this.lastBm ?? { y: 0, height: 0 };
    return this.addButton(name, x, y + height + gap, centerX, false, run);
  }

  /** Adds a picture that turns and grows around its middle, or around the point `pivotX`, `pivotY`. */
  addBtnWithPivot(
    name: string,
    centerX = false,
    centerY = false,
    pivotX = 0,
    pivotY = 0,
    x = 0,
    y = 0,
    run?: Handler,
    parent: Container = this,
    batch = this.mainBatch,
  ): Container {
    const group = this.getSprite(parent);
    const picture = this.getBimap(name, undefined, group, batch);
    picture.position.set(
      -(pivotX || (centerX ? picture.width / 2 : 0)),
      -(pivotY || (centerY ? picture.height / 2 : 0)),
    );
    group.position.set(x, y);
    if (run) this.makeButton(group, run);
    this.lastBm = group;
    return group;
  }

  /** Adds a button with its own pictures for "pressed" and "inactive". */
  addThreeStateBtn(
    names: readonly [normal: string, pressed: string, inactive?: string],
    run: Handler,
    parent: Container = this,
    batch = this.mainBatch,
  ): ThreeStateBtn {
    const [normal, pressed, inactive = normal] = names.map((name) => this.getBitmapData(name!, batch));
    const button = parent.addChild(new ThreeStateBtn(normal!, pressed!, inactive));
    this.makeButton(button, run);
    return button;
  }

  /** Like `addThreeStateBtn`, at a place. If the sheet has no picture for a state, the normal one is used. */
  addTwoStatesBtn(
    normal: string,
    pressed: string,
    x = 0,
    y = 0,
    centerX = false,
    centerY = false,
    run: Handler = () => {},
    parent: Container = this,
    batch = this.mainBatch,
    inactive = '',
  ): ThreeStateBtn {
    const { width, height } = parent;
    const there = (name: string) => (batch.has(name) ? name : normal);
    const button = this.addThreeStateBtn([normal, there(pressed), there(inactive)], run, parent, batch);
    button.position.set(centerX ? (width - button.width) / 2 : x, centerY ? (height - button.height) / 2 : y);
    return button;
  }

  /** Adds pictures side by side, with a gap before each. `center` puts the row in the middle of the screen. */
  addButtonsInLine(entries: readonly { id: string; cb?: Handler }[], y = 0, gap = 0, center = false): Sprite[] {
    let end = 0;
    const row = entries.map(({ id, cb }) => {
      const button = this.addButton(id, end + gap, y, false, false, cb);
      end = button.x + button.width;
      return button;
    });
    if (center) for (const button of row) button.x += (this.sWidth - end) / 2;
    return row;
  }

  /** Puts the menu itself into the middle of the screen. */
  centerThis(centerX = false, centerY = false): void {
    if (centerX) this.x = (this.sWidth - this.width) / 2;
    if (centerY) this.y = (this.sHeight - this.height) / 2;
  }

  /** Adds an animation of numbered pictures. Delays are in milliseconds. */
  addMovieClip(
    prefix: string,
    speed = 1,
    x = 0,
    y = 0,
    loop = true,
    startDelay = 0,
    loopDelay = 0,
    parent: Container = this,
    batch = this.mainBatch,
  ): MenuMC {
    const clip = parent.addChild(new MenuMC(batch, prefix, { speed, loop, startDelay, loopDelay }));
    clip.position.set(x, y);
    this.mcsArr.push(clip);
    return clip;
  }

  /** Adds a list that scrolls by dragging. Its content has to be added to `contSprite`. */
  getScrollContainer(height = 0, width = 0, vertical = true, horizontal = false): ScrollContainer {
    const container = this.addChild(new ScrollContainer(width || ENDLESS, height || ENDLESS, vertical, horizontal));
    this.scrollContainers.push(container);
    return container;
  }

  /** Adds a line of text in the games' own font. x is its middle, and y its upper edge. */
  addText(size: number, color: number, x: number, y: number, parent: Container = this): Text {
    const text = new Text({
      text: '',
      style: { fontFamily: FONT, fontSize: Math.trunc(size), fill: color, align: 'center' },
      anchor: { x: 0.5, y: 0 },
      resolution: 2,
    });
    text.position.set(x, y);
    this.textFields.push(text);
    return parent.addChild(text);
  }

  /** Corrects the height of texts whose font is too high or too low in its line. */
  alignTextFields(fields: readonly Text[] = this.textFields): void {
    for (const { style, position } of fields)
      position.y += (FONT_SHIFTS[String(style.fontFamily)] ?? 0) * style.fontSize;
  }

  /** Replaces a placeholder in a text. */
  replaceTxtWith(text: string, search: string, replacement: string): string {
    return search ? text.replace(search, () => replacement) : text;
  }

  private get screen(): { width: number; height: number } {
    return { width: this.sWidth, height: this.sHeight };
  }
}
