import { Container, Sprite, Text, Texture } from 'pixi.js';
import { Main } from '../app/main.ts';
import type { Batching } from '../gfx/batching.ts';
import { isHit, isSeen } from './hit.ts';
import { MenuMC } from './menu-mc.ts';
import { ScrollContainer } from './scroll-container.ts';
import { ThreeStateBtn } from './three-state-btn.ts';

type Handler = () => void;

interface Button {
  object: Container;
  run: Handler;
}

const PRESSED = { tint: 0xd4d4e4, scale: 0.95 };
const SHADE = { color: 0x000000, alpha: 0x88 / 0xff };

/** A screen that is built in code: pictures from a sheet, of which some are buttons. */
export abstract class Menu extends Container {
  protected readonly main = Main.current;
  /** The size of the screen that this menu was last fitted to. */
  sWidth = this.main.sWidth;
  sHeight = this.main.sHeight;
  /** Keeps the menu in the middle when the size of the screen changes. */
  moveThisOnResize = false;
  /** Called after each change of the screen's size. */
  moveByResizeCallBack: Handler | null = null;
  protected fill: Container | null = null;
  private readonly buttons: Button[] = [];
  private readonly mcsArr: MenuMC[] = [];
  private readonly scrollContainers: ScrollContainer[] = [];
  private pressed: Container | null = null;
  private updateFunction: ((milliseconds: number) => void) | null = null;
  private fired = false;

  constructor(protected readonly mainBatch: Batching) {
    super();
    this.main.openMenus.push(this);
  }

  /** An empty group. */
  getSprite(parent: Container = this): Container {
    return parent.addChild(new Container());
  }

  getBitmapData(name: string): Texture {
    return this.mainBatch.getTexture(name);
  }

  /** A picture, by name in the sheet or as it is; with a handler it is a button. */
  getBimap(image: string | Texture, run?: Handler, parent: Container = this): Sprite {
    const texture = typeof image === 'string' ? this.getBitmapData(image) : image;
    const sprite = parent.addChild(new Sprite(texture));
    if (run) this.makeButton(sprite, run);
    return sprite;
  }

  makeButton(object: Container, run: Handler): void {
    this.buttons.push({ object, run });
  }

  /** A button that has pictures for pressed and for out of use. */
  addThreeStateBtn(names: readonly [normal: string, pressed: string, inactive?: string], run: Handler): ThreeStateBtn {
    const [normal, pressed, inactive = normal] = names.map((name) => this.getBitmapData(name!));
    const button = this.addChild(new ThreeStateBtn(normal!, pressed!, inactive));
    this.makeButton(button, run);
    return button;
  }

  /** An animation of numbered pictures. */
  addMovieClip(prefix: string, options?: ConstructorParameters<typeof MenuMC>[2]): MenuMC {
    const clip = this.addChild(new MenuMC(this.mainBatch, prefix, options));
    this.mcsArr.push(clip);
    return clip;
  }

  /** A window on a longer list; what goes into its `contSprite` is pulled by the finger. */
  getScrollContainer(width: number, height: number): ScrollContainer {
    const container = this.addChild(new ScrollContainer(width, height));
    this.scrollContainers.push(container);
    return container;
  }

  /** A line of text around a point, in the games' own font. */
  addTextField(size: number, color: number, x: number, y: number, parent: Container = this): Text {
    const text = new Text({
      text: '',
      style: {
        fontFamily: 'GameSans-Regular',
        fontSize: Math.trunc(size),
        fill: color,
        align: 'center',
      },
      anchor: { x: 0.5, y: 0 },
      resolution: 2,
    });
    text.position.set(x, y);
    return parent.addChild(text);
  }

  /** Darkens what lies under the menu and keeps presses from it. The screen is darkened only once. */
  getFillOverlay(): Container {
    const isFirst = this.main.overlayMaker === null;
    if (isFirst) this.main.overlayMaker = this;
    const fill = this.getSprite();
    const shade = fill.addChild(new Sprite(Texture.WHITE));
    shade.tint = SHADE.color;
    shade.alpha = isFirst ? SHADE.alpha : 0;
    this.fill = fill;
    this.fitOverlay();
    return fill;
  }

