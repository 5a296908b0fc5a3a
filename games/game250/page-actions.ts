import { addButton, clearButtons, pressButton, pressScreen, setScreenButton } from './buttons.ts';
import { KEY, setze_Tastenlistener } from './keys.ts';
import * as pageTools from './page-tools.ts';
import { input_freigeben, input_sperren, type Round } from './round.ts';
import { copyFrame, fahrer_states, sprites_2x } from './rules/atlas.ts';
import { flightSteps, foreseeFlight, resetBall, showGoalLettering, slowBall, updateBall } from './rules/ball.ts';
import * as camera from './rules/camera.ts';
import { endSwipe, recordSwipe, resetSwipe } from './rules/flick.ts';
import * as animations from './rules/frame-animations.ts';
import { initKeeper, resetKeeper, startKeeperAnimation, updateKeeper } from './rules/goalkeeper.ts';
import { addItem, itemsKette, resetItems } from './rules/items.ts';
import * as letterings from './rules/letterings.ts';
import { placeNewBall } from './rules/new-ball.ts';
import * as numberSafe from './rules/number-safe.ts';
import { resetParticles, startGoalParticles, updateParticles } from './rules/particles.ts';
import { alignSideNets } from './rules/pitch.ts';
import * as roadSections from './rules/road-sections.ts';
import {
  addGoalPoints,
  highscore_lesen,
  level_lesen,
  punkte_dazu,
  punkte_lesen,
  punkteAdd,
  resetHud,
  resetScore,
  tore_lesen,
  updatePoints,
} from './rules/score.ts';
import { addSegment, addSprite, findSegment, lastSpriteOf, lastY, wrapped } from './rules/segments.ts';
import { directionOf, randomNumber, state } from './rules/state.ts';
import { resetDisc, updateDisc } from './rules/target-disc.ts';
import { resetTutorial, resetTutorialRound, updateTutorial } from './rules/tutorial.ts';
import { type HitTests, shootBall } from './rules/world-step.ts';
import { counters } from './screens/result.ts';
import {
  sponsor_buttonAbrechnung,
  sponsor_buttonKlick,
  sponsor_buttonStart,
  sponsor_highscoreEintragen,
  sponsor_levelUp,
  sponsor_liveScore,
  sponsor_trackeGameOver,
  sponsor_trackeSchuesse,
  sponsor_trackeScreen,
  sponsor_trackeSpielstart,
  sponsor_trackeToreGeschossen,
  sponsor_waehlelogo,
} from './sponsor.ts';
import * as road from './view/road.ts';
import { setOverlay, setUpdate } from './world.ts';

/** Everything that scripts of the page can call, under the names that they use. */
// biome-ignore format: a line for each subject
export const pageActions = (round: Round, { hitsDisc, hitsKeeper }: HitTests) => ({
  sprites_2x, fahrer_states, dupliziereSprite: copyFrame, addItem, itemsKette, resetItems,
  KEY, setze_Tastenlistener, zufall: randomNumber, Util_richtungsVorzeichen: directionOf, Util_increase: wrapped,
  ...road, ...numberSafe, ...roadSections, ...pageTools,

  input_freigeben, input_sperren, setze_updateFunktion: setUpdate, setze_anzeige: setOverlay,
  addButton, buttonsLoeschen: clearButtons, pruefeButtonKlick: pressButton,
  setzeVollbildButton: setScreenButton, simuliereVollbildKlick: pressScreen,
  gesten_reset: resetSwipe, gesteAufzeichnen: () => recordSwipe(shootBall), gesteBeendet: endSwipe,
  level_lesen, punkte_lesen, tore_lesen, highscore_lesen, punkteAdd, punkte_dazu,
  torPunkteDazu: addGoalPoints, punkteUpdate: updatePoints,
  resetAnzeigen: resetHud, reset_scoreUndLevel: resetScore, ...counters,
  schriftzuege: letterings.shownLettering, schriftzugEin: letterings.showLettering,
  schrift_TorPos: letterings.GOAL_PLACE, schrift_DanebenPos: letterings.MISSED_PLACE,
  updateSchriftzuege: letterings.updateLettering, resetSchriftzuege: letterings.clearLettering,
  reset_tutorial: resetTutorial, reset_tutorial_runde: resetTutorialRound, update_tutorial: updateTutorial,

  findSegment, addSegment, lastY, addSprite, holeSpriteZeiger: lastSpriteOf,
  ballNeuSetzen: placeNewBall, ballAbschuss: shootBall, ballReset: resetBall, ballUpdate: updateBall,
  ...flightSteps, ballAbbremsen: () => slowBall(), simuliereFlugbahnBall: foreseeFlight,
  torSchriftzugZeigen: (lettering: number[]) => showGoalLettering(() => letterings.showLettering(lettering)),
  torSeitennetzeAnpassen: alignSideNets,
  initTorwart: initKeeper, resetTorwart: resetKeeper,
  starteTorwartAnimation: (jump: number, direction: number, _: unknown, delay = 0) =>
    startKeeperAnimation(jump, direction, delay),
  torwartUpdate: (dt: number = state.step) => updateKeeper(dt, hitsKeeper),
  reset_zielscheibe: resetDisc, update_zielscheibe: () => updateDisc(hitsDisc),
  starte_PartikelAnimTor: startGoalParticles, update_partikel: updateParticles, reset_partikel: resetParticles,
  neueAnimation: animations.startAnimation, stoppeAnimation: animations.stopAnimation,
  initAnimationen: animations.initAnimations, resetAnimationen: animations.resetAnimations,
  animieren: animations.animate, animObjekte: animations.animObjekte, TWidleAnim: animations.SWAYING,
  Util_project: camera.projectPoint, auto_wechsel: camera.changeCamera, kameraBewegen: camera.moveCamera,
  fahrer_normal: camera.NORMAL_VIEW, fahrer_schnell: camera.FAST_VIEW,
  kameraZieleSetzen: camera.kameraZieleSetzen, kameraAbrechnung: camera.cameraForResult,
  kameraPlayerAnpassung: camera.alignCamera,

  // The steps of a round.
  startScreenZeigen: () => round.startScreenZeigen(),
  spielrundeStart: () => round.spielrundeStart(),
  neuerAbschuss: () => round.neuerAbschuss(),
  spielrundeEnde: () => round.spielrundeEnde(),
  abrechnungZeigen: () => round.abrechnungZeigen(),
  neustart_ingame: () => round.neustart_ingame(),
  update_zeit: () => round.update_zeit(),
  ingameUpdate: () => round.ingameUpdate(),
  updateAll: (dt: number = state.step) => round.updateAll(dt),

  // Reports to the host, and the host's logo.
  sponsor_trackeScreen, sponsor_trackeSpielstart, sponsor_trackeGameOver, sponsor_liveScore,
  sponsor_highscoreEintragen, sponsor_levelUp, sponsor_trackeSchuesse, sponsor_trackeToreGeschossen,
  sponsor_waehlelogo, sponsor_buttonKlick, sponsor_buttonStart, sponsor_buttonAbrechnung,
});
