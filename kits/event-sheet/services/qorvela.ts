import type { Reasons } from '../../../platform/reasons.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import { REASONS, SCREENS } from '../../../shell/sdk-names.ts';

/** The distribution SDK, for use in rules: screens and reasons are numbers, and no call waits for a result. */
export class Qorvela {
  /** True while the host has paused the game, which it does during adverts. */
  isShowingAd = false;

  constructor(
    private readonly sdk: Sdk,
    causes: Pick<Reasons<'host'>, 'has' | 'watch'>,
  ) {
    const look = () => {
      if (this.isShowingAd === causes.has('host')) return;
      this.isShowingAd = !this.isShowingAd;
      sdk.log(this.isShowingAd ? 'ad started' : 'ad finished');
    };
    causes.watch(look);
    look();
  }

  trackScreen(screen: number, pageTitle: string): void {
    const name = SCREENS[screen];
    if (name) void this.sdk.trackScreen(name, pageTitle);
  }

  trackEventLevelStart(levelName: string | number): void {
    void this.sdk.trackEvent('EVENT_LEVELSTART', { levelName: String(levelName) });
  }

  trackEventLevelSuccess(levelName: string | number): void {
    void this.sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName: String(levelName) });
  }

  trackEventLevelFail(levelName: string | number, reason: number): void {
    const why = REASONS[reason];
    if (why) void this.sdk.trackEvent('EVENT_LEVELFAIL', { levelName: String(levelName), reason: why });
  }

  trackEventTotalScore(totalScore: number): void {
    void this.sdk.trackEvent('EVENT_TOTALSCORE', { totalScore });
  }

  trackEventVolumeChange(bgmVolume: number, sfxVolume: number): void {
    void this.sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume, sfxVolume });
  }

  /** The host's text for a key in the player's language, or the key itself. */
  translate(key: string): string {
    const text = this.sdk.words(key);
    if (text === '') this.sdk.log(`no text for "${key}"`);
    return text || key;
  }

  ShowAd(): void {
    void this.sdk.showAd();
  }

  openMoreGames(): void {
    this.sdk.moreGames();
  }

  /** Address of the picture, or empty if there is none. */
  get GetMoreGamesButtonImage(): string {
    return this.sdk.moreGamesImage(true);
  }
}
