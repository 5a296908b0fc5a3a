import { Graphics } from 'pixi.js';
import { Display } from '../../platform/display.ts';
import { fitAll } from '../../platform/fit.ts';
import { screenOpened } from '../../platform/pointers.ts';
import type { RunningGame } from '../../platform/running-game.ts';
import { WebSounds } from '../../platform/sound.ts';
import { WaitingSign } from '../../platform/waiting-sign.ts';
import type { Size } from '../../platform/window-size.ts';
import type { Point } from './geometry/angles.ts';
import type { GameScreen } from './scene/screen.ts';
import { BackButton } from './services/back-button.ts';
import { Sound } from './services/sound.ts';
import { Pictures } from './view/pictures.ts';
import { fitPixels } from './view/pixels.ts';
import { type Look, ScreenView } from './view/screen-view.ts';

export interface ProjectOptions {
  width: number;
  height: number;
  /** The largest area of a screen that the window may show. The backdrop fills the rest of a larger window. */
  most?: Size;
  /**
   * For pixel art: one unit of a screen is one visible pixel, enlarged by a whole factor. The factor is the largest at
   * which the window still shows an area of this size. Pictures must be drawn at their original size.
   */
  pixels?: Size;
}

/** Steps a second. It must not change, because some numbers in the games count steps. */
export const RATE = 60;
/**
 * `rehearse()` draws only one in this many steps, and makes the picture very small. Without a graphics card, drawing
 * the whole screen takes seconds.
 */
const REHEARSED = 5;
const SMALL = 0.02;
/** A rehearsal runs in slices of this many milliseconds: short ones while a screen is in use, otherwise long ones. */
const SLICE = 5;
const LONG_SLICE = 100;

/** The timeout is for a hidden page, which gets no frames. */
const nextFrame = () =>
  new Promise<void>((goOn) => {
    setTimeout(goOn, 100);
    requestAnimationFrame(() => goOn());
  });

/** A visible screen. */
interface Shown {
  screen: GameScreen;
  view: ScreenView;
}

/** Runs one screen after another on the page, with touch, keys, sound and the device's back button. */
export class Project {
  readonly pictures: Pictures;
  readonly sounds: WebSounds;
  readonly sound: Sound;
  private readonly look: Look;
  private readonly backButton = new BackButton(() => !this.running.stops('frames') && this.shown?.screen.back());
  /** The mask that hides everything outside the visible area (`seen`). */
  private readonly frame = new Graphics();
  private shown: Shown | undefined;
  private next: { make: () => GameScreen; isReady: () => boolean } | undefined;
  private readonly waiting = new WaitingSign();
  /** The screen that asks the player to turn the phone. It lies on top while the phone is held the wrong way. */
  private turned: Shown | undefined;

  static async open(options: ProjectOptions, parent: HTMLElement, running: RunningGame): Promise<Project> {
    const { width, height, pixels } = options;
    const display = await Display.open({
      // The canvas is added to the page with the first screen. Until then the page shows its spinner.
      canvas: document.createElement('canvas'),
      fit: (w, h) => (pixels ? fitPixels(w, h, options, pixels) : fitAll(w, h, width, height)),
    });
    return new Project(display, options, parent, running);
  }

  private constructor(
    private readonly display: Display,
    private readonly options: ProjectOptions,
    private readonly parent: HTMLElement,
    private readonly running: RunningGame,
  ) {
    const pixels = options.pixels !== undefined;
    const upload: Pictures['upload'] = (source) => {
      if (pixels) source.scaleMode = 'nearest';
      display.renderer.texture.initSource(source);
    };
    this.pictures = new Pictures(upload, () => this.arrived());
    this.look = { pictures: this.pictures, pixels };
    if (pixels) display.canvas.style.imageRendering = 'pixelated';
    this.sounds = new WebSounds(running.silence);
    this.sound = new Sound(this.sounds);
    running.hearFingers(
      display.canvas,
      {
        press: (touch) => this.shown?.screen.touches.press(touch),
        move: (touch) => this.shown?.screen.touches.move(touch),
        release: (touch, cancelled) => this.shown?.screen.touches.release(touch, cancelled || running.stops('frames')),
        hover: (mouse) => this.shown?.screen.touches.hover(mouse),
      },
      display.toGame,
    );
    running.hearKeys({
      press: (code) => this.shown?.screen.keys.press(code),
      release: (code, cancelled) => this.shown?.screen.keys.release(code, cancelled),
    });
    display.stage.addChild(this.frame);
    display.onResize(() => this.fit());
  }

  /**
   * Ends the current screen after this step and begins another. If it is called several times, the last call counts.
   * Until the next screen's files are loaded, the current one is paused under a spinner.
   */
  go(make: () => GameScreen, isReady = () => true): void {
    this.next = { make, isReady };
    if (this.shown) return;
    this.change();
    this.parent.appendChild(this.display.canvas);
    this.display.draw();
  }

