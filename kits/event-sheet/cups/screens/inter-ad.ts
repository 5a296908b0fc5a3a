import { screenOpened } from '../../../../platform/pointers.ts';
import { type Cup, showInterstitial } from '../cup.ts';
import { CupScreen, DARK } from '../parts/cup-screen.ts';

interface InterAdOptions {
  /** Where NEXT leads. */
  next(cup: Cup): string;
  /** What stands there; by default that one waits, until NEXT comes. */
  text?: string;
}

/** Waits while an advert shows; NEXT comes when it has closed, or there is none. */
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
      // Who has tapped, or rested a thumb, where it comes doesn't press it.
      screenOpened();
      screen.time.to(button.at, { y: 100 }, 0.6);
      // Near the thumb.
      button.upright = { x: 400, y: 520 };
      if (text === undefined) screen.time.to(words, { opacity: 0 }, 0.3);
    };
    screen.wait(0, () => {
      // Where no advert comes there is nothing to excuse.
      thanks.visible = showInterstitial(cup, closed);
    });
    screen.back = () => undefined;
    return screen;
  };
