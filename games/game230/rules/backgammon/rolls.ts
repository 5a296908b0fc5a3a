import type { Game } from './model/game.ts';
import type { Chance, Player } from './model/player.ts';

/**
 * Each player throws one die, until the values differ. The player with the higher value begins, and plays both values.
 */
export function openingRoll(game: Game, chance: Chance): void {
  const { player1, player2 } = game;
  do {
    player1.die1.roll(chance);
    player2.die1.roll(chance);
  } while (player1.die1.value === player2.die1.value);
  const [value1, value2] = [player1.die1.value, player2.die1.value];
  game.turn = value1 > value2 ? 1 : 2;
  const { die1, die2 } = game.currentPlayer;
  die1.value = value1;
  die2.value = value2;
}

/** Throws both dice of a player. Returns the sum of their pips, twice this sum for a double. */
export function rollBoth({ die1, die2 }: Player, chance: Chance): number {
  for (const die of [die1, die2]) {
    die.isUsed = false;
    die.roll(chance);
  }
  return (die1.value + die2.value) * (die1.value === die2.value ? 2 : 1);
}

/** How many steps the player's dice allow. */
export const stepsOf = ({ die1, die2 }: Player): 2 | 4 => (die1.value === die2.value ? 4 : 2);
