import { guardedStore, type RawStore, type TextStore } from '../platform/storage.ts';
import type { EventName, EventRecords, ScreenName } from './sdk-names.ts';

/** A result that comes later: anything with `then`. */
interface Deferred {
  then(done: (value?: unknown) => void, refused: (error?: unknown) => void): unknown;
}

const isDeferred = (value: unknown): value is Deferred => typeof (value as Deferred | null)?.then === 'function';
const ignore = () => undefined;

/** What the host's page offers. Any of it may be missing, throw, or never answer. */
interface HostPage {
  qorvela?: {
    showAd?(callback: () => void, force?: boolean): void;
    moreGamesLink?(): void;
    getMoreGamesButtonImage?(absolute?: boolean): string;
    hasFeature?(name: string): boolean;
    getAppLink?(): string;
    getOrientation?(): string;
    onOrientationChange?(listener: () => void): void;
    log?(text: string): void;
    __?(key: string): string;
    localStorage?: RawStore;
  };
  qorvela_analytics?: {
    trackEvent?(...values: unknown[]): Deferred | undefined;
    trackScreen?(...values: unknown[]): Deferred | undefined;
    trackStats?(key: unknown, value?: unknown): void;
    getPageTitle?(): string;
    [constant: string]: unknown;
  };
  qorvela_mgb_url?: string;
}

// An answer that hasn't come after so long without a pause of the host's won't come any more.
const PATIENCE = 15_000;
const LOOK_EVERY = 250;

/**
 * The way from a game to the distribution SDK. Calls go out at once and in order; whatever is missing or fails leaves
 * its feature out, and the game goes on.
 */
export class Sdk {
  constructor(
    private readonly page: object = window,
    /** Whether the host has the game paused: waiting for an answer takes no time then. */
    private readonly paused: () => boolean = () => false,
  ) {}

  /** Tells the host which screen shows. Resolves with whether it took that, never rejects. */
  trackScreen(name: ScreenName, title?: string): Promise<boolean> {
    return this.report('trackScreen', name, title);
  }

  /** Reports an event. After a level's end it resolves when the advert, if one showed, has closed. */
  trackEvent<Name extends EventName>(name: Name, record?: EventRecords[Name]): Promise<boolean> {
    return this.report('trackEvent', name, record);
  }

  /** The title that came with the last screen; none where the host keeps no titles. */
  get pageTitle(): string | undefined {
    const title = this.attempt<unknown>(() => this.host.qorvela_analytics?.getPageTitle?.(), undefined);
    return typeof title === 'string' ? title : undefined;
  }

  trackStats(key: string | Record<string, unknown>, value?: unknown): void {
    this.attempt(() => this.host.qorvela_analytics?.trackStats?.(key, value), undefined);
  }

  /** Shows an advert if the host has one; resolves when the game may go on. */
  showAd(force = false): Promise<boolean> {
    return this.answer(() => {
      const sdk = this.host.qorvela;
      if (!sdk?.showAd) return undefined;
      return new Promise<void>((closed) => sdk.showAd?.(closed, force));
    });
  }

  moreGames(): void {
    this.attempt(() => this.host.qorvela?.moreGamesLink?.(), undefined);
  }

  /** Address of the more-games button's picture, empty for none. */
  moreGamesImage(absolute?: boolean): string {
    const values = absolute === undefined ? [] : ([absolute] as const);
    return this.text(() => this.host.qorvela?.getMoreGamesButtonImage?.(...values));
  }

  /** The same address as the page holds it from the start. */
  get moreGamesAddress(): string {
    return this.text(() => this.host.qorvela_mgb_url);
  }

  hasFeature(name: string): boolean {
    return this.attempt(() => this.host.qorvela?.hasFeature?.(name) === true, false);
  }

  appLink(): string {
    return this.text(() => this.host.qorvela?.getAppLink?.());
  }

  orientation(): string {
    return this.text(() => this.host.qorvela?.getOrientation?.());
  }

  onOrientationChange(listener: () => void): void {
    this.attempt(() => this.host.qorvela?.onOrientationChange?.(listener), undefined);
  }

  log(text: string): void {
    this.attempt(() => this.host.qorvela?.log?.(text), undefined);
  }

  /** The SDK's own text for a key, or empty. */
  words(key: string): string {
    return this.text(() => this.host.qorvela?.__?.(key));
  }

  /** The SDK's text store. */
  readonly store: TextStore = guardedStore(() => this.host.qorvela?.localStorage);

  private get host(): HostPage {
    return this.page as HostPage;
  }

  private report(call: 'trackScreen' | 'trackEvent', name: string, detail: unknown): Promise<boolean> {
    return this.answer(() => {
      const analytics = this.host.qorvela_analytics;
      // The SDK's own constant, where it has one.
      const own = analytics?.[name];
      const constant = typeof own === 'string' ? own : name;
      return detail === undefined ? analytics?.[call]?.(constant) : analytics?.[call]?.(constant, detail);
    });
  }

  private attempt<T>(call: () => T, otherwise: T): T {
    try {
      const result = call();
      // An answer that nobody waits for may be a refusal all the same.
      if (isDeferred(result)) result.then(ignore, ignore);
      return result;
    } catch (error) {
      console.warn('the host refused a call', error);
      return otherwise;
    }
  }

  private text(call: () => unknown): string {
    const text = this.attempt(call, '');
    return typeof text === 'string' ? text : '';
  }

  /** Whether the host has taken the call, as soon as it says so. */
  private answer(call: () => unknown): Promise<boolean> {
    const answer = this.attempt(call, undefined);
    if (!isDeferred(answer)) return Promise.resolve(false);
    return new Promise((settle) => {
      let waited = 0;
      const watch = setInterval(() => {
        waited += this.paused() ? 0 : LOOK_EVERY;
        if (waited >= PATIENCE) end(false);
      }, LOOK_EVERY);
      const end = (taken: boolean) => {
        clearInterval(watch);
        settle(taken);
      };
      answer.then(
        () => end(true),
        () => end(false),
      );
    });
  }
}
