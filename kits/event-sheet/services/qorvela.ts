import type { Reasons } from '../../../platform/reasons.ts';
import { hearHost } from '../../../shell/host-pause.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import { REASONS, SCREENS } from '../../../shell/sdk-names.ts';

/** The distribution SDK as these games' rules speak to it: by numbers, without waiting for an answer. */
export class Qorvela {
  /** The host holds the game while an advert shows. */
  isShowingAd = false;

  constructor(
    private readonly sdk: Sdk,
    reasons: Reasons,
    page?: object,
  ) {
    const tell = (showing: boolean) => () => {
      sdk.log(showing ? 'ad started' : 'ad finished');
      this.isShowingAd = showing;
    };
    hearHost(reasons, { paused: tell(true), resumed: tell(false) }, page);
  }

  trackScreen(screen: number, pageTitle: string): void {
    const name = SCREENS[screen];
    if (name) void this.sdk.trackScreen(name, pageTitle);
  }

  trackEventLevelStart(levelName: string | number): void {
    void this.sdk.trackEvent('EVENT_LEVELSTART', { levelName: String(levelName) });
  }

  trackEventLevelFail(levelName: string | number, reason: number): void {
    const why = REASONS[reason];
    if (why) void this.sdk.trackEvent('EVENT_LEVELFAIL', { levelName: String(levelName), reason: why });
  }

  ShowAd(): void {
    void this.sdk.showAd();
  }

  /** Empty when there is none. */
  get GetMoreGamesButtonImage(): string {
    return this.sdk.moreGamesImage(true);
  }
}
