import { bounce, header, kick, net, post, save, tackle } from '../effects/football.ts';
import { whistle, whistleEnd } from '../effects/signals.ts';
import { family, one } from './sounds.ts';

export const football = family('football', {
  kickSoft: one(kick, 'tap', 3, { power: 0.2 }),
  kick: one(kick, 'hit', 3, { power: 0.55 }),
  kickHard: one(kick, 'hero', 3, { power: 0.95 }),
  post: one(post, 'hit', 3),
  net: one(net, 'hit', 3),
  bounce: one(bounce, 'tap', 3),
  header: one(header, 'hit', 3),
  catch: one(save, 'hit', 3),
  tackle: one(tackle, 'hit', 3),
  whistle: one(whistle, 'signal', 2),
  whistleEnd: one(whistleEnd, 'signal'),
});
