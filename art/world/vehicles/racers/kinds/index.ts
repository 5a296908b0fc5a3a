import { comet } from './comet.ts';
import { hatch } from './hatch.ts';
import { hotRod } from './hot-rod.ts';
import { muscle } from './muscle.ts';
import { pickUp } from './pick-up.ts';
import { rally } from './rally.ts';

/** All cars, in the order in which the player wins them. */
export const RACERS = [hatch, pickUp, rally, muscle, hotRod, comet] as const;
