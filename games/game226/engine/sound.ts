import type { Sounds } from '../../../platform/sound.ts';

/** Below this volume a hit is another sound, not only a quieter one. */
const SOFT = 0.25;

/** The game's sounds, and their switch. */
export class SoundSwitch {
  on = true;

  constructor(private readonly sounds: Sounds) {}

  Play(name: string, volume = 1): void {
    if (!this.on) return;
    const soft = `${name}Soft`;
    if (volume < SOFT && this.sounds.has(soft)) this.sounds.play(soft, { volume: (volume / SOFT) ** 0.6 });
    else this.sounds.play(name, { volume });
  }
}
