import type { Cup } from '../cup.ts';
import { readLeague } from '../data-files.ts';
import { CupScreen } from '../parts/cup-screen.ts';

/** Waits for the teams of the chosen league. If this is the game's first screen, they are already being loaded. */
export function first(cup: Cup): CupScreen {
  const screen = new CupScreen(cup, 'first');
  const reading = cup.early ?? readLeague(cup);
  cup.early = undefined;
  const isThere = () => reading.arrived === reading.all;
  const isSudden = isThere();
  const layer = screen.layer('loading');
  screen.write(layer, 'bigtext', 400, 205, 'INITIALIZING TEAMS...');
  const dots = Array.from({ length: reading.all }, (_, i) =>
    layer.picture('dot', 400 + (i - (reading.all - 1) / 2) * 24, 256, 16, 16),
  );
  screen.rule(() => {
    dots.forEach((dot, i) => {
      dot.frame = i < reading.arrived ? 1 : 0;
    });
    if (!isThere() || !screen.once.now('loaded')) return;
    if (isSudden) cup.go('mainMenu');
    else screen.goTo('mainMenu');
  });
  return screen;
}
