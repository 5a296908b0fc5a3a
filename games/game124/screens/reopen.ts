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

/** Builds the current menu afresh: what was only tried on is off again. A race goes on as it stood. */
export const reopen = (game: DragRacing): void => MENUS[game.studio.gameState]?.(game);

/** Goes on from what another window has stored. */
export function takeOver(game: DragRacing): void {
  const { oUserCareerData: before, studio } = game;
  game.readRecord();
  game.keepLooks();
  const { careerStage, careerRace } = game.oUserCareerData;
  const isDriven = studio.gameState === 'race' && game.raceType === 'career';
  // The career is at another race there: this one is only paid.
  if (isDriven && (careerStage !== before.careerStage || careerRace !== before.careerRace))
    game.raceType = quickRaceFor(game);
  // A result would be told to the host once more.
  if (studio.gameState !== 'raceComplete') reopen(game);
}

/** A phone that was held upright shows its menu anew. */
export function reopenWhenTurned(game: DragRacing): void {
  const { studio } = game;
  let wasTurned = false;
  studio.running.causes.watch(() => {
    const { rotatePause } = studio;
    if (wasTurned && !rotatePause) reopen(game);
    wasTurned = rotatePause;
  });
}
