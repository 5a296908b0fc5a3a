import type { Match } from './match.ts';

/** Points for something that has happened at a place; they are shown there. */
export function points_holder({ globals, tell }: Match, points: number, x: number, y: number): void {
  globals.points += points;
  tell({ what: 'points', points, x, y });
}
