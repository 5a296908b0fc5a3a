import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.s_oMenu',
  // The ball is in the middle of every window.
  toPlay: (game) => game.tap(422, 270),
} satisfies Way;
