import { frame } from '../rules/atlas.ts';
import { ageOf, GO, GOAL_WORD, LEVEL_UP, shownLettering } from '../rules/letterings.ts';
import {
  flyingPoints,
  highscore_lesen,
  level_lesen,
  pictureOfClass,
  pointFlight,
  secondsLeft,
  streak,
} from '../rules/score.ts';
import { state, surroundings } from '../rules/state.ts';
import {
  drawAtUnits,
  drawFinePicture,
  drawNumberCentred,
  drawOverlay,
  overlayHeight,
  overlayWidth,
} from '../view/overlay.ts';
import { drawTutorial } from '../view/tutorial-hand.ts';

type Context = CanvasRenderingContext2D;

const ANZEIGE_LEVEL = frame('level');
const ANZEIGE_SCORE = frame('punkte');
const ANZEIGE_HIGHSCORE = frame('highscore');
const TIME_CAPTION = frame('abr_zeit');
const PLUS = frame('plus');
const LETTERINGS = ['tooor', 'daneben', 'aufstieg', 'neuer_highscore', 'GO'].map(frame);

/** Size of a plate in the fine sheet, in units. */
const PLATE = { w: 66, wide: 74, h: 35 };

/**
 * `zoom` is the scale compared with an upright phone. With `isFlat` the window is wide, and the score has a plate
 * beside the others.
 */
interface Layout {
  zoom: number;
  isFlat: boolean;
}

/** Chooses the layout for the shape of the window. An upright phone is about 222 units wide. */
export function layout(): Layout {
  const isFlat = overlayWidth() > 0.62 * overlayHeight();
  return { zoom: isFlat ? Math.min(1.55, overlayWidth() / 310) : overlayWidth() / 222, isFlat };
}

/** Scale of the title and the result, compared with an upright phone. They are as large as the window allows. */
export const menuScale = (): number => Math.min(1.36, overlayWidth() / 222);

function drawPlate(
  context: Context,
  caption: typeof ANZEIGE_LEVEL,
  x: number,
  zoom: number,
  number: (y: number, room: number) => void,
  wide = false,
): void {
  const [w, h] = [(wide ? PLATE.wide : PLATE.w) * zoom, PLATE.h * zoom];
  const y = 6 + h / 2;
  drawFinePicture(context, wide ? 'plate_wide' : 'plate', x, y, w, h);
  drawOverlay(context, caption, x / overlayWidth(), (y - 8.4 * zoom) / overlayHeight(), 0.27 * zoom);
  number(y + 5.2 * zoom, w - 14 * zoom);
}

/** Draws minutes and seconds. They blink in the last five seconds. */
function drawTime(context: Context, x: number, y: number, scale: number): void {
  const left = secondsLeft();
  const zeitFlacker = Math.floor((surroundings.now() * 60) / 1000) % 8;
  if (left < 5 && zeitFlacker < 4) return;
  const seconds = Math.trunc(left % 60);
  drawNumberCentred(context, 0, x, y, scale, { text: `${Math.trunc(left / 60)}:${seconds < 10 ? '0' : ''}${seconds}` });
}

function render_fliegendePunkte(context: Context): void {
  for (const { active, kind, x, y, skale } of flyingPoints)
    if (active) drawAtUnits(context, pictureOfClass(kind), x, y, skale / 2);
}

/** Draws the points that the shot has brought. */
function renderGained(context: Context, x: number, y: number, zoom: number): void {
  const scale = 0.62 * zoom;
  const half = (String(streak.gained).length * 57 * scale) / 4;
  const plus = PLUS.w * 0.9 * scale;
  drawNumberCentred(context, streak.gained, x + plus / 2, y, scale);
  drawOverlay(context, PLUS, (x - half - 2 * zoom) / overlayWidth(), y / overlayHeight(), 0.9 * scale);
}

/** Draws the messages. Each one springs up, stays and fades. */
function renderSchriftzuege(context: Context, { zoom, isFlat }: Layout): void {
  const goalTop = overlayHeight() * 0.51 - overlayWidth() * 0.3;
  const room = goalTop - 75 * zoom;
  // Messages appear above the goal if there is room, otherwise on the grass in front of it. They never cover the ball.
  const placeOf = (picture: number) => {
    if (picture === LEVEL_UP) return overlayHeight() * (isFlat ? 0.9 : 0.62);
    if (picture === GO) return overlayHeight() * 0.32;
    return isFlat ? overlayHeight() * 0.62 : goalTop - room * 0.54;
  };
  const fit = isFlat ? zoom : zoom * Math.min(1, room / 100);
  for (const record of shownLettering) {
    const [x = 0, y = 0, size = 1, picture = 0] = record;
    const [since, left] = ageOf(record);
    const t = Math.min(1, since / 0.24);
    const spring = 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2;
    context.globalAlpha = Math.min(1, left / 0.2);
    const middle = overlayWidth() / 2 + x;
    const at = placeOf(picture) + y * fit;
    const scale = Math.min(size * fit, (overlayWidth() - 12) / LETTERINGS[picture]!.w) * Math.max(0.05, spring);
    drawOverlay(context, LETTERINGS[picture]!, middle / overlayWidth(), at / overlayHeight(), scale);
    if (picture === GOAL_WORD && streak.gained > 0 && t === 1) renderGained(context, middle, at + 38 * fit, fit);
    context.globalAlpha = 1;
  }
}

/** Lets points fly to the place where the score is shown. */
export function aimPoints(): void {
  const { zoom, isFlat } = layout();
  const [punkteZielX, punkteZielY] = isFlat ? [(overlayWidth() / 4) * 1.5, 40] : [overlayWidth() / 2 - 8, 56 * zoom];
  Object.assign(pointFlight, { punkteZielX, punkteZielY });
}

/** Draws everything that the player reads during a round. */
export function drawHud(context: Context): void {
  const { zoom, isFlat } = layout();
  const middle = overlayWidth() / 2;
  const small = 0.29 * zoom;
  const plain = (value: number, x: number) => (y: number, room: number) =>
    drawNumberCentred(context, value, x, y, Math.min(0.5, small), { room });
  if (isFlat) {
    const step = overlayWidth() / 4;
    const at = (i: number) => step * (i + 0.5);
    drawPlate(context, ANZEIGE_LEVEL, at(0), zoom, plain(level_lesen(), at(0)));
    drawPlate(context, ANZEIGE_SCORE, at(1), zoom, plain(state.punkte, at(1)));
    drawPlate(context, TIME_CAPTION, at(2), zoom, (y) => drawTime(context, at(2), y, Math.min(0.5, small)), true);
    drawPlate(context, ANZEIGE_HIGHSCORE, at(3), zoom, plain(highscore_lesen(), at(3)));
  } else {
    const edge = (6 + PLATE.w / 2) * zoom;
    drawPlate(context, ANZEIGE_LEVEL, edge, zoom, plain(level_lesen(), edge));
    drawPlate(context, TIME_CAPTION, middle, zoom, (y) => drawTime(context, middle, y, small), true);
    drawPlate(context, ANZEIGE_HIGHSCORE, overlayWidth() - edge, zoom, plain(highscore_lesen(), overlayWidth() - edge));
    drawNumberCentred(context, state.punkte, middle, 60 * zoom, 0.66 * zoom);
  }
  render_fliegendePunkte(context);
  renderSchriftzuege(context, { zoom, isFlat });
  drawTutorial(context, zoom);
}
