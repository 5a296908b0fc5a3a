import type { Buttons } from '../../../kits/canvas-studio/screen-plan.ts';
import type { PictureName } from '../assets.ts';
import { aPinPos, lastPage, type Pin, PinState, pageBonus, pageOf } from '../rules/map.ts';
import { isBeginner } from '../rules/player.ts';
import type { MonsterTrucks } from '../world.ts';
import { openMenu } from './menu.ts';

/** The fields that identify a race on the map. */
const RACE = ['careerStage', 'careerRace', 'posId'] as const;

const TOOLS = [
  ['gotoGarageFromRaceSelect', 'garageBut', 149],
  ['gotoShopFromRaceSelect', 'shopBut', 551],
  ['gotoUpgradeFromRaceSelect', 'upgradeBut', 283],
  ['gotoCustomiseFromRaceSelect', 'customiseBut', 417],
  ['gotoStatsFromRaceSelect', 'statsBut', 660],
] as const satisfies [string, PictureName, number][];

function buttonsFor({ pictures, firstRun, pinPage, aPinDisplay }: MonsterTrucks): Buttons {
  const tools = TOOLS.map(([area, name, x]) => [area, pictures.button(name, [0, 0], [x, 425])] as const);
  return [
    ...(firstRun ? [] : tools),
    ...(pinPage > 0 ? [['mapLeftBut', pictures.button('leftBut', [0, 0], [21, 225])] as const] : []),
    ...(pinPage < lastPage(aPinDisplay)
      ? [['mapRightBut', pictures.button('rightBut', [0, 0], [679, 225])] as const]
      : []),
  ];
}

/** Opens the map. `slides`: whether it comes in from below. */
export function initRaceSelect(game: MonsterTrucks, slides = true): void {
  const { aPinDisplay, pinPage } = game;
  game.scene = null;
  game.firstRun = isBeginner(game.oUserCareerData);
  openMenu(game, {
    state: 'raceSelect',
    report: 'SCREEN_LEVELSELECT',
    background: 'mapBg',
    slide: slides ? undefined : false,
    buttons: buttonsFor(game),
    rects: pageOf(aPinDisplay, pinPage)
      .filter(([, { state }]) => state !== PinState.locked)
      .map(([arrayId, { state, posId }]) => {
        const [x, y] = aPinPos[posId]!;
        return ['pinSelect', { aRect: [x - 40, y - 45, x + 40, y + 45] }, { arrayId, state, posId }] as const;
      }),
  });
  game.background!.setMapPos();
  game.background!.renderState = 'map';
  if (game.newPinPage) payBonus(game);
}

/** Pays the bonus for a page whose races are all won. */
function payBonus(game: MonsterTrucks): void {
  game.newPinPage = false;
  game.panel.newMapMessage();
  game.oUserCareerData.cash += pageBonus(game.pinPage);
  game.saveDataHandler.saveAll();
  game.studio.audio.playSound('buy');
}

/**
 * Loads the record that another window has stored. The current race goes on. If the new map has no such race, it counts
 * as a repeated one.
 */
export function takeOver(game: MonsterTrucks): void {
  const { newPinPage, oPrevCareerData: race, studio } = game;
  game.readAll();
  // The bonus for the page hasn't been paid yet.
  game.newPinPage = newPinPage;
  if (studio.gameState === 'race') {
    const isDriven = (pin: Pin) => RACE.every((field) => pin[field] === race[field]);
    if (!selectPin(game, game.aPinDisplay.findIndex(isDriven)))
      Object.assign(game, { raceType: 'prevCareer', oPrevCareerData: race });
  } else if (!['start', 'credits'].includes(studio.gameState)) initRaceSelect(game);
}

export function turnPage(game: MonsterTrucks, by: -1 | 1): void {
  game.pinPage += by;
  initRaceSelect(game, false);
}

/** Chooses the race of a pin. Returns whether the pin exists. */
export function selectPin(game: MonsterTrucks, id: number): boolean {
  const chosen = game.aPinDisplay[id];
  if (!chosen) return false;
  for (const pin of game.aPinDisplay) pin.selected = pin === chosen;
  const { state, careerStage, careerRace, posId } = chosen;
  game.raceType = state === PinState.won ? 'prevCareer' : 'career';
  game.oPrevCareerData = { careerStage, careerRace, posId };
  game.curPinSelectedId = posId;
  return true;
}
