import { state } from './state.ts';

// A hand shows how to flick: straight at first, later with a curl.

/** From this level on the hand shows the curl, because the goalkeeper saves most straight shots. */
const CURL_FROM_LEVEL = 3;

/** Places are in units of the overlay. The hand starts on the ball. */
export const hand = {
  startY: 430,
  startScale: 1.15,
  /** The hand moves to a place beside the goalkeeper, who saves most shots at the middle. */
  handTutEndeX: 64,
  handTutEndeXBogen: 62,
  handTutEndeY: 262,
  handTutEndeSkale: 0.8,
  handMulti: 0.055,
  handBogen: 0.004,
};
const START_CURL = 0.004;
/** The curl is shown only once per round. */
let curlShown = false;

/** Puts the hand back on the ball. `handX` is measured from the middle. */
function returnHand(): void {
  state.handX = 0;
  state.handY = hand.startY;
  state.handSkale = hand.startScale;
  hand.handBogen = START_CURL;
}

/** Called for each round. */
export function resetTutorial(): void {
  curlShown = false;
}

/** Called for each ball. The hand appears until the first goal, and once more when the curl becomes important. */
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
  // The hand gets slower and slower, so it returns shortly before the end.
  if (state.handY <= hand.handTutEndeY + 4) returnHand();
}
