import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { FLOOR } from '../rules/field.ts';
import { HEIGHT, WIDTH } from '../views.ts';
import type { World } from '../world.ts';

/** Seconds in which the night falls behind the menu. */
const DUSK = 0.5;

/** Shows the stadium by day, and the night that fades in and out over it. */
export function scenery(world: World, screen: GameScreen): void {
  const layer = screen.layer('bg');
  const view = (name: string) => {
    const thing = layer.picture(name, WIDTH / 2, HEIGHT / 2, WIDTH, HEIGHT);
    thing.follows(() => fill(world, screen, thing));
    return thing;
  };
  view('bg');
  const nightsky = view('nightsky');
  nightsky.follows(() => {
    nightsky.opacity = world.night;
  });

  const { globals, random } = world;
  if (globals.firsttime === 0) {
    world.night = random() < 0.5 ? 0 : 100;
    globals.firsttime = 1;
  } else {
    // After a return to the menu, night falls.
    screen.time.to(world, { night: 100 }, DUSK);
  }
  let rising = true;
  screen.time.every(1, () => {
    if (world.night <= 0) rising = true;
    else if (world.night >= 100) rising = false;
    world.night += rising ? 1 : -1;
  });
}

/**
 * Fills the window with a picture of the stadium, enlarged if necessary. If possible, the picture's ground stays at the
 * height of the ball's floor.
 */
function fill({ stadium }: World, { seen }: GameScreen, thing: Thing): void {
  const { area, ending } = stadium.viewFor(seen);
  const scale = Math.max(1, seen.w / area.w, seen.h / area.h);
  const lowest = seen.y + seen.h - area.h * scale;
  const top = Math.min(seen.y, Math.max(lowest, FLOOR + (area.y - FLOOR) * scale));
  thing.picture = thing.name + ending;
  thing.width = area.w * scale;
  thing.height = area.h * scale;
  thing.place(WIDTH / 2, top + thing.height / 2);
}
