import type { DragRacing } from '../world.ts';
import { initCustomise } from './customise.ts';
import { initGarage, initShop } from './garage.ts';
import { initRaceSelect, quickRaceFor } from './race-select.ts';
import { initRaceCompleteDisplay } from './result.ts';
import { initCreditsScreen, initStartScreen } from './start.ts';
import { initUpgrade } from './upgrade.ts';

const MENUS: Record<string, (game: DragRacing) => void> = {
  start: initStartScreen,
  credits: initCreditsScreen,
  careerPreview: initRaceSelect,
  quickRacePreview: initRaceSelect,
  garage: initGarage,
  shop: initShop,
  upgrade: initUpgrade,
  customise: initCustomise,
  raceComplete: initRaceCompleteDisplay,
};

/** Opens the current menu again, and takes off looks that the player has only tried. It doesn't change a race. */
export const reopen = (game: DragRacing): void => MENUS[game.studio.gameState]?.(game);

/** Continues with the record that another window has stored. */
export function takeOver(game: DragRacing): void {
  const { oUserCareerData: before, studio } = game;
  game.readRecord();
  game.keepLooks();
  const { careerStage, careerRace } = game.oUserCareerData;
  const isDriven = studio.gameState === 'race' && game.raceType === 'career';
  // In the other window, the career is already at another race. So this race pays a prize, but doesn't change the
  // career.
  if (isDriven && (careerStage !== before.careerStage || careerRace !== before.careerRace))
    game.raceType = quickRaceFor(game);
  // Opening a result again would report it to the host a second time.
  if (studio.gameState !== 'raceComplete') reopen(game);
}

/** Opens the current menu again when a phone is no longer held upright. */
export function reopenWhenTurned(game: DragRacing): void {
  const { studio } = game;
  let wasTurned = false;
  studio.running.causes.watch(() => {
    const { rotatePause } = studio;
    if (wasTurned && !rotatePause) reopen(game);
    wasTurned = rotatePause;
  });
}
