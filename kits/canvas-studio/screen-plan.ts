import type { ScreenName } from '../../shell/sdk-names.ts';
import type { ButtonDescriptor } from './buttons.ts';
import type { HitData, RectPlace } from './hit-area.ts';
import type { Panel, Slide } from './panel.ts';

/** Buttons, each with the name of its area. */
export type Buttons = readonly (readonly [area: string, button: ButtonDescriptor])[];

/** Describes a screen that `openScreen` opens. */
export interface ScreenPlan {
  /** Value of `gameState` while the screen is open. */
  state: string;
  /** Name under which the screen is reported to the host. "SCREEN_OTHER" also needs a title. */
  report?: ScreenName;
  title?: string;
  /**
   * Pictures without which the screen can't be drawn. Until they are loaded, the previous screen stays visible, and no
   * time passes in a race or match.
   */
  needs?: readonly string[];
  /**
   * Buttons in drawing order. If a button and a rectangle overlap, the button gets the press. A function is called
   * after the screen was reported to the host.
   */
  buttons?: Buttons | (() => Buttons);
  rects?: readonly (readonly [area: string, place: RectPlace, oData: HitData])[];
  /** Keys, each with its name and key code: 32 is the space bar, 37 and 39 are the left and right arrow. */
  keys?: readonly (readonly [id: string, keyCode: number])[];
  /** Buttons that stay invisible until `revealButton` is called. They can't be pressed before. */
  later?: readonly ButtonDescriptor[];
  hasMuteButton?: boolean;
  /** How the panel slides in, if this screen differs from the others. With false, the panel doesn't slide. */
  slide?: Slide | false;
  /** Draws the panel's pictures. A game with its own panel class creates the panel with `panel` instead. */
  art?: (panel: Panel) => void;
  panel?: (aButs: ButtonDescriptor[]) => Panel;
  /** Whether buttons without `noMove` swell and shrink all the time. The default is true. */
  moves?: boolean;
  /** Called before and after the panel is drawn. */
  under?: () => void;
  over?: () => void;
  /** Draws a whole frame of the screen, including its panel. */
  frame?: () => void;
}

/** A pause: buttons over a still picture of the screen. */
export type OverlayPlan = Pick<ScreenPlan, 'report' | 'rects' | 'art'> & { buttons?: Buttons };
