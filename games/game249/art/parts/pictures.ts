import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import { freeBoot, freeHead } from '../../../../art/figures/free-head.ts';
import { MOODS } from '../../../../art/figures/index.ts';
import {
  type ButtonLook,
  buttonPicture,
  circle,
  clock,
  digitFrames,
  ICONS,
  INK,
  moved,
  type Paper,
  type Path,
  pausedPlate,
  pictureOf,
  roundRect,
  shaded,
  TONES,
  union,
} from '../../../../art/ui/index.ts';
import { basketball, bowling, trophy } from '../../../../art/world/index.ts';
import { VEIL } from '../../../../platform/veil.ts';
import type { Margins } from '../../view/fine-pictures.ts';
import { beams } from './beams.ts';
import { LOOKS, playerOf } from './clubs.ts';
import { ring } from './controls.ts';
import * as effects from './effects.ts';
import * as signs from './signs.ts';
import { ground } from './stage.ts';
import * as things from './things.ts';
import { titlePlace } from './title-place.ts';

/** Draws a frame and its margins at `k` pixels per unit. */
type Cell = (i: number, k: number, margins: Margins) => Canvas;

/** A picture on the sheet: its whole size in units, and its grid of frames. */
interface SheetPicture {
  w: number;
  h: number;
  columns: number;
  rows: number;
  cell: Cell;
}

const sizeOf = ({ w, h, columns, rows }: Omit<SheetPicture, 'cell'>, { left, top, right, bottom }: Margins) => ({
  w: Math.floor(w / columns) + left + right,
  h: Math.floor(h / rows) + top + bottom,
});

/** Draws all frames of a picture at `k` pixels per unit. */
export function drawFrames(picture: SheetPicture, k: number, margins: Margins): Canvas {
  const { columns, rows, cell } = picture;
  const { w, h } = sizeOf(picture, margins);
  const [canvas, c] = newCanvas(Math.max(picture.w * k, columns * w * k), Math.max(picture.h * k, rows * h * k));
  for (let i = 0; i < columns * rows; i++)
    c.drawImage(cell(i, k, margins), (i % columns) * w * k, Math.floor(i / columns) * h * k);
  return canvas;
}

export const framesSize = (picture: SheetPicture, k: number, margins: Margins) => {
  const { w, h } = sizeOf(picture, margins);
  return { w: Math.max(picture.w, picture.columns * w) * k, h: Math.max(picture.h, picture.rows * h) * k };
};

type Paint = (paper: Paper, i: number, margins: Margins) => void;

/** A picture that `paint` draws in units, from the upper left corner of each frame. */
function painted(w: number, h: number, paint: Paint, columns = 1, rows = 1): SheetPicture {
  const size = { w, h, columns, rows };
  const cell: Cell = (i, k, margins) => {
    const room = sizeOf(size, margins);
    return pictureOf(room.w * k, room.h * k, (p) => paint(p, i, margins), k, -margins.left, -margins.top);
  };
  return { ...size, cell };
}

/** A picture that `cell` draws frame by frame, as finished canvases. */
const drawn = (w: number, h: number, cell: Cell, columns = 1, rows = 1): SheetPicture => ({
  w,
  h,
  columns,
  rows,
  cell,
});

const button = (w: number, h: number, ...looks: ButtonLook[]) =>
  drawn(w * looks.length, h, (i, k) => buttonPicture(w * k, h * k, looks[i]!)() as Canvas, looks.length);

const digits = (w: number, h: number, size: number, tall: number, width = 10 * w) =>
  drawn(width, h, (i, k) => digitFrames(w * k, h * k, { size: size * k, tall })[i]!() as Canvas, 10);

/** Two heads side by side. */
const twoPeople = (): Path => {
  const one = union(circle(0, -14, 15), roundRect(-21, 4, 42, 30, [20, 20, 6, 6]));
  return union(moved(one, -19, 0), moved(one, 19, 0));
};

/** A strip of the background of a match. It is `h` high and begins at `y`. */
const backdrop = (h: number, y: number, night: boolean) =>
  drawn(800, h, (_, k) => {
    const whole = ground({ beyondX: 0, beyondY: 120, k }, night);
    const [canvas, c] = newCanvas(800 * k, h * k);
    c.drawImage(whole, 0, -(y + 120) * k);
    return canvas;
  });

const menuBand = (h: number, y: number, stretched = 1) =>
  drawn(800, h, (_, k) => {
    const [canvas, c] = newCanvas(800 * k, h * k);
    c.drawImage(beams({ beyondX: 0, beyondY: 0, k }), 0, y * k, 800 * k, h * stretched * k, 0, 0, 800 * k, h * k);
    return canvas;
  });

