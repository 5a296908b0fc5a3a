import type { Sounds, Voice } from '../../../platform/sound.ts';
import { type SoundTable, soundLoads } from '../../../platform/sound-files.ts';
import type { LocalSaves } from './local-saves.ts';

const MUTED = 'muted';
const FOLDER = 'snd/';
const FORMATS = ['ogg', 'm4a', 'mp3'] as const;
/** Music is quieter than other sounds. */
const MUSIC_VOLUME = 0.5;

/** The game's sounds, which are parts of a few files, and the player's mute switch. */
export class SpriteSounds {
  private readonly voices = new Map<string, Voice[]>();
  /** All pieces of music that have been started. The game itself plays one at a time. */
  private readonly pieces = new Set<string>();

  constructor(
    private readonly sounds: Sounds,
    private readonly saves: LocalSaves,
  ) {
    sounds.silence.set('player', saves.getVar(MUTED) === 'true');
  }

  get muted(): boolean {
    return this.sounds.silence.has('player');
  }

  /**
   * Returns functions that load the click of the first screen, all effects, and the loops. Each loop begins to play
   * when it is loaded.
   */
  loadsOf(table: SoundTable): ReturnType<typeof soundLoads> {
    return soundLoads(this.sounds, FOLDER, FORMATS, table);
  }

  hasSpriteName(name: string): boolean {
    return this.sounds.has(name);
  }

  play(name: string, loop = false, volume = 1): void {
    const playing = (this.voices.get(name) ?? []).filter((voice) => voice.playing);
    this.voices.set(name, [...playing, this.sounds.play(name, { loop, volume })]);
  }

  /** Stops a sound, even if it plays several times at once. */
  stop(name: string): void {
    for (const voice of this.voices.get(name) ?? []) voice.stop();
    this.voices.delete(name);
    this.pieces.delete(name);
  }

  /** The piece of music that plays. If several do, the one that was started last. */
  get music(): string {
    return [...this.pieces].filter((piece) => this.plays(piece)).pop() ?? '';
  }

  /** Starts a piece of music. By default all other pieces end, and a piece that already plays isn't restarted. */
  playMusic(name: string, loop = true, endsOthers = true, anew = false): void {
    if (endsOthers) this.stopMusic([name]);
    if (this.pieces.has(name) && this.plays(name) && !anew) return;
    this.stop(name);
    this.pieces.add(name);
    this.play(name, loop, MUSIC_VOLUME);
  }

  /** Ends all music except these pieces. */
  stopMusic(except: readonly string[] = []): void {
    for (const piece of this.pieces) if (!except.includes(piece)) this.stop(piece);
  }

  /** Sets the player's mute switch and stores it. Silence for other reasons, such as a hidden page, is never stored. */
  mute(muted = true): void {
    this.sounds.silence.set('player', muted);
    this.saves.setVar(MUTED, String(muted));
  }
  unMute(): void {
    this.mute(false);
  }

  // Scripts of the page also pass the name of a sound file, which has no effect.

  playSound(_file: string, name = '', loop = false): void {
    this.play(name, loop);
  }
  stopSound(_file: string, name: string): void {
    this.stop(name);
  }

  private plays(name: string): boolean {
    return this.voices.get(name)?.some(({ playing }) => playing) ?? false;
  }
}
