import type { SoundFormat, Sounds } from '../../../platform/sound.ts';

/** Where the sounds lie, and in which formats. */
export const SOUND_FILES: [folder: string, formats: SoundFormat[]] = ['assets/audio/', ['mp3', 'wav']];

/** Below this volume a hit is another sound, not only a quieter one. */
const SOFT = 0.25;
/** Ears hear less between soft and hard than there is between their volumes. */
const EVENED = 0.6;
/** No music lies under the hits: they may fill the room. What is too much, the limiter rounds off. */
const FULL = 1.4;

/** The game's sounds, and their switch. */
export class SoundSwitch {
  on = true;

  constructor(private readonly sounds: Sounds) {}

  Play(name: string, volume = 1): void {
    if (!this.on) return;
    const soft = `${name}Soft`;
    if (!this.sounds.has(soft)) this.sounds.play(name, { volume });
    else if (volume < SOFT) this.sounds.play(soft, { volume: FULL * (volume / SOFT) ** EVENED });
    else this.sounds.play(name, { volume: FULL * volume ** EVENED });
  }
}
