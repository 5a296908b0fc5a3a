import type { KitConfig } from '../config.ts';
import { openStudioGame } from '../flow.fixture.ts';
import type { Studio } from '../studio.ts';
import type { Race } from './race.ts';

interface RaceGame {
  studio: Studio;
  scene: { race: Race } | null;
}

/** Opens a game with this stored record, and waits for its first screen. The test then taps areas by name. */
export async function openRaceGame<Game extends RaceGame>(
  { config, start, key }: { config: KitConfig; start: (studio: Studio) => Game; key: string },
  text?: string,
  touch = false,
) {
  const it = await openStudioGame({ config, start }, { touch, stored: text ? { [key]: text } : {} });
  const { game, studio } = it;
  return {
    ...it,
    areas: () => it.areas().sort(),
    text: () => studio.store.read(key),
    /** Ends the running race with these times, in hundredths of a second. */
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
