/**
 * The host app's advert plug-in. The host may put an object of this form on the page as `adverts`; any of it may be
 * missing or fail, and nothing waits for it.
 */
interface AdvertPlugin {
  loadBanner?(): void;
  showBanner?(): void;
  placeBanner?(place: 'bottom'): void;
  loadInterstitial?(): void;
  showInterstitial?(): void;
  /** Calls back when the player has seen it to its end. */
  showRewarded?(earned: () => void): void;
  /** Told of 'bannerLoaded', 'bannerShown' and 'interstitialShown'. */
  listen?(listener: (event: string) => void): void;
}

export class Adverts {
  private listens = false;

  constructor(private readonly page: object = window) {}

  loadBanner(): void {
    this.hear();
    this.call('loadBanner');
  }

  /** Shows the banner where it always stands. */
  showBanner(): void {
    this.hear();
    this.call('showBanner');
    this.placeBanner();
  }

  placeBanner(): void {
    this.call('placeBanner', 'bottom');
  }

  loadInterstitial(): void {
    this.hear();
    this.call('loadInterstitial');
  }

  showInterstitial(): void {
    this.call('showInterstitial');
  }

  /** Without a plug-in nothing is earned. */
  showRewarded(earned: () => void): void {
    this.call('showRewarded', earned);
  }

  /** The plug-in may come later than the game. */
  private hear(): void {
    if (this.listens) return;
    this.listens = true;
    const heard = this.call('listen', (event: string) => {
      if (event === 'bannerLoaded') this.call('showBanner');
      if (event === 'bannerShown') this.placeBanner();
      if (event === 'interstitialShown') this.loadInterstitial();
    });
    if (!heard) this.listens = false;
  }

  /** Whether the plug-in has taken the call. */
  private call(name: keyof AdvertPlugin, ...values: unknown[]): boolean {
    try {
      const plugin = (this.page as { adverts?: Record<string, unknown> }).adverts;
      const action = plugin?.[name];
      if (typeof action !== 'function') return false;
      action.apply(plugin, values);
      return true;
    } catch (error) {
      console.warn('the host refused an advert', error);
      return false;
    }
  }
}
