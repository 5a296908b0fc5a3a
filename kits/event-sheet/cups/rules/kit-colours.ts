import type { CupState } from './state.ts';

interface KitColours {
  /** Numbered from 1. */
  pattern: number;
  /** 0xRRGGBB. */
  shirt: number;
  second: number;
  shorts: number;
}

/**
 * Reads the eight digits of a kit, two for each value. Each value ends at the first character that isn't a digit.
 * `teamColoursArray` has red, green and blue in percent. Unknown colours are black.
 */
export function kitColours({ teamColoursArray }: Pick<CupState, 'teamColoursArray'>, code: string): KitColours {
  const pair = (i: number) => Number.parseInt(code.slice(2 * i, 2 * i + 2), 10) || 0;
  const colour = (row: number) =>
    [0, 1, 2].reduce((sum, part) => sum * 256 + Math.round((Number(teamColoursArray.at(row, part)) || 0) * 2.55), 0);
  return { pattern: pair(0), shirt: colour(pair(1)), second: colour(pair(2)), shorts: colour(pair(3)) };
}
