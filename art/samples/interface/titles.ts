import {
  airHockey,
  archery,
  drawing,
  eightBall,
  MESSAGE,
  type Paper,
  roundRect,
  tableTennis,
  word,
} from '../../ui/index.ts';

const K = 2;

export const titles = drawing(
  780 * K,
  200 * K,
  (paper: Paper) => {
    const c = paper.at();
    c.fillStyle = '#a9c3dc';
    c.fill(roundRect(0, 0, 780, 200, 0));
    for (const [i, title] of [tableTennis, airHockey, archery, eightBall].entries())
      paper.inset(title, { w: 392, h: 200 }, 98 + i * 195, 52, 0.49);
    word(paper, 'GOAL!', 96, 172, { ...MESSAGE.gold, size: 50 });
    word(paper, 'PERFECT!', 276, 168, { ...MESSAGE.ice, size: 34 });
    word(paper, 'YOU WIN', 460, 168, { ...MESSAGE.win, size: 36 });
    word(paper, 'GAME OVER', 660, 168, { ...MESSAGE.loss, size: 32 });
  },
  K,
);
