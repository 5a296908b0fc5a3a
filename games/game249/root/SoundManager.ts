import { decibels, hitLevel, type Sounds, type Voice } from '../../../platform/sound.ts';

/** What the game plays, and in which file each sound lies. */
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
/** The fastest that anything moves. */
const TOP_SPEED = 192;
/** One loop goes over into the next without a gap. */
const FADE = 0.3;

export class SoundManager {
  private readonly loops = new Map<SoundName, Voice>();

  constructor(private readonly sounds: Sounds) {}

  /** A loop that runs already isn't doubled. A hit is the louder, the faster it was. */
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
