import { back } from '../../../platform/ease.ts';
import type { Desk } from './desk.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';

const WAY = 700;
const TIME = 0.4;
const AWAY = 0.3;
const SPREAD = 0.1;
const CLEAR = 0.01;

/** The elements of the folder "PauseWindow": they fall in over the level, which stands still. */
export class PauseWindow {
  readonly elements: readonly MovieClipExt[];
  /** What darkens the level. */
  readonly fill: MovieClipExt | null;
  private isLeaving = false;

  constructor(private readonly desk: Desk) {
    this.elements = desk.buttons.pauseBtn ? desk.getElementsByFolderName('PauseWindow') : [];
    this.fill = this.elements.find(({ name }) => name === 'pauseFill') ?? null;
    for (const element of this.elements) element.visible = false;
  }

  show(): void {
    const { tweens, main } = this.desk;
    this.isLeaving = false;
    for (const element of this.elements) {
      element.visible = true;
      if (element === this.fill) {
        element.alpha = CLEAR;
        tweens.to(element, { alpha: 1 }, TIME);
        continue;
      }
      const { y } = element;
      element.y += WAY;
      tweens.to(element, { y }, TIME, { ease: back.out, delay: main.random() * SPREAD });
    }
  }

  hide(gone: () => void): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    const { tweens, main } = this.desk;
    for (const element of this.elements) {
      const { y } = element;
      const hide = () => {
        element.visible = false;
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
    const { desk } = this;
    desk.pauseClickFunction?.();
    if (desk.buttons.pressSound()) return;
    const actions: Record<string, () => void> = {
      resumeBtn: () => desk.resume(),
      pauseRestartBtn: () => {
        desk.startNewGame(0);
        void desk.main.sdk.trackEvent('EVENT_LEVELSTART', { levelName: 'game' });
      },
      pauseRestartLevelBtn: () => desk.restartLevel(),
    };
    const button = this.elements.find(
      (element) => element.name in actions && element.visible && desk.hitsMouse(element),
    );
    if (button) desk.animateBtnClick(button, actions[button.name]!);
  }
}
