import type { Frame } from './atlas.ts';

// All values that change while the game runs, and all its settings, in one record. Scripts of the page read and set
// them, so the German names must stay. Places along the pitch are in segments or world units. Places across it are in
// widths of the drawn ball or half-widths of the road. Heights above the ground are negative. Speeds are per update,
// and there are sixty updates a second.

export interface ScreenPoint {
  world: { y: number; z: number };
  camera: { x: number; y: number; z: number };
  scr: { x: number; y: number; w: number; skal: number };
}

/** A picture that stands on a segment. */
export interface SpriteRecord {
  sprite: Frame;
  xPosition: number;
  yPosition: number;
  lokalSkale: number;
}

/** The ball, as its segment stores it. */
export interface CarRecord {
  xPosition: number;
  z: number;
  sprite: Frame;
  schnell: number;
  percent: number;
  indexx: number;
  explo: number;
}

export interface ColourSet {
  /** Number of the grass picture in `view/ground.ts`. */
  gras: number;
  linie: string;
  /** Colours of a road, and of the marks between its lanes. */
  strasse: string;
  spur: string;
}

/** Something that hangs above the ground. It is drawn while `visible` is 1. */
export interface ItemRecord {
  sprite: Frame;
  xPosition: number;
  visible: number;
}

export interface Segment {
  indexx: number;
  p1: ScreenPoint;
  p2: ScreenPoint;
  curve: number;
  sprites: SpriteRecord[];
  cars: CarRecord[];
  autosAnzahl: number;
  items: ItemRecord[];
  farben: ColourSet;
  maxY: number;
  tunnel: boolean;
  looped: boolean;
}

/** Scale of the goal's pictures, compared with those of the ball. */
const GOAL_SCALE = 1;
/** Half the goal's width, its height, and the thickness of its posts. The unit is the width of a ball at the goal. */
const GOAL = { half: 9.5 * GOAL_SCALE, high: 6.32 * GOAL_SCALE, post: 0.46 * GOAL_SCALE };

