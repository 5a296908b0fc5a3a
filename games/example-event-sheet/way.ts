import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export const { tapAt } = fingersOn(800, 450);

export default {
  ready: 'window.LayoutName === "Meadow"',
  toPlay: (game) => tapAt(game, 400, 340),
} satisfies Way;
