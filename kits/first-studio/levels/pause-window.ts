/*
 * Moves a group of elements in over a level and out again, and turns presses into actions on that
 * level. `show` notes where each element belongs and `hide` puts it back there, so the window can
 * open again. From the start of `hide` until the next `show`, presses are ignored, while `update`
 * still advances the elements' own animations.
 */
import { back } from '../../../platform/ease.ts';
import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';

const WAY = 700;
const TIME = 0.4;
/**
 * With the longest delay, leaving takes 0.3 + 0.1 = 0.4 seconds, which is `TIME`, the moment when
 * `hide` reports the end.
 */
const AWAY = 0.3;
const SPREAD = 0.1;
const CLEAR = 0.01;

/** The parts of a level that the pause window uses. */
interface PausedLevel {
  readonly tweens: Tweens;
  readonly main: { readonly random: Random; readonly sdk: Sdk };
  readonly buttons: { readonly pauseBtn: MovieClipExt | null; pressSound(): boolean };
  readonly pauseClickFunction: (() => void) | null;
  getElementsByFolderName(folder: string): MovieClipExt[];
  hitsButton(element: MovieClipExt): boolean;
  animateBtnClick(button: MovieClipExt, action: () => void): void;
  startNewGame(level: number): void;
  restartLevel(): void;
  resume(): void;
}

/** The pause window: elements of the folder "PauseWindow" that move in over the paused level. */
export class PauseWindow {
  readonly elements: readonly MovieClipExt[];
  /** The element that darkens the level. */
  readonly fill: MovieClipExt | null;
  private isLeaving = false;
  /** The y of each element when the window is open. */
  private readonly rest = new Map<MovieClipExt, number>();

  constructor(private readonly level: PausedLevel) {
    // Without a pause button the list stays empty: `show` has nothing to move, and `hide` waits 0
    // seconds.
    this.elements = level.buttons.pauseBtn ? level.getElementsByFolderName('PauseWindow') : [];
    this.fill = this.elements.find(({ name }) => name === 'pauseFill') ?? null;
    for (const element of this.elements) element.visible = false;
  }

  show(): void {
    const { tweens, main } = this.level;
    this.isLeaving = false;
    for (const element of this.elements) {
      element.visible = true;
      if (element === this.fill) {
        element.alpha = CLEAR;
        tweens.to(element, { alpha: 1 }, TIME);
        continue;
      }
      const { y } = element;
      // Must come before the shift. An element at y 300 starts from 1000 and moves back to 300.
      this.rest.set(element, y);
      element.y += WAY;
      tweens.to(element, { y }, TIME, { ease: back.out, delay: main.random() * SPREAD });
    }
  }

  hide(gone: () => void): void {
    // A second call while the window is leaving does nothing, and its `gone` isn't called.
    if (this.isLeaving) return;
    this.isLeaving = true;
    const { tweens, main } = this.level;
    for (const element of this.elements) {
      // The current y may be halfway through a move, so the noted one counts. The fill has no
      // entry, because `show` doesn't move it.
      const y = this.rest.get(element) ?? element.y;
      const hide = () => {
        element.visible = false;
        // Undoes the way out while the element is invisible; otherwise the next `show` would take
        // 1000 for its place.
        element.y = y;
      };
      if (element === this.fill) tweens.to(element, { alpha: CLEAR }, TIME, { done: hide });
      else {
        const delay = main.random() * SPREAD;
        tweens.to(element, { y: y + WAY }, AWAY, { ease: back.in, delay, done: hide });
      }
    }
    tweens.after(this.elements.length ? TIME : 0, gone);
  }

  update(milliseconds: number, isPress: boolean): void {
    for (const element of this.elements) element.update(milliseconds);
    if (isPress && !this.isLeaving) this.press();
  }

  private press(): void {
    const { level } = this;
    // Runs on each press that gets here, even if it hits no button.
    level.pauseClickFunction?.();
    if (level.buttons.pressSound()) return;
    const actions: Record<string, () => void> = {
      resumeBtn: () => level.resume(),
      pauseRestartBtn: () => {
        level.startNewGame(0);
        void level.main.sdk.trackEvent('EVENT_LEVELSTART', { levelName: 'game' });
      },
      pauseRestartLevelBtn: () => level.restartLevel(),
    };
    const button = this.elements.find(
      (element) => element.name in actions && element.visible && level.hitsButton(element),
    );
    if (button) level.animateBtnClick(button, actions[button.name]!);
  }
}
