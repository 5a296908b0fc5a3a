/**
 * The host app's advert plug-in. The host may put an object of this form on the page as `adverts`. Each method may be
 * missing or fail, so games wait for an advert only for a limited time.
 */
interface AdvertPlugin {
  loadBanner?(): void;
  showBanner?(): void;
  hideBanner?(): void;
  placeBanner?(place: 'bottom'): void;
  loadInterstitial?(): void;
  showInterstitial?(): void;
  /** Calls `earned` when the player has seen the advert to its end. */
  showRewarded?(earned: () => void): void;
  /** The listener receives 'bannerLoaded', 'bannerShown', 'interstitialShown' and 'interstitialClosed'. */
  listen?(listener: (event: string) => void): void;
}

// Seconds within which an interstitial must appear, and within which a visible one must close.
const COMES = 3;
const LASTS = 90;

export class Adverts {
  /** Whether a banner is visible. */
  showsBanner = false;
  /** Whether the game last asked to show a banner or to hide it. The host may also show one without being asked. */
  private wantsBanner: boolean | undefined;
  private isPrepared = false;
  private listens = false;
  /** Called when the interstitial closes. */
  private closed: (() => void) | undefined;
  private limit: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly page: object = window) {}

  loadBanner(): void {
    this.hear();
    this.wantsBanner = true;
    this.call('loadBanner');
  }

  /** Shows the banner at the bottom of the screen. */
  showBanner(): void {
    this.hear();
    this.wantsBanner = true;
    this.call('showBanner');
    this.placeBanner();
  }

  /** Also hides a banner that is still loading, as soon as it appears. */
  hideBanner(): void {
    this.wantsBanner = this.showsBanner = false;
    this.call('hideBanner');
  }

  placeBanner(): void {
    this.call('placeBanner', 'bottom');
  }

  loadInterstitial(): void {
    this.hear();
    this.isPrepared = this.call('loadInterstitial');
  }

  /** Loads the first interstitial. Whenever one is shown, the next one is loaded. */
  prepareInterstitial(): void {
    if (!this.isPrepared) this.loadInterstitial();
  }

  /**
   * Calls `closed` once, when the game may continue: the advert has closed, or none has appeared. Returns whether the
   * plug-in accepted the call.
   */
  showInterstitial(closed?: () => void): boolean {
    this.hear();
    this.end();
    this.closed = closed;
    this.within(COMES);
    const isTaken = this.call('showInterstitial');
    if (!isTaken || !this.listens) this.end();
    return isTaken;
  }

  /** Whether the host can show adverts that bring the player a reward. */
  get hasRewarded(): boolean {
    try {
      return typeof (this.page as { adverts?: AdvertPlugin }).adverts?.showRewarded === 'function';
    } catch {
      return false;
    }
  }

  /** Calls `earned` at most once for each advert, and never without a plug-in. */
  showRewarded(earned: () => void): void {
    let isEarned = false;
    this.call('showRewarded', () => {
      if (!isEarned) earned();
      isEarned = true;
    });
  }

  /**
   * Starts to listen to the plug-in's events. Each call tries again, because the plug-in may appear later than the
   * game.
   */
  private hear(): void {
    if (this.listens) return;
    this.listens = true;
    const heard = this.call('listen', (event: string) => this.told(event));
    if (!heard) this.listens = false;
  }

  private told(event: string): void {
    if (event === 'bannerLoaded' && this.wantsBanner) this.call('showBanner');
    if (event === 'bannerShown') {
      this.showsBanner = true;
      this.placeBanner();
      // The game hid the banner while it was still loading.
      if (this.wantsBanner === false) this.hideBanner();
    }
    if (event === 'interstitialShown') {
      if (this.closed) this.within(LASTS);
      this.loadInterstitial();
    }
    if (event === 'interstitialClosed') this.end();
  }

  private within(seconds: number): void {
    clearTimeout(this.limit);
    this.limit = setTimeout(() => this.end(), seconds * 1000);
  }

  private end(): void {
    clearTimeout(this.limit);
    const { closed } = this;
    this.closed = undefined;
    closed?.();
  }

  /** Calls a method of the plug-in. Returns whether the plug-in accepted the call. */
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
