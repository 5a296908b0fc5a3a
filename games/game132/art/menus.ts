import { atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import { TONES } from '../../../art/ui/index.ts';
import { loseIcon, loseWord, RESULT, winIcon, winWord } from './parts/ball-face.ts';
import { bronzeCup, emptyCup, goldenCup, silverCup } from './parts/cups.ts';
import { globeLogo } from './parts/globe.ts';
import { map } from './parts/map.ts';
import { countryBut, flare, mapMarker, titleFadeBar } from './parts/menu-pieces.ts';
import { titleBall, titleBats, titleLogo, vsText } from './parts/title.ts';
import { tutScreen } from './parts/tutorial.ts';

const frame = (w: number, h: number, draw: Draw) => ({ w, h, draw });
const cup = (h: number, draw: Draw) => frame(112, h, draw);

export default [
  atlas({
    file: 'images/uiElements.webp',
    quality: 90,
    // Pictures that the first screen doesn't need go into a second file.
    apart: [/^(?!title|globeLogo)/],
    trim: false,
    frames: {
      titleLogo: frame(441, 106, titleLogo),
      titleBats: frame(452, 276, titleBats),
      titleFadeBar: frame(700, 154, titleFadeBar),
      countryBut: frame(113, 82, countryBut),
      vsText: frame(84, 80, vsText),
      flare: frame(268, 307, flare),
      winIcon: frame(119, 159, winIcon),
      loseIcon: frame(119, 159, loseIcon),
      globeLogo: frame(240, 118, globeLogo),
      cup1: cup(137, bronzeCup),
      cup2: cup(137, silverCup),
      cup3: cup(137, goldenCup),
      cup0: cup(136, emptyCup),
      titleBall: frame(59, 59, titleBall),
      map: frame(619, 387, map),
      mapMarker2: frame(57, 56, mapMarker(TONES.amber)),
      mapMarker1: frame(57, 56, mapMarker(TONES.green)),
      mapMarker0: frame(57, 56, mapMarker(TONES.grey)),
      tutScreen: frame(497, 498, tutScreen),
      winWord: frame(RESULT.w, RESULT.h, winWord),
      loseWord: frame(RESULT.w, RESULT.h, loseWord),
    },
  }),
] satisfies Recipe[];
