import { isHandheld } from './device.ts';
import { type KeyListener, Keys } from './keys.ts';
import { type PointerListener, Pointers } from './pointers.ts';
import { Reasons, watchHiddenPage } from './reasons.ts';
import { onWindowSize, windowSize } from './window-size.ts';

/** Why a game doesn't run as usual. */
export type Cause =
  /** The host has paused it: an advert may lie over it. */
  | 'host'
  /** The page can't be seen, or its picture is gone. */
  | 'hidden'
  /** The phone is held the wrong way. */
  | 'turned'
  /** The player's own pause, or a question over the game. */
  | 'paused';

/** What stops then: play time; frames, and with them menus, fingers and keys; sound. */
type Stopped = 'play' | 'frames' | 'sound';

const STOPS: Record<Cause, readonly Stopped[]> = {
  host: ['play', 'frames', 'sound'],
  hidden: ['play', 'frames', 'sound'],
  turned: ['play', 'frames', 'sound'],
  paused: ['play'],
};

export interface RunningGameOptions {
  /** What draws and moves; it is stopped and started with the frames. */
  clock: { start(): void; stop(): void };
  /** What goes on all the same in this game: `{ host: ['frames'] }` keeps its menus alive under the host's pause. */
  goesOn?: Partial<Record<Cause, readonly Stopped[]>>;
}

/**
 * Whether a game runs, for everything on its page. It goes on only when no cause is left, so that a page that becomes
 * visible again doesn't undo the host's pause, nor either of them the player's own.
 */
export class RunningGame {
  /** Set and removed by whoever knows; `hearHost` in shell/ keeps 'host'. */
  readonly causes = new Reasons<Cause>();
  /** For `WebSounds`: silent while sound stops, and by the player's own switch. */
  readonly silence = new Reasons();
  private readonly releases: (() => void)[] = [];
  private moves = false;

  constructor(private readonly options: RunningGameOptions) {
    watchHiddenPage(this.causes);
    this.causes.watch(() => this.settle());
  }

  /** Begins to run, unless something stands against it. */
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

  /** The player's own switch: the volume is off, and sounds run on. */
  get muted(): boolean {
    return this.silence.has('player');
  }
  set muted(on: boolean) {
    this.silence.set('player', on);
  }

  /** Fingers and mouse on an element. While frames stand, no press counts, and what was held is let go. */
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

  /** Keys, by the same rule. */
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
   * Keeps the cause 'turned' while a phone or tablet is held another way than the game wants, or any window has the wrong
   * shape. A square one is neither.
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
