import { bell, explosion, grunt, jump, power, punch, stomp, swoosh } from '../effects/arcade.ts';
import { family, one } from './sounds.ts';

export const arcade = family('arcade', {
  jump: one(jump, 'tap', 3),
  swoosh: one(swoosh, 'tap', 3),
  punch: one(punch, 'hit', 4),
  grunt: one(grunt, 'hit', 4),
  stomp: one(stomp, 'tap', 4),
  explosion: one(explosion, 'hero', 3),
  explosionSmall: one(explosion, 'hit', 3, { size: 0.3 }),
  powerUp: one(power, 'signal'),
  powerDown: one(power, -17, 1, { up: false }),
  bell: one(bell, 'signal'),
});
