import type { Random } from '../../../platform/random.ts';

// Directions are in radians, clockwise from straight up. The y axis points down.

const FULL_TURN = 6.28318531;

/** A whole number from 0 to n − 1. */
export const getRand = (random: Random, n: number) => Math.floor(random() * n);
export const getRad = (degrees: number) => (degrees * Math.PI) / 180;
export const getXRad = (angle: number) => Math.sin(angle);
export const getYRad = (angle: number) => -Math.cos(angle);

/** Direction from the first point to the second, from 0 to a full turn. */
export function getAngleRad(x1: number, y1: number, x2: number, y2: number): number {
  const angle = Math.acos((y1 - y2) / Math.hypot(x1 - x2, y1 - y2));
  return x1 <= x2 ? angle : FULL_TURN - angle;
}

/** Writes a number with at least two digits. */
export const fixString = (number: number) => String(number).padStart(2, '0');
