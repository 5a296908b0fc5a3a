import type { Load } from '../../platform/loading.ts';
import type { PlayOptions, SoundFormat, Sounds, Voice } from '../../platform/sound.ts';
import { type SoundTable, soundLoads } from '../../platform/sound-files.ts';
import type { TextStore } from '../../platform/storage.ts';
import type { Tween, Tweens } from '../../platform/tweens.ts';
import { silentVoice } from '../../platform/voice.ts';

export interface AudioConfig {
  /** The builder's table of sounds and their files in `audio/`. Its loop "music" is the game's music. */
  table: SoundTable;
  formats: readonly SoundFormat[];
  /** Volume of the music during play and on all other screens. */
  musicLevels: { play: number; menu: number };
  /** Effect that is played once, when the player's first press ends. */
  firstTouch: string;
  /** Whether the mute setting is stored (key "muted"). With 'always', it is also written again at each start. */
  storesMute: boolean | 'always';
  /** If some of the sounds can't be loaded, the game has no sound at all. */
  allOrNothing?: boolean;
}

/** The parts of the game that its sound needs. */
interface AudioWorld {
  sounds: Sounds;
  store: TextStore;
  tweens: Tweens;
  isPlaying(): boolean;
  /** Reports to the host that the player has changed the volume, to 0 or 1. */
  report(volume: number): void;
}

const FOLDER = 'audio/';
const MUSIC = 'music';
const MUTED = 'muted';
/** Seconds until a pause silences the game. The player still hears the tap that opened the pause. */
const TAP_LENGTH = 0.15;

/** Effects, music and the player's mute switch. */
export class StudioAudio {
  muted = false;
  music: Voice | null = null;
  /** Fades the music to another volume. */
  musicTween: Tween | null = null;
  /** A script of the page that receives the name of each effect. The effect itself isn't played then. */
  listener: ((name: string) => void) | null = null;
  private voices: Voice[] = [];
  private hushing: Tween | null = null;

  constructor(
    /** 0 if this device gets no sound. */
    public audioType: 0 | 1,
    private readonly config: AudioConfig,
    private readonly world: AudioWorld,
  ) {}

  /** Plays the effects. It is null if the device gets no sound. */
  get sound(): Sounds | null {
    return this.audioType === 1 ? this.world.sounds : null;
  }

  /** The sound files, in the order in which the player needs them. A sound that can't be loaded is silent. */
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

  /** Called after a sound was loaded or has failed. With `allOrNothing`, a missing sound turns off all sound. */
  private expect(name: string): void {
    if (!this.config.allOrNothing || this.audioType === 0 || this.world.sounds.has(name)) return;
    console.warn('error while preloading audio');
    this.stopSounds();
    this.music?.stop();
    this.music = null;
    this.audioType = 0;
  }

  /** Plays an effect. The returned voice can change, fade and stop it. */
  readonly playSound = (name: string, options?: PlayOptions): Voice => {
    if (!this.listener) return this.play(name, options);
    this.listener(name);
    return silentVoice(options);
  };

  play(name: string, options?: PlayOptions): Voice {
    // Several vehicles can have the same engine, so their sounds must not stop each other.
    const voice = this.sound?.play(name, { overlaps: true, ...options }) ?? silentVoice(options);
    this.voices = [...this.voices.filter(({ playing }) => playing), voice];
    return voice;
  }

  /** Stops all effects, for example after a crash or at the end of a race. */
  stopSounds(): void {
    for (const voice of this.voices) voice.stop();
    this.voices = [];
  }

  playFirstTouch(): void {
    this.playSound(this.config.firstTouch);
  }

  /** Starts the music at volume 0, or resumes it. */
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

  /** Silences all sound when a pause opens, and ends the silence when the pause closes. */
  hush(on: boolean): void {
    if (this.audioType === 0) return;
    const { silence } = this.world.sounds;
    const set = () => silence.set('pause', on);
    this.hushing?.stop();
    this.hushing = null;
    // If the game is already silent for another reason, there is no tap to hear. And if that silence ended during the
    // delay, the race could be heard for a moment.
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

  /** Mutes the game at the start if the player muted it last time. The host isn't told. */
  restoreMute(): void {
    if (!this.config.storesMute || !this.world.store.read(MUTED)) return;
    this.muted = false;
    this.toggleMute(true);
  }
}
