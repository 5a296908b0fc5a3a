import { decibels, type Sounds, type Voice } from '../../../platform/sound.ts';

export interface PlayOptions {
  /** Decibels; 0 is as recorded. */
  volume?: number;
  /** 1 is as recorded; 1.06 half a tone higher. */
  rate?: number;
  loop?: boolean;
  /** By which it can be asked for and stopped. */
  tag?: string;
}

/** Sounds by name, loudness in decibels, and tags for those that somebody asks about later. */
export class Sound {
  private readonly tagged = new Map<string, Voice[]>();

  constructor(private readonly sounds: Sounds) {}

  play(name: string, { volume = 0, rate = 1, loop = false, tag }: PlayOptions = {}): void {
    const voice = this.sounds.play(name, { volume: decibels(volume), rate, loop });
    if (tag) this.tagged.set(tag, [...this.voices(tag), voice]);
  }

  isPlaying(tag: string): boolean {
    return this.voices(tag).length > 0;
  }

  stop(tag: string): void {
    for (const voice of this.voices(tag)) voice.stop();
  }

  /** The player's own switch: sounds run on unheard. */
  set silent(silent: boolean) {
    this.sounds.silence.set('player', silent);
  }

  private voices(tag: string): Voice[] {
    return (this.tagged.get(tag) ?? []).filter(({ playing }) => playing);
  }
}
