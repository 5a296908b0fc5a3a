import { radian } from '../rules/car.ts';

const FRAMES = 64;
/** Size of the frames of cars and of their shadow. */
export const CAR = { width: 89, height: 67 };

/** The frame of a car that points this many degrees clockwise from straight up on the screen. */
export const frameOf = (degrees: number) => {
  const turn = ((degrees % 360) + 360) % 360;
  return FRAMES - 1 - Math.floor((turn / 360) * FRAMES);
};

/** The frame of a car on the track, if the view is turned by `view`. */
export const frameSeen = (rotation: number, view: number) => frameOf((rotation - view) / radian + 45);
