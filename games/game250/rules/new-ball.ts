import { frame } from './atlas.ts';
import { ballReset } from './ball.ts';
import { auto_wechsel, cameraBehind, fahrer_normal } from './camera.ts';
import { resetTorwart } from './goalkeeper.ts';
import { findSegment } from './segments.ts';
import { type CarRecord, s } from './state.ts';

const ballSprite = frame('ball_gross');

/** The start place, and how far the ball may go to the side and up in one update. */
function ballVorKameraPlatzieren(): void {
  s.ballZStartPos = 3;
  s.ballXStartPos = 0;
  s.viewXAdd = 0;
  s.ballZukunftsWerte[3] = 0;
  s.grenzeXRechts = 0.19 * s.torStretch;
  s.grenzeXLinks = -s.grenzeXRechts;
  s.grenzeYOben = -0.19 * s.torStretch * 0.93;
  s.ball_schon_gesetzt = true;
}

function ballPlatzieren(): void {
  if (!s.ball_schon_gesetzt) ballVorKameraPlatzieren();
  auto_wechsel(fahrer_normal);
}

/** Puts a new ball at its start, the goalkeeper into his goal and the camera behind the ball. */
export function ballNeuSetzen(): void {
  s.drallDelta = s.drallDIntern = s.drallDInternAlt = 0;
  s.ballSegment = -1;
  s.torSchriftGezeigt = false;
  s.ballAngekommen = false;
  ballReset();
  s.cars.length = 0;
  ballPlatzieren();
  resetTorwart(s.ballXStartPos);
  s.ballZStartPos = Math.max(s.ballZStartPos, -s.ballKameraVersatz);
  cameraBehind((s.ballZStartPos + s.ballKameraVersatz) * s.segmentLength);
  for (const segment of s.segments) {
    segment.cars.length = 0;
    segment.autosAnzahl = 0;
  }
  s.playerX = s.ballXStartPos;
  s.ballXPos = 0;
  s.ballYPos = 0;
  const z = Math.trunc(s.ballZStartPos * s.segmentLength);
  const segment = findSegment(z);
  const car: CarRecord = {
    xPosition: s.ballXStartPos,
    z,
    sprite: ballSprite,
    schnell: 0,
    percent: 0,
    indexx: segment.autosAnzahl,
    explo: 0,
  };
  s.cars.push(car);
  segment.cars.push(car);
  segment.autosAnzahl++;
}
