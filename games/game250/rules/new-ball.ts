import { frame } from './atlas.ts';
import { resetBall } from './ball.ts';
import { cameraBehind, changeCamera, NORMAL_VIEW } from './camera.ts';
import { resetKeeper } from './goalkeeper.ts';
import { findSegment } from './segments.ts';
import { type CarRecord, state } from './state.ts';

const ballSprite = frame('ball_gross');

/** Sets the ball's start place, and how far the ball may move to the side and up in one update. */
function ballVorKameraPlatzieren(): void {
  state.ballZStartPos = 3;
  state.ballXStartPos = 0;
  state.viewXAdd = 0;
  state.ballZukunftsWerte[3] = 0;
  state.grenzeXRechts = 0.19 * state.torStretch;
  state.grenzeXLinks = -state.grenzeXRechts;
  state.grenzeYOben = -0.19 * state.torStretch * 0.93;
  state.ball_schon_gesetzt = true;
}

function ballPlatzieren(): void {
  if (!state.ball_schon_gesetzt) ballVorKameraPlatzieren();
  changeCamera(NORMAL_VIEW);
}

/** Puts a new ball at its start, the goalkeeper into the goal, and the camera behind the ball. */
export function placeNewBall(): void {
  state.drallDelta = state.drallDIntern = state.drallDInternAlt = 0;
  state.ballSegment = -1;
  state.torSchriftGezeigt = false;
  state.ballAngekommen = false;
  resetBall();
  state.cars.length = 0;
  ballPlatzieren();
  resetKeeper(state.ballXStartPos);
  state.ballZStartPos = Math.max(state.ballZStartPos, -state.ballKameraVersatz);
  cameraBehind((state.ballZStartPos + state.ballKameraVersatz) * state.segmentLength);
  for (const segment of state.segments) {
    segment.cars.length = 0;
    segment.autosAnzahl = 0;
  }
  state.playerX = state.ballXStartPos;
  state.ballXPos = 0;
  state.ballYPos = 0;
  const z = Math.trunc(state.ballZStartPos * state.segmentLength);
  const segment = findSegment(z);
  const car: CarRecord = {
    xPosition: state.ballXStartPos,
    z,
    sprite: ballSprite,
    schnell: 0,
    percent: 0,
    indexx: segment.autosAnzahl,
    explo: 0,
  };
  state.cars.push(car);
  segment.cars.push(car);
  segment.autosAnzahl++;
}
