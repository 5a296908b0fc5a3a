import { heldBow, nockedArrow, sight } from '../../../art/figures/own-eyes/held-bow.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { arrowShadow, farArrow } from '../../../art/world/props/archery/arrows.ts';
import { balloon, targetFace } from '../../../art/world/props/archery/face.ts';
import { distanceSign } from '../../../art/world/props/archery/sign.ts';
import { targetStand } from '../../../art/world/props/archery/stand.ts';
import { ARCHER, BOW } from './parts/archer.ts';
import { numbered, shown, thing } from './parts/frame.ts';
import { fieldEdge, lensFlare } from './parts/glow.ts';
import * as hud from './parts/hud.ts';
import { blazingArrow, missCross, pointedArrow } from './parts/marks.ts';
import * as cards from './parts/score-cards.ts';

/** Scale of the faces on the range, compared with the close view. A ring is 12 pixels wide there. */
const SMALL = 0.5461;
const METRES = [30, 50, 70, 90] as const;

const bow = Object.entries(BOW).map(
  ([name, cut]) => [name, thing(cut[2], cut[3], () => heldBow(ARCHER, cut))] as const,
);

export default [
  atlas({
    file: 'images/gameElements.webp',
    quality: 88,
    // The bow has its own sheet, because it takes a minute to draw. The first sheet has only pictures for the first
    // screen.
    apart: [/^(bow|arrowInBow|scope)/, /^(?!standSmall|targetSmall|balloonSmall|distMarker|lensFlare|flushArrowHit)/],
    frames: {
      ...numbered('target', 7, (i) => thing(274, 274, () => targetFace(274, i, 1))),
      ...numbered('targetSmall', 7, (i) => thing(150, 150, () => targetFace(150, i, SMALL))),
      ...numbered('balloon', 7, (i) => thing(63, 66, () => balloon(63, 66, i))),
      ...numbered('balloonSmall', 7, (i) => thing(36, 37, () => balloon(36, 37, i))),
      stand: thing(508, 229, () => targetStand(508, 229, 137)),
      standSmall: thing(169, 121, () => targetStand(169, 121, 75)),
      ...Object.fromEntries(bow),
      arrowInBow: thing(401, 387, () => nockedArrow(ARCHER, [220, 100, 401, 387], [228, 108], [608, 473])),
      scope0: thing(331, 120, () => sight(ARCHER, [-60.5, -60, 331, 120])),
      ...numbered('distMarker', 4, (i) => thing(205, 75, () => distanceSign(205, 75, METRES[i]!))),
      arrowInFlight: thing(25, 358, pointedArrow),
      arrowInFlightSpecial: thing(106, 360, blazingArrow),
      arrowShadow: thing(10, 54, () => arrowShadow(10, 54)),
      flushArrowHit: thing(6, 25, () => farArrow(6, 25)),
      missCross: shown(59, 60, missCross),
      ...numbered('progressBar', 3, (i) => shown(35, 205, hud.progressBar(i))),
      ...numbered('progressMarker', 4, (i) => shown(44, 45, hud.progressMarker(i))),
      ...numbered('progressNumBg', 2, (i) => shown(41, 21, hud.progressTag(i))),
      windPanel: shown(150, 187, hud.windPanel),
      ...numbered('windArrow0', 6, (i) => shown(112, 63, hud.windArrow(i))),
      ...numbered('windArrow1', 6, (i) => shown(112, 63, hud.windArrowBack(i))),
      quiverBgGame: shown(91, 90, hud.quiverBoard),
      scoreBgGame: shown(85, 86, hud.balloonBadge),
      scoreDiagBg: shown(700, 244, cards.band),
      ...numbered('score', 10, (i) => shown(i === 0 ? 123 : 112, i === 0 ? 124 : 128, cards.points(i))),
      score10: shown(224, 224, cards.bullseye),
      balloonScore: shown(163, 165, cards.popped),
      thumbsUp: shown(128, 136, cards.thumbsUp),
      ...numbered('lensFlare', 3, (i) => thing([100, 109, 91][i]!, [100, 109, 91][i]!, lensFlare(i))),
      fadeBorder0: thing(102, 47, fieldEdge(102, 47, 1)),
      fadeBorder1: thing(103, 47, fieldEdge(103, 47, -1)),
    },
  }),
] satisfies Recipe[];
