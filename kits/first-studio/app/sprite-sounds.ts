import type { Sounds, Voice } from '../../../platform/sound.ts';
import { type SoundTable, soundLoads } from '../../../platform/sound-files.ts';
import type { LocalSaves } from './local-saves.ts';

const MUTED = 'muted';
const FOLDER = 'snd/';
const FORMATS = ['ogg', 'm4a', 'mp3'] as const;
/** Music plays below everything else. */
const MUSIC_VOLUME = 0.5;

/** The game's sounds, cut from few files, and the player's own switch for them. */
export class SpriteSounds {
  private readonly voices = new Map<string, Voice[]>();
  /** The piece that plays. */
  music = '';

  constructor(
    private readonly sounds: Sounds,
    private readonly saves: LocalSaves,
  ) {
    sounds.silence.set('player', saves.getVar(MUTED) === 'true');
  }

  get muted(): boolean {
    return this.sounds.silence.has('player');
  }

  /** What loads the click of the first screen, all effects, and the loops: those set in when they are there. */
  loadsOf(table: SoundTable): ReturnType<typeof soundLoads> {
    return soundLoads(this.sounds, FOLDER, FORMATS, table);
  }

  hasSpriteName(name: string): boolean {
    return this.sounds.has(name);
  }

  playSound(name: string, loop = false, volume = 1): void {
    const playing = (this.voices.get(name) ?? []).filter((voice) => voice.playing);
    this.voices.set(name, [...playing, this.sounds.play(name, { loop, volume })]);
  }

  /** Ends a sound, however often it plays. */
  stopSound(name: string): void {
    for (const voice of this.voices.get(name) ?? []) voice.stop();
    this.voices.delete(name);
  }

  /** One piece at a time; the same one goes on. */
  playMusic(name: string): void {
    if (name === this.music) return;
    this.stopSound(this.music);
    this.music = name;
    if (name) this.playSound(name, true, MUSIC_VOLUME);
  }

  /** The player's switch. What the host or a hidden page silences is never stored. */
  mute(muted = true): void {
    this.sounds.silence.set('player', muted);
    this.saves.setVar(MUTED, String(muted));
  }
}
