// The sound library as pictures, for people who can't listen: `npm run art -- samples sounds.ts`.
import type { Effect } from '../sound/catalogue/sounds.ts';
import * as library from '../sound/index.ts';
import { spectrograms } from '../sound/spectrogram.ts';

const family = (sounds: Record<string, Effect>) => async () => {
  const made = Object.entries(sounds).map(async ([name, sound]) => [name, (await library.effect(sound))[0]!] as const);
  return spectrograms(Object.fromEntries(await Promise.all(made)));
};

export const ui = family(library.ui);
export const jingles = family(library.jingles);
export const crowd = family(library.crowd);
export const football = family(library.football);
export const bowling = family(library.bowling);
export const billiards = family(library.billiards);
export const archery = family(library.archery);
export const shooting = family(library.shooting);
export const baseball = family(library.baseball);
export const basketball = family(library.basketball);
export const tablefootball = family(library.tablefootball);
export const tabletennis = family(library.tabletennis);
export const airhockey = family(library.airhockey);
export const board = family(library.board);
export const arcade = family(library.arcade);
export const driving = family(library.driving);
export const car = family(library.motor.car);
export const motorbike = family(library.motor.motorbike);
export const truck = family(library.motor.truck);
export const backgrounds = () => {
  const { stadiumMurmur, hallMurmur, birdsAndWind, rollingBall } = library;
  const loops = { stadiumMurmur, hallMurmur, birdsAndWind, rollingBall };
  return spectrograms(
    Object.fromEntries(Object.entries(loops).map(([name, sound]) => [name, library.loop(sound)[0]!])),
  );
};
