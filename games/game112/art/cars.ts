import { grid, type Recipe } from '../../../art/recipe.ts';
import { fire, iceDust, oilSpray, type PuffLook, puffFrames, tyreSmoke } from '../../../art/world/effects/puff.ts';
import { RACERS } from '../../../art/world/vehicles/racers/kinds/index.ts';
import { racerModel } from '../../../art/world/vehicles/racers/racer.ts';
import { FRAME, shadowModel, turningFrames } from '../../../art/world/vehicles/racers/turning.ts';
import { aCarYOffset } from '../rules/cars.ts';

const size = { w: FRAME.w, h: FRAME.h, columns: 8 };
const soft = { colours: 'all', tolerance: 5 } as const;

const AGES = 13;
const cloud = (name: string, look: PuffLook): Recipe =>
  grid({
    ...soft,
    file: `images/${name}_50x51.png`,
    w: 50,
    h: 51,
    columns: AGES,
    frames: puffFrames(look, 50, 51, AGES),
  });

export default [
  ...RACERS.flatMap((racer, car) =>
    racer.paints.map((paint, variation) =>
      grid({
        ...size,
        file: `images/car${car}${variation}_89x67.webp`,
        quality: 72,
        frames: turningFrames(() => racerModel(racer, paint), { lift: -aCarYOffset[car]! }),
      }),
    ),
  ),
  grid({ ...size, ...soft, file: 'images/shadow_89x67.png', frames: turningFrames(shadowModel, { ground: true }) }),
  cloud('smoke', tyreSmoke),
  cloud('oilPuff', oilSpray),
  cloud('icePuff', iceDust),
  cloud('fire', fire),
] satisfies Recipe[];
