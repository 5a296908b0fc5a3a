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

/** What a game's screens get from outside. */
export interface Services {
  pictures: Pictures;
  /** For loading; screens play by `sound`. */
  sounds: Sounds;
  sound: Sound;
  store: TextStore;
  adverts: Adverts;
  qorvela: Qorvela;
  random: Random;
  /** How much is there of what loads behind the first screen, from 0 to 1: of all, or of these groups. */
  loaded(groups?: readonly string[]): number;
  /**
   * Ends the screen after this step and begins the one of that name, or the same one anew, when the files that it needs
   * are there: by default those of the game's plan. An unknown name changes nothing.
   */
  go(name: string, needs?: readonly string[]): void;
  /** Draws anew, also while the game stands still. */
  refresh(): void;
  /** Leaves the game, back to where the player came from. */
  exit(): void;
}

/** The same for a rehearsal: it stores nothing, is heard by nobody and tells nobody anything. */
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
