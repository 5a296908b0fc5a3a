import { type Container, Sprite, Texture } from 'pixi.js';
import { screenOpened } from '../../../platform/pointers.ts';
import type { Batching } from '../gfx/batching.ts';
import { isFilled, isHit, isSeen } from './hit.ts';
import { MenuParts } from './menu-parts.ts';
import { ThreeStateBtn } from './three-state-btn.ts';

const PRESSED = { tint: 0xd4d4e4, scale: 0.95 };
/** Colour and alpha, as 0xAARRGGBB. */
const SHADE = 0x88000000;
/** Seconds until the live menu replaces its flat picture. */
const FLAT_FOR = 0.02;

/** A screen that is built in code: pictures from a sheet, of which some are buttons. */
export abstract class Menu extends MenuParts {
  /** Keeps the menu in the middle when the size of the screen changes. */
  moveThisOnResize = false;
  /**
   * Replaces the menu with a new one when the size of the screen changes. The constructor must work without arguments.
   */
  remakeThisOnResize = false;
  /** Called after each change of the screen's size. */
  moveByResizeCallBack: (() => void) | null = null;
  /** Called first on each tap on the menu, wherever it lands. */
  allClickFunction: (() => void) | null = null;
  /**
   * Whether a press anywhere in a button's rectangle hits it. Otherwise the picture must be more opaque there than
   * `hitAlphaThereshold`.
   */
  isSimpleHittest = true;
  hitAlphaThereshold = 200;
  protected fill: Container | null = null;
  private pressed: Container | null = null;
  private updateFunction: ((milliseconds: number) => void) | null = null;
  private fired = false;
  private setedSnap = false;

  constructor(mainBatch: Batching) {
    super(mainBatch);
    this.main.openMenus.push(this);
    screenOpened();
  }

  /**
   * Darkens everything below the menu and blocks presses on it. If another menu already darkens the screen, this one
   * only blocks presses.
   */
  getFillOverlay(color = SHADE, parent: Container = this): Container {
    const isFirst = this.main.overlayMaker === null;
    if (isFirst) this.main.overlayMaker = this;
    const fill = this.getSprite(parent);
    fill.addChild(new Sprite(Texture.WHITE));
    this.fill = fill;
    this.changeOverlayColor(isFirst ? color : 0);
    this.fitOverlay();
    return fill;
  }

  changeOverlayColor(color = SHADE): void {
    const shade = this.fill?.children[0];
    if (!shade) return;
    shade.tint = color & 0xffffff;
    shade.alpha = (color >>> 24) / 0xff;
  }

  removeOverlay(): void {
    this.fill?.destroy({ children: true });
    this.fill = null;
  }

  /** Replaces the menu with a flat picture of itself, which can fade as a whole. Its buttons ignore presses then. */
  setSnapShot(): void {
    this.setedSnap = true;
    this.cacheAsTexture({ resolution: 2, antialias: false });
  }

  /** Shows the live menu again after `FLAT_FOR`, unless `setSnapShot` is called before that. */
  removeSnapShot(): void {
    this.setedSnap = false;
    this.main.tweens.after(FLAT_FOR, () => this.fullRemoveScreenShot());
  }

  fullRemoveScreenShot(): void {
    if (!this.setedSnap && !this.destroyed) this.cacheAsTexture(false);
  }

  /** Makes the overlay cover the whole screen, wherever the menu is. */
  protected fitOverlay(): void {
    this.fill?.position.set(-this.x, -this.y);
    (this.fill?.children[0] as Sprite | undefined)?.setSize(this.main.sWidth, this.main.sHeight);
  }

  /** Sets a function that runs on each frame. */
  setUpdateFuntion(update: (milliseconds: number) => void): void {
    this.updateFunction = update;
  }

  updateFrame(milliseconds: number): void {
    for (const moving of [...this.mcsArr, ...this.scrollContainers]) moving.update(milliseconds);
    this.updateFunction?.(milliseconds);
  }

  /** Whether the menu has a picture at this place. Nothing below it can be pressed there. */
  covers(x: number, y: number): boolean {
    return isHit(this, this.main, x, y);
  }

  /** Shows the button under the pointer as pressed. If there are several, the one that was added last counts. */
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

  /** Called when the pointer is released or lost. Returns the button that was pressed. */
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

  /** Runs the handler of the button at this place, if the press began on the same button. */
  btnClick(x: number, y: number): void {
    this.allClickFunction?.();
    if (this.destroyed) return;
    const object = this.unPress();
    const button = this.buttonAt(x, y);
    const isPull = this.scrollContainers.some(({ scrolled }) => scrolled);
    if (!button || button.object !== object || !this.isReady || isPull || !this.main.presses(object)) return;
    this.main.playSpriteSound('btnClick');
    const { run } = button;
    if (typeof run === 'function') run();
    else run.callBack(...(run.params as never[]));
  }

  /** Makes the menu ignore presses, because it is waiting for something or closing. */
  protected fire(): void {
    this.fired = true;
    // Report the next screen now, because it can be pressed before this menu has disappeared.
    screenOpened();
  }

  /** Whether buttons work. They don't after `fire()`, or while the menu is a flat picture. */
  protected get isReady(): boolean {
    return !this.fired && !this.setedSnap;
  }

  /** Whether the menu hides everything below it. */
  get hidesAll(): boolean {
    return false;
  }

  resizeCheck(): void {
    const { main } = this;
    if (main.sWidth === this.sWidth && main.sHeight === this.sHeight) return;
    // Release the pressed button, because it is about to move.
    this.unPress();
    if (this.moveThisOnResize) this.moveByResize();
    else if (this.remakeThisOnResize) {
      this.remake();
      return;
    }
    this.sWidth = main.sWidth;
    this.sHeight = main.sHeight;
    this.moveByResizeCallBack?.();
  }

  moveByResize(): void {
    this.x += (this.main.sWidth - this.sWidth) / 2;
    this.y += (this.main.sHeight - this.sHeight) / 2;
  }

  private remake(): void {
    const { parent } = this;
    const at = parent?.getChildIndex(this) ?? 0;
    const Kind = this.constructor as new () => Menu;
    // Only one menu can darken the screen, and now it has to be the new one.
    if (this.main.overlayMaker === this) this.main.overlayMaker = null;
    parent?.addChildAt(new Kind(), at);
    this.close();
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
    // Reports that another screen becomes visible. This isn't needed after `fire()`, or if the screen around the menu
    // is removed, too.
    if (this.parent && !this.fired) screenOpened();
    super.destroy(options);
  }

  private buttonAt(x: number, y: number): (typeof this.buttons)[number] | null {
    const hits = (object: Container) =>
      isHit(object, this.main, x, y) &&
      (this.isSimpleHittest || isFilled(object, this.main, x, y, this.hitAlphaThereshold));
    for (let i = this.buttons.length - 1; i >= 0; i--) {
      const button = this.buttons[i]!;
      const isCut = this.scrollContainers.some((list) => list.holds(button.object) && !list.covers(x, y));
      if (!isCut && isSeen(button.object, this.main) && hits(button.object)) return button;
    }
    return null;
  }

  /** Scales an object around its middle. */
  private shrink(object: Container, by: number): void {
    const { x, y, width, height } = object.getLocalBounds();
    const middle = { x: x + width / 2, y: y + height / 2 };
    const before = object.parent!.toLocal(middle, object);
    object.scale.set(object.scale.x * by, object.scale.y * by);
    const after = object.parent!.toLocal(middle, object);
    object.position.set(object.x + before.x - after.x, object.y + before.y - after.y);
  }
}
