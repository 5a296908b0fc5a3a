import { type Cup, say } from '../../kits/event-sheet/cups/cup.ts';

/** A text in the player's language, with a number for its "$$". */
export const fillIn = (cup: Pick<Cup, 'state'>, text: string, number: number): string =>
  say(cup, text).replace('$$', String(number));
