import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'typeof coins === "number"',
  toPlay: (game) => game.tap(422, 298),
} satisfies Way;
