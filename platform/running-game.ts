import { isHandheld } from './device.ts';
import { type KeyListener, Keys } from './keys.ts';
import { type PointerListener, Pointers } from './pointers.ts';
import { Reasons, watchHiddenPage } from './reasons.ts';
import { onWindowSize, windowSize } from './window-size.ts';

/** Why a game is paused. */
export type Cause =
  /** The host has paused it, for example to show an advert. */
  | 'host'
  /** The page is hidden, or its graphics context is lost. */
  | 'hidden'
  /** The phone is held the wrong way. */
  | 'turned'
  /** The player's own pause, or a question over the game. */
  | 'paused';

/** What a cause can stop: `play` is the game's time; `frames` includes menus, touches and keys. */
type Stopped = 'play' | 'frames' | 'sound';

const STOPS: Record<Cause, readonly Stopped[]> = {
  host: ['play', 'frames', 'sound'],
  hidden: ['play', 'frames', 'sound'],
  turned: ['play', 'frames', 'sound'],
  paused: ['play'],
};

export interface RunningGameOptions {
  /** The game's loop: it is stopped and started together with `frames`. */
  clock: { start(): void; stop(): void };
  /** Exceptions for this game: `{ host: ['frames'] }` keeps its menus running during the host's pause. */
  goesOn?: Partial<Record<Cause, readonly Stopped[]>>;
}

/**
 * Knows whether the game runs. It resumes only when no cause is left: a page that becomes visible again doesn't end the
 * host's pause or the player's own.
 */
export class RunningGame {
  /** Added and removed by the code that notices them; `hearHost` in shell/ handles 'host'. */
  readonly causes = new Reasons<Cause>();
  /** Pass it to `WebSounds`: silent while a cause stops the sound, or the player has muted it. */
  readonly silence = new Reasons();
  private readonly releases: (() => void)[] = [];
  private moves = false;

  constructor(private readonly options: RunningGameOptions) {
    watchHiddenPage(this.causes);
    this.causes.watch(() => this.settle());
  }

  /** Starts the game now, or as soon as no cause is left. */
  start(): void {
    this.moves = true;
    this.settle();
  }

  /** Whether any cause stops this now. */
  stops(what: Stopped): boolean {
    const { goesOn = {} } = this.options;
    return (Object.keys(STOPS) as Cause[]).some(
      (cause) => this.causes.has(cause) && STOPS[cause].includes(what) && !goesOn[cause]?.includes(what),
    );
  }

  /** The player's mute switch: sounds continue at volume 0. */
  get muted(): boolean {
    return this.silence.has('player');
  }
  set muted(on: boolean) {
    this.silence.set('player', on);
  }

  /** Touch and mouse input on an element. While `frames` are stopped, presses are ignored and held touches released. */
  hearFingers(
    element: HTMLElement,
    listener: PointerListener,
    toGame?: (x: number, y: number) => { x: number; y: number },
  ): Pointers {
    const pointers = new Pointers(
      element,
      {
        press: (touch) => this.stops('frames') || listener.press?.(touch),
        move: (touch) => listener.move?.(touch),
        release: (touch, cancelled) => listener.release?.(touch, cancelled),
        hover: (touch) => listener.hover?.(touch),
      },
      toGame,
    );
    this.releases.push(() => pointers.releaseAll());
    return pointers;
  }

  /** Keyboard input, by the same rule. */
  hearKeys(listener: KeyListener): Keys {
    const keys = new Keys({
      press: (code) => (this.stops('frames') ? undefined : listener.press?.(code)),
      repeat: (code) => (this.stops('frames') ? undefined : listener.repeat?.(code)),
      release: (code, cancelled) => listener.release?.(code, cancelled),
    });
    this.releases.push(() => keys.releaseAll());
    return keys;
  }

  /**
   * Sets the cause 'turned' while a phone or tablet is held the wrong way; with `anyWindow`, while any window has the
   * wrong shape. A square window changes nothing.
   */
  wantsHeld(way: 'portrait' | 'landscape', { anyWindow = false } = {}): void {
    const look = () => {
      const { width, height } = windowSize();
      if (width === height) return;
      this.causes.set('turned', (anyWindow || isHandheld()) && (width > height ? 'landscape' : 'portrait') !== way);
    };
    onWindowSize(look);
    look();
  }

  private settle(): void {
    this.silence.set('stopped', this.stops('sound'));
    const stand = this.stops('frames');
    if (stand) for (const release of this.releases) release();
    if (!this.moves) return;
    if (stand) this.options.clock.stop();
    else this.options.clock.start();
  }
}
