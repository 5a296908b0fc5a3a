import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { surroundings } from '../../../kits/event-sheet/cups/parts/surroundings.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

const ROW = { width: 1320, height: 78, gap: 26, lowest: 86 };
/** Rows of spectators, from the boards to the end of the first tier. */
const ROWS = 6;
const KINDS = 3;
/** The wall in front of the first row: y, height and colour of its parts. */
const WALL = [
  [81, 4, 0xd9e1f4],
  [87, 10, 0x7f8fc0],
] as const;
const CALM = { period: 10, magnitude: 3 };
const WILD = { period: 0.6, magnitude: 7 };

/** Shows the stadium with its spectators. The returned function lets them cheer or calm down. */
export function stands(screen: CupScreen, layer: Layer): (cheers: boolean) => void {
  surroundings(screen, layer, 'stadium');
  const rows = Array.from({ length: ROWS }, (_, i) => {
    const up = ROWS - 1 - i;
    // The rows above show the same people in other places.
    const shift = up < KINDS ? 0 : 90;
    const y = ROW.lowest - ROW.gap * up - ROW.height / 2;
    const row = layer.picture(`audience${KINDS - (up % KINDS)}`, 400 + shift, y, ROW.width, ROW.height);
    row.mirrored = up >= KINDS;
    const sine = row.does(new Sine(row, 'y', { ...CALM, phase: (up * 0.37) % 1 }));
    return { row, sine };
  });
  for (const [y, height, tint] of WALL) layer.picture('', 400, y, ROW.width, height, { tint });
  return (cheers) => {
    rows.forEach(({ row, sine }, i) => {
      // The rows jump up one after the other.
      screen.wait((i % KINDS) * 0.08, () => {
        row.frame = cheers ? 1 : 0;
        Object.assign(sine, cheers ? WILD : CALM);
      });
    });
  };
}
