import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { World } from '../world.ts';
import { pixelButton } from './buttons.ts';
import { piece } from './pieces.ts';

const KEYS: Readonly<Record<string, readonly [x: number, y: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};
const STEP = { x: 80, y: 52 };
const MIDDLE = { x: 175.5, y: 116 };

interface Choices {
  menu_id: -1 | -2;
  /** The numbers of the buttons' pictures, row by row. */
  rows: readonly (readonly number[])[];
  /** The buttons are pale because they lead nowhere at the moment. They still react. */
  arePale?: boolean;
  choose(frame: number): void;
}

/** Whether the screen fades out. Then no choice is possible. */
const isLeaving = ({ layers }: GameScreen): boolean => layers[layers.length - 1]!.covers;

/** The large buttons of a menu, for fingers and keys. An arrow shows the button that Enter would press. */
export function choices(screen: GameScreen, layer: Layer, world: World, { menu_id, rows, arePale, choose }: Choices) {
  const buttons = rows.flatMap((row, j) =>
    row.map((frame, i) => {
      const x = MIDDLE.x + (i - (row.length - 1) / 2) * STEP.x;
      const y = MIDDLE.y + (j - (rows.length - 1) / 2) * STEP.y;
      const picture = piece(layer, `choice${frame}`, x, y, { opacity: arePale ? 55 : 100 });
      const button = pixelButton(screen, world, picture, () => choose(frame));
      return { button, frame, at: [i, j] as const };
    }),
  );
  world.menu_button = buttons.map(({ button: { x, y }, frame }) => ({ frame, menu_id, x, y }));

  let chosen: [x: number, y: number] | undefined;
  const arrow = piece(layer, 'pointer_red', 0, 0, { frame: 8, visible: false });
  const point = () => {
    const { button } = buttons.find(({ at }) => at[0] === chosen![0] && at[1] === chosen![1])!;
    arrow.visible = true;
    arrow.place(button.x, button.y - 24);
  };
  for (const [key, [x, y]] of Object.entries(KEYS))
    screen.keys.onPress(key, () => {
      const [i, j] = chosen ?? [-x, -y];
      const row = (Math.max(0, j + y) + rows.length) % rows.length;
      const { length } = rows[row]!;
      chosen = [(Math.max(0, i + x) + length) % length, row];
      point();
    });
  for (const key of ['Enter', 'Space'])
    screen.keys.onPress(key, () => {
      if (!chosen) {
        chosen = [0, 0];
        return point();
      }
      if (isLeaving(screen)) return;
      world.sound.play('click');
      choose(rows[chosen[1]]![chosen[0]]!);
    });
}