  /** The overlay covers the whole screen, wherever the menu stands. */
  protected fitOverlay(): void {
    this.fill?.position.set(-this.x, -this.y);
    (this.fill?.children[0] as Sprite | undefined)?.setSize(this.main.sWidth, this.main.sHeight);
  }

  /** Code of the menu that runs once a frame. */
  setUpdateFuntion(update: (milliseconds: number) => void): void {
    this.updateFunction = update;
  }

  updateFrame(milliseconds: number): void {
    for (const moving of [...this.mcsArr, ...this.scrollContainers]) moving.update(milliseconds);
    this.updateFunction?.(milliseconds);
  }

  /** Whether the menu has a picture there, so that nothing below it is pressed. */
  covers(x: number, y: number): boolean {
    return isHit(this, this.main, x, y);
  }

  /** Shows the button under the pointer pressed, of several the one made last. */
  press(x: number, y: number): void {
    const object = this.buttonAt(x, y)?.object;
    if (!object || !this.isReady) return;
    this.pressed = object;
    if (object instanceof ThreeStateBtn) {
      object.press();
      return;
    }
    this.shrink(object, PRESSED.scale);
    object.tint = PRESSED.tint;
  }

  /** The pointer is up again, or taken away. Returns the button that it had pressed. */
  unPress(): Container | null {
    const object = this.pressed;
    this.pressed = null;
    if (!object || object.destroyed) return null;
    if (object instanceof ThreeStateBtn) {
      object.unPress();
      return object.isActive ? object : null;
    }
    this.shrink(object, 1 / PRESSED.scale);
    object.tint = 0xffffff;
    return object;
  }

  /** Runs the handler of the button there, if it was pressed there too. */
  btnClick(x: number, y: number): void {
    const object = this.unPress();
    const button = this.buttonAt(x, y);
    const isPull = this.scrollContainers.some(({ scrolled }) => scrolled);
    if (!button || button.object !== object || !this.isReady || isPull) return;
    this.main.playSpriteSound('btnClick');
    button.run();
  }

  /** From now on the menu answers no press: it waits for something, or leaves. */
  protected fire(): void {
    this.fired = true;
  }

  /** Whether buttons answer. One that still moves doesn't: the second tap of two was meant for what was there before. */
  protected get isReady(): boolean {
    return !this.fired;
  }

  /** Whether nothing can be seen of what lies under the menu. */
  get hidesAll(): boolean {
    return false;
  }

  resizeCheck(): void {
    const { main } = this;
    if (main.sWidth === this.sWidth && main.sHeight === this.sHeight) return;
    // What was pressed is about to lie elsewhere.
    this.unPress();
    if (this.moveThisOnResize) this.moveByResize();
    this.sWidth = main.sWidth;
    this.sHeight = main.sHeight;
    this.moveByResizeCallBack?.();
  }

  moveByResize(): void {
    this.x += (this.main.sWidth - this.sWidth) / 2;
    this.y += (this.main.sHeight - this.sHeight) / 2;
  }

  close(): void {
    if (!this.destroyed) this.destroy({ children: true });
  }

  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    const { main } = this;
    main.tweens.stop(this);
    if (main.overlayMaker === this) main.overlayMaker = null;
    const i = main.openMenus.indexOf(this);
    if (i >= 0) main.openMenus.splice(i, 1);
    super.destroy(options);
  }

  private buttonAt(x: number, y: number): Button | null {
    for (let i = this.buttons.length - 1; i >= 0; i--) {
      const button = this.buttons[i]!;
      const isCut = this.scrollContainers.some((list) => list.holds(button.object) && !list.covers(x, y));
      if (!isCut && isSeen(button.object, this.main) && isHit(button.object, this.main, x, y)) return button;
    }
    return null;
  }

  /** Scales an object about its middle. */
  private shrink(object: Container, by: number): void {
    const { x, y, width, height } = object.getLocalBounds();
    const middle = { x: x + width / 2, y: y + height / 2 };
    const before = object.parent!.toLocal(middle, object);
    object.scale.set(object.scale.x * by, object.scale.y * by);
    const after = object.parent!.toLocal(middle, object);
    object.position.set(object.x + before.x - after.x, object.y + before.y - after.y);
  }
}
