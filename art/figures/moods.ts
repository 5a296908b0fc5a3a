import type { Mood } from './who.ts';

export const calm: Mood = { smile: 0.75, brow: -0.1, browLift: 0.3 };
export const happy: Mood = { smile: 0.95, mouth: 0.75, browLift: 0.9, lowerLid: 0.28 };
export const sad: Mood = {
  smile: -0.9,
  mouth: 0.75,
  brow: -1.35,
  browLift: 0.5,
  eyes: 0.84,
  lidTilt: -15,
  lookY: -0.1,
  tears: 1,
};
export const effort: Mood = { teeth: true, brow: 0.75, browLift: -0.6, eyes: 0.92, lidTilt: 8 };
export const cocky: Mood = { smile: 0.7, smirk: 1, brow: 0.4, eyes: 0.84, lidTilt: 4, browLift: 0.4 };
export const grin: Mood = { smile: 0.9, mouth: 0.25, browLift: 0.6, lowerLid: 0.15 };
export const focus: Mood = { smile: 0.35, brow: 0.45, browLift: -0.2 };