const POWER_UP_SIGNS: Paint[] = [
  signs.growing,
  (p) => signs.putBall(p, basketball()),
  (p) => signs.putBall(p, bowling({ base: '#4a1fc0', cloud: '#8a4dff' })),
  signs.snowflake,
  signs.flame,
  (p) => p.at(),
];

function podium(paper: Paper, colour: string): void {
  const c = paper.at([32, 11]);
  const oval = (dy: number, r: number, fill: string | CanvasGradient) => {
    c.fillStyle = fill;
    c.beginPath();
    c.ellipse(0, dy, r, r * 0.27, 0, 0, TAU);
    c.fill();
  };
  oval(2.2, 31, INK);
  oval(2, 29, '#10154a');
  oval(-1.2, 29, colour);
  oval(-1.2, 29, shaded(c, -9, 6, ['rgba(255,255,255,.42)', 'rgba(0,0,40,.28)']));
}

function podiumGlow(paper: Paper): void {
  const c = paper.at([60, 60]);
  const glow = c.createRadialGradient(0, 0, 0, 0, 0, 58);
  glow.addColorStop(0, 'rgba(205,232,255,.9)');
  glow.addColorStop(1, 'rgba(150,200,255,0)');
  c.fillStyle = glow;
  c.fillRect(-60, -60, 120, 120);
}

const heads = (mood: keyof typeof MOODS) =>
  drawn(250, 200, (i, k) => freeHead({ who: playerOf(LOOKS[i]!), mood: MOODS[mood], density: k }), 5, 4);

/** Colours of the boot on the kick button. No club has them. */
const KICKER = { boots: ['#fff6e0', '#ffb422'], socks: ['#ffb422', '#fff6e0'] } as const;

const kickButton = (k: number): Canvas => {
  const canvas = buttonPicture(66 * k, 66 * k, { tone: TONES.red })() as Canvas;
  const boot = freeBoot({ who: KICKER, w: 40, h: 40, yaw: -66, density: k });
  canvas.getContext('2d').drawImage(boot, 12 * k, -1 * k, 40 * k, 40 * k);
  return canvas;
};

/** A touch button. It is translucent, so that the players behind it stay visible. */
const touchButton = (button: (k: number) => Canvas) =>
  drawn(66, 66, (_, k) => {
    const [canvas, c] = newCanvas(66 * k, 66 * k);
    c.globalAlpha = 0.84;
    c.drawImage(button(k), 2.5 * k, 3 * k, 61 * k, 61 * k);
    return canvas;
  });

