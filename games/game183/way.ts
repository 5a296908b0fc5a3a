import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';
import { HEIGHT, WIDTH } from './world.ts';

const { seenAt, tapAt } = fingersOn(WIDTH, HEIGHT);
const START = [960, 932] as const;
const AGAINST_CLOCK = [960, 690] as const;

export default {
  ready: 'window.LayoutName === "Loading"',
  async toPlay(game) {
    // The button appears when everything is loaded.
    while ((await game.read('LayoutName')) === 'Loading') {
      await tapAt(game, ...START);
      await game.wait(0.5);
    }
    // The menu reacts only after it has faded in.
    for (let i = 0; i < 10 && (await game.read('LayoutName')) === 'Menu'; i++) {
      await game.wait(0.4);
      await tapAt(game, ...AGAINST_CLOCK);
      await game.wait(0.8);
    }
    await game.until('LayoutName === "Game"');
    await game.wait(0.8);
  },
  async play(game) {
    await game.drag(seenAt(game, 1000, 500), seenAt(game, 1250, 575));
    await game.drag(seenAt(game, 120, 1010), seenAt(game, 120, 720));
    await game.wait(6);
  },
} satisfies Way;
