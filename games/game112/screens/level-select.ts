import { MENU_NEEDS, type PictureName } from '../assets.ts';
import { isLevelOpen } from '../rules/career.ts';
import { aCarYOffset, aStoredCarData } from '../rules/cars.ts';
import { totalLevels, trackOf } from '../rules/levels.ts';
import type { DriftRacing } from '../world.ts';
import { drawCar } from './draw-race.ts';
import { openMenu, type ScreenPanel } from './panel.ts';

const MIDDLE = [0.5, 0.5] as const;
/** Frame that shows the cars as they are parked on the panel. */
const FRONT_VIEW = 25;
const CUPS: Record<number, PictureName> = { 1: 'cupFirst', 2: 'cupSecond', 3: 'cupThird' };

/** Draws the cars that have raced on this level, each with its best place. */
function results({ game, width, height, posY }: ScreenPanel): void {
  for (const [car, place] of game.garage.aLevelResultData[game.curLevelAll]!.entries()) {
    if (!place) continue;
    const x = width / 2 - 128 + 52 * car + posY / 2;
    const y = height / 2 - 162;
    drawCar(game, `car${car}0`, FRONT_VIEW, x, y, -aCarYOffset[car]!);
    game.pictures.centred(`position${place - 1}` as PictureName, x, y - 32, 0.5);
  }
}

function cupOf(places: readonly number[]): PictureName {
  if (places.every((place) => place === 1)) return 'cupAllFirst';
  return CUPS[Math.min(...places.filter(Boolean))] ?? 'cupBlank';
}

function art(panel: ScreenPanel): void {
  const { curLevelAll, garage } = panel.game;
  panel.centred('levelSelectPanel', 3, -10);
  panel.centred(`levelPreview${trackOf(curLevelAll)}` as PictureName, 0, -42);
  if (panel.lockOn) panel.centred('lock', 160, -180);
  results(panel);
  panel.centred(cupOf(garage.aLevelResultData[curLevelAll]!), 0, -5);
  for (const [star, isLit] of panel.aLevelStars[curLevelAll]!.entries())
    panel.centred(isLit ? 'star1' : 'star0', -70 + 35 * star, 72 + panel.aLevelStarYOffset[star]!);
  panel.addCash();
}

function hides({ game: { garage, curLevelAll } }: ScreenPanel): PictureName[] {
  const hidden: PictureName[] = isLevelOpen(garage, curLevelAll) ? [] : ['playBut'];
  if (curLevelAll === 0) hidden.push('leftBut');
  if (curLevelAll === totalLevels - 1) hidden.push('rightBut');
  return hidden;
}

export function initLevelSelect(game: DriftRacing): void {
  const { pictures } = game;
  openMenu(game, {
    state: 'levelSelect',
    report: 'SCREEN_LEVELSELECT',
    needs: [...MENU_NEEDS, 'gameElements', 'shadow', ...aStoredCarData.map((_, car) => `car${car}0`)],
    buttons: [
      ['playFromLevelSelect', pictures.button('playBut', MIDDLE, [0, 190], { noMove: false })],
      ['backFromLevelSelect', pictures.button('backBut', [0, 1], [30, -30])],
      ['levelSelectLeft', pictures.button('leftBut', MIDDLE, [-210, 0])],
      ['levelSelectRight', pictures.button('rightBut', MIDDLE, [210, 0])],
      ['carSelectFromLevelSelect', pictures.button('carSelectBut', MIDDLE, [150, 190])],
    ],
    art,
    hides,
  });
}
