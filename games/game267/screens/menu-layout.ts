import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { HEIGHT, WIDTH } from '../rules/pitch.ts';

/** Where a part of the menu is in this window. */
interface Place {
  x: number;
  y: number;
  /** Scale of this part, in addition to the zoom of the menu. */
  size?: number;
}

interface MenuLayout {
  /** Scale of the menu, compared with an upright window. */
  zoom: number;
  /** Columns of tiles. */
  columns: number;
  title: Place;
  heading: Place;
  credits: Place;
  tile(level: number): Place;
}

const TITLE = 250;
const TILE = { across: 102, down: 112 };
const GAP = 30;
const COLUMNS = { upright: 4, wide: 5 };
/** In windows wider than this, the levels are beside the title, and as large as the room allows. */
const WIDE = 900;
const LARGEST = 1.62;
/** A tall window has additional height at the top. This share of it is added above each row of tiles. */
const SPREAD = 0.17;
/** Size of the title in a window without additional height, and the additional height at which it has full size. */
const TIGHT = { size: 0.86, room: 40 };

const cell = (level: number, columns: number) => [level % columns, Math.floor(level / columns)] as const;

function upright({ y }: GameScreen['seen']): MenuLayout {
  const x = WIDTH / 2;
  const columns = COLUMNS.upright;
  return {
    zoom: 1,
    columns,
    title: { x, y: 71 + 0.4 * y, size: TIGHT.size + (1 - TIGHT.size) * Math.min(1, -y / TIGHT.room) },
    heading: { x, y: 154 - SPREAD * 0.5 * y },
    credits: { x, y: 771 - y },
    tile(level) {
      const [column, row] = cell(level, columns);
      return { x: 72 + column * TILE.across, y: 226 + row * TILE.down - SPREAD * (row + 1) * y };
    },
  };
}

function wide({ w }: GameScreen['seen']): MenuLayout {
  const columns = COLUMNS.wide;
  const across = TITLE + columns * TILE.across;
  const zoom = Math.min(LARGEST, (w - 3 * GAP) / across);
  const left = (WIDTH - across * zoom - GAP) / 2;
  const x = left + (TITLE * zoom) / 2;
  const middle = HEIGHT / 2;
  return {
    zoom,
    columns,
    title: { x, y: middle - 60 * zoom },
    heading: { x, y: middle + 62 * zoom },
    credits: { x, y: middle + 120 * zoom },
    tile(level) {
      const [column, row] = cell(level, columns);
      return {
        x: left + GAP + (TITLE + (column + 0.5) * TILE.across) * zoom,
        y: middle + (row - 1.5) * TILE.down * zoom,
      };
    },
  };
}

export const menuLayout = ({ seen }: GameScreen): MenuLayout => (seen.w > WIDE ? wide(seen) : upright(seen));

/** Keeps a picture in its place in the menu, or this many units beside it, in windows of every shape. */
export function keepInMenu<T extends Thing>(
  screen: GameScreen,
  thing: T,
  place: (layout: MenuLayout) => Place,
  { x: dx, y: dy }: Place = { x: 0, y: 0 },
): T {
  const { width, height } = thing;
  const follow = () => {
    const layout = menuLayout(screen);
    const { x, y, size = 1 } = place(layout);
    thing.place(x + dx * layout.zoom, y + dy * layout.zoom);
    thing.width = width * layout.zoom * size;
    thing.height = height * layout.zoom * size;
  };
  follow();
  thing.follows(follow);
  return thing;
}
