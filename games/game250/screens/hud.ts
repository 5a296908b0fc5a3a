import { frame } from '../rules/atlas.ts';
import { ageOf, GO, GOAL_WORD, LEVEL_UP, shownLettering } from '../rules/letterings.ts';
import {
  flyingPoints,
  highscore_lesen,
  level_lesen,
  pictureOfClass,
  pointFlight,
  streak,
  zeit_lesen,
} from '../rules/score.ts';
import { spiel, surroundings } from '../rules/state.ts';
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
const ANZEIGE_ZEIT = frame('abr_zeit');
const PLUS = frame('plus');
const SCHRIFTEN = ['tooor', 'daneben', 'aufstieg', 'neuer_highscore', 'GO'].map(frame);

/** Size of a plate in the fine sheet, in units. */
const PLATTE = { w: 66, wide: 74, h: 35 };

/** How much larger than on an upright phone things are drawn, and whether the score has a plate beside the others. */
interface Layout {
  groesse: number;
  flach: boolean;
}

/** An upright phone is about 222 units wide; flat windows show the same units much smaller. */
export function layout(): Layout {
  const flach = overlayWidth() > 0.62 * overlayHeight();
  return { groesse: flach ? Math.min(1.55, overlayWidth() / 310) : overlayWidth() / 222, flach };
}

/** How much larger than on an upright phone title and result are drawn: as large as they fit. */
export const menuScale = (): number => Math.min(1.36, overlayWidth() / 222);

function platte(
  context: Context,
  caption: typeof ANZEIGE_LEVEL,
  x: number,
  groesse: number,
  number: (y: number, room: number) => void,
  wide = false,
): void {
  const [w, h] = [(wide ? PLATTE.wide : PLATTE.w) * groesse, PLATTE.h * groesse];
  const y = 6 + h / 2;
  drawFinePicture(context, wide ? 'platte_zeit' : 'platte', x, y, w, h);
  drawOverlay(context, caption, x / overlayWidth(), (y - 8.4 * groesse) / overlayHeight(), 0.27 * groesse);
  number(y + 5.2 * groesse, w - 14 * groesse);
}

/** Minutes and seconds; in the last five seconds they blink. */
function zeit(context: Context, x: number, y: number, scale: number): void {
  const left = zeit_lesen();
  const zeitFlacker = Math.floor((surroundings.jetzt() * 60) / 1000) % 8;
  if (left < 5 && zeitFlacker < 4) return;
  const seconds = Math.trunc(left % 60);
  drawNumberCentred(context, 0, x, y, scale, { text: `${Math.trunc(left / 60)}:${seconds < 10 ? '0' : ''}${seconds}` });
}

function render_fliegendePunkte(context: Context): void {
  for (const { aktiv, klasse, x, y, skale } of flyingPoints)
    if (aktiv) drawAtUnits(context, pictureOfClass(klasse), x, y, skale / 2);
}

/** What the shot was worth. */
function renderGewinn(context: Context, x: number, y: number, groesse: number): void {
  const scale = 0.62 * groesse;
  const half = (String(streak.gewinn).length * 57 * scale) / 4;
  const plus = PLUS.w * 0.9 * scale;
  drawNumberCentred(context, streak.gewinn, x + plus / 2, y, scale);
  drawOverlay(context, PLUS, (x - half - 2 * groesse) / overlayWidth(), y / overlayHeight(), 0.9 * scale);
}

/** A message springs up, stands, and fades. */
function renderSchriftzuege(context: Context, { groesse, flach }: Layout): void {
  const goalTop = overlayHeight() * 0.51 - overlayWidth() * 0.3;
  const room = goalTop - 75 * groesse;
  // Above the goal where there is room, else on the grass before it; never where the ball is.
  const placeOf = (picture: number) => {
    if (picture === LEVEL_UP) return overlayHeight() * (flach ? 0.9 : 0.62);
    if (picture === GO) return overlayHeight() * 0.32;
    return flach ? overlayHeight() * 0.62 : goalTop - room * 0.54;
  };
  const fit = flach ? groesse : groesse * Math.min(1, room / 100);
  for (const record of shownLettering) {
    const [x = 0, y = 0, size = 1, picture = 0] = record;
    const [since, left] = ageOf(record);
    const t = Math.min(1, since / 0.24);
    const spring = 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2;
    context.globalAlpha = Math.min(1, left / 0.2);
    const middle = overlayWidth() / 2 + x;
    const at = placeOf(picture) + y * fit;
    const scale = Math.min(size * fit, (overlayWidth() - 12) / SCHRIFTEN[picture]!.w) * Math.max(0.05, spring);
    drawOverlay(context, SCHRIFTEN[picture]!, middle / overlayWidth(), at / overlayHeight(), scale);
    if (picture === GOAL_WORD && streak.gewinn > 0 && t === 1) renderGewinn(context, middle, at + 38 * fit, fit);
    context.globalAlpha = 1;
  }
}

/** Points fly to where the score is shown. */
export function aimPoints(): void {
  const { groesse, flach } = layout();
  const [punkteZielX, punkteZielY] = flach ? [(overlayWidth() / 4) * 1.5, 40] : [overlayWidth() / 2 - 8, 56 * groesse];
  Object.assign(pointFlight, { punkteZielX, punkteZielY });
}

/** All that is read during a round. */
export function drawHud(context: Context): void {
  const { groesse, flach } = layout();
  const middle = overlayWidth() / 2;
  const small = 0.29 * groesse;
  const plain = (value: number, x: number) => (y: number, room: number) =>
    drawNumberCentred(context, value, x, y, Math.min(0.5, small), { room });
  if (flach) {
    const step = overlayWidth() / 4;
    const at = (i: number) => step * (i + 0.5);
    platte(context, ANZEIGE_LEVEL, at(0), groesse, plain(level_lesen(), at(0)));
    platte(context, ANZEIGE_SCORE, at(1), groesse, plain(spiel.punkte, at(1)));
    platte(context, ANZEIGE_ZEIT, at(2), groesse, (y) => zeit(context, at(2), y, Math.min(0.5, small)), true);
    platte(context, ANZEIGE_HIGHSCORE, at(3), groesse, plain(highscore_lesen(), at(3)));
  } else {
    const edge = (6 + PLATTE.w / 2) * groesse;
    platte(context, ANZEIGE_LEVEL, edge, groesse, plain(level_lesen(), edge));
    platte(context, ANZEIGE_ZEIT, middle, groesse, (y) => zeit(context, middle, y, small), true);
    platte(context, ANZEIGE_HIGHSCORE, overlayWidth() - edge, groesse, plain(highscore_lesen(), overlayWidth() - edge));
    drawNumberCentred(context, spiel.punkte, middle, 60 * groesse, 0.66 * groesse);
  }
  render_fliegendePunkte(context);
  renderSchriftzuege(context, { groesse, flach });
  drawTutorial(context, groesse);
}
