import { VEIL } from '../../../../platform/veil.ts';
import { Panel } from '../../controls/panel.ts';
import type { Layer } from '../../scene/layer.ts';
import type { CupScreen } from './cup-screen.ts';

/**
 * Fills the panel that explains the match with texts and a demonstration. The panel is 640 × 400 units, around the
 * middle of the screen. The returned function is called on each step while the panel is open.
 */
export type HowToPlay = (screen: CupScreen, layer: Layer, panel: Panel) => ((seconds: number) => void) | undefined;

/** Width, height and frame of each panel's picture. */
const SIZES = { small: [454, 278, 0], large: [640, 400, 1], tall: [340, 444, 2] } as const;

/** A panel over the screen. A tap outside it, or on its cross, closes it. */
export function windowOn(screen: CupScreen, name: string, size: keyof typeof SIZES = 'small'): Panel {
  const panel = new Panel(screen, name, { colour: VEIL.colour, dark: 100 * VEIL.alpha });
  screen.windows.push(panel);
  const [width, height, shape] = SIZES[size];
  const frame = panel.layer.picture('panel', 400, 225, width, height, { frame: shape });
  screen.enlarge(width + 50, panel.layer);
  const close = [panel.layer, 400 + width / 2 - 18, 225 - height / 2 + 22] as const;
  screen.button(3, [...close], { picture: 'close', size: 50 }, () => panel.close());
  panel.closesBeside(frame);
  return panel;
}

export function howToPlay(screen: CupScreen): Panel {
  const panel = windowOn(screen, 'how_to_play', 'large');
  const step = screen.cup.choices.howToPlay(screen, panel.layer, panel);
  // Use the panel's own time, because the screen's time is paused while the panel is open.
  if (step) panel.layer.time.every(1 / 60, () => panel.isOpen && step(1 / 60));
  return panel;
}
