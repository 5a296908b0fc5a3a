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
import { randomNumber, report, type SpriteRecord, spiel } from './state.ts';

// The goalkeeper foresees where the ball will cross the line, chooses a dive for that place, and is sometimes wrong.

/** Suffixes of his pictures, by frame number. */
const POSES = [
  ...['basis', 'hecht1', 'hecht2', 'hecht3', 'hecht4', 'hecht5', 'hecht6', 'stand1', 'stand2', 'stand3'],
  ...['stand1_gewonnen', 'stand1_verloren', 'hecht_gewonnen2', 'hecht_verloren'],
];
const kit = (colour: string): Frame[] => POSES.map((pose) => frame(`${colour}_${pose}`));
const torwartGrau = kit('grau');

/** By level; the last stays. */
const torwartLevelDesign = [kit('gruen'), kit('blau'), kit('gelb'), kit('rot'), torwartGrau];

/** How he decides, by zones from the middle of the goal to beside its post. */
export const entscheidung = {
  teilerARR: [0.16, 0.34, 0.52, 0.78, 1.09],
  sprungWeitenO: [1, 3, 5, 7, 7],
  sprungWeitenU: [0, 2, 4, 6, 6],
  distanzenOben: [16, 16, 20, 9, 12],
  distanzenUnten: [8, 13, 10, 12, 13],
  /** The chance that a dive is the right one, by level. */
  torwartStaerken: [0, 0.1, 0.2, 0.3, 0.38, 0.46, 0.53, 0.6, 0.65],
};

export const keeperState = {
  zeiger: null as SpriteRecord | null,
  torwartAktuelleFrames: torwartLevelDesign[0]!,
  torwartFrame: torwartLevelDesign[0]![STANDS_1]!,
  /** The dive that plays. */
  sprung: DIVES[0]!,
};

/** His entry of a list that has one for each level. */
const ofLevel = <T>(list: readonly T[]): T => list[Math.min(spiel.level, list.length) - 1]!;

function zeige(pose: number): void {
  keeperState.torwartFrame = keeperState.torwartAktuelleFrames[pose]!;
  if (keeperState.zeiger) keeperState.zeiger.sprite = keeperState.torwartFrame;
}

/** Shifts his weight while he waits; pictures of half the size are drawn twice as large. */
function wiegen(pose: number, scaleX: number, scaleY: number): void {
  const size = spiel.torwartBasisScale * (pose === STANDS_2 || pose === STANDS_3 ? 2 : 1);
  spiel.torwartScaleX = size * scaleX;
  spiel.torwartScaleY = size * scaleY;
  zeige(pose);
}
let torwartIdelAnimation = -1;

function torwartAnpassen(): void {
  keeperState.torwartAktuelleFrames = ofLevel(torwartLevelDesign);
}

export function initKeeper(): void {
  spiel.torwartWinkel = 0;
  torwartAnpassen();
  zeige(STANDS_1);
}

export function resetKeeper(x: number): void {
  torwartAnpassen();
  spiel.torwartX = x / 10;
  spiel.torwartY = 0;
  spiel.torwartWinkel = 0;
  spiel.animFramesGezeigt = 0;
  spiel.torwartScaleX = spiel.torwartScaleY = spiel.torwartBasisScale;
  spiel.torwartSpringt = false;
  spiel.torwartGelandet = false;
  spiel.torwartKollGeprueft = false;
  spiel.ballTrifftTorwart = false;
  if (keeperState.zeiger) keeperState.zeiger.xPosition = spiel.torwartX;
  zeige(STANDS_1);
  stopAnimation(torwartIdelAnimation);
  torwartIdelAnimation = startAnimation(wiegen, SWAYING, true);
}

/** Updates before the ball's arrival at which he takes off, by its height as a part of the bar's. */
function reaktion(hoch: boolean, part: number, zone: number): number {
  if (hoch) return (part <= 0.7 ? 3 : part <= 0.8 ? 2 : part <= 0.9 ? 1 : 0) + entscheidung.distanzenOben[zone]!;
  const base = part < 0.15 ? 9 : part < 0.25 ? 7 : part < 0.3 ? 5 : part < 0.45 ? 0 : -3;
  return base + entscheidung.distanzenUnten[zone]!;
}

/** A jump that is too short or too long. */
function falscheWeite(jump: number, k: number): number {
  const count = DIVES.length;
  const off = Math.max(0, (randomNumber() * (count - k)) / 4);
  const wrong = Math.trunc(randomNumber() >= 0.5 ? jump + off + 0.5 : jump - off + 0.5);
  return wrong >= count - 1 ? Math.trunc(wrong - 2 * off + 0.5) : wrong;
}

