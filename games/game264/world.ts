import type { Cup } from '../../kits/event-sheet/cups/cup.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Creatures } from './creatures.ts';
import type { Purse } from './rules/purse.ts';

/** State that this tournament adds to a cup. Scripts of the page can read and change it by these names. */
export interface Hoops {
  /** Points that win a match, played or simulated. */
  pointsToWin: number;
  coins: number;
  /** How often the game has been started. */
  bootupsCountBasket: number;
  /** Addresses of the app's pages and of its makers. Empty if there is none. */
  GOOGLE_PLAY: string;
  APP_STORE: string;
  OAKHOLLOW: string;
  partnerUrl: string;
  /** Address of the page that a frame on the screen of the leagues shows. The frame is 468 × 60 units large. */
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
