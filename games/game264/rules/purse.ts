import type { Cup } from '../../../kits/event-sheet/cups/cup.ts';
import { numberAt } from '../../../kits/event-sheet/cups/rules/state.ts';
import type { Hoops } from '../world.ts';

/** Column of the prices in the table of teams. An unlocked team has the price 0. */
const PRICE = 12;
const COINS = 'myCoins';
const BOUGHT = 'teamsUnlocked';

/** Coins for each point in a match, and for watching an advert to its end. */
export const COINS_A_POINT = 50;
export const REWARD = 1000;

const whole = (text: string | null) => {
  const number = Number(text ?? Number.NaN);
  return Number.isFinite(number) && number >= 0 ? Math.floor(number) : undefined;
};

/** The player's coins, and the teams that they have bought. */
export class Purse {
  /** The stored coins when this window last read or wrote them. Another window may have changed them since. */
  private seen = 0;

  constructor(
    private readonly cup: Pick<Cup, 'state' | 'store'>,
    private readonly hoops: Hoops,
  ) {}

  /** Reads the coins and the bought teams. Call it after each load of the team file, because that resets the prices. */
  read(): void {
    const { state, store } = this.cup;
    const coins = whole(store.read(COINS));
    this.hoops.coins = coins ?? this.hoops.coins;
    this.seen = coins ?? 0;
    for (const team of this.bought) state.teamsArray.set(0, team, PRICE);
  }

  priceOf(team: number): number {
    return numberAt(this.cup.state.teamsArray, team, PRICE);
  }

  /** Number of unlocked teams. */
  get unlocked(): number {
    const { teamsArray } = this.cup.state;
    return Array.from({ length: teamsArray.width }, (_, team) => team).filter((team) => this.priceOf(team) === 0)
      .length;
  }

  earn(coins: number): void {
    this.catchUp();
    this.hoops.coins += coins;
    this.seen = this.hoops.coins;
    this.cup.store.write(COINS, String(this.hoops.coins));
  }

  /** Buys a team. Returns whether the player had enough coins. */
  buy(team: number): boolean {
    this.catchUp();
    const { bought } = this;
    const isPaid = bought.includes(team);
    const price = isPaid ? 0 : this.priceOf(team);
    if (price > this.hoops.coins) return false;
    const { state, store } = this.cup;
    if (!isPaid) store.write(BOUGHT, [...bought, team].join(','));
    state.teamsArray.set(0, team, PRICE);
    this.earn(-price);
    return true;
  }

  /** Adds the coins that other windows have earned, and subtracts those that they have spent. */
  private catchUp(): void {
    const now = whole(this.cup.store.read(COINS));
    if (now === undefined) return;
    this.hoops.coins = Math.max(0, this.hoops.coins + now - this.seen);
    this.seen = now;
  }

  private get bought(): number[] {
    const text = this.cup.store.read(BOUGHT) ?? '';
    return text === '' ? [] : text.split(',').flatMap((team) => whole(team) ?? []);
  }
}
