import { expect, vi } from 'vitest';
import type { KitConfig } from '../config.ts';
import { Studio } from '../studio.ts';
import { hand, testWorld } from '../test-world.fixture.ts';
import type { Race } from './race.ts';

interface RaceGame {
  studio: Studio;
  scene: { race: Race } | null;
}

/** A game whose player has this record, on its first screen, played by the names of its areas. */
export async function openRaceGame<Game extends RaceGame>(
  { config, start, key }: { config: KitConfig; start: (studio: Studio) => Game; key: string },
  text?: string,
  touch = false,
) {
  const it = testWorld({ touch, stored: text ? { [key]: text } : {} });
  const studio = new Studio(config, it.world);
  const game = start(studio);
  await vi.waitFor(() => expect(studio.gameState).toBe('start'));
  const { tap, ...fingers } = hand(studio);
  return {
    ...it,
    ...fingers,
    studio,
    game,
    /** Goes through screens by their areas; a moment passes on each. */
    go(...names: string[]) {
      for (const name of names) {
        tap(name);
        it.frames.play(0.4);
      }
      return studio.gameState;
    },
    areas: () => [...new Set(studio.userInput.aHitAreas.map((area) => area.id))].sort(),
    text: () => studio.store.read(key),
    /** Plays the running race to its end. */
    finish(userTime: number, enemyTime: number) {
      const { race } = game.scene!;
      race.launch();
      it.frames.play(1);
      const [first, second] = userTime <= enemyTime ? [race.user, race.enemy] : [race.enemy, race.user];
      race.time = Math.min(userTime, enemyTime);
      first.progress = 1;
      it.frames.play(0.02);
      race.time = Math.max(userTime, enemyTime);
      second.progress = 1;
      it.frames.play(0.02);
      Object.assign(race.user, { finishTime: userTime });
      Object.assign(race.enemy, { finishTime: enemyTime });
      it.frames.play(3);
    },
  };
}
