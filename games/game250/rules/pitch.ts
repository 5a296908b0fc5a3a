import { dupliziereSprite, frame } from './atlas.ts';
import { torwart } from './goalkeeper.ts';
import { ballNeuSetzen } from './new-ball.ts';
import { setze_partikel } from './particles.ts';
import { addStraight, ROAD } from './road-sections.ts';
import { resetAnzeigen } from './score.ts';
import { addSprite, holeSpriteZeiger } from './segments.ts';
import { type SpriteRecord, spiel } from './state.ts';
import { zielscheibe } from './target-disc.ts';

// What stands on the pitch.

export const netzSprite = frame('netz');
export const torSprite = frame('tor');
export const bandeSprite = frame('bande');
const stadionSprite = frame('parallax_vorne_klein');
export const zielscheibeSprite = frame('zielscheibe');
// The sides are made of the same net as the back.
export const netzLinksSprite = dupliziereSprite(netzSprite);
export const netzRechtsSprite = dupliziereSprite(netzSprite);

let zeigerSeitennetzLinks: SpriteRecord;
let zeigerSeitennetzRechts: SpriteRecord;

function torSetzen(): void {
  addSprite(spiel.netzSegment, netzSprite, 0, 0);
  addSprite(spiel.torSegment, netzLinksSprite, -spiel.seitennetzXBasis, 0);
  zeigerSeitennetzLinks = holeSpriteZeiger(spiel.torSegment);
  addSprite(spiel.torSegment, netzRechtsSprite, spiel.seitennetzXBasis, 0);
  zeigerSeitennetzRechts = holeSpriteZeiger(spiel.torSegment);
  addSprite(spiel.torSegment + 1, zielscheibeSprite, 0, 0);
  zielscheibe.zeiger = holeSpriteZeiger(spiel.torSegment + 1);
  addSprite(spiel.torSegment, torSprite, 0, 0);
  addSprite(spiel.torwartSegment, torwart.torwartFrame, 0, 0);
  torwart.zeiger = holeSpriteZeiger(spiel.torwartSegment);
  addSprite(spiel.stadionSegment, stadionSprite, 0, 0);
  addSprite(spiel.bandeSegment, bandeSprite, 0, 0);
}

/** The side nets follow the place from which the goal is seen. */
export function torSeitennetzeAnpassen(): void {
  const [near, far] = [spiel.playerX / 20, spiel.playerX / 8];
  const right = spiel.playerX >= 0;
  zeigerSeitennetzRechts.xPosition = spiel.seitennetzXBasis + (right ? near : far);
  zeigerSeitennetzLinks.xPosition = -spiel.seitennetzXBasis + (right ? far : near);
}

/** Builds the pitch and puts everything onto it. */
export function resetRoad(): void {
  spiel.zielRasterEin = false;
  spiel.segments.length = 0;
  addStraight(ROAD.LENGTH.SHORT);
  spiel.position = 0;
  spiel.trackLength = spiel.segmenteGesamt * spiel.segmentLength;
  ballNeuSetzen();
  torSetzen();
  setze_partikel();
  resetAnzeigen();
}
