import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.input_erlaubt',
  async toPlay(game) {
    const { width, height } = game.page.viewportSize()!;
    await game.tap(width / 2, height * 0.66);
    await game.until('spielAktiv');
  },
  async play(game) {
    const { width, height } = game.page.viewportSize()!;
    for (const side of [-0.14, 0.18, 0.05]) {
      await game.until('!ballGestartet');
      await game.drag([width / 2, height * 0.86], [width * (0.5 + side), height * 0.5], 150);
      await game.wait(0.4);
    }
  },
} satisfies Way;
