import { racesInStage } from '../../../kits/canvas-studio/race/career.ts';
import { pick, type Random } from '../../../platform/random.ts';
import type { RacePlace, RaceType } from './opponents.ts';
import type { CareerData } from './player.ts';

/**
 * States of a race on the map. The player can enter `fresh` and `open` ones. The last win has opened the `fresh` ones.
 */
export const PinState = { locked: 0, fresh: 1, open: 2, won: 4 } as const;
export type PinState = (typeof PinState)[keyof typeof PinState];

export interface Pin extends RacePlace {
  state: PinState;
  /** Whether the player chose this race last. */
  selected: boolean;
}

export const pinsPerMap = 10;
const LAST_PAGE = 9;
export const ALL_PINS = pinsPerMap * (LAST_PAGE + 1);
/** Positions at which pins can stand on the map. They are the same on every page. */
export const aPinPos: readonly (readonly [x: number, y: number])[] = [
  [347, 88],
  [593, 229],
  [433, 311],
  [533, 326],
  [491, 219],
  [342, 284],
  [254, 327],
  [538, 122],
  [400, 191],
  [287, 186],
  [639, 118],
  [646, 327],
  [442, 70],
  [249, 71],
  [152, 317],
  [50, 335],
  [195, 215],
  [155, 119],
  [100, 225],
  [56, 104],
];

/** The player's progress on the map. */
export interface Journey {
  aPinDisplay: Pin[];
  /** The visible page. */
  pinPage: number;
  /** Whether a page has just been completed. The map then shows a message and pays a bonus. */
  newPinPage: boolean;
  gameComplete: boolean;
}

export const lastPage = (pins: readonly Pin[]): number => Math.max(0, Math.ceil(pins.length / pinsPerMap) - 1);
export const isOpen = ({ state }: Pin): boolean => state === PinState.fresh || state === PinState.open;
export const isAllWon = (pins: readonly Pin[]): boolean =>
  pins.length === ALL_PINS && pins.every(({ state }) => state === PinState.won);

/** The pins of a page, with their indexes in the whole list. */
export const pageOf = (pins: readonly Pin[], page: number): [index: number, pin: Pin][] =>
  pins.slice(page * pinsPerMap, (page + 1) * pinsPerMap).map((pin, i) => [page * pinsPerMap + i, pin]);

/** The bonus for winning all races of a page. It is paid when the map opens. */
export const pageBonus = (page: number): number => Math.round(1000 * page);

/** Stage and race of the pin that is added next. */
export function getNextPinCareerData(pins: readonly Pin[]): Pick<Pin, 'careerStage' | 'careerRace'> {
  const { careerStage, careerRace } = pins[pins.length - 1]!;
  if (careerRace < racesInStage(careerStage)) return { careerStage, careerRace: careerRace + 1 };
  return { careerStage: careerStage + 1, careerRace: 1 };
}

/** A random position without a pin on the current page. */
export function getEmptyPinPos({ aPinDisplay, pinPage }: Journey, random: Random): number {
  const taken = new Set(aPinDisplay.slice(pinPage * pinsPerMap).map(({ posId }) => posId));
  return pick(
    random,
    aPinPos.flatMap((_, posId) => (taken.has(posId) ? [] : [posId])),
  );
}

function addPin(journey: Journey, state: PinState, random: Random): void {
  const posId = getEmptyPinPos(journey, random);
  journey.aPinDisplay.push({ posId, state, selected: false, ...getNextPinCareerData(journey.aPinDisplay) });
}

/** Opens the locked races after a win. Returns whether all races of the page have been won. */
function moveOn(pins: readonly Pin[]): boolean {
  let isDone = true;
  for (const pin of pins) {
    if (pin.state === PinState.fresh) pin.state = PinState.open;
    if (pin.state === PinState.locked) {
      pin.state = PinState.fresh;
      isDone = false;
    }
    if (pin.selected) {
      pin.state = PinState.won;
      pin.selected = false;
    }
    if (pin.state === PinState.open) isDone = false;
  }
  return isDone;
}

/** Changes the map after a won race. `career` already includes the win. */
export function updateMapPins(journey: Journey, type: RaceType, career: CareerData, random: Random): void {
  const { aPinDisplay: pins, pinPage } = journey;
  // Repeated races and older pages change nothing. The last win of the game counts only once.
  if (type !== 'career' || pinPage !== lastPage(pins) || journey.gameComplete) return;
  let isDone = moveOn(pins.slice(pinPage * pinsPerMap));
  if (career.careerStage === 1 && career.careerRace === 2) {
    pins[1]!.selected = true;
    isDone = false;
  }
  if (pins.length % pinsPerMap !== 0) {
    addPin(journey, PinState.locked, random);
    isDone = false;
  }
  const next = pins.find(({ state }) => state === PinState.open);
  if (next) next.selected = true;
  if (!isDone) return;
  journey.newPinPage = true;
  if (pinPage >= LAST_PAGE) {
    journey.gameComplete = true;
    return;
  }
  journey.pinPage += 1;
  for (const state of [1, 1, 1, 1, 0] as const) addPin(journey, state, random);
}
