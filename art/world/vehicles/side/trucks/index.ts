import { bigCheese } from './big-cheese.ts';
import { colossus } from './colossus.ts';
import { grandFinale } from './grand-finale.ts';
import { jungleJam } from './jungle-jam.ts';
import { moonbounce } from './moonbounce.ts';
import { nightOwl } from './night-owl.ts';
import { oldBetsy } from './old-betsy.ts';
import { parcelPanic } from './parcel-panic.ts';
import { rumble } from './rumble.ts';
import { sandstorm } from './sandstorm.ts';
import { smokestack } from './smokestack.ts';
import { turboBruno } from './turbo-bruno.ts';

/** Invented monster trucks, from the first one to the strongest. */
export const TRUCKS = [
  rumble,
  oldBetsy,
  sandstorm,
  bigCheese,
  turboBruno,
  parcelPanic,
  nightOwl,
  moonbounce,
  grandFinale,
  smokestack,
  jungleJam,
  colossus,
] as const;
