import { copyFrame, frame } from './atlas.ts';
import { initAnimations } from './frame-animations.ts';
import { keeperState } from './goalkeeper.ts';
import { placeNewBall } from './new-ball.ts';
import { startParticles } from './particles.ts';
import { addStraight, ROAD } from './road-sections.ts';
import { resetHud } from './score.ts';
import { addSprite, lastSpriteOf } from './segments.ts';
import { type SpriteRecord, state } from './state.ts';
import { discState } from './target-disc.ts';

// Everything that stands on the pitch.

export const netSprite = frame('netz');
export const goalSprite = frame('tor');
export const boardSprite = frame('bande');
const stadionSprite = frame('parallax_vorne_klein');
export const discSprite = frame('zielscheibe');
// The nets at the sides use the same picture as the back of the net.
export const netLeftSprite = copyFrame(netSprite);
export const netRightSprite = copyFrame(netSprite);

let zeigerSeitennetzLinks: SpriteRecord;
let zeigerSeitennetzRechts: SpriteRecord;

function torSetzen(): void {
  addSprite(state.netzSegment, netSprite, 0, 0);
  addSprite(state.torSegment, netLeftSprite, -state.seitennetzXBasis, 0);
  zeigerSeitennetzLinks = lastSpriteOf(state.torSegment);
  addSprite(state.torSegment, netRightSprite, state.seitennetzXBasis, 0);
  zeigerSeitennetzRechts = lastSpriteOf(state.torSegment);
  addSprite(state.torSegment + 1, discSprite, 0, 0);
  discState.record = lastSpriteOf(state.torSegment + 1);
  addSprite(state.torSegment, goalSprite, 0, 0);
  addSprite(state.torwartSegment, keeperState.torwartFrame, 0, 0);
  keeperState.record = lastSpriteOf(state.torwartSegment);
  addSprite(state.stadionSegment, stadionSprite, 0, 0);
  addSprite(state.bandeSegment, boardSprite, 0, 0);
}

/** Moves the side nets to fit the place from which the goal is seen. */
export function alignSideNets(): void {
  const [near, far] = [state.playerX / 20, state.playerX / 8];
  const right = state.playerX >= 0;
  zeigerSeitennetzRechts.xPosition = state.seitennetzXBasis + (right ? near : far);
  zeigerSeitennetzLinks.xPosition = -state.seitennetzXBasis + (right ? far : near);
}

/** Builds the pitch and puts everything onto it. */
export function resetRoad(): void {
  state.zielRasterEin = false;
  state.segments.length = 0;
  initAnimations();
  addStraight(ROAD.LENGTH.SHORT);
  state.position = 0;
  state.trackLength = state.segmenteGesamt * state.segmentLength;
  placeNewBall();
  torSetzen();
  startParticles();
  resetHud();
}
