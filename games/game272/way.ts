import { go, kick, toGroups } from '../../kits/event-sheet/cups/way.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.LayoutName === "pickLeague"',
  async toPlay(game) {
    await toGroups(game);
    await go(game, [2, 'matchIntroV2'], [2, 'ballFlight3']);
  },
  play: (game) => kick(game, 1.5),
} satisfies Way;
