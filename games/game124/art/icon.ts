import { gameIcon } from '../../../art/icon.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { carPictures, drawCar } from '../../../art/world/vehicles/side/car.ts';
import { vortigaR } from '../../../art/world/vehicles/side/cars/vortiga-r.ts';
import { RIMS } from '../../../art/world/vehicles/side/rims.ts';

const LOOK = { paint: vortigaR.paints[0]!, rims: RIMS[5]! };

export default [
  gameIcon(['#A79BFF', '#2C1F8C'], (paper) => {
    const context = paper.at([50, 74, 0.2]);
    drawCar(context, vortigaR, carPictures(vortigaR, LOOK, 2), { x: 0, y: 0, scale: 1, k: 2, rock: -0.04 });
  }),
] satisfies Recipe[];
