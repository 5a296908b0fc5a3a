import type { GameScreen } from '../../scene/screen.ts';

/** Calls `show` once, as soon as the address of an outside page is known. The build or a script of the page sets it. */
export function whenSet(screen: GameScreen, address: () => string, show: () => void): void {
  let shows = false;
  screen.rule(() => {
    if (shows || address() === '') return;
    shows = true;
    show();
  });
}
