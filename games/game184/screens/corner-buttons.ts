import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { isHandheld } from '../../../platform/device.ts';
import { piece, Words } from './pieces.ts';
import { edges } from './stage.ts';
import { CORNERS } from './thumbs.ts';

const SIZE = 44;
const KEYS = ['Z', 'M', 'Q', 'P'];

/** Each person at this device has a button in a corner. It sinks while the person presses. */
export function cornerButtons(
  screen: GameScreen,
  layer: Layer,
  people: readonly number[],
  isDown: (player: number) => boolean,
): void {
  for (const player of people) {
    const { x, y } = CORNERS[player - 1]!;
    const button = piece(layer, `corner${player}`, 0, 0, { opacity: 90 });
    button.follows(() => {
      const { left, top, right, bottom } = edges(screen);
      button.place(x ? right - SIZE / 2 : left + SIZE / 2, y ? bottom - SIZE / 2 : top + SIZE / 2);
      button.frame = isDown(player) ? 1 : 0;
    });
  }
}

interface Hints {
  /** Call it in each step of play. The hints disappear when a player has run and released the button. */
  watch(isPressed: boolean): void;
  remove(): void;
}

/** Text that explains the buttons. */
export function hints(layer: Layer, people: readonly number[]): Hints {
  if (people.length === 0) return { watch: () => undefined, remove: () => undefined };
  const keys = people.length === 1 ? 'SPACE' : people.map((player) => KEYS[player - 1]).join(' - ');
  const lines = [
    new Words(layer, 175.5, 168, 'HOLD TO RUN - LET GO TO SHOOT'),
    new Words(layer, 175.5, 179, isHandheld() ? '' : `${keys} ON THE KEYBOARD`),
  ];
  const remove = () => {
    for (const line of lines) line.text = '';
  };
  let hasRun = false;
  return {
    watch(isPressed) {
      if (hasRun && !isPressed) remove();
      hasRun ||= isPressed;
    },
    remove,
  };
}
