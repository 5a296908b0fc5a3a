import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';
import { SCREEN } from './pitch.ts';

export const { tapAt } = fingersOn(SCREEN.w, SCREEN.h);

/** Position of the button to the next screen, on screens where it isn't in the corner. */
const ON: Partial<Record<string, [x: number, y: number]>> = { menu: [427, 330], teams: [713, 428], finals: [427, 316] };

/** Taps the button to the next screen until that screen opens. A new screen ignores taps for a moment. */
export async function goOn(game: OpenGame, from: string, x = 759, y = 435): Promise<void> {
  await game.until(`LayoutName === '${from}'`);
  const isThere = async () => (await game.read('LayoutName')) === from;
  while (await isThere()) {
    await game.wait(0.7);
    await tapAt(game, x, y);
    // A slow page may need longer. The next tap must not hit the new screen.
    for (let i = 0; i < 8 && (await isThere()); i++) await game.wait(0.4);
  }
}

/** Stops the needle three times. */
export async function shoot(game: OpenGame): Promise<void> {
  for (const one of [1.05, 0.95, 0.95]) {
    await game.wait(one);
    await tapAt(game, 427, 400);
  }
}

export async function closeLesson(game: OpenGame): Promise<void> {
  while ((await game.read('pause')) !== 0) {
    await game.wait(0.8);
    await tapAt(game, 427, 240);
  }
}

export default {
  ready: 'window.LayoutName === "menu"',
  async toPlay(game) {
    // An unfinished tournament continues with its groups or its bracket.
    for (let name = 'menu'; name !== 'game'; name = await game.read('LayoutName'))
      await goOn(game, name, ...(ON[name] ?? []));
    await game.wait(0.3);
    await closeLesson(game);
  },
  async play(game) {
    await shoot(game);
    await game.until('penalty === 1');
  },
} satisfies Way;