/** All pictures on the game's sheet, by name. */
export const PICTURES: Record<string, SheetPicture> = {
  tileBg: drawn(800, 500, (_, k) => titlePlace({ beyondX: 0, beyondY: 0, k })),
  titleStartBut: button(96, 96, { tone: TONES.green, icon: ICONS.trophy }),
  titleStart2But: button(96, 96, { tone: TONES.blue, icon: twoPeople }),
  titleStartButCont: button(96, 96, { tone: TONES.green, icon: ICONS.next }),
  titleLogo: painted(429, 192, signs.logo),
  blank: painted(2, 2, () => undefined),
  teamBodySheet: heads('happy'),
  // Two frames per club. The game shows only the first one.
  teamLegSheet: drawn(
    200,
    160,
    (i, k, { left, right, bottom }) =>
      freeBoot({ who: playerOf(LOOKS[i >> 1]!), w: 20 + left + right, h: 40 + bottom, density: k }),
    10,
    4,
  ),
  ballSheet: painted(192, 48, (p, i) => things.ballAt(i)(p), 4),
  goalSheet: painted(60, 175, things.goal),
  smokeSheet: painted(320, 240, (p, i) => effects.dust(p, i / 11), 4, 3),
  powerSheet: painted(
    62,
    66,
    (p, i) => {
      const c = p.at();
      c.fillStyle = INK;
      c.fill(roundRect(0, 0, 62, 5.6, 2.8));
      c.fillStyle = TONES.amber.face;
      if (i) c.fill(roundRect(1, 1, 6 * i, 3.6, 1.8));
    },
    1,
    11,
  ),
  PartBangSheet: painted(320, 160, (p, i) => effects.burst(p, i / 6), 4, 2),
  levSelectBg: menuBand(150, 0),
  matchOverGfk: painted(420, 45, (p, _, margins) => signs.banner(p, 'FULL TIME', margins)),
  matchGoalGfk: painted(420, 45, (p, _, margins) => signs.banner(p, 'GOAL!', margins, margins.bottom && 22)),
  timeGfk: painted(172, 78, things.clockPanel),
  playBut: button(96, 96, { tone: TONES.green, icon: ICONS.play }),
  backBut: button(54, 54, { tone: TONES.blue, icon: ICONS.back }),
  subBut: button(249, 60, { tone: TONES.green, label: 'SUBMIT' }),
  levSelTable: painted(189, 267, (p, _, margins) => signs.table(p, margins)),
  leagueGlow: painted(189, 13, signs.tableGlow),
  guideButUp0: painted(250, 50, signs.guideOne),
  guideButUp1: painted(196, 38, (p, _, margins) => signs.guideTwo(p, margins)),
  titleMoreGamesBut: button(150, 78, { tone: TONES.blue, icon: ICONS.more }),
  joyStickBack: painted(130, 130, ring),
  joyStickFront: touchButton(kickButton),
  joyStickFrontBlank: button(66, 66, { tone: TONES.indigo }),
  joyStickKick: touchButton((k) => buttonPicture(66 * k, 66 * k, { tone: TONES.green, icon: ICONS.up })() as Canvas),
  joyStickFrontYellow: painted(66, 66, (p) => effects.trail(p, '255,140,24', 1)),
  colCircSheet: painted(264, 66, (p, i) => effects.trail(p, effects.TRAILS[i]![0], effects.TRAILS[i]![1]), 4),
  blackLoz: painted(200, 115, signs.resultBoard),
  timeBut: painted(66, 66, (p) => clock(p, [33, 34, 0.58])),
  guiNumsBig: digits(36, 36, 50, 0.8),
  guiNumsSmall: digits(17, 16, 17, 1, 176),
  obst_circ: painted(100, 100, (p) => things.bumper(p, false)),
  obst_rect: painted(100, 100, (p) => things.padding(p, false)),
  butPause: button(80, 80, { tone: TONES.amber, icon: ICONS.pause }),
  butBack: button(80, 80, { tone: TONES.blue, icon: ICONS.back }),
  butSound: button(80, 80, { tone: TONES.blue, icon: ICONS.sound }, { tone: TONES.blue, icon: ICONS.mute }),
  obst_circ2: painted(100, 100, (p) => things.bumper(p, true)),
  obst_rect2: painted(100, 100, (p) => things.padding(p, true)),
  puSheet: painted(120, 60, (p, i) => signs.bubble(p, i ? TONES.amber : TONES.green), 2),
  puSheet2: painted(360, 60, (p, i, margins) => POWER_UP_SIGNS[i]!(p, i, margins), 6),
  teamBodySheetSad: heads('sad'),
  inGameBgTop: backdrop(459, -120, false),
  inGameBgTop2: backdrop(459, -120, true),
  inGameBgPitch: backdrop(160, 339, false),
  wallEdges: painted(342, 269, things.corner),
  flashParticle: painted(166, 166, effects.flash),
  levSelectBg2: menuBand(71, 150, 3),
  matchStartGfk: painted(420, 45, (p, _, margins) => signs.banner(p, 'KICK OFF!', margins)),
  bitmapFont: painted(256, 96, (p, i) => signs.letter(p, 32 + i), 16, 6),
};

/** Further pictures, which aren't on the sheet. */
export const EXTRAS: Record<string, SheetPicture> = {
  shadow: painted(64, 16, things.shadow),
  podiumSheet: painted(320, 88, (p, i) => podium(p, LOOKS[i]!.colours[0]), 5, 4),
  podiumGlow: painted(120, 120, podiumGlow),
  ice: painted(70, 70, things.ice),
  fireTail: painted(160, 44, effects.fireTail),
  obst_tall: painted(100, 100, (p) => things.padding(p, false, true)),
  obst_tall2: painted(100, 100, (p) => things.padding(p, true, true)),
  cup: drawn(90, 110, (_, k) => trophy(90 * k, 110 * k, { turn: -0.3, badge: false, noShadow: true })),
  titleLetters: painted(360, 144, signs.titleLetter, 9, 3),
  // The game enlarges it 100 times, so that it covers the whole screen.
  veil: painted(20, 20, (p) => {
    const c = p.at();
    c.globalAlpha = VEIL.alpha;
    c.fillStyle = VEIL.css;
    c.fillRect(0, 0, 20, 20);
  }),
  pausedPlate: painted(300, 90, (p) => pausedPlate(p, 150, 42)),
  scorePlate: painted(100, 80, (p) => things.scorePlate(p, 8, 6)),
};
