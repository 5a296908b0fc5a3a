import type { Load } from '../../platform/loading.ts';
import type { PlayOptions, SoundFormat, Sounds, Voice } from '../../platform/sound.ts';
import { type SoundTable, soundLoads } from '../../platform/sound-files.ts';
import type { TextStore } from '../../platform/storage.ts';
import type { Tween, Tweens } from '../../platform/tweens.ts';
import { silentVoice } from '../../platform/voice.ts';

export interface AudioConfig {
  /** The builder's table: what lies where in the files below `audio/`. Its loop "music" is the game's music. */
  table: SoundTable;
  formats: readonly SoundFormat[];
  /** Volume of the music during play and on all other screens. */
  musicLevels: { play: number; menu: number };
  /** Clip of the first release of all. */
  firstTouch: string;
  /** The player's mute outlives the game, under the key "muted"; 'always': the key is written anew at each start, too. */
  storesMute: boolean | 'always';
  /** A game with a part of its sounds counts as one without sound. */
  allOrNothing?: boolean;
}

/** What the sound of a game needs of the rest. */
interface AudioWorld {
  sounds: Sounds;
  store: TextStore;
  tweens: Tweens;
  isPlaying(): boolean;
  /** Tells the host of a volume that the player has changed: 0 or 1. */
  report(volume: number): void;
}

const FOLDER = 'audio/';
const MUSIC = 'music';
const MUTED = 'muted';
/** The tap that opens a pause is still heard. */
const TAP_LENGTH = 0.15;

/** Effects, music and the player's mute. */
export class StudioAudio {
  muted = false;
  music: Voice | null = null;
  /** Takes the music to another volume. */
  musicTween: Tween | null = null;
  /** A script of the page that hears of every effect in place of the loudspeaker. */
  listener: ((name: string) => void) | null = null;
  private voices: Voice[] = [];
  private hushing: Tween | null = null;

  constructor(
    /** 0: the device gets no sound, and nothing here does anything. */
    public audioType: 0 | 1,
    private readonly config: AudioConfig,
    private readonly world: AudioWorld,
  ) {}

  /** Plays the effects; none where the device gets no sound. */
  get sound(): Sounds | null {
    return this.audioType === 1 ? this.world.sounds : null;
  }

  /** What to load, by when a player hears it: the first screen's click, all effects, the music. What isn't there is silent. */
  get files(): Record<'first' | 'effects' | 'music', Load[]> {
    if (this.audioType === 0) return { first: [], effects: [], music: [] };
    const { table, formats } = this.config;
    const { first, effects, loops } = soundLoads(this.world.sounds, FOLDER, formats, table);
    const heard = (loads: Load[], name: string) => loads.map((load) => () => load().then(() => this.expect(name)));
    return {
      first,
      effects: heard(effects, this.config.firstTouch),
      music: heard(loops, MUSIC),
    };
  }

  /** By now this sound has come, or never will. */
  private expect(name: string): void {
    if (!this.config.allOrNothing || this.audioType === 0 || this.world.sounds.has(name)) return;
    console.warn('error while preloading audio');
    this.stopSounds();
    this.music?.stop();
    this.music = null;
    this.audioType = 0;
  }

  /** Plays an effect. The voice can be changed, faded and stopped: engines need that. */
  readonly playSound = (name: string, options?: PlayOptions): Voice => {
    if (!this.listener) return this.play(name, options);
    this.listener(name);
    return silentVoice(options);
  };

  play(name: string, options?: PlayOptions): Voice {
    // Several vehicles have the same engine.
    const voice = this.sound?.play(name, { overlaps: true, ...options }) ?? silentVoice(options);
    this.voices = [...this.voices.filter(({ playing }) => playing), voice];
    return voice;
  }

  /** Ends all effects, as a crash or the end of a race does. */
  stopSounds(): void {
    for (const voice of this.voices) voice.stop();
    this.voices = [];
  }

  playFirstTouch(): void {
    this.playSound(this.config.firstTouch);
  }

  /** Starts the music, silent at first, or lets it go on. */
  playMusic(): void {
    if (this.audioType === 0 || this.muted) return;
    this.music ??= this.world.sounds.play(MUSIC, { loop: true, volume: 0 });
    this.music.resume();
  }

  fadeMusic(to: 'play' | 'menu', seconds: number): void {
    this.musicTween?.stop();
    if (this.music)
      this.musicTween = this.world.tweens.to(this.music, { volume: this.config.musicLevels[to] }, seconds);
  }

  /** Silences everything, or ends that, while a pause screen shows. */
  hush(on: boolean): void {
    if (this.audioType === 0) return;
    const { silence } = this.world.sounds;
    const set = () => silence.set('pause', on);
    this.hushing?.stop();
    this.hushing = null;
    // Where all is silent already nobody tapped: when that ends, a race would be heard for a moment.
    if (on && !silence.any) this.hushing = this.world.tweens.after(TAP_LENGTH, set);
    else set();
  }

  toggleMute(quiet = false): void {
    this.muted = !this.muted;
    const { storesMute } = this.config;
    if (this.audioType === 1) this.applyMute();
    else if (storesMute !== 'always') return;
    if (!quiet) this.world.report(this.muted ? 0 : 1);
    if (!storesMute || (quiet && storesMute !== 'always')) return;
    if (this.muted) this.world.store.write(MUTED, '1');
    else this.world.store.remove(MUTED);
  }

  private applyMute(): void {
    this.world.sounds.silence.set('player', this.muted);
    this.musicTween?.stop();
    if (this.muted) {
      this.music?.pause();
    } else {
      this.playMusic();
      if (this.music) this.music.volume = this.config.musicLevels[this.world.isPlaying() ? 'play' : 'menu'];
    }
  }

  /** Mutes without a word when the player had muted the game before. */
  restoreMute(): void {
    if (!this.config.storesMute || !this.world.store.read(MUTED)) return;
    this.muted = false;
    this.toggleMute(true);
  }
}
