import { findSegment } from './segments.ts';
import { type ScreenPoint, state } from './state.ts';

// The camera stands behind the ball. It has several views, and moves smoothly from one to the next.

/** Views while the ball lies ready, after the kick, and during the result. */
export const NORMAL_VIEW = 0;
export const FAST_VIEW = 1;
const RESULT_VIEW = 2;

/** Each list has one value for each view. */
export const cameraViews = {
  fieldOfViewARR: [52, 52, 48],
  drawDistanceARR: [72, 72, 72],
  kameraHoeheARR: [1490, 1550, 2300],
  playerZVersatzARR: [160, 160, 160],
  positionsGleitARR: [0, 2400, 0],
  easeFaktorARR: [0.2, 0.045, 0.1],
};

const winkel2Bogenass = Math.PI / 180;
const bergTalEintraege = 10;

/** The current value, and the value to which it moves. */
interface Glide {
  float: number;
  target: number;
}
const still = (): Glide => ({ float: 0, target: 0 });
export const glides = {
  fieldOfView: still(),
  drawDistance: still(),
  playerZVersatz: still(),
  position: still(),
  viewX: still(),
  kameraHoehe: still(),
};
export const move = { easeFaktor: 0.2, autoWechselAktiv: false, callback: null as (() => void) | null };
const hills = { rises: new Array<number>(bergTalEintraege).fill(0), index: 0 };

/** Adds a half and cuts off the decimals, as everywhere in this game. */
const rounded = (value: number): number => Math.trunc(value + 0.5);

/** Projects a point of the pitch onto the canvas, in whole pixels. */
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
  scr.y = rounded(height / (2 + state.landschaftYVersatz) - (scr.skal * camera.y * height) / 2);
  scr.w = rounded((scr.skal * roadWidth * width) / 2);
}

export function alignCamera(): void {
  state.cameraDepth = 1 / Math.tan((state.fieldOfView / 2) * winkel2Bogenass);
  state.playerZ = state.cameraHeight * state.cameraDepth + state.playerZVersatz;
}

function from(glide: Glide, now: number, target: number): void {
  glide.float = now;
  glide.target = target;
}

/** Starts the move to the current view. `callback` is called once at the end. */
export function kameraZieleSetzen(callback?: () => void): void {
  const view = state.fahrer_Status;
  move.callback = callback ?? null;
  if (!state.tunnelAktiv) {
    from(glides.fieldOfView, state.fieldOfView, cameraViews.fieldOfViewARR[view]!);
    from(glides.drawDistance, state.drawDistance, cameraViews.drawDistanceARR[view]!);
    state.kameraHoehe = state.cameraHeight;
    from(glides.kameraHoehe, state.cameraHeight, cameraViews.kameraHoeheARR[view]!);
    from(glides.playerZVersatz, state.playerZVersatz, cameraViews.playerZVersatzARR[view]!);
    from(glides.position, state.position, cameraViews.positionsGleitARR[view]!);
    from(glides.viewX, state.viewXAdd, state.viewXAdd);
  }
  move.easeFaktor = cameraViews.easeFaktorARR[view]!;
  move.autoWechselAktiv = true;
  hills.rises.fill(0);
}

export function changeCamera(view = state.fahrer_Status, callback?: () => void): void {
  state.fahrer_Status = view;
  kameraZieleSetzen(callback);
}

export const cameraForResult = (callback: () => void): void => changeCamera(RESULT_VIEW, callback);

/** Puts the camera behind a new ball at once. */
export function cameraBehind(position: number): void {
  state.position = position;
  from(glides.position, position, position);
  state.viewXAdd = 0;
  from(glides.viewX, 0, 0);
  state.ballZukunftsWerte[3] = 0;
}

function glided(glide: Glide, now: number): number {
  if (now === glide.target) return now;
  glide.float += (glide.target - glide.float) * move.easeFaktor;
  return glide.float;
}

/** Moves the camera slowly sideways, towards the place where the ball will arrive. */
function pan(): void {
  if (!state.kameraXAktiv || state.ballSegment < state.torwartSegment - state.segmentStartXBewegung) return;
  const { viewX } = glides;
  const ahead = state.ballZukunftsWerte[3]!;
  if (ahead && viewX.target === 0) viewX.target = ahead / 3;
  if (state.viewXAdd === viewX.target) return;
  viewX.float += (viewX.target - viewX.float) * move.easeFaktor * (state.ballAngekommen ? 1.5 : 0.05);
  state.viewXAdd = viewX.float;
}

/** Moves the camera up or down. The last steps are whole units, so that it reaches its target exactly. */
function climb(): void {
  const { kameraHoehe: glide } = glides;
  const gap = glide.target - glide.float;
  if (state.kameraHoehe === glide.target) return;
  const step = gap * move.easeFaktor;
  glide.float += Math.abs(step) < 1 ? Math.sign(gap) : step;
  state.kameraHoehe = gap < 0 ? Math.max(glide.float, glide.target) : Math.min(glide.float, glide.target);
}

/** Units by which the ground ahead raises the camera. Before rising ground they are negative, so the camera sinks. */
function hillLift(): number {
  if (move.autoWechselAktiv || !state.spielAktiv || state.tunnelAktiv) return 0;
  const { p1, p2 } = findSegment(state.position + state.playerZ + 30);
  const rise = p2.world.y - p1.world.y;
  hills.index = (hills.index + 1) % bergTalEintraege;
  hills.rises[hills.index] = rise;
  const sum = hills.rises.reduce((a, b) => a + b, rise);
  const lift = Math.trunc(-(sum / bergTalEintraege) * (glides.kameraHoehe.target / 200));
  return lift < 0 ? lift / 2 : lift;
}

/** Runs one update of the camera. */
export function moveCamera(): void {
  state.fieldOfView = glided(glides.fieldOfView, state.fieldOfView);
  state.drawDistance = rounded(glided(glides.drawDistance, state.drawDistance));
  state.playerZVersatz = rounded(glided(glides.playerZVersatz, state.playerZVersatz));
  state.position = glided(glides.position, state.position);
  pan();
  climb();
  move.autoWechselAktiv = state.kameraHoehe !== glides.kameraHoehe.target;
  const lift = hillLift();
  state.tunnelAktiv = findSegment(state.position + state.playerZ).tunnel;
  state.cameraHeight = Math.max(state.minKameraHoehe, state.kameraHoehe + lift);
  alignCamera();
  if (move.autoWechselAktiv) return;
  state.ballZukunftsWerte[3] = 0;
  const { callback } = move;
  move.callback = null;
  callback?.();
}
