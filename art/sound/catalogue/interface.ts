import { back, beep, click, coin, lifeLost, point, refuse, star, toggle, unlock } from '../effects/interface.ts';
import { family, one } from './sounds.ts';

export const ui = family('interface', {
  click: one(click, 'ui'),
  back: one(back, 'ui'),
  on: one(toggle, 'ui'),
  off: one(toggle, 'ui', 1, { on: false }),
  refuse: one(refuse, 'ui'),
  coin: one(coin, 'tap', 3),
  unlock: one(unlock, 'signal'),
  star1: one(star, 'signal', 1, { place: 1 }),
  star2: one(star, 'signal', 1, { place: 2 }),
  star3: one(star, 'signal', 1, { place: 3 }),
  beep: one(beep, 'tap'),
  go: one(beep, 'signal', 1, { go: true }),
  lifeLost: one(lifeLost, 'signal'),
  point: one(point, 'signal'),
  pointLost: one(point, 'signal', 1, { mine: false }),
});
