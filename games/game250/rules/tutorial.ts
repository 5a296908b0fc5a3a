import { s } from './state.ts';

// A hand shows the flick: straight at first, later with a curl.

/** From this level on the curl is shown: straight shots are mostly saved there. */
const BOGEN_AB_LEVEL = 3;

/** Places in units of the overlay; the hand starts on the ball. */
export const hand = {
  startY: 430,
  startSkale: 1.15,
  handTutEndeX: 0,
  handTutEndeXBogen: 62,
  handTutEndeY: 262,
  handTutEndeSkale: 0.8,
  handMulti: 0.055,
  handBogen: 0.004,
};
const START_BOGEN = 0.004;
/** Rounds of the hand that are still to come for the curl: it isn't shown for good. */
let bogenGezeigt = false;

/** The hand goes back to the ball; `handX` counts from the middle. */
export function handZurueck(): void {
  s.handX = 0;
  s.handY = hand.startY;
  s.handSkale = hand.startSkale;
  hand.handBogen = START_BOGEN;
}

export function reset_tutorial(): void {
  bogenGezeigt = false;
  s.tutorialGerade = true;
  s.tutorialAn = !s.firstGoal;
  handZurueck();
}

/** For each ball: until the first goal, and once when the curl begins to matter. */
export function reset_tutorial_runde(): void {
  handZurueck();
  const bogen = s.level >= BOGEN_AB_LEVEL && !bogenGezeigt;
  if (bogen) bogenGezeigt = true;
  s.tutorialGerade = !bogen;
  s.tutorialAn = bogen || !s.firstGoal;
}

export function update_tutorial(): void {
  if (s.torGetroffen) s.firstGoal = true;
  if (s.ballFliegtJetzt) s.tutorialAn = false;
  if (!s.tutorialAn) return;
  s.handY += (hand.handTutEndeY - s.handY) * hand.handMulti;
  s.handSkale += (hand.handTutEndeSkale - s.handSkale) * hand.handMulti;
  if (s.tutorialGerade) s.handX += (hand.handTutEndeX - s.handX) * hand.handMulti;
  else {
    s.handX += (hand.handTutEndeXBogen - s.handX) * hand.handBogen;
    hand.handBogen *= 1.1;
  }
  // The last units would take for ever.
  if (s.handY <= hand.handTutEndeY + 4) handZurueck();
}
