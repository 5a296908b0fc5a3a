import type { Match } from './match.ts';

/** Adds points for something that has happened, and shows them at the place where it happened. */
export function points_holder({ globals, tell }: Match, points: number, x: number, y: number): void {
  globals.points += points;
  tell({ what: 'points', points, x, y });
}
