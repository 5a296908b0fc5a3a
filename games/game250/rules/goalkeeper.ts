import { type Frame, frame } from './atlas.ts';
import { foreseeFlight, showGoalLettering, slowBall } from './ball.ts';
import {
  DIVES,
  KEEPER_BEATEN,
  KEEPER_SAVED,
  type Phase,
  STANDS_1,
  STANDS_2,
  STANDS_3,
  STANDS_BEATEN,
  STANDS_GLAD,
} from './dives.ts';
import { SWAYING, startAnimation, stopAnimation } from './frame-animations.ts';
import { randomNumber, report, type SpriteRecord, state } from './state.ts';

// The goalkeeper calculates where the ball will cross the line, and chooses a dive for that place. Sometimes the choice
// is wrong.

/** Suffixes of the goalkeeper's pictures, by frame number. */
const POSES = [
  ...['basis', 'hecht1', 'hecht2', 'hecht3', 'hecht4', 'hecht5', 'hecht6', 'stand1', 'stand2', 'stand3'],
  ...['stand1_gewonnen', 'stand1_verloren', 'hecht_gewonnen2', 'hecht_verloren'],
];
const kit = (colour: string): Frame[] => POSES.map((pose) => frame(`${colour}_${pose}`));
const torwartGrau = kit('grau');

/** Kits by level. All further levels use the last one. */
const torwartLevelDesign = [kit('gruen'), kit('blau'), kit('gelb'), kit('rot'), torwartGrau];

/** How the goalkeeper decides, by zones. They go from the middle of the goal to just beside the post. */
export const decisions = {
  /** Where each zone ends, as a part of half the goal's width. */
  teilerARR: [0.16, 0.34, 0.52, 0.78, 1.09],
  /** The correct dives for high and for low balls, as positions in `DIVES`. */
  sprungWeitenO: [1, 3, 5, 7, 7],
  sprungWeitenU: [0, 2, 4, 6, 6],
  /** Updates from the dive to the ball's arrival, for high and for low balls. `reaction` adjusts them to the height. */
  distanzenOben: [16, 16, 20, 9, 12],
  distanzenUnten: [8, 13, 10, 12, 13],
  /** The chance that the dive is the right one, by level. */
  torwartStaerken: [0, 0.1, 0.2, 0.3, 0.38, 0.46, 0.53, 0.6, 0.65],
};

export const keeperState = {
  record: null as SpriteRecord | null,
  torwartAktuelleFrames: torwartLevelDesign[0]!,
  torwartFrame: torwartLevelDesign[0]![STANDS_1]!,
  /** The current dive. */
  dive: DIVES[0]!,
};

/** The current level's entry in a list. All further levels use the last entry. */
const ofLevel = <T>(list: readonly T[]): T => list[Math.min(state.level, list.length) - 1]!;

function showPose(pose: number): void {
  keeperState.torwartFrame = keeperState.torwartAktuelleFrames[pose]!;
  if (keeperState.record) keeperState.record.sprite = keeperState.torwartFrame;
}

/** Sways while waiting. Pictures that are half as large are drawn at twice the scale. */
function sway(pose: number, scaleX: number, scaleY: number): void {
  const size = state.torwartBasisScale * (pose === STANDS_2 || pose === STANDS_3 ? 2 : 1);
  state.torwartScaleX = size * scaleX;
  state.torwartScaleY = size * scaleY;
  showPose(pose);
}
let torwartIdelAnimation = -1;

function torwartAnpassen(): void {
  keeperState.torwartAktuelleFrames = ofLevel(torwartLevelDesign);
}

export function initKeeper(): void {
  state.torwartWinkel = 0;
  torwartAnpassen();
  showPose(STANDS_1);
}

export function resetKeeper(x: number): void {
  torwartAnpassen();
  state.torwartX = x / 10;
  state.torwartY = 0;
  state.torwartWinkel = 0;
  state.animFramesGezeigt = 0;
  state.torwartScaleX = state.torwartScaleY = state.torwartBasisScale;
  state.torwartSpringt = false;
  state.torwartGelandet = false;
  state.torwartKollGeprueft = false;
  state.ballTrifftTorwart = false;
  if (keeperState.record) keeperState.record.xPosition = state.torwartX;
  showPose(STANDS_1);
  stopAnimation(torwartIdelAnimation);
  torwartIdelAnimation = startAnimation(sway, SWAYING, true);
}

/**
 * Updates before the ball's arrival at which the goalkeeper dives. `part` is the ball's height as a part of the bar's.
 */
function reaction(isHigh: boolean, part: number, zone: number): number {
  if (isHigh) return (part <= 0.7 ? 3 : part <= 0.8 ? 2 : part <= 0.9 ? 1 : 0) + decisions.distanzenOben[zone]!;
  const base = part < 0.15 ? 9 : part < 0.25 ? 7 : part < 0.3 ? 5 : part < 0.45 ? 0 : -3;
  return base + decisions.distanzenUnten[zone]!;
}

