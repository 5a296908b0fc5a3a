import { decibels, type Sounds, type Voice } from '../../../platform/sound.ts';

interface PlayOptions {
  /** In decibels. 0 is as recorded. */
  volume?: number;
  /** Speed, which also changes the pitch: 1 is as recorded, 1.06 is half a tone higher. */
  rate?: number;
  loop?: boolean;
  /** Names a group of sounds that can be checked, stopped and made louder together. */
  tag?: string;
}

interface Playing {
  voice: Voice;
  volume: number;
}

/** Plays sounds by name, with their volume in decibels. Tags name groups of sounds. */
export class Sound {
  private readonly tagged = new Map<string, Playing[]>();
  private readonly levels = new Map<string, number>();

  constructor(private readonly sounds: Sounds) {}

  play(name: string, { volume = 0, rate, loop = false, tag = '' }: PlayOptions = {}): Voice {
    const voice = this.sounds.play(name, { volume: decibels(volume + this.level(tag)), rate, loop });
    this.tagged.set(tag, [...this.playing(tag), { voice, volume }]);
    return voice;
  }

  isPlaying(tag: string): boolean {
    return this.playing(tag).length > 0;
  }

  /** Stops the sounds of a tag. Without a tag, stops all sounds. */
  stop(tag?: string): void {
    const tags = tag === undefined ? [...this.tagged.keys()] : [tag];
    for (const one of tags) for (const { voice } of this.playing(one)) voice.stop();
  }

  /** Makes all sounds of a tag this many decibels louder, including those that begin later. -Infinity mutes them. */
  setVolume(tag: string, level: number): void {
    if (level === this.level(tag)) return;
    this.levels.set(tag, level);
    for (const { voice, volume } of this.playing(tag)) voice.volume = decibels(volume + level);
  }

  /** The player's mute switch: sounds continue at volume 0. */
  get silent(): boolean {
    return this.sounds.silence.has('player');
  }

  set silent(silent: boolean) {
    this.sounds.silence.set('player', silent);
  }

  private level(tag: string): number {
    return this.levels.get(tag) ?? 0;
  }

  private playing(tag: string): Playing[] {
    return (this.tagged.get(tag) ?? []).filter(({ voice }) => voice.playing);
  }
}
