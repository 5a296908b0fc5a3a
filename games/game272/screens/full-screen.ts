import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { isFullScreen, mayFullScreen, setFullScreen } from '../../../platform/full-screen.ts';

/** The button for full screen, if the browser supports it. Tests have no browser. */
export function fullScreenButton(screen: CupScreen): void {
  if (typeof document === 'undefined' || !mayFullScreen()) return;
  const layer = screen.layer('fullscreen_button', { parallax: 0 });
  screen.enlarge(520, layer);
  const place = { picture: 'fullscreen', edges: ['right', 'top'], from: { x: 860 } } as const;
  const button = screen.button(203, [layer, 755, 42], place, () => setFullScreen(!isFullScreen()));
  button.follows(() => {
    button.frame = isFullScreen() ? 1 : 0;
  });
}
