import { decibels, hitLevel, type Sounds, type Voice } from '../../platform/sound.ts';

/** What is heard, and how loud. */
export class MatchSounds {
  private crowd: Voice | null = null;

  constructor(private readonly sounds: Sounds) {}

  /** The stadium murmurs from the first screen on. */
  stadium(volume: number): void {
    this.crowd ??= this.sounds.play('crowd', { loop: true, volume: 0 });
    this.crowd.fade(volume, 0.8);
  }

  play(name: string, volume = 1): void {
    this.sounds.play(name, { volume });
  }

  /** A kick: `strength` is its pace, 1 the hardest. */
  kick(strength: number): void {
    const name = strength > 0.8 ? 'kickHard' : strength > 0.5 ? 'kick' : 'kickSoft';
    this.play(name, decibels(hitLevel(Math.max(0.5, strength), 1)));
  }
}
