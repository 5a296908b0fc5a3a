import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import { LevelsTextField } from '../../../kits/first-studio/levels/levels-text-field.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';
import { ShowHideAnimator } from '../../../kits/first-studio/menus/show-hide-animator.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { choice } from './choice.ts';

const WAIT = { appear: 0.5, report: 1 };
const DRAW = -1;
const BUTTONS = ['restartFS', 'homeBtnFS'];

interface Match {
  readonly desk: Desk;
  readonly tables: { scoreOf(player: number): number };
  readonly isCurrent: boolean;
  gameFinished: boolean;
  isBusy: boolean;
}

/** Shows who has won, with a cup or a score, and the buttons for restart and home. */
export class FinishScreen {
  private readonly fsAnimator: ShowHideAnimator;
  private readonly score: LevelsTextField;

  constructor(private readonly match: Match) {
    const { desk } = match;
    this.score = new LevelsTextField([desk.getElementByName('fsScoreTF_edit_center')!]);
    this.fsAnimator = new ShowHideAnimator(desk, desk.getElementsByFolderName('FinishScreen'), true, true);
  }

  show(winner: number): void {
    const { match } = this;
    const { desk } = match;
    void desk.main.sdk.trackScreen('SCREEN_GAMERESULT');
    this.named('pauseButton').visible = false;
    match.gameFinished = true;
    match.isBusy = true;
    this.choosePictures(winner);
    desk.main.playSpriteSound(winner === DRAW || choice.playerTypes[winner] === 'human' ? 'Win' : 'lose');
    desk.tweens.after(WAIT.appear, () => this.animateFSShow(winner));
  }

  private animateFSShow(winner: number): void {
    this.fsAnimator.animateShow(() => this.onFSApeared(winner));
    this.showHideFSBtns(false);
  }

  onResize(): void {
    this.fsAnimator.onResize();
  }

  private choosePictures(winner: number): void {
    const { isTwoPlayersMode, isSinglePlayerMode, playerTypes } = choice;
    const computer = 4 + choice.selectedDifficulty;
    if (winner === DRAW) {
      this.named('winnerMC').playLabel('draw');
      this.hide('winnerMC', 'onePlayerRays');
      this.named('cupMC').gotoAndStop(1);
      this.named('drawIcon1').playLabel('win1');
      this.named('drawIcon2').playLabel(isTwoPlayersMode ? 'win3' : `win${computer}`);
    } else {
      const isHuman = playerTypes[winner] === 'human';
      const picture = isTwoPlayersMode ? winner + 2 : isHuman ? 1 : computer;
      this.named('winnerMC').playLabel(isSinglePlayerMode ? 'alone' : `win${picture}`);
      this.hide('drawRays1', 'drawRays2', 'drawIcon1', 'drawIcon2');
    }
    if (isSinglePlayerMode) {
      this.hide('fsCupLight', 'cupMC');
      this.score.set_text(String(this.match.tables.scoreOf(0)));
    } else this.score.renderable = false;
  }

  /** Reports the result to the host. The host may show an advert before the buttons appear. */
  private onFSApeared(winner: number): void {
    const { desk } = this.match;
    const levelName = choice.levelName;
    desk.tweens.after(WAIT.report, () => {
      const { sdk } = desk.main;
      const isWon = choice.isTwoPlayersMode || choice.playerTypes[winner] === 'human';
      const answer = isWon
        ? sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName })
        : sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' });
      // The buttons also appear if the host refuses the report.
      void answer.then(() => this.match.isCurrent && this.showHideFSBtns(true));
    });
  }

  showHideFSBtns(isShown: boolean): void {
    if (isShown) screenOpened();
    for (const name of BUTTONS) this.named(name).visible = isShown;
  }

  /** Hides elements by their frames. The elements themselves become visible again when their group appears. */
  private hide(...names: string[]): void {
    for (const name of names) this.fullMCHide(this.named(name));
  }
  private fullMCHide({ framesList }: MovieClipExt): void {
    for (const frame of framesList) frame.visible = false;
  }

  private named(name: string): MovieClipExt {
    return this.match.desk.getElementByName(name)!;
  }
}
