import type { Canvas } from '../../../../art/base/canvas.ts';
import { bus } from '../../../../art/world/vehicles/traffic/kinds/bus.ts';
import { car } from '../../../../art/world/vehicles/traffic/kinds/car.ts';
import { lorry } from '../../../../art/world/vehicles/traffic/kinds/lorry.ts';
import { pickUp } from '../../../../art/world/vehicles/traffic/kinds/pick-up.ts';
import { sportsCar } from '../../../../art/world/vehicles/traffic/kinds/sports-car.ts';
import { van } from '../../../../art/world/vehicles/traffic/kinds/van.ts';
import { ANGLES, trafficFrame } from '../../../../art/world/vehicles/traffic/traffic.ts';

/** A vehicle of this width seems to touch the bike exactly when the game counts a crash. */
const WIDEST = 150;

/** The six sheets of vehicles, from `vehicle0` to `vehicle5`. */
export const SHEETS = [
  { kind: lorry, file: 'truck0', w: 472, h: 168 },
  { kind: van, file: 'car0', w: 383, h: 165 },
  { kind: pickUp, file: 'car1', w: 383, h: 165 },
  { kind: car, file: 'car2', w: 392, h: 130 },
  { kind: sportsCar, file: 'car3', w: 392, h: 130 },
  { kind: bus, file: 'truck1', w: 551, h: 219 },
] as const;

export const frames = (sheet: number): (() => Canvas)[] => {
  const { kind, w, h } = SHEETS[sheet]!;
  return Array.from({ length: ANGLES }, (_, frame) => () => trafficFrame(kind, frame, { w, h, widest: WIDEST }));
};
