import type { Random } from '../../../platform/random.ts';

// Directions are radians, clockwise from straight up, on a plane whose y grows downwards.

const FULL_TURN = 6.28318531;

/** A whole number from 0 to n − 1. */
export const getRand = (random: Random, n: number) => Math.floor(random() * n);
export const getRad = (degrees: number) => (degrees * Math.PI) / 180;
export const getXRad = (angle: number) => Math.sin(angle);
export const getYRad = (angle: number) => -Math.cos(angle);

/** The direction from the first point to the second, from 0 up to a full turn. */
export function getAngleRad(x1: number, y1: number, x2: number, y2: number): number {
  const angle = Math.acos((y1 - y2) / Math.hypot(x1 - x2, y1 - y2));
  return x1 <= x2 ? angle : FULL_TURN - angle;
}

/** With two digits at least. */
export const fixString = (number: number) => String(number).padStart(2, '0');
