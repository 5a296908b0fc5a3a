import type { Sounds, Voice } from '../../platform/sound.ts';
import { type SoundTable, soundLoads } from '../../platform/sound-files.ts';
import { globals, settings } from './globals.ts';

/** In the order in which the game tries them. */
const FORMATS = ['mp3', 'ogg'] as const;
const FOLDER = './sounds/';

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

/** A sound of the table, with all of its plays that are still running. */
export class CSound {
  private voices: Voice[] = [];

  constructor(
    private readonly sounds: Sounds,
    private readonly name: string,
    /** Music starts again when it is played a second time. Other sounds overlap. */
    private readonly isMusic: boolean,
  ) {}

  play(volume: number, loop: boolean): SoundHandle {
    if (this.isMusic) this.stop();
    this.forgetEnded();
    const handle = new SoundHandle();
    handle.voice = this.sounds.play(this.name, { volume, loop, ended: handle.ended });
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

/** Registers the sounds of a game by their names. `loops` are the music. Returns functions that load the files. */
export function openSounds(sounds: Sounds, table: SoundTable): ReturnType<typeof soundLoads> {
  const { sprites = {}, loops = {} } = table;
  for (const name of Object.values(sprites).flatMap(Object.keys))
    globals.s_aSounds[name] = new CSound(sounds, name, false);
  for (const name of Object.keys(loops)) globals.s_aSounds[name] = new CSound(sounds, name, true);
  return soundLoads(sounds, FOLDER, FORMATS, table);
}

export const isSoundEnabled = () => !(globals.s_bMobile && settings().DISABLE_SOUND_MOBILE);

export function playSound(name: string, volume: number, loop: boolean | number): SoundHandle | null {
  return (isSoundEnabled() && globals.s_aSounds[name]?.play(volume, Boolean(loop))) || null;
}

/** Starts the music. Later calls do nothing. */
export function beginMusic(volume: number): void {
  globals.s_oSoundtrack ??= playSound('soundtrack', volume, true);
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

/** Returns undefined if the game has no sound, because some scripts start a sound when the result is false. */
export function soundPlaying(name: string): boolean | undefined {
  return isSoundEnabled() ? (globals.s_aSounds[name]?.playing() ?? false) : undefined;
}