  /** Redraws the screen, even while the game is paused. */
  refresh(): void {
    this.fit();
    this.display.draw();
  }

  /** Shows a screen while the phone is held the wrong way. */
  askToTurn(make: () => GameScreen): void {
    const look = () => {
      const wrong = this.running.causes.has('turned');
      if (wrong === (this.turned !== undefined)) return;
      this.turned?.view.close();
      this.turned = wrong ? this.open(make()) : undefined;
      this.refresh();
    };
    this.running.causes.watch(look);
    look();
  }

  /**
   * Plays a screen invisibly, and faster than normal. Whatever a browser does for the first time takes much longer, and
   * would make the first moments of play stutter. Each of the `touches` begins at its `second` and lasts until the end.
   */
  async rehearse(screen: GameScreen, seconds: number, touches: readonly (Point & { second: number })[]): Promise<void> {
    const { stage } = this.display;
    const { view } = this.open(screen);
    screen.seen = this.seen;
    for (let step = 0; step < seconds * RATE; ) {
      const full = stage.scale.x;
      stage.scale.set(full * SMALL);
      view.display.visible = true;
      // A player who uses another screen at the same time must not notice the rehearsal.
      const end = performance.now() + (this.shown && !this.next ? SLICE : LONG_SLICE);
      for (; step < seconds * RATE && performance.now() < end; step++) {
        touches.forEach(({ second, x, y }, id) => {
          if (Math.round(second * RATE) === step) screen.touches.press({ id, x, y });
        });
        screen.step(1 / RATE);
        if (step % REHEARSED !== 0) continue;
        view.update(1);
        this.display.draw();
      }
      view.display.visible = false;
      stage.scale.set(full);
      // Draw the visible screen again before the browser shows this frame, so that the rehearsal is never seen.
      this.draw(1);
      await nextFrame();
    }
    view.close();
  }

  exit(): void {
    this.backButton.exit();
  }

  /** Name of the visible screen, which may be the one that asks the player to turn the phone. */
  get LayoutName(): string {
    return (this.turned ?? this.shown)?.screen.name ?? '';
  }

  /** The area of a screen that the window shows, in the screen's units. */
  get seen(): GameScreen['seen'] {
    const { width, height, most = { width, height } } = this.options;
    const { seen } = this.display.view;
    if (this.options.pixels) return seen;
    const w = Math.min(seen.w, most.width);
    const h = Math.min(seen.h, most.height);
    return { x: (width - w) / 2, y: (height - h) / 2, w, h };
  }

  step(seconds: number): void {
    if (!this.next) this.shown?.screen.step(seconds);
    if (!this.next) return;
    const isReady = this.next.isReady();
    this.waiting.show(!isReady);
    if (isReady) this.change();
  }

  draw(part: number): void {
    this.shown?.view.update(part);
    this.display.drawChanges();
  }

  private open(screen: GameScreen): Shown {
    const view = new ScreenView(screen, this.look);
    this.display.stage.addChild(view.display);
    return { screen, view };
  }

  private change(): void {
    const before = this.shown;
    const { make } = this.next!;
    this.next = undefined;
    const screen = make();
    // Fingers and keys that are down stay down on the new screen.
    if (before) {
      screen.touches.down = before.screen.touches.down;
      screen.touches.pointer = before.screen.touches.pointer;
      screen.keys.down = before.screen.keys.down;
      before.view.close();
    }
    screenOpened();
    this.shown = this.open(screen);
    this.setBackdrop();
    this.fit();
  }

  /** Called when a picture has arrived. The backdrop may need it, and a paused game doesn't redraw itself. */
  private arrived(): void {
    if (!this.shown) return;
    this.setBackdrop();
    if (this.running.stops('frames')) this.refresh();
  }

  private setBackdrop(): void {
    const { backdrop } = this.shown!.screen;
    const [texture = null] = backdrop ? this.pictures.frames(backdrop) : [];
    this.display.setBackdrop(texture);
  }

  private fit(): void {
    const { display, options, seen } = this;
    const { renderer, view } = display;
    if (options.pixels) renderer.resize(renderer.screen.width, renderer.screen.height, 1 / view.scale);
    for (const one of [this.shown, this.turned]) {
      if (!one) continue;
      one.screen.seen = seen;
      // Update all objects that follow the window now, because the window is redrawn before the next step.
      one.screen.follow();
      one.view.update(1);
    }
    const cut = seen.w < view.seen.w || seen.h < view.seen.h;
    this.frame.clear();
    if (cut) this.frame.rect(seen.x, seen.y, seen.w, seen.h).fill(0xffffff);
    display.stage.mask = cut ? this.frame : null;
  }
}
