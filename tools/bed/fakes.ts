import type { Frames } from '../../platform/clock.ts';
import { Reasons } from '../../platform/reasons.ts';
import type { PlayOptions, Sounds, Voice } from '../../platform/sound.ts';
import { memoryStore, type TextStore } from '../../platform/storage.ts';

// Fakes of what a game gets from outside, for tests of whole matches without a browser. For random numbers that repeat,
// use `seeded` of platform/random.ts.

/** Animation frames that a test triggers itself, each at a given time in milliseconds. */
export function handFrames(): Frames & {
  /** Time of the last frame. */
  readonly now: number;
  deal(...at: number[]): void;
  play(seconds: number, rate?: number): void;
} {
  let next = 1;
  let now = 0;
  const asked = new Map<number, (milliseconds: number) => void>();
  const frames = {
    get now() {
      return now;
    },
    request: (callback: (milliseconds: number) => void) => {
      asked.set(next, callback);
      return next++;
    },
    cancel: (id: number) => void asked.delete(id),
    deal(...at: number[]) {
      for (const time of at) {
        now = time;
        const callbacks = [...asked.values()];
        asked.clear();
        for (const callback of callbacks) callback(time);
      }
    },
    /** Triggers the frames of this many seconds. */
    play(seconds: number, rate = 60) {
      const from = now;
      for (let i = 1; i <= Math.round(seconds * rate); i++) frames.deal(from + (i * 1000) / rate);
    },
  };
  return frames;
}

/** A store whose texts can be looked at and whose writes can be refused. */
export function testStore(
  texts: Record<string, string> = {},
): TextStore & { texts: Map<string, string>; full: boolean } {
  const store = Object.assign(memoryStore(texts), { full: false });
  const { write } = store;
  store.write = (key, text) => !store.full && write(key, text);
  return store;
}

/** Silent sounds; `played` lists the names that were played. */
export function silentSounds(): Sounds & { played: string[] } {
  const played: string[] = [];
  return {
    played,
    silence: new Reasons(),
    load: async () => undefined,
    has: () => true,
    play(name: string, { volume = 1, rate = 1 }: PlayOptions = {}): Voice {
      played.push(name);
      const voice = {
        playing: true,
        volume,
        rate,
        stop: () => {
          voice.playing = false;
        },
        pause() {},
        resume() {},
        fade: (to: number) => {
          voice.volume = to;
          if (to === 0) voice.playing = false;
        },
      };
      return voice;
    },
  };
}

export interface FakeHost {
  /** The global variables of the host's page: pass them to `new Sdk(page)`. */
  page: Record<string, unknown>;
  /** All calls in order, each with its name and arguments. */
  calls: unknown[][];
  /** Answers all waiting calls; `false` refuses them. */
  answer(taken?: boolean): Promise<void>;
}

/** A page with a distribution SDK that notes every call and answers when told to. */
export function fakeHost(texts: Record<string, string> = {}): FakeHost {
  const calls: unknown[][] = [];
  const waiting: ((taken: boolean) => void)[] = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  const later =
    (name: string) =>
    (...values: unknown[]) => {
      calls.push([name, ...values]);
      return new Promise<void>((done, refuse) =>
        waiting.push((taken) => (taken ? done() : refuse(new Error('refused')))),
      );
    };
  const store = memoryStore(texts);
  return {
    calls,
    page: {
      qorvela: {
        showAd: (callback: () => void, force?: boolean) => {
          calls.push(['showAd', force]);
          waiting.push(callback);
        },
        moreGamesLink: note('moreGamesLink'),
        hasFeature: (name: string) => name === 'standalone',
        localStorage: { getItem: store.read, setItem: store.write, removeItem: store.remove },
      },
      qorvela_analytics: {
        trackScreen: later('trackScreen'),
        trackEvent: later('trackEvent'),
        trackStats: note('trackStats'),
      },
    },
    async answer(taken = true) {
      for (const settle of waiting.splice(0)) settle(taken);
      // Wait until the game has handled the answers.
      await new Promise((done) => setTimeout(done));
    },
  };
}
