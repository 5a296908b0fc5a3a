import type { HitCallback, HitData } from '../hit-area.ts';
import type { RaceWorld } from './race-world.ts';

/** Functions that handle the presses of areas, by the area's name. */
export type Actions<Game> = Record<string, (game: Game, oData: HitData) => void>;

/** Actions for the tabs of a screen. Each tab has its own area. */
export const tabAreas = <Game, Tab extends string>(
  tabs: readonly Tab[],
  change: (game: Game, tab: Tab) => void,
): Actions<Game> => Object.fromEntries(tabs.map((tab) => [`${tab}Tab`, (game: Game) => change(game, tab)]));

const DRIVING: Actions<RaceWorld> = {
  // Ignore movements of the finger while it holds the pedal.
  accPedal: ({ scene }, { isDown = false, isBeingDragged }) => {
    if (!isBeingDragged) scene?.accelerate(isDown);
  },
  // A key also reports its release, which must not change gear again.
  gearChange: ({ scene }, { isDown = true }) => {
    if (isDown) scene?.race.changeGear();
  },
  nitroBoost: ({ scene }) => scene?.fireNitro(),
};

/**
 * Creates the callback for all areas. Areas in `buttons` play a click, areas in `others` play their own sound or none.
 */
export const areaHandler =
  <Game extends RaceWorld>(game: Game, buttons: Actions<Game>, others: Actions<Game>): HitCallback =>
  (id, oData = {}) => {
    // The mute button does nothing during a pause.
    if (id === 'mute' && game.studio.manualPause) return;
    if (id in buttons) game.click();
    (buttons[id] ?? DRIVING[id] ?? others[id])?.(game, oData);
  };
