import { showInterstitial } from '../../../kits/event-sheet/cups/cup.ts';
import { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { HoopsCup } from '../world.ts';

/** Shows an advert, then opens the menu. */
export function prerollAd(cup: HoopsCup): CupScreen {
  const screen = new CupScreen(cup, 'prerollAd');
  const text = screen.write(screen.layer('waiting'), 'titletext', 400, 205, 'MEDITATING...', { scale: 0.6 });
  text.opacity = 0;
  screen.time.to(text, { opacity: 100 }, 0.5);
  screen.wait(0.5, () => showInterstitial(cup, () => screen.goTo('mainMenu')));
  return screen;
}