/** Watches the ball, and dives when it is time. */
function pruefeAbsprung(): void {
  if (spiel.ballSegment < spiel.torSegment - spiel.distanzGenerell) return;
  foreseeFlight();
  const [n = 0, x = 0, y = 0] = spiel.ballZukunftsWerte;
  if (n > spiel.distanzGenerell) return;
  const { teilerARR, sprungWeitenO, sprungWeitenU, torwartStaerken } = entscheidung;
  const zone = teilerARR.findIndex((part) => Math.abs(x) <= spiel.torXInnen * part);
  if (zone < 0) return;
  const part = y / spiel.torY;
  const hoch = part >= 0.6;
  if (n > reaktion(hoch, part, zone)) return;

  const [right, other] = hoch ? [sprungWeitenO, sprungWeitenU] : [sprungWeitenU, sprungWeitenO];
  const k = Math.min(spiel.level, torwartStaerken.length) - 1;
  let jump = right[zone]!;
  let delay = 0;
  if (randomNumber() > torwartStaerken[k]!) {
    const mistake = randomNumber();
    if (k < 4 && mistake <= 1 - k / 4) jump = other[zone]!;
    else if (k < 7 && mistake <= 1 - k / 7) delay = Math.max(5, 15 - k);
    else jump = falscheWeite(jump, k);
  }
  startKeeperAnimation(jump, x < 0 ? -1 : 1, delay);
}

export function startKeeperAnimation(jump: number, direction: number, delay: number): void {
  stopAnimation(torwartIdelAnimation);
  spiel.torwartSpringt = true;
  spiel.torwartGravKumuliert = 0;
  spiel.animFramesGezeigt = 0;
  spiel.verzoegerungSprung = delay;
  spiel.sprungRichtung = direction;
  keeperState.sprung = DIVES[Math.max(0, Math.min(jump, DIVES.length - 1))]!;
}

function phaseNow(phases: readonly Phase[]): Phase {
  let end = 0;
  for (const phase of phases) {
    end += phase.zeit;
    if (spiel.animFramesGezeigt < end) return phase;
  }
  return phases[phases.length - 1]!;
}

function sprungTorwart(dt: number): void {
  if (!spiel.torwartSpringt) return;
  if (spiel.verzoegerungSprung > 0) {
    spiel.verzoegerungSprung--;
    return;
  }
  const phase = phaseNow(keeperState.sprung);
  spiel.torwartScaleX = spiel.torwartBasisScale * phase.xScale;
  spiel.torwartScaleY = spiel.torwartBasisScale * phase.yScale;
  zeige(phase.frame);
  spiel.torwartX += phase.x * spiel.sprungRichtung;
  if (keeperState.zeiger) keeperState.zeiger.xPosition = spiel.torwartX;
  spiel.torwartY += phase.y;
  if (phase.y !== 0) {
    spiel.torwartY += spiel.torwartGravKumuliert;
    spiel.torwartGravKumuliert += dt * spiel.torwartGravitation;
  }
  spiel.torwartWinkel = Math.max(-90, Math.min(90, spiel.torwartWinkel + phase.winkel * spiel.sprungRichtung));
  const onFloor = spiel.torwartY > phase.zielY || spiel.torwartY === 0;
  if (spiel.torwartY > phase.zielY) spiel.torwartY = phase.zielY;
  if (onFloor && phase === keeperState.sprung[keeperState.sprung.length - 1]) landen();
  spiel.animFramesGezeigt++;
}

/** His last pose shows who has won. */
function landen(): void {
  spiel.torwartGelandet = true;
  spiel.torwartSpringt = false;
  const won = spiel.ballTrifftTorwart || !spiel.torErzielt;
  spiel.torwartScaleX = spiel.torwartScaleY = spiel.torwartBasisScale;
  if (Math.abs(spiel.torwartWinkel) >= 90) zeige(won ? KEEPER_SAVED : KEEPER_BEATEN);
  else zeige(won ? STANDS_GLAD : STANDS_BEATEN);
}

function abwehren(): void {
  spiel.ballTrifftTorwart = true;
  report.gehalten();
  if (!slowBall(2)) return;
  spiel.gravKumuliert *= -0.2;
  spiel.gesteSpeed = -0.25 * Math.abs(spiel.gesteSpeed);
  showGoalLettering(report.daneben);
}

/** `trifft` tells whether the ball is seen before his body now; it is asked once a shot. */
export function updateKeeper(dt: number, trifft: () => boolean): void {
  if (!spiel.ballGestartet) return;
  if (!spiel.torwartSpringt && !spiel.torwartGelandet) {
    pruefeAbsprung();
    return;
  }
  sprungTorwart(dt);
  if (spiel.ballSegment !== spiel.torwartSegment || spiel.torwartKollGeprueft) return;
  spiel.torwartKollGeprueft = true;
  if (trifft()) abwehren();
}
