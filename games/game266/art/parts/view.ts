import { chain, move, turnY } from '../../../../art/world/index.ts';
import type { SideView } from '../../../../art/world/places/side-court.ts';

// The match as seen from inside the keeper's goal, in screen units. The goal is 765 wide, and its line is at y 398.

const METRE = 765 / 7.32;
const LINE = 398;
const EYE = 1.6;
const HORIZON = LINE - EYE * METRE;
const MIDDLE = 402;
/** Metres from the camera to the goal line. */
const AWAY = 11;
const EYE_AT = 60;
/** Position of the goal line in the stadium, in metres. */
export const GOAL_AT = EYE_AT - AWAY;

/** The camera of the match, for any part of the view. */
export function matchPlan({ left, top, w, h, fine }: SideView) {
  return {
    eye: [0, EYE, EYE_AT] as [number, number, number],
    at: [0, EYE, 0] as [number, number, number],
    fov: (Math.atan(h / 2 / (METRE * AWAY)) * 360) / Math.PI,
    w: Math.round(w * fine),
    h: Math.round(h * fine),
    middle: [(MIDDLE - left) / w, (HORIZON - top) / h] as const,
  };
}

/** Puts the goal on its line, facing the pitch. */
export const goalPlace = () => chain(move(0, 0, GOAL_AT), turnY(Math.PI));
