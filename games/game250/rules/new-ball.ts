import { frame } from './atlas.ts';
import { resetBall } from './ball.ts';
import { cameraBehind, changeCamera, NORMAL_VIEW } from './camera.ts';
import { resetKeeper } from './goalkeeper.ts';
import { findSegment } from './segments.ts';
import { type CarRecord, spiel } from './state.ts';

const ballSprite = frame('ball_gross');

/** The start place, and how far the ball may go to the side and up in one update. */
function ballVorKameraPlatzieren(): void {
  spiel.ballZStartPos = 3;
  spiel.ballXStartPos = 0;
  spiel.viewXAdd = 0;
  spiel.ballZukunftsWerte[3] = 0;
  spiel.grenzeXRechts = 0.19 * spiel.torStretch;
  spiel.grenzeXLinks = -spiel.grenzeXRechts;
  spiel.grenzeYOben = -0.19 * spiel.torStretch * 0.93;
  spiel.ball_schon_gesetzt = true;
}

function ballPlatzieren(): void {
  if (!spiel.ball_schon_gesetzt) ballVorKameraPlatzieren();
  changeCamera(NORMAL_VIEW);
}

/** Puts a new ball at its start, the goalkeeper into his goal and the camera behind the ball. */
export function placeNewBall(): void {
  spiel.drallDelta = spiel.drallDIntern = spiel.drallDInternAlt = 0;
  spiel.ballSegment = -1;
  spiel.torSchriftGezeigt = false;
  spiel.ballAngekommen = false;
  resetBall();
  spiel.cars.length = 0;
  ballPlatzieren();
  resetKeeper(spiel.ballXStartPos);
  spiel.ballZStartPos = Math.max(spiel.ballZStartPos, -spiel.ballKameraVersatz);
  cameraBehind((spiel.ballZStartPos + spiel.ballKameraVersatz) * spiel.segmentLength);
  for (const segment of spiel.segments) {
    segment.cars.length = 0;
    segment.autosAnzahl = 0;
  }
  spiel.playerX = spiel.ballXStartPos;
  spiel.ballXPos = 0;
  spiel.ballYPos = 0;
  const z = Math.trunc(spiel.ballZStartPos * spiel.segmentLength);
  const segment = findSegment(z);
  const car: CarRecord = {
    xPosition: spiel.ballXStartPos,
    z,
    sprite: ballSprite,
    schnell: 0,
    percent: 0,
    indexx: segment.autosAnzahl,
    explo: 0,
  };
  spiel.cars.push(car);
  segment.cars.push(car);
  segment.autosAnzahl++;
}
