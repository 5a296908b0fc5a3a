import { decibels, hitLevel, type Sounds, type Voice } from '../../../platform/sound.ts';

/** The game's sounds, and the name of each one's file. */
const SOUNDS = {
  sndMusicLoop: 'SndMusicLoop',
  sndAmbLoop1: 'SndAmbLoop1',
  sndClick: 'SndClick',
  sndJump: 'SndJump',
  sndWhistle: 'SndWhistle',
  sndKicked: 'SndKicked',
  sndPost: 'SndPost',
  sndCheer: 'SndCheer',
  sndHorn: 'SndHorn',
  sndExplode: 'SndExplode',
  sndBonus: 'SndBonus',
} as const;
export type SoundName = keyof typeof SOUNDS;

const LOOPS: readonly SoundName[] = ['sndMusicLoop', 'sndAmbLoop1'];
/** The greatest speed of a ball or player, in pixels per simulated second. */
const TOP_SPEED = 192;
/** Seconds for which a loop fades out, so that the next one follows without a gap. */
const FADE = 0.3;

export class SoundManager {
  private readonly loops = new Map<SoundName, Voice>();

  constructor(private readonly sounds: Sounds) {}

  /** Plays a sound. Faster hits are louder. A loop that is already playing isn't started again. */
  playSound(name: SoundName, speed = TOP_SPEED): void {
    const loop = LOOPS.includes(name);
    if (loop && this.loops.get(name)?.playing) return;
    const voice = this.sounds.play(SOUNDS[name], { loop, volume: decibels(hitLevel(speed, TOP_SPEED)) });
    if (loop) this.loops.set(name, voice);
  }

  stopSound(name: SoundName): void {
    this.loops.get(name)?.fade(0, FADE);
    this.loops.delete(name);
  }
}
