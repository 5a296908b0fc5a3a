import { picture, type Recipe } from '../../../art/recipe.ts';
import { lawn } from '../../../art/world/places/country/lawn.ts';
import { panorama } from '../../../art/world/places/country/panorama.ts';
import { runway } from '../../../art/world/places/country/runway.ts';
import { SCENES } from './parts/scenes.ts';

/** Sizes in pixels, large enough for any window. The ground is wider, because it moves sideways while the view pans. */
const FAR = [1680, 660] as const;
const GROUND = [2560, 660] as const;
const RUNWAY = [2000, 1000] as const;

export default SCENES.flatMap(({ land }, i) => [
  picture(`images/horizon${i}.jpg`, ...FAR, () => panorama(...FAR, land), { quality: 84 }),
  picture(`images/ground${i}.jpg`, ...GROUND, () => lawn(...GROUND, land), { quality: 66 }),
  picture(`images/scrollGround${i}.jpg`, ...RUNWAY, () => runway(...RUNWAY, land), { quality: 72 }),
]) satisfies Recipe[];
