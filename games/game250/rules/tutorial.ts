import { state } from './state.ts';

// A hand shows the flick: straight at first, later with a curl.

/** From this level on the curl is shown: straight shots are mostly saved there. */
const CURL_FROM_LEVEL = 3;

/** Places in units of the overlay; the hand starts on the ball. */
export const hand = {
  startY: 430,
  startScale: 1.15,
  /** Beside the goalkeeper: a flick straight at him is mostly saved. */
  handTutEndeX: 64,
  handTutEndeXBogen: 62,
  handTutEndeY: 262,
  handTutEndeSkale: 0.8,
  handMulti: 0.055,
  handBogen: 0.004,
};
const START_CURL = 0.004;
/** Once a round is enough. */
let curlShown = false;

/** The hand goes back to the ball; `handX` counts from the middle. */
function returnHand(): void {
  state.handX = 0;
  state.handY = hand.startY;
  state.handSkale = hand.startScale;
  hand.handBogen = START_CURL;
}

/** For each round. */
export function resetTutorial(): void {
  curlShown = false;
}

/** For each ball: until the first goal, and once when the curl begins to matter. */
export function resetTutorialRound(): void {
  returnHand();
  const curl = state.level >= CURL_FROM_LEVEL && !curlShown;
  if (curl) curlShown = true;
  state.tutorialGerade = !curl;
  state.tutorialAn = curl || !state.firstGoal;
}

export function updateTutorial(): void {
  if (state.torGetroffen) state.firstGoal = true;
  if (state.ballFliegtJetzt) state.tutorialAn = false;
  if (!state.tutorialAn) return;
  state.handY += (hand.handTutEndeY - state.handY) * hand.handMulti;
  state.handSkale += (hand.handTutEndeSkale - state.handSkale) * hand.handMulti;
  if (state.tutorialGerade) state.handX += (hand.handTutEndeX - state.handX) * hand.handMulti;
  else {
    state.handX += (hand.handTutEndeXBogen - state.handX) * hand.handBogen;
    hand.handBogen *= 1.1;
  }
  // The last units would take for ever.
  if (state.handY <= hand.handTutEndeY + 4) returnHand();
}
