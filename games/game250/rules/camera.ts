import { findSegment } from './segments.ts';
import { type ScreenPoint, spiel } from './state.ts';

// The camera stands behind the ball. It has a few ways to look, and glides from one to the next.

/** The ball lies ready; it has been kicked; the result is shown. */
export const NORMAL_VIEW = 0;
export const FAST_VIEW = 1;
const ABRECHNUNG = 2;

export const kamera = {
  fieldOfViewARR: [52, 52, 48],
  drawDistanceARR: [72, 72, 72],
  kameraHoeheARR: [1490, 1550, 2300],
  playerZVersatzARR: [160, 160, 160],
  positionsGleitARR: [0, 2400, 0],
  easeFaktorARR: [0.2, 0.045, 0.1],
};

const winkel2Bogenass = Math.PI / 180;
const bergTalEintraege = 10;

/** Where a value is, and where it glides to. */
interface Glide {
  float: number;
  ziel: number;
}
const still = (): Glide => ({ float: 0, ziel: 0 });
export const ziele = {
  fieldOfView: still(),
  drawDistance: still(),
  playerZVersatz: still(),
  position: still(),
  viewX: still(),
  kameraHoehe: still(),
};
export const move = { easeFaktor: 0.2, autoWechselAktiv: false, callback: null as (() => void) | null };
const hills = { rises: new Array<number>(bergTalEintraege).fill(0), index: 0 };

/** Adds a half and cuts off, as everywhere in this game. */
const rounded = (value: number): number => Math.trunc(value + 0.5);

/** Puts a point of the pitch onto the canvas, in whole pixels. */
export function projectPoint(
  p: ScreenPoint,
  cameraX: number,
  cameraY: number,
  cameraZ: number,
  cameraDepth: number,
  width: number,
  height: number,
  roadWidth: number,
): void {
  const { world, camera, scr } = p;
  camera.x = -cameraX;
  camera.y = world.y - cameraY;
  camera.z = world.z - cameraZ;
  scr.skal = cameraDepth / camera.z;
  scr.x = rounded(width / 2 + (scr.skal * camera.x * width) / 2);
  scr.y = rounded(height / (2 + spiel.landschaftYVersatz) - (scr.skal * camera.y * height) / 2);
  scr.w = rounded((scr.skal * roadWidth * width) / 2);
}

export function alignCamera(): void {
  spiel.cameraDepth = 1 / Math.tan((spiel.fieldOfView / 2) * winkel2Bogenass);
  spiel.playerZ = spiel.cameraHeight * spiel.cameraDepth + spiel.playerZVersatz;
}

function from(glide: Glide, now: number, ziel: number): void {
  glide.float = now;
  glide.ziel = ziel;
}

/** Starts to glide to the view that is set; `callback` runs once when it is reached. */
export function kameraZieleSetzen(callback?: () => void): void {
  const view = spiel.fahrer_Status;
  move.callback = callback ?? null;
  if (!spiel.tunnelAktiv) {
    from(ziele.fieldOfView, spiel.fieldOfView, kamera.fieldOfViewARR[view]!);
    from(ziele.drawDistance, spiel.drawDistance, kamera.drawDistanceARR[view]!);
    spiel.kameraHoehe = spiel.cameraHeight;
    from(ziele.kameraHoehe, spiel.cameraHeight, kamera.kameraHoeheARR[view]!);
    from(ziele.playerZVersatz, spiel.playerZVersatz, kamera.playerZVersatzARR[view]!);
    from(ziele.position, spiel.position, kamera.positionsGleitARR[view]!);
    from(ziele.viewX, spiel.viewXAdd, spiel.viewXAdd);
  }
  move.easeFaktor = kamera.easeFaktorARR[view]!;
  move.autoWechselAktiv = true;
  hills.rises.fill(0);
}

export function changeCamera(view = spiel.fahrer_Status, callback?: () => void): void {
  spiel.fahrer_Status = view;
  kameraZieleSetzen(callback);
}

export const cameraForResult = (callback: () => void): void => changeCamera(ABRECHNUNG, callback);

/** A new ball is looked at from behind at once. */
export function cameraBehind(position: number): void {
  spiel.position = position;
  from(ziele.position, position, position);
  spiel.viewXAdd = 0;
  from(ziele.viewX, 0, 0);
  spiel.ballZukunftsWerte[3] = 0;
}

function glided(glide: Glide, now: number): number {
  if (now === glide.ziel) return now;
  glide.float += (glide.ziel - glide.float) * move.easeFaktor;
  return glide.float;
}

/** Looks a little to where the ball will arrive. */
function pan(): void {
  if (!spiel.kameraXAktiv || spiel.ballSegment < spiel.torwartSegment - spiel.segmentStartXBewegung) return;
  const { viewX } = ziele;
  const ahead = spiel.ballZukunftsWerte[3]!;
  if (ahead && viewX.ziel === 0) viewX.ziel = ahead / 3;
  if (spiel.viewXAdd === viewX.ziel) return;
  viewX.float += (viewX.ziel - viewX.float) * move.easeFaktor * (spiel.ballAngekommen ? 1.5 : 0.05);
  spiel.viewXAdd = viewX.float;
}

/** The height always arrives: its last units are whole ones. */
function climb(): void {
  const { kameraHoehe: glide } = ziele;
  const gap = glide.ziel - glide.float;
  if (spiel.kameraHoehe === glide.ziel) return;
  const step = gap * move.easeFaktor;
  glide.float += Math.abs(step) < 1 ? Math.sign(gap) : step;
  spiel.kameraHoehe = gap < 0 ? Math.max(glide.float, glide.ziel) : Math.min(glide.float, glide.ziel);
}

/** Before rising ground the camera stoops, before falling ground it looks over the edge. */
function hillLift(): number {
  if (move.autoWechselAktiv || !spiel.spielAktiv || spiel.tunnelAktiv) return 0;
  const { p1, p2 } = findSegment(spiel.position + spiel.playerZ + 30);
  const rise = p2.world.y - p1.world.y;
  hills.index = (hills.index + 1) % bergTalEintraege;
  hills.rises[hills.index] = rise;
  const sum = hills.rises.reduce((a, b) => a + b, rise);
  const lift = Math.trunc(-(sum / bergTalEintraege) * (ziele.kameraHoehe.ziel / 200));
  return lift < 0 ? lift / 2 : lift;
}

/** One update of the camera. */
export function moveCamera(): void {
  spiel.fieldOfView = glided(ziele.fieldOfView, spiel.fieldOfView);
  spiel.drawDistance = rounded(glided(ziele.drawDistance, spiel.drawDistance));
  spiel.playerZVersatz = rounded(glided(ziele.playerZVersatz, spiel.playerZVersatz));
  spiel.position = glided(ziele.position, spiel.position);
  pan();
  climb();
  move.autoWechselAktiv = spiel.kameraHoehe !== ziele.kameraHoehe.ziel;
  const lift = hillLift();
  spiel.tunnelAktiv = findSegment(spiel.position + spiel.playerZ).tunnel;
  spiel.cameraHeight = Math.max(spiel.minKameraHoehe, spiel.kameraHoehe + lift);
  alignCamera();
  if (move.autoWechselAktiv) return;
  spiel.ballZukunftsWerte[3] = 0;
  const { callback } = move;
  move.callback = null;
  callback?.();
}