/** Changes a dive to one that reaches too far or not far enough. */
function wrongReach(jump: number, k: number): number {
  const count = DIVES.length;
  const off = Math.max(0, (randomNumber() * (count - k)) / 4);
  const wrong = Math.trunc(randomNumber() >= 0.5 ? jump + off + 0.5 : jump - off + 0.5);
  return wrong >= count - 1 ? Math.trunc(wrong - 2 * off + 0.5) : wrong;
}

/** Watches the ball, and starts the dive at the right moment. */
function pruefeAbsprung(): void {
  if (state.ballSegment < state.torSegment - state.distanzGenerell) return;
  foreseeFlight();
  const [n = 0, x = 0, y = 0] = state.ballZukunftsWerte;
  if (n > state.distanzGenerell) return;
  const { teilerARR, sprungWeitenO, sprungWeitenU, torwartStaerken } = decisions;
  const zone = teilerARR.findIndex((part) => Math.abs(x) <= state.torXInnen * part);
  if (zone < 0) return;
  const part = y / state.torY;
  const isHigh = part >= 0.6;
  if (n > reaction(isHigh, part, zone)) return;

  const [right, other] = isHigh ? [sprungWeitenO, sprungWeitenU] : [sprungWeitenU, sprungWeitenO];
  const k = Math.min(state.level, torwartStaerken.length) - 1;
  let jump = right[zone]!;
  let delay = 0;
  if (randomNumber() > torwartStaerken[k]!) {
    const mistake = randomNumber();
    if (k < 4 && mistake <= 1 - k / 4) jump = other[zone]!;
    else if (k < 7 && mistake <= 1 - k / 7) delay = Math.max(5, 15 - k);
    else jump = wrongReach(jump, k);
  }
  startKeeperAnimation(jump, x < 0 ? -1 : 1, delay);
}

export function startKeeperAnimation(jump: number, direction: number, delay: number): void {
  stopAnimation(torwartIdelAnimation);
  state.torwartSpringt = true;
  state.torwartGravKumuliert = 0;
  state.animFramesGezeigt = 0;
  state.verzoegerungSprung = delay;
  state.sprungRichtung = direction;
  keeperState.dive = DIVES[Math.max(0, Math.min(jump, DIVES.length - 1))]!;
}

function phaseNow(phases: readonly Phase[]): Phase {
  let end = 0;
  for (const phase of phases) {
    end += phase.updates;
    if (state.animFramesGezeigt < end) return phase;
  }
  return phases[phases.length - 1]!;
}

function sprungTorwart(dt: number): void {
  if (!state.torwartSpringt) return;
  if (state.verzoegerungSprung > 0) {
    state.verzoegerungSprung--;
    return;
  }
  const phase = phaseNow(keeperState.dive);
  state.torwartScaleX = state.torwartBasisScale * phase.xScale;
  state.torwartScaleY = state.torwartBasisScale * phase.yScale;
  showPose(phase.frame);
  state.torwartX += phase.x * state.sprungRichtung;
  if (keeperState.record) keeperState.record.xPosition = state.torwartX;
  state.torwartY += phase.y;
  if (phase.y !== 0) {
    state.torwartY += state.torwartGravKumuliert;
    state.torwartGravKumuliert += dt * state.torwartGravitation;
  }
  state.torwartWinkel = Math.max(-90, Math.min(90, state.torwartWinkel + phase.tilt * state.sprungRichtung));
  const onFloor = state.torwartY > phase.lowest || state.torwartY === 0;
  if (state.torwartY > phase.lowest) state.torwartY = phase.lowest;
  if (onFloor && phase === keeperState.dive[keeperState.dive.length - 1]) land();
  state.animFramesGezeigt++;
}

/** Ends the dive with a pose that shows whether the goalkeeper has prevented the goal. */
function land(): void {
  state.torwartGelandet = true;
  state.torwartSpringt = false;
  const won = state.ballTrifftTorwart || !state.torErzielt;
  state.torwartScaleX = state.torwartScaleY = state.torwartBasisScale;
  if (Math.abs(state.torwartWinkel) >= 90) showPose(won ? KEEPER_SAVED : KEEPER_BEATEN);
  else showPose(won ? STANDS_GLAD : STANDS_BEATEN);
}

function saveBall(): void {
  state.ballTrifftTorwart = true;
  report.saved();
  if (!slowBall(2)) return;
  state.gravKumuliert *= -0.2;
  state.gesteSpeed = -0.25 * Math.abs(state.gesteSpeed);
  showGoalLettering(report.missed);
}

/** `hits` returns whether the ball touches the goalkeeper. It is called once per shot. */
export function updateKeeper(dt: number, hits: () => boolean): void {
  if (!state.ballGestartet) return;
  if (!state.torwartSpringt && !state.torwartGelandet) {
    pruefeAbsprung();
    return;
  }
  sprungTorwart(dt);
  if (state.ballSegment !== state.torwartSegment || state.torwartKollGeprueft) return;
  state.torwartKollGeprueft = true;
  if (hits()) saveBall();
}
