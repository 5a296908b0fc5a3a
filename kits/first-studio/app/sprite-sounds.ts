import type { Sounds } from '../../../platform/sound.ts';
import { loadEffects, type SoundTable } from '../../../platform/sound-files.ts';
import type { LocalSaves } from './local-saves.ts';

const MUTED = 'muted';
const FOLDER = 'snd/';

/** The game's sounds, cut from few files, and the player's own switch for them. */
export class SpriteSounds {
  constructor(
    private readonly sounds: Sounds,
    private readonly saves: LocalSaves,
  ) {
    sounds.silence.set('player', saves.getVar(MUTED) === 'true');
  }

  get muted(): boolean {
    return this.sounds.silence.has('player');
  }

  async load(table: SoundTable): Promise<void> {
    await Promise.all(loadEffects(this.sounds, FOLDER, ['ogg', 'm4a', 'mp3'], table).map((load) => load()));
  }

  playSound(name: string): void {
    this.sounds.play(name);
  }

  /** The player's switch. What the host or a hidden page silences is never stored. */
  mute(muted = true): void {
    this.sounds.silence.set('player', muted);
    this.saves.setVar(MUTED, String(muted));
  }
}
