import type { Clips, Sounds } from '../../../platform/sound.ts';
import type { LocalSaves } from './local-saves.ts';

const MUTED = 'muted';

/** The game's sounds, all cut from one file, and the player's own switch for them. */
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

  /** Loads the file that the table (JSON: `stream` its address, `sprite` name → start and length in ms) tells of. */
  async load(table: string | null): Promise<void> {
    const { stream, clips } = readTable(table);
    if (stream) await this.sounds.load(stream, { clips });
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

function readTable(table: string | null): { stream: string | null; clips: Clips } {
  const clips: Record<string, [number, number]> = {};
  try {
    const { stream, sprite } = JSON.parse(table ?? '') as { stream: string; sprite: Record<string, [number, number]> };
    for (const [name, [start, length]] of Object.entries(sprite)) clips[name] = [start / 1000, length / 1000];
    return { stream, clips };
  } catch {
    return { stream: null, clips };
  }
}
