import { copyFrame, frame } from './atlas.ts';
import { initAnimations } from './frame-animations.ts';
import { keeperState } from './goalkeeper.ts';
import { placeNewBall } from './new-ball.ts';
import { startParticles } from './particles.ts';
import { addStraight, ROAD } from './road-sections.ts';
import { resetHud } from './score.ts';
import { addSprite, lastSpriteOf } from './segments.ts';
import { type SpriteRecord, spiel } from './state.ts';
import { discState } from './target-disc.ts';

// What stands on the pitch.

export const netSprite = frame('netz');
export const goalSprite = frame('tor');
export const boardSprite = frame('bande');
const stadionSprite = frame('parallax_vorne_klein');
export const discSprite = frame('zielscheibe');
// The sides are made of the same net as the back.
export const netLeftSprite = copyFrame(netSprite);
export const netRightSprite = copyFrame(netSprite);

let zeigerSeitennetzLinks: SpriteRecord;
let zeigerSeitennetzRechts: SpriteRecord;

function torSetzen(): void {
  addSprite(spiel.netzSegment, netSprite, 0, 0);
  addSprite(spiel.torSegment, netLeftSprite, -spiel.seitennetzXBasis, 0);
  zeigerSeitennetzLinks = lastSpriteOf(spiel.torSegment);
  addSprite(spiel.torSegment, netRightSprite, spiel.seitennetzXBasis, 0);
  zeigerSeitennetzRechts = lastSpriteOf(spiel.torSegment);
  addSprite(spiel.torSegment + 1, discSprite, 0, 0);
  discState.zeiger = lastSpriteOf(spiel.torSegment + 1);
  addSprite(spiel.torSegment, goalSprite, 0, 0);
  addSprite(spiel.torwartSegment, keeperState.torwartFrame, 0, 0);
  keeperState.zeiger = lastSpriteOf(spiel.torwartSegment);
  addSprite(spiel.stadionSegment, stadionSprite, 0, 0);
  addSprite(spiel.bandeSegment, boardSprite, 0, 0);
}

/** The side nets follow the place from which the goal is seen. */
export function alignSideNets(): void {
  const [near, far] = [spiel.playerX / 20, spiel.playerX / 8];
  const right = spiel.playerX >= 0;
  zeigerSeitennetzRechts.xPosition = spiel.seitennetzXBasis + (right ? near : far);
  zeigerSeitennetzLinks.xPosition = -spiel.seitennetzXBasis + (right ? far : near);
}

/** Builds the pitch and puts everything onto it. */
export function resetRoad(): void {
  spiel.zielRasterEin = false;
  spiel.segments.length = 0;
  initAnimations();
  addStraight(ROAD.LENGTH.SHORT);
  spiel.position = 0;
  spiel.trackLength = spiel.segmenteGesamt * spiel.segmentLength;
  placeNewBall();
  torSetzen();
  startParticles();
  resetHud();
}
