import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { currentVehicle } from '../../../kits/canvas-studio/race/garage.ts';
import { totalSteps } from '../../../kits/canvas-studio/race/upgrades.ts';
import type { Buttons } from '../../../kits/canvas-studio/screen-plan.ts';
import { getRaceData, type QuickRace, type RaceType } from '../rules/opponents.ts';
import type { DragRacing } from '../world.ts';
import { openMenu } from './menu.ts';

type Place = readonly [x: number, y: number];
const LEVELS = [
  ['easyQuickRace', 'easy', 'quickRaceEasy', [455, 175]],
  ['mediumQuickRace', 'medium', 'quickRaceMedium', [540, 175]],
  ['hardQuickRace', 'hard', 'quickRaceHard', [626, 175]],
] as const;

const stateOf = (type: RaceType) => (type === 'career' ? 'careerPreview' : 'quickRacePreview');

function buttonsFor({ pictures, raceType }: DragRacing): Buttons {
  const isCareer = raceType === 'career';
  const career: Place = [127, 160];
  const quick: Place = [292, 160];
  return [
    isCareer
      ? ['doNothing', pictures.button('careerOnBut', [0, 0], career)]
      : ['switchCareerFromQuickRace', pictures.button('careerOffBut', [0, 0], career)],
    isCareer
      ? ['switchQuickRaceFromCareer', pictures.button('quickRaceOffBut', [0, 0], quick)]
      : ['doNothing', pictures.button('quickRaceOnBut', [0, 0], quick)],
    ['gotoRaceStart', pictures.button('raceBut', [0, 0], [614, 377], { noMove: false })],
    ['gotoGarageFromRaceSelect', pictures.button('garageBut', [0, 0], [102, 414])],
    ...(isCareer
      ? []
      : LEVELS.map(([area, name, type, place]): [string, ButtonDescriptor] => [
          area,
          pictures.button(`${name}${type === raceType ? 'On' : 'Off'}But`, [0, 0], place),
        ])),
  ];
}

function open(game: DragRacing, more: Partial<Parameters<typeof openMenu>[1]>): void {
  openMenu(game, {
    state: stateOf(game.raceType),
    background: 'raceSelectBg',
    buttons: buttonsFor(game),
    raceData: getRaceData(game, game.raceType),
    ...more,
  });
}

export const initRaceSelect = (game: DragRacing): void => open(game, { report: 'SCREEN_LEVELINTRO' });

/** Shows another kind of race on the same screen. */
export function changeRaceType(game: DragRacing, type: RaceType): void {
  const { incY } = game.panel;
  game.raceType = type;
  open(game, { slide: false });
  // The large button continues to pulse without a jump.
  game.panel.incY = incY;
}

/** The quick race that suits the upgrades of the current car. */
export function quickRaceFor(game: DragRacing): QuickRace {
  const steps = totalSteps(currentVehicle(game));
  if (steps < 3) return 'quickRaceEasy';
  return steps < 19 ? 'quickRaceMedium' : 'quickRaceHard';
}
