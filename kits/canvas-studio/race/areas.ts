import type { HitCallback, HitData } from '../hit-area.ts';
import type { RaceWorld } from './race-world.ts';

/** What happens when an area is pressed, by its name. */
export type Actions<Game> = Record<string, (game: Game, oData: HitData) => void>;

/** The tabs of a screen: each has an area of its own. */
export const tabAreas = <Game, Tab extends string>(
  tabs: readonly Tab[],
  change: (game: Game, tab: Tab) => void,
): Actions<Game> => Object.fromEntries(tabs.map((tab) => [`${tab}Tab`, (game: Game) => change(game, tab)]));

const DRIVING: Actions<RaceWorld> = {
  // A move over the held pedal is no news.
  accPedal: ({ scene }, { isDown = false, isBeingDragged }) => {
    if (!isBeingDragged) scene?.accelerate(isDown);
  },
  // A key tells of its release too.
  gearChange: ({ scene }, { isDown = true }) => {
    if (isDown) scene?.race.changeGear();
  },
  nitroBoost: ({ scene }) => scene?.fireNitro(),
};

/** The one callback of all areas. `buttons` click; `others` have sounds of their own, or none while nothing happens. */
export const areaHandler =
  <Game extends RaceWorld>(game: Game, buttons: Actions<Game>, others: Actions<Game>): HitCallback =>
  (id, oData = {}) => {
    // Under a pause the sound stays as it is.
    if (id === 'mute' && game.studio.manualPause) return;
    if (id in buttons) game.click();
    (buttons[id] ?? DRIVING[id] ?? others[id])?.(game, oData);
  };
