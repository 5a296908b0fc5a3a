import { findSegment } from './segments.ts';
import { type ScreenPoint, s } from './state.ts';

// The camera stands behind the ball. It has a few ways to look, and glides from one to the next.

/** The ball lies ready; it has been kicked; the result is shown. */
export const fahrer_normal = 0;
export const fahrer_schnell = 1;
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
const ziele = {
  fieldOfView: still(),
  drawDistance: still(),
  playerZVersatz: still(),
  position: still(),
  viewX: still(),
  kameraHoehe: still(),
};
const move = { easeFaktor: 0.2, autoWechselAktiv: false, callback: null as (() => void) | null };
const hills = { rises: new Array<number>(bergTalEintraege).fill(0), index: 0 };

/** Adds a half and cuts off, as everywhere in this game. */
export const rounded = (value: number): number => Math.trunc(value + 0.5);

/** Puts a point of the pitch onto the canvas, in whole pixels. */
export function Util_project(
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
  scr.y = rounded(height / (2 + s.landschaftYVersatz) - (scr.skal * camera.y * height) / 2);
  scr.w = rounded((scr.skal * roadWidth * width) / 2);
}

export function kameraPlayerAnpassung(): void {
  s.cameraDepth = 1 / Math.tan((s.fieldOfView / 2) * winkel2Bogenass);
  s.playerZ = s.cameraHeight * s.cameraDepth + s.playerZVersatz;
}

function from(glide: Glide, now: number, ziel: number): void {
  glide.float = now;
  glide.ziel = ziel;
}

/** Starts to glide to the view that is set; `callback` runs once when it is reached. */
export function kameraZieleSetzen(callback?: () => void): void {
  const view = s.fahrer_Status;
  move.callback = callback ?? null;
  from(ziele.fieldOfView, s.fieldOfView, kamera.fieldOfViewARR[view]!);
  from(ziele.drawDistance, s.drawDistance, kamera.drawDistanceARR[view]!);
  s.kameraHoehe = s.cameraHeight;
  from(ziele.kameraHoehe, s.cameraHeight, kamera.kameraHoeheARR[view]!);
  from(ziele.playerZVersatz, s.playerZVersatz, kamera.playerZVersatzARR[view]!);
  from(ziele.position, s.position, kamera.positionsGleitARR[view]!);
  from(ziele.viewX, s.viewXAdd, s.viewXAdd);
  move.easeFaktor = kamera.easeFaktorARR[view]!;
  move.autoWechselAktiv = true;
  hills.rises.fill(0);
}

export function auto_wechsel(view: number, callback?: () => void): void {
  s.fahrer_Status = view;
  kameraZieleSetzen(callback);
}

export const kameraAbrechnung = (callback: () => void): void => auto_wechsel(ABRECHNUNG, callback);

/** A new ball is looked at from behind at once. */
export function cameraBehind(position: number): void {
  s.position = position;
  from(ziele.position, position, position);
  s.viewXAdd = 0;
  from(ziele.viewX, 0, 0);
  s.ballZukunftsWerte[3] = 0;
}

function glided(glide: Glide, now: number): number {
  if (now === glide.ziel) return now;
  glide.float += (glide.ziel - glide.float) * move.easeFaktor;
  return glide.float;
}

/** Looks a little to where the ball will arrive. */
function pan(): void {
  if (!s.kameraXAktiv || s.ballSegment < s.torwartSegment - s.segmentStartXBewegung) return;
  const { viewX } = ziele;
  const ahead = s.ballZukunftsWerte[3]!;
  if (ahead && viewX.ziel === 0) viewX.ziel = ahead / 3;
  if (s.viewXAdd === viewX.ziel) return;
  viewX.float += (viewX.ziel - viewX.float) * move.easeFaktor * (s.ballAngekommen ? 1.5 : 0.05);
  s.viewXAdd = viewX.float;
}

/** The height always arrives: its last units are whole ones. */
function climb(): void {
  const { kameraHoehe: glide } = ziele;
  const gap = glide.ziel - glide.float;
  if (s.kameraHoehe === glide.ziel) return;
  const step = gap * move.easeFaktor;
  glide.float += Math.abs(step) < 1 ? Math.sign(gap) : step;
  s.kameraHoehe = gap < 0 ? Math.max(glide.float, glide.ziel) : Math.min(glide.float, glide.ziel);
}

/** Rising ground ahead takes the camera along. */
function hillLift(): number {
  if (move.autoWechselAktiv || !s.spielAktiv) return 0;
  const { p1, p2 } = findSegment(s.position + s.playerZ + 30);
  const rise = p2.world.y - p1.world.y;
  hills.index = (hills.index + 1) % bergTalEintraege;
  hills.rises[hills.index] = rise;
  const sum = hills.rises.reduce((a, b) => a + b, rise);
  const lift = Math.trunc(-(sum / bergTalEintraege) * (ziele.kameraHoehe.ziel / 200));
  return lift < 0 ? lift / 2 : lift;
}

/** One update of the camera. */
export function kameraBewegen(): void {
  s.fieldOfView = glided(ziele.fieldOfView, s.fieldOfView);
  s.drawDistance = rounded(glided(ziele.drawDistance, s.drawDistance));
  s.playerZVersatz = rounded(glided(ziele.playerZVersatz, s.playerZVersatz));
  s.position = glided(ziele.position, s.position);
  pan();
  climb();
  move.autoWechselAktiv = s.kameraHoehe !== ziele.kameraHoehe.ziel;
  s.cameraHeight = Math.max(s.minKameraHoehe, s.kameraHoehe + hillLift());
  kameraPlayerAnpassung();
  if (move.autoWechselAktiv) return;
  s.ballZukunftsWerte[3] = 0;
  const { callback } = move;
  move.callback = null;
  callback?.();
}
