import type { Cup } from '../../kits/event-sheet/cups/cup.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Creatures } from './creatures.ts';
import type { Purse } from './rules/purse.ts';

/** What this tournament adds to a cup; the page reads and sets it by these names. */
export interface Hoops {
  /** Points that win a match, played or simulated. */
  pointsToWin: number;
  coins: number;
  /** How often the game has been started. */
  bootupsCountBasket: number;
  /** Pages of the app and its makers; empty where there is none. */
  GOOGLE_PLAY: string;
  APP_STORE: string;
  OAKHOLLOW: string;
  partnerUrl: string;
  /** What a frame on the leagues' screen shows, 468 × 60. */
  ADVERT_PAGE: string;
}

export const newHoops = (): Hoops => ({
  pointsToWin: 10,
  coins: 0,
  bootupsCountBasket: 0,
  GOOGLE_PLAY: '',
  APP_STORE: '',
  OAKHOLLOW: '',
  partnerUrl: '',
  ADVERT_PAGE: '',
});

export interface Own extends Pick<Services, 'pictures'> {
  hoops: Hoops;
  purse: Purse;
  creatures: Creatures;
}
export type HoopsCup = Cup & Own;
