import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';
import { ShowHideAnimator } from '../../../kits/first-studio/menus/show-hide-animator.ts';
import { choice } from './choice.ts';

const PAUSE_AT = { right: 10, top: 200 };

interface Match {
  readonly desk: Desk;
  readonly aiming: { forget(): void };
  readonly launch: { hush(isHushed: boolean): void };
  restart(): void;
  homePauseClick(): void;
}

/** The buttons for pause, resume, home and restart. After home or restart, further presses are ignored. */
export class MatchButtons {
  private readonly pauseWindow: ShowHideAnimator;
  private readonly pauseBtn: MovieClipExt;
  private hasLeft = false;

  constructor(private readonly match: Match) {
    const { desk } = match;
    this.pauseWindow = new ShowHideAnimator(desk, desk.getElementsByFolderName('PauseScreen'), true, true);
    this.pauseBtn = desk.getElementByName('pauseButton')!;
    desk.pauseClickFunction = () => this.pauseClickFunction();
  }

  /** Handles a press during the match. Returns whether it was on a button. */
  onMDown(): boolean {
    const { match } = this;
    if (this.take('pauseButton', () => this.showPause())) return true;
    if (this.leave('restartFS', () => match.restart())) return true;
    return this.leave('homeBtnFS', () => match.homePauseClick()) && this.reportQuit();
  }

  onResize(): void {
    const { right, top } = this.match.desk.seen;
    this.pauseBtn.position.set(right - this.pauseBtn.width / 2 - PAUSE_AT.right, top + PAUSE_AT.top);
    this.pauseWindow.onResize();
  }

  private showPause(): void {
    const { desk } = this.match;
    desk.showPauseWindow();
    this.match.launch.hush(true);
    this.pauseWindow.animateShow();
    void desk.main.sdk.trackScreen('SCREEN_PAUSE');
  }

  /** Handles a press while the match is paused. */
  pauseClickFunction(): void {
    if (this.take('pauseResumeBtn', () => this.resumePauseClick())) return;
    if (this.leave('pauseHomeBtn', () => this.match.homePauseClick())) this.reportQuit();
  }

  private resumePauseClick(): void {
    const { match, pauseWindow } = this;
    // The button was pressed again while the pause window was closing.
    if (!pauseWindow.isActive || pauseWindow.isAnimating) return;
    pauseWindow.animateHide(() => {
      match.aiming.forget();
      match.launch.hush(false);
      match.desk.endPause();
    });
  }

  private take(name: string, action: () => void): boolean {
    const { desk } = this.match;
    const button = desk.getElementByName(name);
    if (this.hasLeft || !button?.visible || button.alpha <= 0.5 || !desk.hitsButton(button)) return false;
    desk.animateBtnClick(button, action);
    return true;
  }

  private leave(name: string, action: () => void): boolean {
    const isTaken = this.take(name, action);
    this.hasLeft ||= isTaken;
    return isTaken;
  }

  private reportQuit(): true {
    const levelName = choice.levelName;
    void this.match.desk.main.sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'quit' });
    return true;
  }
}
