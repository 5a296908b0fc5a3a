import { type Random, seeded } from '../../../platform/random.ts';

/** A player's first race has stage and number 1. */
const FIRST = 2;

/**
 * The chance of a race: always the same at its place in the career. Each place can have many sequences, and `rows` names
 * those of even opponents: little nitro, and no luck with the rest. By others a very strong one stands before weaker ones,
 * and one race stops people for half an hour. Places behind the last one begin anew.
 */
export function placeChance(rows: readonly number[], place: number): Random {
  const known = (place - FIRST) % rows.length;
  return seeded(`${known + FIRST} ${rows[known]}`);
}
