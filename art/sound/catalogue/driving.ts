import { gearChange } from '../engines/driving.ts';
import { family, one } from './sounds.ts';

export const driving = family('driving', {
  gear: one(gearChange, 'tap', 2),
  gearPlain: one(gearChange, 'tap', 1, { turbo: false }),
});
