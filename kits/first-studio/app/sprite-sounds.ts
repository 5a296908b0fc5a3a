import type { Clips, Sounds } from '../../../platform/sound.ts';
import type { LocalSaves } from './local-saves.ts';

/** The table of the game's sound files, as the builder writes it. */
export interface SoundTable {
  sprites: Record<string, unknown>;
}

const MUTED = 'muted';
const FOLDER = 'snd';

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

  async load({ sprites }: SoundTable): Promise<void> {
    const files = Object.entries(sprites) as [string, Clips][];
    await Promise.all(files.map(([name, clips]) => this.sounds.load(`${FOLDER}/${name}`, { clips })));
  }

  playSound(name: string): void {
    this.sounds.play(name);
  }

  /** The player's switch. What the host or a hidden page silences is never stored. */
  mute(muted: boolean): void {
    this.sounds.silence.set('player', muted);
    this.saves.setVar(MUTED, String(muted));
  }
}
