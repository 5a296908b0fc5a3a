import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { World } from '../world.ts';
import { HEIGHT, WIDTH } from './parts.ts';

/** Where the ball lies, in the picture as on the screen. */
const GROUND = 1167;

/** The stadium by day, and the night that comes and goes over it. */
export function scenery(world: World, screen: GameScreen): void {
  const layer = screen.layer('bg');
  fill(screen, layer.picture('bg', WIDTH / 2, HEIGHT / 2, WIDTH, HEIGHT));
  const nightsky = layer.picture('nightsky', 360, 237, 870, 475);
  fill(screen, nightsky);

  const { globals, random } = world;
  if (globals.firsttime === 0) {
    nightsky.opacity = random() < 0.5 ? 0 : 100;
    globals.firsttime = 1;
  }
  let rising = true;
  screen.time.every(1, () => {
    if (nightsky.opacity <= 0) rising = true;
    else if (nightsky.opacity >= 100) rising = false;
    nightsky.opacity += rising ? 1 : -1;
  });
}

/** Enlarges a part of the scenery with the window, evenly; the ground stays under the ball where it can. */
function fill(screen: GameScreen, thing: Thing): void {
  const { x, y, width, height } = thing;
  thing.does({
    follow() {
      const { seen } = screen;
      const scale = Math.max(seen.w / WIDTH, seen.h / HEIGHT);
      const lowest = seen.y + seen.h - HEIGHT * scale;
      const top = Math.min(seen.y, Math.max(lowest, GROUND - GROUND * scale));
      thing.place(seen.x + seen.w / 2 + (x - WIDTH / 2) * scale, top + y * scale);
      thing.width = width * scale;
      thing.height = height * scale;
    },
  });
}
