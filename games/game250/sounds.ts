import { decibels, hitLevel, type Sounds, type Voice } from '../../platform/sound.ts';

/** Plays the game's sounds at the right volume. */
export class MatchSounds {
  private crowd: Voice | null = null;

  constructor(private readonly sounds: Sounds) {}

  /** Sets the volume of the crowd, which murmurs from the first screen on. */
  stadium(volume: number): void {
    this.crowd ??= this.sounds.play('crowd', { loop: true, volume: 0 });
    this.crowd.fade(volume, 0.8);
  }

  play(name: string, volume = 1): void {
    this.sounds.play(name, { volume });
  }

  /** Plays a kick. `strength` is its speed. The hardest kick has 1. */
  kick(strength: number): void {
    const name = strength > 0.8 ? 'kickHard' : strength > 0.5 ? 'kick' : 'kickSoft';
    this.play(name, decibels(hitLevel(Math.max(0.5, strength), 1)));
  }
}
