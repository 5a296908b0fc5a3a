import type { Random } from '../../platform/random.ts';
import { Reasons } from '../../platform/reasons.ts';
import type { Sounds } from '../../platform/sound.ts';
import { memoryStore, type TextStore } from '../../platform/storage.ts';
import { silentVoice } from '../../platform/voice.ts';
import { Sdk } from '../../shell/sdk.ts';
import { Adverts } from './services/adverts.ts';
import { Qorvela } from './services/qorvela.ts';
import { Sound } from './services/sound.ts';
import type { Pictures } from './view/pictures.ts';

/** Everything that a game's screens get from outside. */
export interface Services {
  pictures: Pictures;
  /** For loading. Screens play sounds with `sound`. */
  sounds: Sounds;
  sound: Sound;
  store: TextStore;
  adverts: Adverts;
  qorvela: Qorvela;
  random: Random;
  /**
   * The share of the later files that has arrived, from 0 to 1. Without `groups`, all files after the first screen
   * count.
   */
  loaded(groups?: readonly string[]): number;
  /**
   * Ends the screen after this step and begins the screen with this name, which may be the same one again. First,
   * the groups of files in `needs` are loaded (default: those in the game's plan). An unknown name changes nothing.
   */
  go(name: string, needs?: readonly string[]): void;
  /** Redraws the screen, even while the game is paused. */
  refresh(): void;
  /** Leaves the game and returns to the page from which the player came. */
  exit(): void;
}

/** Services for a rehearsal: they store nothing, play no sound and report nothing to the host. */
export function rehearsedServices(real: Pick<Services, 'pictures' | 'random'>): Services {
  const sounds: Sounds = {
    silence: new Reasons(),
    load: async () => undefined,
    has: () => true,
    play: (_, options) => silentVoice(options),
  };
  const nothing = () => undefined;
  return {
    pictures: real.pictures,
    random: real.random,
    sounds,
    sound: new Sound(sounds),
    store: memoryStore(),
    adverts: new Adverts({}),
    qorvela: new Qorvela(new Sdk({}), new Reasons()),
    loaded: () => 1,
    go: nothing,
    refresh: nothing,
    exit: nothing,
  };
}
