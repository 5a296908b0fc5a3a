import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import type { Happening } from '../rules/match.ts';

/** Sounds during play. `phases.ts` plays the sounds of the whistle, of goals and of the result. */
const HEARD: Partial<Record<Happening, readonly [name: string, volume: number]>> = {
  take: ['soccer_kick_2', -6],
  steal: ['steal', -3],
  shot: ['soccer_kick_1', 0],
  push: ['soccer_kick_2', -2],
  bump: ['bump', -4],
  wall: ['bounce', -4],
  post: ['post', 0],
  block: ['bounce', -2],
  wider: ['wider', -4],
};

export function hear(sound: Sound, happened: readonly Happening[]): void {
  for (const what of happened) {
    const [name, volume] = HEARD[what] ?? [];
    if (name) sound.play(name, { volume });
  }
}
