import type { Clips, Sounds, Voice } from '../../platform/sound.ts';
import type { SoundTable } from '../../platform/sound-files.ts';
import { globals, settings } from './globals.ts';

/** One line of a game's sound table. */
export interface SoundEntry {
  path: string;
  filename: string;
  /** Music: playing it again starts it over instead of adding to it. */
  loop: boolean;
  volume: number;
  ingamename: string;
  /** Where in the file it lies: its takes, or the part that loops without a seam. Without it, all is played. */
  clip?: Clips[string];
}

/** The game's sounds, each in a file of its own; what loops is music. `table` is its `tables/sounds.json`. */
export const soundEntries = (names: readonly string[], { sprites = {}, loops = {} }: SoundTable): SoundEntry[] =>
  names.map((name) => ({
    path: './sounds/',
    filename: name,
    loop: name in loops,
    volume: 1,
    ingamename: name,
    clip: (loops[name] ?? (sprites[name] as Clips | undefined)?.[name]) as Clips[string] | undefined,
  }));

/** One play of a sound. */
export class SoundHandle {
  private readonly complete: (() => void)[] = [];
  voice!: Voice;

  on(_event: 'complete', listener: () => void): void {
    this.complete.push(listener);
  }

  readonly ended = (): void => {
    for (const listener of this.complete) listener();
  };
}

/** A sound of the table, with the plays of it that run. */
export class CSound {
  private voices: Voice[] = [];

  constructor(
    private readonly sounds: Sounds,
    readonly entry: SoundEntry,
  ) {}

  load(): Promise<void> {
    const { path, filename, clip } = this.entry;
    return this.sounds.load(path + filename, { formats: ['mp3', 'ogg'], clips: clip && { [filename]: clip } });
  }

  play(volume: number, loop: boolean): SoundHandle {
    if (this.entry.loop) this.stop();
    this.forgetEnded();
    const handle = new SoundHandle();
    handle.voice = this.sounds.play(this.entry.filename, { volume, loop, ended: handle.ended });
    this.voices.push(handle.voice);
    return handle;
  }

  stop(): void {
    for (const voice of this.voices) voice.stop();
    this.voices = [];
  }

  volume(volume: number): void {
    for (const voice of this.voices) voice.volume = volume;
  }

  playing(): boolean {
    this.forgetEnded();
    return this.voices.length > 0;
  }

  private forgetEnded(): void {
    this.voices = this.voices.filter((voice) => voice.playing);
  }
}

export const isSoundEnabled = () => !(globals.s_bMobile && settings().DISABLE_SOUND_MOBILE);

export function playSound(name: string, volume: number, loop: boolean | number): SoundHandle | null {
  return (isSoundEnabled() && globals.s_aSounds[name]?.play(volume, Boolean(loop))) || null;
}

/** Takes the name of a sound, or the handle of one play. */
export function stopSound(sound: string | SoundHandle | null): void {
  if (!isSoundEnabled() || !sound) return;
  if (typeof sound === 'string') globals.s_aSounds[sound]?.stop();
  else sound.voice.stop();
}

export function setVolume(sound: string | SoundHandle | null, volume: number): void {
  if (!isSoundEnabled() || !sound) return;
  if (typeof sound === 'string') globals.s_aSounds[sound]?.volume(volume);
  else sound.voice.volume = volume;
}

/** Nothing where there is no sound at all, so that "play it unless it plays" stays silent there. */
export function soundPlaying(name: string): boolean | undefined {
  return isSoundEnabled() ? (globals.s_aSounds[name]?.playing() ?? false) : undefined;
}
