import { guardedStore, type RawStore, type TextStore } from '../platform/storage.ts';
import type { EventName, EventRecords, ScreenName } from './sdk-names.ts';

/** A result that comes later: anything with `then`. */
interface Deferred {
  then(done: (value?: unknown) => void, refused: (error?: unknown) => void): unknown;
}

const isDeferred = (value: unknown): value is Deferred => typeof (value as Deferred | null)?.then === 'function';
const ignore = () => undefined;

/** Functions and values that the host's page offers. Each may be missing, throw, or never answer. */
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

// Milliseconds to wait for an answer, not counting pauses by the host.
const PATIENCE = 15_000;
const LOOK_EVERY = 250;

/**
 * A game's access to the distribution SDK. Calls are made at once and in order. If a part of the SDK is missing or
 * fails, the game goes on without that feature.
 */
export class Sdk {
  constructor(
    private readonly page: object = window,
    /** Whether the host has paused the game. The time limit for answers doesn't run then. */
    private readonly paused: () => boolean = () => false,
  ) {}

  /** Tells the host which screen is shown. Resolves with whether the host accepted the call; never rejects. */
  trackScreen(name: ScreenName, title?: string): Promise<boolean> {
    return this.report('trackScreen', name, title);
  }

  /** Reports an event. At the end of a level it resolves after the advert, if there was one, has closed. */
  trackEvent<Name extends EventName>(name: Name, record?: EventRecords[Name]): Promise<boolean> {
    return this.report('trackEvent', name, record);
  }

  /** The title reported with the last screen; undefined if the host keeps no titles. */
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

  /** The same address, from a global variable that is there from the start. */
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
      // Use the SDK's own constant, if it has one.
      const own = analytics?.[name];
      const constant = typeof own === 'string' ? own : name;
      return detail === undefined ? analytics?.[call]?.(constant) : analytics?.[call]?.(constant, detail);
    });
  }

  private attempt<T>(call: () => T, otherwise: T): T {
    try {
      const result = call();
      // An answer that nobody waits for may still be rejected.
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

  /** Resolves with whether the host has accepted the call; false if the answer doesn't come in time. */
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
