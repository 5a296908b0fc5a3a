import { screenOpened } from '../../../../platform/pointers.ts';
import { type Cup, showInterstitial } from '../cup.ts';
import { CupScreen, DARK } from '../parts/cup-screen.ts';

interface InterAdOptions {
  /** The screen that the NEXT button opens. */
  next(cup: Cup): string;
  /** The text on the screen. The default text asks the player to wait, and disappears when the NEXT button appears. */
  text?: string;
}

/** Waits while an advert is visible. The NEXT button appears when the advert has closed, or if there is none. */
export const interAd =
  ({ next, text }: InterAdOptions) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'interAd');
    screen.layer('black', { fill: DARK, opacity: 70 });
    const layer = screen.layer('text, close button');
    screen.enlarge(640, layer);
    const words = screen.write(layer, 'titletext', 400, 209, text ?? 'PLEASE WAIT...', { scale: 0.8 });
    const excuse = 'THIS IS AD-SUPPORTED GAME. THANKS FOR UNDERSTANDING!';
    const thanks = screen.write(layer, 'bigtext', 400, 415, excuse, { scale: 0.62 });
    thanks.visible = false;
    const button = screen.button(
      1,
      [layer, 637, -136],
      { look: 'next', caption: 'NEXT >>', edges: ['right', 'top'], isMain: true },
      () => screen.goTo(next(cup)),
    );
    const closed = () => {
      // A finger that rests or has just tapped where the button appears must not press it.
      screenOpened();
      screen.time.to(button.at, { y: 100 }, 0.6);
      // In an upright window the button is near the thumb.
      button.upright = { x: 400, y: 520 };
      if (text === undefined) screen.time.to(words, { opacity: 0 }, 0.3);
    };
    screen.wait(0, () => {
      // Apologise for the advert only if there is one.
      thanks.visible = showInterstitial(cup, closed);
    });
    screen.back = () => undefined;
    return screen;
  };