export const state = {
  // The round.
  spielAktiv: false,
  zeitAbgelaufen: false,
  schuesseSpielrunde: 0,
  kameraFirstTime: true,
  /** Seconds per update. */
  step: 1 / 60,
  fps: 60,
  input_erlaubt: false,

  // The canvas.
  WEITE: 640,
  HOEHE: 960,
  widthHalf: 320,
  heightHalf: 480,
  resolutionC: 2,
  MINDEST_WIDTH: 320,
  MINDEST_HEIGHT: 480,
  DESIGN_WIDTH: 480,
  DESIGN_HEIGHT: 480,
  portrait: true,
  HDaktiv: true,
  bildSmoothing: true,
  zentrierungsVersatzX: 0,
  skaleFaktorX: 1,
  skaleFaktorY: 1,

  // The pitch.
  segments: [] as Segment[],
  segmenteGesamt: 0,
  trackLength: 0,
  segmentLength: 400,
  rumbleLength: 6,
  roadWidth: 3800,
  lanes: 1,
  zielRasterEin: false,
  zielRasterWert: 0,
  torwartSegment: 35,
  torSegment: 36,
  netzSegment: 39,
  bandeSegment: 48,
  stadionSegment: 68,
  torStreifenBTiefe: 12,
  torStreifenBBreite: 1.62,
  torStreifenBDicke: 40,

  // The camera.
  position: 0,
  speedAktuell: 0,
  accel: 24000,
  breaking: -48000,
  decel: -48000,
  maxSpeed: 12000,
  playerX: 0,
  playerXview: 0,
  viewXAdd: 0,
  cameraHeight: 1490,
  kameraHoehe: 1490,
  minKameraHoehe: 400,
  fieldOfView: 52,
  cameraDepth: 1,
  drawDistance: 72,
  playerZ: 0,
  playerZVersatz: 160,
  landschaftYVersatz: 0.5,
  aktuellesSegment: 0,
  skyOffset: 0.2,
  hillOffset: 0.2,
  /** Shows the hills in front of the sky. On high ground they sink by `hillSpeed` of its height. */
  parallax3: true,
  hillSpeed: 0.005,
  fahrer_Status: 0,
  kameraXAktiv: true,
  /** In a tunnel the camera keeps its current view. */
  tunnelAktiv: false,
  segmentStartXBewegung: 18,

  // The flick.
  touchX: 0,
  touchY: 0,
  gesteAktiv: false,
  gesteStartZeit: 0,
  gesteStartX: 0,
  gesteStartY: 0,
  /** The area in which a flick may begin (x, y, w, h), an unused value, and the way up that kicks the ball. */
  gesteStartRect: [0, 0, 0, 0, 0, 40],
  ballMindestSpeed: 1 / 100,
  gesteSpeed: 0,
  gesteXDelta: 0,
  gesteYDelta: 0,
  gesteBasisSpeed: 0,
  drallBasisDelta: 0,
  drallXVerschiebung: 0,
  drallDelta: 0,
  /** Whether the player can use keys, too. */
  isDesktop: false,
  keyLeft: false,
  keyRight: false,
  keyFaster: false,
  keySlower: false,

  // The ball.
  cars: [] as CarRecord[],
  ballXPos: 0,
  ballYPos: 0,
  ballSegment: -1,
  ballXStartPos: 0,
  ballZStartPos: 3,
  ballKameraVersatz: -8,
  gravKumuliert: 0,
  drallDIntern: 0,
  drallDInternAlt: 0,
  ballDrehFloat: 0,
  rotationsSpeed: 0,
  grenzeXRechts: 0,
  grenzeXLinks: 0,
  grenzeYOben: 0,
  /** When and where the ball will reach the goal line: updates until then, x, y, and x again for the camera. */
  ballZukunftsWerte: [0, 0, 0, 0],
  ballGestartet: false,
  ballFliegtJetzt: false,
  ballAngekommen: false,
  torGetroffen: false,
  torErzielt: false,
  bandeGetroffen: false,
  bodenBeruehrt: false,
  torSchriftGezeigt: false,
  ball_schon_gesetzt: false,
  neuerBallTimerAktiv: false,
  neuerBallNachTrefferTimer: 0,
  neuerBallNachTreffer: 60,
  /** The filled part of a bar, from 0 to 1. */
  powerProzent: 0,
  gravitation: 0.4,
  aufprallVerlust: 0.8,
  ballXAusgleich: 1,
  /**
   * Scale of the ball's greatest speed upwards and sideways. With this value, about half of the hardest flicks hit the
   * bar.
   */
  torStretch: 1.73,
  torX: GOAL.half - GOAL.post,
  pfostenX: GOAL.half,
  torXInnen: GOAL.half - GOAL.post - 0.5,
  torY: -(GOAL.high - GOAL.post),
  latteY: -GOAL.high,
  grenzeBallX: 24,
  bandeHoehe1: -3.6,
  bandeHoehe2: -16,
  drallBlockSegment: 12,
  seitennetzXBasis: 1.3,
  distanzGenerell: 40,

  // The goalkeeper.
  torwartX: 0,
  torwartY: 0,
  torwartWinkel: 0,
  torwartScaleX: 1,
  torwartScaleY: 1,
  torwartBasisScale: 1.08,
  torwartGravitation: 1.4,
  torwartGravKumuliert: 0,
  animFramesGezeigt: 0,
  verzoegerungSprung: 0,
  sprungRichtung: 1,
  torwartSpringt: false,
  torwartGelandet: false,
  torwartKollGeprueft: false,
  ballTrifftTorwart: false,

  // The target disc.
  zielscheibe_aktiv: false,
  zielscheibeX: 0,
  zielscheibeY: 0,
  zielscheibeXSpeed: 0,
  zielscheibeYSpeed: 0,
  zielscheibeGeprueft: false,
  ballTrifftZielscheibe: false,
  scheibeGrenzeLinks: -0.62,
  scheibeGrenzeRechts: 0.62,
  scheibeGrenzeOben: -1.22,
  scheibeGrenzeUnten: -0.06,
  scheibeMinSpeed: 0.0035,
  scheibeMaxSpeed: 0.012,
  zielscheibeBasisScale: 1.5,

  // Scales of the pictures.
  SPRITES_SCALE: 0.00305,
  torPreStretch: GOAL_SCALE,

  // Score and clock.
  punkte: 0,
  punkteZiel: 0,
  punkteWerte: [0, 0],
  level: 1,
  highscore: 0,
  gecrashteAutos: 0,
  /** Whether to show the frame rate. */
  debugModus: false,

  // The hand that shows the flick.
  tutorialAn: false,
  tutorialGerade: true,
  firstGoal: false,
  handX: 0,
  handY: 0,
  handSkale: 1,
};

/** Random numbers and time. Tests replace them. */
export const surroundings = { randomNumber: Math.random, now: () => performance.now() };
export const randomNumber = (): number => surroundings.randomNumber();
export const directionOf = (): number => (randomNumber() < 0.5 ? -1 : 1);

/** The rules call these functions to report events to the rest of the game. */
export const report = {
  shot: (): void => undefined,
  /** Reports a goal, and adds its points. `goalLettering` follows. */
  goal: (): void => undefined,
  goalLettering: (): void => undefined,
  missed: (): void => undefined,
  post: (): void => undefined,
  net: (): void => undefined,
  board: (): void => undefined,
  ground: (): void => undefined,
  saved: (): void => undefined,
  disc: (): void => undefined,
  levelUp: (_level: number): void => undefined,
  /** The shot is over. */
  end: (): void => undefined,
};
