import { dupliziereSprite, frame } from './atlas.ts';
import { torwart } from './goalkeeper.ts';
import { ballNeuSetzen } from './new-ball.ts';
import { setze_partikel } from './particles.ts';
import { addStraight, ROAD } from './road-sections.ts';
import { resetAnzeigen } from './score.ts';
import { addSprite, holeSpriteZeiger } from './segments.ts';
import { type SpriteRecord, s } from './state.ts';
import { zielscheibe } from './target-disc.ts';

// What stands on the pitch.

export const netzSprite = frame('netz');
export const torSprite = frame('tor');
export const bandeSprite = frame('bande');
export const stadionSprite = frame('parallax_vorne_klein');
export const zielscheibeSprite = frame('zielscheibe');
// The sides are made of the same net as the back.
export const netzLinksSprite = dupliziereSprite(netzSprite);
export const netzRechtsSprite = dupliziereSprite(netzSprite);

let zeigerSeitennetzLinks: SpriteRecord;
let zeigerSeitennetzRechts: SpriteRecord;

function torSetzen(): void {
  addSprite(s.netzSegment, netzSprite, 0, 0);
  addSprite(s.torSegment, netzLinksSprite, -s.seitennetzXBasis, 0);
  zeigerSeitennetzLinks = holeSpriteZeiger(s.torSegment);
  addSprite(s.torSegment, netzRechtsSprite, s.seitennetzXBasis, 0);
  zeigerSeitennetzRechts = holeSpriteZeiger(s.torSegment);
  addSprite(s.torSegment + 1, zielscheibeSprite, 0, 0);
  zielscheibe.zeiger = holeSpriteZeiger(s.torSegment + 1);
  addSprite(s.torSegment, torSprite, 0, 0);
  addSprite(s.torwartSegment, torwart.torwartFrame, 0, 0);
  torwart.zeiger = holeSpriteZeiger(s.torwartSegment);
  addSprite(s.stadionSegment, stadionSprite, 0, 0);
  addSprite(s.bandeSegment, bandeSprite, 0, 0);
}

/** The side nets follow the place from which the goal is seen. */
export function torSeitennetzeAnpassen(): void {
  const [near, far] = [s.playerX / 20, s.playerX / 8];
  const right = s.playerX >= 0;
  zeigerSeitennetzRechts.xPosition = s.seitennetzXBasis + (right ? near : far);
  zeigerSeitennetzLinks.xPosition = -s.seitennetzXBasis + (right ? far : near);
}

/** Builds the pitch and puts everything onto it. */
export function resetRoad(): void {
  s.zielRasterEin = false;
  s.segments.length = 0;
  addStraight(ROAD.LENGTH.SHORT);
  s.position = 0;
  s.trackLength = s.segmenteGesamt * s.segmentLength;
  ballNeuSetzen();
  torSetzen();
  setze_partikel();
  resetAnzeigen();
}
