import type { SoundFormat, Sounds } from '../../../platform/sound.ts';

/** Folder of the sound files, and their formats. */
export const SOUND_FILES: [folder: string, formats: SoundFormat[]] = ['assets/audio/', ['mp3', 'wav']];

/** Hits below this volume play a sound of their own, if there is one: `ballHitSoft` instead of `ballHit`. */
const SOFT = 0.25;
/** Exponent that makes the difference in volume between soft and hard hits smaller, so that soft hits are audible. */
const EVENED = 0.6;
/** Volume of the hardest hits. It is above 1 because the game has no music. The limiter prevents distortion. */
const FULL = 1.4;

/** Plays the game's sounds while they are switched on. */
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
