import { Container, Sprite, Text, type Texture } from 'pixi.js';
import { Main } from '../app/main.ts';
import type { Batching } from '../gfx/batching.ts';
import { MenuMC } from './menu-mc.ts';
import { type ScrollAxes, ScrollContainer } from './scroll-container.ts';
import { ThreeStateBtn } from './three-state-btn.ts';

/** What a press does; also a function with what it is called with. */
type Handler = (() => void) | { callBack: (...params: never[]) => void; params: readonly unknown[] };

interface Button {
  object: Container;
  run: Handler;
}

const FONT = 'GameSans-Regular';
/** Other fonts sit higher or lower in their lines, by so much of their size. */
const FONT_SHIFTS: Record<string, number> = { Aalgrs: 0.2, AgfRoman: -0.15, FrizQuBd: -0.16 };

/** What a menu is put together from: pictures, buttons, texts, animations and lists, and ways to place them. */
export abstract class MenuParts extends Container {
  protected readonly main = Main.current;
  /** The size of the screen that this menu was last fitted to. */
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

  /** An empty group. */
  getSprite(parent: Container = this): Container {
    return parent.addChild(new Container());
  }

  getBitmapData(name: string, batch = this.mainBatch): Texture {
    return batch.getTexture(name);
  }

  /** A picture, by name in the sheet or as it is; with a handler it is a button. */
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

  /** A picture at a place, or in the middle of the screen or of the group that it is put into. */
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

  /** Below another one, or at a place; `dx` and `dy` count from that one where they are relative. */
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

  /** Below another one, in the middle of the screen. */
  addCenterdXButtonAfter(name: string, previous: Container, run?: Handler, gap = 0): Sprite {
    return this.addButton(name, 0, previous.y + previous.height + gap, true, false, run);
  }

  /** Below the picture that was added last. */
  addAfterLastButton(name: string, run?: Handler, centerX = false, gap = 0, x = 0): Sprite {
    const { y, height } = this.lastBm ?? { y: 0, height: 0 };
    return this.addButton(name, x, y + height + gap, centerX, false, run);
  }

  /** A picture that turns and grows about a point of its own: its middle, or a given one. */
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

  /** A button that has pictures for pressed and for out of use. */
  addThreeStateBtn(
    names: readonly [normal: string, pressed: string, inactive?: string],
    run: Handler,
    parent: Container = this,
  ): ThreeStateBtn {
    const [normal, pressed, inactive = normal] = names.map((name) => this.getBitmapData(name!));
    const button = parent.addChild(new ThreeStateBtn(normal!, pressed!, inactive));
    this.makeButton(button, run);
    return button;
  }

  /** The same at a place; a picture that the sheet lacks is the normal one. */
  addTwoStatesBtn(
    normal: string,
    pressed: string,
    x = 0,
    y = 0,
    centerX = false,
    centerY = false,
    run: Handler = () => {},
    parent: Container = this,
    inactive = '',
  ): ThreeStateBtn {
    const { width, height } = parent;
    const [down, off] = [pressed, inactive].map((name) => (this.mainBatch.has(name) ? name : normal)) as [
      string,
      string,
    ];
    const button = this.addThreeStateBtn([normal, down, off], run, parent);
    button.position.set(centerX ? (width - button.width) / 2 : x, centerY ? (height - button.height) / 2 : y);
    return button;
  }

  /** Pictures side by side, with a gap before each; the row can stand in the middle of the screen. */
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

  /** An animation of numbered pictures. */
  addMovieClip(prefix: string, options?: ConstructorParameters<typeof MenuMC>[2]): MenuMC {
    const clip = this.addChild(new MenuMC(this.mainBatch, prefix, options));
    this.mcsArr.push(clip);
    return clip;
  }

  /** A window on a longer list; what goes into its `contSprite` is pulled by the finger. */
  getScrollContainer(width: number, height: number, axes?: ScrollAxes): ScrollContainer {
    const container = this.addChild(new ScrollContainer(width, height, axes));
    this.scrollContainers.push(container);
    return container;
  }

  /** A line of text around a point, in the games' own font. */
  addTextField(size: number, color: number, x: number, y: number, parent: Container = this, font = FONT): Text {
    const text = new Text({
      text: '',
      style: { fontFamily: font, fontSize: Math.trunc(size), fill: color, align: 'center' },
      anchor: { x: 0.5, y: 0 },
      resolution: 2,
    });
    text.position.set(x, y);
    this.textFields.push(text);
    return parent.addChild(text);
  }

  /** Moves texts in fonts that sit too high or too low in their lines. */
  alignTextFields(fields: readonly Text[] = this.textFields): void {
    for (const { style, position } of fields)
      position.y += (FONT_SHIFTS[String(style.fontFamily)] ?? 0) * style.fontSize;
  }

  /** The text with a placeholder filled in. */
  replaceTxtWith(text: string, search: string, replacement: string): string {
    return search ? text.replace(search, () => replacement) : text;
  }

  private get screen(): { width: number; height: number } {
    return { width: this.sWidth, height: this.sHeight };
  }
}
