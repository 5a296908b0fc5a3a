import type { Game } from '../engine/game.ts';
import { catchUp, keep } from '../project-info.ts';
import type { GameInfo } from '../rules/game-info.ts';
import type { ResultPanel } from './result-panel.ts';

/** A win in less than this many seconds earns a point for each second that is left. */
const QUICK = 180;
const PER_RATING = 100;
/** Seconds between the steps of the result. */
const STEP = 2;
const PACE = 5;
/** Points between two sounds while the score counts up. */
const DING = 20;

/** The end of a match: it counts up the bonuses, stores the results, reports them to the host and shows the buttons. */
export class Result {
  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly panel: ResultPanel,
  ) {}

  showGameOver(): void {
    const { game, panel } = this;
    const { projectInfo, sdk, sound, tweens } = game;
    void sdk.trackScreen('SCREEN_LEVELRESULT');
    if (projectInfo.mode === 1 && !this.won) projectInfo.score = 0;
    panel.open(this.info);
    this.keepBest();
    if (this.won) sound.Play('cheer');
    tweens.after(STEP, () => (this.won ? this.awardTimeBonus() : this.finish()));
  }

  /** Runs in each step. Counts the score on the panel up to the real score. */
  transferPoints(): void {
    const { panel, game, info } = this;
    if (!info.allowTransferPoints) return;
    const { score } = game.projectInfo;
    const shown = Number(panel.score.text);
    if (shown < score) {
      const more = Math.min(score, shown + PACE);
      panel.score.text = String(more);
      panel.best.text = String(Math.max(more, Number(panel.best.text)));
      // A sound in each step would be one long noise.
      if (more % DING === 0 || more === score) game.sound.Play('ding', 0.3);
      return;
    }
    info.allowTransferPoints = false;
    info.transfer2Complete = true;
    if (info.transfer1Complete) return;
    info.transfer1Complete = true;
    game.tweens.after(1, () => this.awardRatingBonus());
  }

  /** Whether the player has beaten the computer. */
  private get won(): boolean {
    return this.game.projectInfo.mode === 1 && this.info.winner === 'p1';
  }

  private get timeBonus(): number {
    return Math.max(0, Math.round(QUICK - this.info.time / 60));
  }
  private get ratingBonus(): number {
    return PER_RATING * this.game.projectInfo.aiRating;
  }

  /** Stores records at once, because the player may leave before the bonuses are counted up. */
  private keepBest(): void {
    const { projectInfo, store } = this.game;
    const { time } = this.info;
    catchUp(projectInfo, store);
    if (!this.won) return;
    const score = projectInfo.score + this.timeBonus + this.ratingBonus;
    if (score > projectInfo.bestScore) keep(projectInfo, store, 'bestScore', score);
    const isFastest = !projectInfo.bestTime || time < projectInfo.bestTime;
    if (time > 0 && isFastest) keep(projectInfo, store, 'bestTime', time);
  }

  private awardTimeBonus(): void {
    const { game, panel, info, timeBonus: bonus } = this;
    panel.showTimeBonus(bonus);
    game.projectInfo.score += bonus;
    info.allowTransferPoints = true;
    info.transfer1Complete = bonus === 0;
    if (!bonus) game.tweens.after(STEP, () => this.awardRatingBonus());
  }

  private awardRatingBonus(): void {
    const { projectInfo, tweens } = this.game;
    const { ratingBonus: bonus } = this;
    this.panel.showRatingBonus(projectInfo.aiRating, bonus);
    projectInfo.score += bonus;
    Object.assign(this.info, { allowTransferPoints: true, transfer2Complete: false });
    tweens.after(STEP, () => this.finish());
  }

  private finish(): void {
    void this.recordResult().then(() => {
      this.game.pointer.spend();
      this.panel.showResultButtons();
    });
  }

  /** Counts the match and reports it to the host. The host may show an advert before this is finished. */
  async recordResult(): Promise<void> {
    const { projectInfo, store, sdk } = this.game;
    const { score, levelName, mode } = projectInfo;
    catchUp(projectInfo, store);
    keep(projectInfo, store, 'numGames', projectInfo.numGames + 1);
    if (mode === 2) await sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName: '2_player_mode' });
    else if (this.won)
      await Promise.all([
        sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName }),
        sdk.trackEvent('EVENT_LEVELSCORE', { levelName, levelScore: score }),
      ]);
    else await sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'dead' });
  }
}
