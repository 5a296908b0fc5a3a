import { spiel } from './state.ts';

// A hand shows the flick: straight at first, later with a curl.

/** From this level on the curl is shown: straight shots are mostly saved there. */
const BOGEN_AB_LEVEL = 3;

/** Places in units of the overlay; the hand starts on the ball. */
export const hand = {
  startY: 430,
  startSkale: 1.15,
  /** Beside the goalkeeper: a flick straight at him is mostly saved. */
  handTutEndeX: 64,
  handTutEndeXBogen: 62,
  handTutEndeY: 262,
  handTutEndeSkale: 0.8,
  handMulti: 0.055,
  handBogen: 0.004,
};
const START_BOGEN = 0.004;
/** Once a round is enough. */
let bogenGezeigt = false;

/** The hand goes back to the ball; `handX` counts from the middle. */
function handZurueck(): void {
  spiel.handX = 0;
  spiel.handY = hand.startY;
  spiel.handSkale = hand.startSkale;
  hand.handBogen = START_BOGEN;
}

/** For each round. */
export function resetTutorial(): void {
  bogenGezeigt = false;
}

/** For each ball: until the first goal, and once when the curl begins to matter. */
export function resetTutorialRound(): void {
  handZurueck();
  const bogen = spiel.level >= BOGEN_AB_LEVEL && !bogenGezeigt;
  if (bogen) bogenGezeigt = true;
  spiel.tutorialGerade = !bogen;
  spiel.tutorialAn = bogen || !spiel.firstGoal;
}

export function updateTutorial(): void {
  if (spiel.torGetroffen) spiel.firstGoal = true;
  if (spiel.ballFliegtJetzt) spiel.tutorialAn = false;
  if (!spiel.tutorialAn) return;
  spiel.handY += (hand.handTutEndeY - spiel.handY) * hand.handMulti;
  spiel.handSkale += (hand.handTutEndeSkale - spiel.handSkale) * hand.handMulti;
  if (spiel.tutorialGerade) spiel.handX += (hand.handTutEndeX - spiel.handX) * hand.handMulti;
  else {
    spiel.handX += (hand.handTutEndeXBogen - spiel.handX) * hand.handBogen;
    hand.handBogen *= 1.1;
  }
  // The last units would take for ever.
  if (spiel.handY <= hand.handTutEndeY + 4) handZurueck();
}
