import { publish } from '../../platform/page-names.ts';
import { addButton, clearButtons, pressButton, pressScreen, setScreenButton } from './buttons.ts';
import { setze_Tastenlistener } from './keys.ts';
import * as pageTools from './page-tools.ts';
import { input_freigeben, input_sperren, type Round } from './round.ts';
import { type Frame, fahrer_states, sprites_2x } from './rules/atlas.ts';
import { foreseeFlight, resetBall, slowBall } from './rules/ball.ts';
import { alignCamera, changeCamera, kamera, moveCamera, projectPoint } from './rules/camera.ts';
import { endSwipe, recordSwipe, resetSwipe } from './rules/flick.ts';
import { animate, initAnimations, resetAnimations, stopAnimation } from './rules/frame-animations.ts';
import { entscheidung, initKeeper, keeperState, resetKeeper, startKeeperAnimation } from './rules/goalkeeper.ts';
import { addItem, itemsKette, resetItems } from './rules/items.ts';
import { clearLettering, showLettering } from './rules/letterings.ts';
import { placeNewBall } from './rules/new-ball.ts';
import * as numberSafe from './rules/number-safe.ts';
import { resetParticles, startGoalParticles } from './rules/particles.ts';
import * as roadSections from './rules/road-sections.ts';
import {
  addGoalPoints,
  highscore_lesen,
  level_lesen,
  pointFlight,
  punkte_dazu,
  punkte_lesen,
  punkteAdd,
  resetHud,
  tore_lesen,
} from './rules/score.ts';
import { addSegment, addSprite, findSegment, lastSpriteOf, lastY } from './rules/segments.ts';
import { spiel } from './rules/state.ts';
import { discState, resetDisc } from './rules/target-disc.ts';
import { hand } from './rules/tutorial.ts';
import { shootBall } from './rules/world-step.ts';
import { abrechnung } from './screens/result.ts';
import { renderBalken } from './view/overlay.ts';
import * as road from './view/road.ts';
import { render_HQsprite } from './view/sprite-drawing.ts';
import { currentScreen, setOverlay, setUpdate } from './world.ts';

/** What the page may call: the score, the number safe, tools, and what else can be built onto a pitch. */
const operations = {
  ...{ level_lesen, punkte_lesen, tore_lesen, highscore_lesen },
  ...{ sprites_2x, fahrer_states, addItem, itemsKette, resetItems },
  setze_Tastenlistener,
  ...road,
  ...numberSafe,
  ...roadSections,
  ...pageTools,
};

/** What acts on the running game, under the names by which the page knows it. */
const actions = {
  ...{ input_freigeben, input_sperren, setze_updateFunktion: setUpdate, setze_anzeige: setOverlay },
  ...{ addButton, buttonsLoeschen: clearButtons, pruefeButtonKlick: pressButton },
  ...{ setzeVollbildButton: setScreenButton, simuliereVollbildKlick: pressScreen },
  ...{ gesten_reset: resetSwipe, gesteAufzeichnen: () => recordSwipe(shootBall), gesteBeendet: endSwipe },
  ...{ ballNeuSetzen: placeNewBall, ballAbschuss: shootBall, ballReset: resetBall },
  ...{ ballAbbremsen: () => slowBall(), simuliereFlugbahnBall: foreseeFlight },
  ...{ initTorwart: initKeeper, resetTorwart: resetKeeper },
  starteTorwartAnimation: (jump: number, direction: number, _: unknown, delay = 0) =>
    startKeeperAnimation(jump, direction, delay),
  ...{ reset_zielscheibe: resetDisc, starte_PartikelAnimTor: startGoalParticles, reset_partikel: resetParticles },
  ...{ punkteAdd, punkte_dazu, torPunkteDazu: addGoalPoints, resetAnzeigen: resetHud },
  ...{ schriftzugEin: showLettering, resetSchriftzuege: clearLettering },
  ...{ initAnimationen: initAnimations, resetAnimationen: resetAnimations },
  ...{ stoppeAnimation: stopAnimation, animieren: animate },
  ...{ findSegment, addSegment, lastY, addSprite, holeSpriteZeiger: lastSpriteOf },
  ...{ Util_project: projectPoint, auto_wechsel: changeCamera },
  ...{ kameraBewegen: moveCamera, kameraPlayerAnpassung: alignCamera },
};

const STEPS = [
  ...(['startScreenZeigen', 'spielrundeStart', 'neuerAbschuss', 'spielrundeEnde', 'abrechnungZeigen'] as const),
  ...(['neustart_ingame', 'updateAll'] as const),
];

/** The steps of a round. */
const stepsOf = (round: Round) =>
  Object.fromEntries(STEPS.map((name) => [name, (dt: number = spiel.step) => round[name](dt)]));

/** What draws onto the running picture; the game knows itself from which file a frame comes. */
const drawing = (context: CanvasRenderingContext2D) => ({
  renderBalken: (frame: Frame, place: readonly [x: number, y: number, scale: number]) =>
    renderBalken(context, frame, place),
  render_HQsprite: (
    _image: unknown,
    frame: Frame,
    scale: number,
    ...place: [x: number, y: number, anchorX?: number, anchorY?: number, clipY?: number]
  ) => render_HQsprite(context, frame, scale, ...place),
});

const namesOf = <T extends object>(record: T) =>
  (Object.keys(record) as (keyof T & string)[]).filter((name) => !(name in window));

/** The game's state and operations under their own names; what the browser calls by such a name stays the browser's. */
export function publishNames(front: CanvasRenderingContext2D, round: Round): void {
  publish(spiel, namesOf(spiel));
  // By what camera, goalkeeper and lesson are tuned, and the numbers of the result.
  publish(kamera, namesOf(kamera));
  publish(entscheidung, namesOf(entscheidung));
  publish(pointFlight, namesOf(pointFlight));
  const { startY: _, startSkale: __, ...lesson } = hand;
  publish(hand, namesOf(lesson));
  const { zeit: ___, ...numbers } = abrechnung;
  publish(abrechnung, namesOf(numbers));
  publish(currentScreen, ['updateFunktion', 'anzeigenRenderer']);
  publish(keeperState, { torwartZeiger: 'zeiger', torwartFrame: 'torwartFrame' });
  publish(discState, { zeigerZielscheibe: 'zeiger' });
  const all = { ...operations, ...actions, ...stepsOf(round), ...drawing(front) };
  for (const [name, operation] of Object.entries(all))
    if (!(name in window)) Object.assign(window, { [name]: operation });
}
