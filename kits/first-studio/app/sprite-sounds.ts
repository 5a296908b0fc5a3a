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
  /** The pieces that have begun. The game itself plays one at a time. */
  private readonly pieces = new Set<string>();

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
    this.pieces.delete(name);
  }

  /** Of the pieces that play, the one that began last. */
  get music(): string {
    return [...this.pieces].filter((piece) => this.plays(piece)).pop() ?? '';
  }

  /** Others end, and the same one goes on, unless the values say otherwise. */
  playMusic(name: string, loop = true, endsOthers = true, anew = false): void {
    if (endsOthers) this.stopMusic([name]);
    if (this.pieces.has(name) && this.plays(name) && !anew) return;
    this.stopSound(name);
    this.pieces.add(name);
    this.playSound(name, loop, MUSIC_VOLUME);
  }

  /** Ends all pieces but these. */
  stopMusic(except: readonly string[] = []): void {
    for (const piece of this.pieces) if (!except.includes(piece)) this.stopSound(piece);
  }

  /** The player's switch. What the host or a hidden page silences is never stored. */
  mute(muted = true): void {
    this.sounds.silence.set('player', muted);
    this.saves.setVar(MUTED, String(muted));
  }

  private plays(name: string): boolean {
    return this.voices.get(name)?.some(({ playing }) => playing) ?? false;
  }
}
