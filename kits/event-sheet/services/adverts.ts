/**
 * The host app's advert plug-in. The host may put an object of this form on the page as `adverts`; any of it may be
 * missing or fail, and no game waits for it without a limit.
 */
interface AdvertPlugin {
  loadBanner?(): void;
  showBanner?(): void;
  hideBanner?(): void;
  placeBanner?(place: 'bottom'): void;
  loadInterstitial?(): void;
  showInterstitial?(): void;
  /** Calls back when the player has seen it to its end. */
  showRewarded?(earned: () => void): void;
  /** Told of 'bannerLoaded', 'bannerShown', 'interstitialShown' and 'interstitialClosed'. */
  listen?(listener: (event: string) => void): void;
}

// Seconds until an interstitial that hasn't come won't come any more, and until one that shows must have closed.
const COMES = 3;
const LASTS = 90;

export class Adverts {
  /** Whether a banner stands on the screen. */
  showsBanner = false;
  /** What the game has said last; the host may show one unasked. */
  private wantsBanner: boolean | undefined;
  private isPrepared = false;
  private listens = false;
  /** Waits for the interstitial to close. */
  private closed: (() => void) | undefined;
  private limit: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly page: object = window) {}

  loadBanner(): void {
    this.hear();
    this.wantsBanner = true;
    this.call('loadBanner');
  }

  /** Shows the banner where it always stands. */
  showBanner(): void {
    this.hear();
    this.wantsBanner = true;
    this.call('showBanner');
    this.placeBanner();
  }

  /** Also one that is still loading. */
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

  /** Loads the first one; each that shows has the next one loaded. */
  prepareInterstitial(): void {
    if (!this.isPrepared) this.loadInterstitial();
  }

  /**
   * `closed` is called once, when the game may go on: when it closes, or at once where none shows. Answers whether the
   * plug-in has taken the call.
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

  /** Whether the player can be offered something for watching one. */
  get hasRewarded(): boolean {
    try {
      return typeof (this.page as { adverts?: AdvertPlugin }).adverts?.showRewarded === 'function';
    } catch {
      return false;
    }
  }

  /** Without a plug-in nothing is earned, and no advert brings it twice. */
  showRewarded(earned: () => void): void {
    let isEarned = false;
    this.call('showRewarded', () => {
      if (!isEarned) earned();
      isEarned = true;
    });
  }

  /** The plug-in may come later than the game. */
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
      // It has come after the player has gone on.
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
