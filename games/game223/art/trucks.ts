import { newCanvas } from '../../../art/base/canvas.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { ramp } from '../../../art/world/props/ramp.ts';
import { chassisPicture } from '../../../art/world/vehicles/side/chassis.ts';
import { TRUCK_RIMS } from '../../../art/world/vehicles/side/rims.ts';
import { type TruckDesign, truckBody, truckWheel } from '../../../art/world/vehicles/side/truck.ts';
import { TRUCK_FLAGS, truckFlag } from '../../../art/world/vehicles/side/truck-flags.ts';
import { TRUCKS } from '../../../art/world/vehicles/side/trucks/index.ts';
import { shadowPicture } from '../../../art/world/vehicles/side/under.ts';

const SOFT = { quality: 88 } as const;

const body = (truck: TruckDesign, paint: number): AtlasFrame => ({
  w: truck.size[0],
  h: truck.size[1],
  draw: () => truckBody(truck, truck.paints[paint]!),
});

const sheet = (truck: TruckDesign, model: number): Recipe =>
  atlas({
    ...SOFT,
    file: `images/truck${model}.webp`,
    frames: { colour0: body(truck, 0), colour1: body(truck, 1), colour2: body(truck, 2), colour3: body(truck, 3) },
  });

const named = <One>(name: string, list: readonly One[], first: number, frame: (one: One) => AtlasFrame) =>
  Object.fromEntries(list.map((one, i) => [`${name}${i + first}`, frame(one)]));

export default [
  ...TRUCKS.map(sheet),
  atlas({
    ...SOFT,
    file: 'images/truckElements.webp',
    frames: {
      frame0: { w: 325, h: 128, draw: () => chassisPicture({ w: 325, h: 128, left: -162.5, top: 199, k: 1 }) },
      shadow: { w: 421, h: 26, draw: () => shadowPicture(421, 26, 1, undefined, 0.6) },
      jump: { w: 366, h: 112, draw: () => ramp() },
      ...named('rim', TRUCK_RIMS, 0, (rim) => ({ w: 141, h: 141, draw: () => truckWheel(rim) })),
    },
  }),
  atlas({
    ...SOFT,
    file: 'images/flags.webp',
    frames: {
      // An empty picture for trucks without a flag.
      flag0: { w: 1, h: 1, draw: () => newCanvas(1, 1)[0] },
      ...named('flag', TRUCK_FLAGS, 1, (flag) => ({ w: 50, h: 58, draw: () => truckFlag(flag, 50, 58) })),
    },
  }),
] satisfies Recipe[];
