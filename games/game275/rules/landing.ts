import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Settings } from './settings.ts';

/** Areas of the stadium: the near field, the far field, and the stands at the right and at the left. */
export const AREA = { near: 0, far: 1, right: 2, left: 3 };

interface Landing {
  area: number;
  at: Spot;
  /** Where the ball lands after a bounce. */
  bounce: Spot;
}

const STAND_Y = 360;
const FAR_Y = 455;

/** Finds where a hit lands. It left the batter's view at `endX`, and was `value` pixels away from a perfect hit. */
export function landingOf(settings: Settings, value: number, endX: number): Landing {
  const { END_POINT_X_PERFECT_LEFT, END_POINT_X_PERFECT_RIGHT, END_POINT_X_ALMOST_PLUS_RIGHT } = settings;
  const isLeft = endX < settings.CANVAS_WIDTH / 2;
  if (endX === END_POINT_X_PERFECT_LEFT || endX === END_POINT_X_PERFECT_RIGHT) {
    const at = { x: isLeft ? endX - 30 : endX, y: STAND_Y };
    return { area: isLeft ? AREA.left : AREA.right, at, bounce: at };
  }
  const isFar = value < settings.OFFSET_FOR_HIT / 2;
  const isLate = endX === settings.END_POINT_X_ALMOST_PLUS_LEFT || endX === END_POINT_X_ALMOST_PLUS_RIGHT;
  const nearY = endX === END_POINT_X_ALMOST_PLUS_RIGHT ? 530 : isLate ? 520 : 510;
  const at = { x: endX, y: isFar ? FAR_Y : nearY };
  return { area: isFar ? AREA.far : AREA.near, at, bounce: { x: at.x + (isLeft ? -10 : 10), y: at.y - 10 } };
}

/** The points for a hit. In each area, they increase with `value`, the distance from a perfect hit. */
export function pointsOf(settings: Settings, area: number, value: number): number {
  const [near = 0, far = 0, stands = 0] = settings.AREA_VALUE;
  const points = Math.floor(
    area === AREA.near ? near + value / 10 : area === AREA.far ? far + value / 5 : stands + value + 10,
  );
  // The points are below zero only if the page sets a negative score for an area.
  return points < 0 ? -points - 10 : points;
}
