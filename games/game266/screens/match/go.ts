import { say } from '../../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { counted } from '../../../../kits/event-sheet/cups/rules/history.ts';

/** Waits until the player presses GO. A new player can read here how to play. */
export function waitForGo(screen: CupScreen, begun: () => void): void {
  const mask = screen.layer('actionMask', { fill: 0x0d1040, opacity: 56, parallax: 0 });
  const layer = screen.layer('start', { parallax: 0 });
  if (counted(screen.cup.state.history, 0) === 0) {
    const text = say(screen.cup, 'TAP ON THE SCREEN TO MOVE GLOVES, OR PRESS AND DRAG THEM AROUND.');
    screen.write(layer, 'bigtext', 400, 262, text.replace(', ', ',\n'), { scale: 0.95, most: 700 });
  }
  screen.button(0, [layer, 400, 187], { look: 'start', caption: 'GO', isMain: true }, () => {
    layer.visible = false;
    screen.time.to(mask, { opacity: 0 }, 0.25);
    begun();
  });
}
