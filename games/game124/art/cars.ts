import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { inMiddle } from '../../../art/ui/race/middle.ts';
import { type CarDesign, carBody, carPictures } from '../../../art/world/vehicles/side/car.ts';
import { CARS } from '../../../art/world/vehicles/side/cars/index.ts';
import { RIMS } from '../../../art/world/vehicles/side/rims.ts';
import { GLOWS, shadowPicture } from '../../../art/world/vehicles/side/under.ts';

const SHADOW = { w: 430, h: 36 };
const GLOW = { w: 430, h: 22 };

const body = (car: CarDesign, paint: number): AtlasFrame => ({
  w: 460,
  h: 220,
  draw: inMiddle(460, 220, () => carBody(car, car.paints[paint]!)),
});

const sheet = (car: CarDesign, model: number): Recipe =>
  atlas({
    file: `images/car${model}.webp`,
    quality: 88,
    frames: {
      colour0: body(car, 0),
      colour1: body(car, 1),
      colour2: body(car, 2),
      colour3: body(car, 3),
      brakes: {
        w: 380,
        h: 78,
        draw: inMiddle(380, 78, () => carPictures(car, { paint: car.paints[0]!, rims: RIMS[0]! }).brakes),
      },
      shadow0: { ...SHADOW, draw: () => shadowPicture(SHADOW.w, SHADOW.h) },
      shadow1: { ...GLOW, draw: () => shadowPicture(GLOW.w, GLOW.h, 1, GLOWS[0]) },
      shadow2: { ...GLOW, draw: () => shadowPicture(GLOW.w, GLOW.h, 1, GLOWS[1]) },
      shadow3: { ...GLOW, draw: () => shadowPicture(GLOW.w, GLOW.h, 1, GLOWS[2]) },
      shadow4: { ...GLOW, draw: () => shadowPicture(GLOW.w, GLOW.h, 1, GLOWS[3]) },
    },
  });

export default CARS.map(sheet) satisfies Recipe[];
