import { frame } from '../rules/atlas.ts';
import { isRecord } from '../rules/score.ts';
import { state } from '../rules/state.ts';
import {
  drawFinePicture,
  drawNumber,
  drawNumberCentred,
  drawOverlay,
  overlayHeight,
  overlayWidth,
} from '../view/overlay.ts';
import { layout, menuScale } from './hud.ts';

type Context = CanvasRenderingContext2D;

/** Counters of the result, in the order in which they start. */
export const counters = {
  ABRIndexPunkte: 0,
  ABRIndexTore: 1,
  ABRIndexErfolgsquote: 2,
  ABRIndexLevel: 3,
  ABRIndexHighscore: 4,
  werteZumZaehlen: 5,
} as const;
const { ABRIndexPunkte, ABRIndexTore, ABRIndexErfolgsquote, ABRIndexLevel, ABRIndexHighscore, werteZumZaehlen } =
  counters;

export const tally = {
  abrZaehlerZiele: new Array<number>(werteZumZaehlen).fill(0),
  abrZaehlerAktuell: new Array<number>(werteZumZaehlen).fill(0),
  abrZaehlerSchritt: new Array<number>(werteZumZaehlen).fill(1),
  abrZaehlerIndex: 0,
  /** Misspelt, but scripts of the page use this name. */
  ABRECHUNNG_KOMPLETT: false,
  /** Seconds since the screen opened. */
  time: 0,
};

/** Updates between two ticks while the numbers are counted up. */
const TICK = 5;

export const accuracy = (goals: number, shots: number): number => (shots ? Math.trunc((100 * goals) / shots) : 0);

export function beginResult(targets: number[]): void {
  Object.assign(tally, {
    abrZaehlerZiele: targets,
    abrZaehlerAktuell: targets.map(() => 0),
    // Each counter takes about a second at most.
    abrZaehlerSchritt: targets.map((target) => 1 + Math.trunc(target / state.fps)),
    abrZaehlerIndex: 0,
    ABRECHUNNG_KOMPLETT: false,
    time: 0,
  });
}

/** Runs one step of counting up. `tick` is called while numbers run, and `done` once at the end. */
export function countUp(tick: () => void, done: () => void): void {
  tally.time += state.step;
  if (tally.ABRECHUNNG_KOMPLETT) return;
  const { abrZaehlerZiele: targets, abrZaehlerAktuell: current, abrZaehlerSchritt: step } = tally;
  // Each counter starts before the previous one has finished, so that the player doesn't wait for five seconds.
  const started = Math.min(werteZumZaehlen, 1 + Math.floor(tally.time / 0.22));
  tally.abrZaehlerIndex = started - 1;
  let runs = started < werteZumZaehlen;
  for (let i = 0; i < started; i++) {
    if (current[i] === targets[i]) continue;
    current[i] = Math.min(targets[i]!, current[i]! + step[i]!);
    runs = true;
  }
  if (runs) {
    if (Math.round(tally.time / state.step) % TICK === 0) tick();
    return;
  }
  tally.ABRECHUNNG_KOMPLETT = true;
  done();
}

const ANZEIGE_SCORE = frame('punkte');
const RECORD = frame('neuer_highscore');
const SPIELLOGO = frame('logo_zelvanto');
const BUTTON_PLAY = frame('button_play');
const ABRECHNUNG_PROZENT = frame('abr_prozent');
const ROWS = [
  [frame('abr_tore'), ABRIndexTore],
  [frame('abr_quote'), ABRIndexErfolgsquote],
  [frame('level'), ABRIndexLevel],
  [frame('highscore'), ABRIndexHighscore],
] as const;

/** Draws the board with all numbers, and at the end the button that restarts. */
export function drawResult(context: Context, pressed: boolean): void {
  const { isFlat } = layout();
  const g = menuScale();
  const middle = overlayWidth() / 2;
  // Leave room for the title above the board, and for the button below it.
  const top = (overlayHeight() - 288 * g) * (isFlat ? 0.62 : 0.5) + 10;
  const { abrZaehlerAktuell: shown, ABRECHUNNG_KOMPLETT: complete, time } = tally;
  const part = (x: number, y: number) => [x / overlayWidth(), y / overlayHeight()] as const;

  // The board drops into its place.
  const drop = (1 - Math.min(1, time / 0.25)) ** 2 * -overlayHeight() * 0.7;
  context.save();
  context.translate(0, drop * state.resolutionC);
  // After a new record, its message replaces the title.
  const [head, size, beat] =
    complete && isRecord() ? [RECORD, 0.44, 1 + 0.05 * Math.sin(time * 6)] : [SPIELLOGO, 0.33, 1];
  const scale = Math.min(size * g, top / 145) * beat;
  drawOverlay(context, head, ...part(middle, Math.max(20, top - 24 * g)), scale);
  drawFinePicture(context, 'board', middle, top + 125 * g, 200 * g, 250 * g);
  drawOverlay(context, ANZEIGE_SCORE, ...part(middle, top + 32 * g), 0.34 * g);
  drawNumberCentred(context, shown[ABRIndexPunkte]!, middle, top + 62 * g, 1.02 * g, { room: 150 * g });
  const [left, right] = [middle - 72 * g, middle + 72 * g];
  ROWS.forEach(([caption, index], i) => {
    const y = top + (106 + i * 27) * g;
    drawOverlay(context, caption, left / overlayWidth(), y / overlayHeight(), 0.35 * g, -1);
    const percent = index === ABRIndexErfolgsquote ? 15 * g : 0;
    const scale = Math.min(0.5, 0.33 * g);
    const edge = right - percent + (39 * scale) / 2;
    drawNumber(context, shown[index]!, [edge / overlayWidth(), y / overlayHeight(), scale, false]);
    if (percent) drawOverlay(context, ABRECHNUNG_PROZENT, ...part(right - 6 * g, y), 0.34 * g);
  });
  context.restore();
  if (!complete) return;
  const pulse = pressed ? 0.93 : 1 + 0.025 * Math.sin(time * 4.5);
  drawOverlay(context, BUTTON_PLAY, ...part(middle, top + 246 * g), 0.4 * g * pulse);
}
