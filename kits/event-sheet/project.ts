import { Graphics } from 'pixi.js';
import { FrameClock } from '../../platform/clock.ts';
import { Display } from '../../platform/display.ts';
import { fitAll } from '../../platform/fit.ts';
import { publish } from '../../platform/page-names.ts';
import { Pointers, type Touch } from '../../platform/pointers.ts';
import { Reasons, watchHiddenPage } from '../../platform/reasons.ts';
import { WebSounds } from '../../platform/sound.ts';
import { hearHost } from '../../shell/host-pause.ts';
import type { Point } from './geometry/angles.ts';
import type { GameScreen } from './scene/screen.ts';
import { BackButton } from './services/back-button.ts';
import { Sound } from './services/sound.ts';
import { Pictures } from './view/pictures.ts';
import { ScreenView } from './view/screen-view.ts';

export interface ProjectOptions {
  width: number;
  height: number;
  /** How much of a screen's plane may show in a window of another shape; beyond that is the backdrop. */
  most?: { width: number; height: number };
  parent: HTMLElement;
  reasons: Reasons;
}

/** Steps a second: several of the games' numbers count steps. */
const RATE = 60;
/** Of a rehearsal only every so manieth step is drawn, small: without a graphics card, filling the screen takes seconds. */
const REHEARSED = 5;
const SMALL = 0.02;

/** Why a game stands still; call it as soon as the bundle runs. The player's own silence is no such reason. */
export function reasonsToStop(): Reasons {
  const reasons = new Reasons();
  hearHost(reasons);
  watchHiddenPage(reasons);
  return reasons;
}

/** Runs one screen after another on the page, with fingers, sound and the device's back button. */
export class Project {
  readonly pictures = new Pictures((source) => this.display.renderer.texture.initSource(source));
  readonly sounds: WebSounds;
  readonly sound: Sound;
  private readonly backButton = new BackButton(() => !this.stands && this.screen?.back());
  private readonly clock: FrameClock;
  /** Cuts off what lies beyond the part that shows. */
  private readonly frame = new Graphics();
  private screen: GameScreen | undefined;
  private next: (() => GameScreen) | undefined;
  private view: ScreenView | undefined;

  static async open(options: ProjectOptions): Promise<Project> {
    const { width, height, parent } = options;
    const display = await Display.open({ parent, fit: (w, h) => fitAll(w, h, width, height) });
    return new Project(display, options);
  }

  private constructor(
    readonly display: Display,
    private readonly options: ProjectOptions,
  ) {
    const { reasons } = options;
    this.sounds = new WebSounds(reasons);
    this.sound = new Sound(this.sounds);
    this.clock = new FrameClock((seconds) => this.step(seconds), { rate: RATE, draw: (part) => this.draw(part) });
    const fingers = new Pointers(
      display.canvas,
      {
        press: (touch) => this.onScreen((screen) => screen.touches.press(touch)),
        move: (touch) => this.point(touch, (screen) => screen.touches.move(touch)),
        release: (touch, cancelled) => this.screen?.touches.release(touch, cancelled || this.stands),
        hover: (touch) => this.point(touch),
      },
      display.toGame,
    );
    const settle = () => {
      if (this.stands) {
        fingers.releaseAll();
        this.clock.stop();
      } else this.clock.start();
    };
    reasons.watch(settle);
    display.stage.addChild(this.frame);
    display.onResize(() => this.fit());
    settle();
    publish(this as Project, ['LayoutName']);
  }

  /** Ends the screen after this step and begins another. Of several calls the last one counts. */
  go(next: () => GameScreen): void {
    this.next = next;
    if (this.screen) return;
    this.change();
    this.display.draw();
  }

  /** Shows what has changed outside the clock's steps, such as a picture that came late: the game may stand still. */
  refresh(): void {
    this.fit();
    this.display.draw();
  }

  /**
   * Plays a screen out of sight, as fast as it goes: what a browser does for the first time takes it several times as
   * long, and would make the first moments of play stutter. `touches` begin at their second and last.
   */
  rehearse(screen: GameScreen, seconds: number, touches: readonly (Point & { second: number })[]): void {
    const { stage } = this.display;
    const view = new ScreenView(screen, this.pictures);
    screen.seen = this.shown;
    stage.addChild(view.display);
    const full = stage.scale.x;
    stage.scale.set(full * SMALL);
    for (let step = 0; step < seconds * RATE; step++) {
      touches.forEach(({ second, x, y }, id) => {
        if (Math.round(second * RATE) === step) screen.touches.press({ id, x, y });
      });
      screen.step(1 / RATE);
      if (step % REHEARSED !== 0) continue;
      view.update(1);
      this.display.draw();
    }
    view.close();
    stage.scale.set(full);
    // Nothing of it reaches the display.
    this.draw(1);
  }

  exit(): void {
    this.backButton.exit();
  }

  /** The name of the screen that shows. */
  get LayoutName(): string {
    return this.screen?.name ?? '';
  }

  private get stands(): boolean {
    return this.options.reasons.has('host') || this.options.reasons.has('hidden');
  }

  private step(seconds: number): void {
    this.screen?.step(seconds);
    if (this.next) this.change();
  }

  private change(): void {
    const before = this.screen;
    this.options.parent.classList.remove('loading');
    const make = this.next!;
    this.next = undefined;
    const screen = make();
    // Fingers that are down stay down.
    if (before) screen.touches.down = before.touches.down;
    screen.touches.pointer = before?.touches.pointer;
    this.screen = screen;
    this.view?.close();
    this.view = new ScreenView(screen, this.pictures);
    this.display.stage.addChild(this.view.display);
    const [backdrop = null] = screen.backdrop ? this.pictures.frames(screen.backdrop) : [];
    this.display.setBackdrop(backdrop);
    this.fit();
  }

  private draw(part: number): void {
    this.view?.update(part);
    this.display.drawChanges();
  }

  /** The part of a screen's plane that the window shows. */
  private get shown() {
    const { width, height, most = { width, height } } = this.options;
    const { seen } = this.display.view;
    const w = Math.min(seen.w, most.width);
    const h = Math.min(seen.h, most.height);
    return { x: (width - w) / 2, y: (height - h) / 2, w, h };
  }

  private fit(): void {
    const { seen } = this.display.view;
    const { shown } = this;
    const { w, h } = shown;
    if (this.screen) this.screen.seen = shown;
    // The window is drawn anew before the next step.
    this.screen?.follow();
    this.view?.update(1);
    const cut = w < seen.w || h < seen.h;
    this.frame.clear();
    if (cut) this.frame.rect(shown.x, shown.y, w, h).fill(0xffffff);
    this.display.stage.mask = cut ? this.frame : null;
  }

  private onScreen(act: (screen: GameScreen) => void): void {
    if (this.screen && !this.stands) act(this.screen);
  }

  private point(touch: Touch, act?: (screen: GameScreen) => void): void {
    if (!this.screen) return;
    this.screen.touches.pointer = { x: touch.x, y: touch.y };
    act?.(this.screen);
  }
}
