/*
 * Ends a level once its next button has been pressed. A press leads either to another level or, on
 * the last level, to the result: hidden buttons grow in, the next button fades out, and fireworks
 * start that repeat through a timer until the screen is destroyed. Link buttons are served
 * separately when a finger is lifted, because the press animation would run too late to open a
 * page. The desk's busy flag is shared with the level's buttons, so paths that open no level must
 * clear it here.
 */
import { Container } from 'pixi.js';
import { expo } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { boxIn } from '../gfx/bounds.ts';
import { Firework } from '../menus/firework.ts';
import type { Desk } from './desk.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';

const LATER = 0.35;
const INTERVAL = 1;
const EDGE = 100;
const SOUND = 'FireworkSound';

/** Ends a level: opens the next one, or shows the result with its buttons and fireworks after the last one. */
export class FinishScreen {
  private readonly buttons: readonly MovieClipExt[];
  private readonly links: readonly MovieClipExt[];
  private readonly layer = new Container();
  /**
   * Fireworks that are still burning. Finished ones are taken out by `update`, the rest are
   * destroyed with the screen.
   */
  private readonly fireWorks: Firework[] = [];
  private timer: Tween | null = null;
  /** Whether the last level has ended. Its next button can still be pressed while it fades out, but does nothing. */
  private isOver = false;

  constructor(private readonly desk: Desk) {
    this.buttons = desk.getElementsByFolderName('FinishScreenBtns');
    this.links = [...desk.getElementsByFolderName('ClickBtns'), ...this.buttons];
    // The result's buttons stay hidden until `finishGame` lets them grow in.
    for (const button of this.buttons) button.visible = false;
    // A "_multi" button shows one random frame for the whole level, and `openLinks` later derives
    // the address from that frame.
    for (const button of this.links)
      if (button.name.includes('_multi')) button.gotoAndStop(Math.floor(desk.main.random() * button.totalFrames));
  }

  nextClick(): void {
    const { desk } = this;
    const { main, buttons } = desk;
    if (this.isOver) {
      // The press has set the busy flag and no level follows, so without this line all later
      // presses would be ignored.
      desk.isBusy = false;
      return;
    }
    const isSelection = buttons.nextBtn?.name === 'nextBtnSelection';
    // The level selection unlocks a button if the level before it is in this list, so the level
    // must be entered before another one opens.
    desk.passedLevels.push(desk.curLevel);
    if (desk.curLevel === main.lastLevel) {
      this.finishGame();
      return;
    }
    main.playSpriteSound('LevelsChange');
    // A level number set on the desk comes first, then the selection button, then the plain next
    // level.
    if (desk.nextBtnClickLevel >= 0) desk.startNewGame(desk.nextBtnClickLevel);
    else if (isSelection) desk.startNewGame(0, true);
    else desk.nextLevel();
  }

  /**
   * Opens the web address of the link button at a point of the screen. Browsers allow this only during an input event.
   */
  openLinks(x: number, y: number): void {
    const { desk } = this;
    for (const button of this.links) {
      if (
        !button.visible ||
        button.alpha === 0 ||
        !boxIn(button, desk.main).contains(x, y) ||
        !desk.main.presses(button)
      )
        continue;
      const frame = Math.floor(button.curFrame) + 1;
      // Frames count from 0 but keys from 1: "ad_multi" on frame 2 looks up "ad_3".
      const key = button.name.includes('_multi') ? `${button.name.replace('_multi', '')}_${frame}` : button.name;
      const address = desk.setup.links?.[key];
      // Other values are names of services that the host doesn't have.
      if (address && /^https?:\/\//i.test(address)) window.open(address, '_blank', 'noopener');
    }
  }

  update(milliseconds: number): void {
    // Iterates over a copy, because removing from the list itself would skip the firework after a
    // finished one.
    for (const firework of [...this.fireWorks]) {
      firework.update(milliseconds);
      if (firework.destroied) this.fireWorks.splice(this.fireWorks.indexOf(firework), 1);
    }
  }

  destroy(): void {
    // Stopped first, since the timer would otherwise add a firework to the destroyed layer.
    this.timer?.stop();
    for (const firework of this.fireWorks) firework.destroy();
    this.layer.destroy();
    this.desk.main.stopSpriteSound(SOUND);
  }

  /** Shows the result after the last level. */
  private finishGame(): void {
    const { desk } = this;
    const { main, tweens, buttons } = desk;
    this.isOver = true;
    void main.sdk.trackScreen('SCREEN_LEVELRESULT');
    main.playSpriteSound('Win');
    this.showFinishScreenBtns();
    const { nextBtn, restartBtn } = buttons;
    if (nextBtn) {
      const hide = () => {
        nextBtn.visible = false;
      };
      // The button must end up invisible, because the check for presses looks at `visible` and not
      // at its alpha.
      tweens.to(nextBtn, { alpha: 0.001 }, 0.2, { delay: 0.3, ease: expo.out, done: hide });
    }
    if (restartBtn) {
      desk.deskHelper.onFinishScreen();
      buttons.animateBtnApear(restartBtn, LATER);
      desk.layout.slideOut();
    }
    desk.tools.hideHighlighter();
    desk.isBusy = false;
  }

  private showFinishScreenBtns(): void {
    const { main, buttons } = this.desk;
    for (const button of this.buttons) buttons.animateBtnApear(button, LATER);
    // Starts only one chain of fireworks, as each one sets the timer for the next.
    if (!this.timer) this.showFireWork();
    void main.sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName: 'game' });
    void main.sdk.trackScreen('SCREEN_GAMERESULT');
  }

  /**
   * An arrow function, so that the timer can call it with the right `this`.
   */
  private readonly showFireWork = (): void => {
    const { main, tweens } = this.desk;
    const { sWidth, sHeight, random } = main;
    main.addChild(this.layer);
    // Keeps the centre 100 away from the edges: at a width of 1300, x lies between 100 and 1200.
    const x = EDGE + random() * (sWidth - 2 * EDGE);
    const y = EDGE + random() * (sHeight - 2 * EDGE);
    this.fireWorks.push(new Firework(this.layer, x, y, main.batch, random));
    main.playSpriteSound(SOUND);
    this.timer = tweens.after(INTERVAL, this.showFireWork);
  };
}
