import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { numbered, shown, thing } from './parts/frame.ts';
import { mapEdge } from './parts/glow.ts';
import { MAP_ICONS } from './parts/map-icons.ts';
import * as panels from './parts/panels.ts';
import { titleLogo } from './parts/title.ts';
import { tutorialCard } from './parts/tutorial-card.ts';

type Size = readonly [w: number, h: number];
/** Sizes of the levels' signs, in the order of `MAP_ICONS`. */
const SIGNS: readonly Size[] = [
  [87, 70],
  [108, 104],
  [185, 149],
  [185, 149],
  [185, 149],
  [86, 68],
  [108, 104],
  [185, 149],
  [185, 149],
  [185, 149],
];
/** Sizes of the signs for one, two and three stars. Each sign is taller than the one before. */
const GOALS: readonly Size[] = [
  [120, 133],
  [119, 173],
  [120, 200],
];

const signs = numbered('mapBut', SIGNS.length, (i) => shown(...SIGNS[i]!, MAP_ICONS[i]!));
const someSigns = (...of: number[]) => Object.fromEntries(of.map((i) => [`mapBut${i}`, signs[`mapBut${i}`]!]));

export default [
  atlas({
    file: 'images/uiElements.webp',
    quality: 90,
    // Pictures that the first screen doesn't need go into a second file.
    apart: [/^(?!titleLogo|miniCup)/],
    // Add new pictures at the end, because scripts of the page use the numbers of the existing ones.
    frames: {
      titleLogo: shown(528, 137, titleLogo),
      ...someSigns(2, 3, 4, 1, 0),
      fingerPoint: thing(88, 131, () => pointingHand(88, 131, { gloves: ['#fff6e6', '#2e9df2'] })),
      fadeBorderBottom: thing(81, 79, mapEdge(81, 79, 1)),
      fadeBorderTop: thing(81, 80, mapEdge(81, 80, -1)),
      bluePanel: shown(472, 361, panels.levelBoard),
      scoreBgWin: shown(255, 83, panels.winSlot),
      quiver: shown(240, 43, panels.quiver),
      ...numbered('scoreTarget', 3, (i) => shown(...GOALS[i]!, panels.goal(i + 1, false))),
      losePanel: shown(472, 361, panels.lostBoard),
      ...someSigns(7, 8, 9, 6, 5),
      ...numbered('balloonTarget', 3, (i) => shown(...GOALS[i]!, panels.goal(i + 1, true))),
      challengePanel: shown(461, 350, panels.challengeBoard),
      ...numbered('tutBg', 2, (i) => shown(348, 349, tutorialCard(i))),
      miniCup: shown(34, 40, panels.miniCup),
      highscoreTable: shown(79, 193, panels.periods),
    },
  }),
] satisfies Recipe[];
