import type { GameScreen } from '../../scene/screen.ts';

/** What leads to a page outside shows as soon as that has an address, from the build or from the page. */
export function whenSet(screen: GameScreen, address: () => string, show: () => void): void {
  let shows = false;
  screen.rule(() => {
    if (shows || address() === '') return;
    shows = true;
    show();
  });
}
