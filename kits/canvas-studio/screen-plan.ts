import type { ScreenName } from '../../shell/sdk-names.ts';
import type { ButtonDescriptor } from './buttons.ts';
import type { HitData, RectPlace } from './hit-area.ts';
import type { Panel, Slide } from './panel.ts';

/** Buttons, each with the name of its area. */
export type Buttons = readonly (readonly [area: string, button: ButtonDescriptor])[];

/** A screen as its init function describes it. */
export interface ScreenPlan {
  /** Id of the screen in `gameState`. */
  state: string;
  /** Name under which the host hears of it; "SCREEN_OTHER" has a title too. */
  report?: ScreenName;
  title?: string;
  /** Pictures that may still be loading: until they are there, the screen shows that, and no play time passes. */
  needs?: readonly string[];
  /**
   * In drawing order. Where buttons and rectangles overlap, buttons get the press. A function is asked once the host has
   * heard of the screen.
   */
  buttons?: Buttons | (() => Buttons);
  rects?: readonly (readonly [area: string, place: RectPlace, oData: HitData])[];
  /** Keys by name, each with its number: 32 is the space bar, 37 and 39 are the arrows to the sides. */
  keys?: readonly (readonly [id: string, keyCode: number])[];
  /** Buttons that wait for `revealButton`: nobody sees or presses them before. */
  later?: readonly ButtonDescriptor[];
  hasMuteButton?: boolean;
  /** How the panel comes in, if not as all others do; false: it is there at once. */
  slide?: Slide | false;
  /** What the panel draws; a game with a panel class of its own makes that instead. */
  art?: (panel: Panel) => void;
  panel?: (aButs: ButtonDescriptor[]) => Panel;
  /** Whether buttons that aren't `noMove` swell to and fro, as they do unless told otherwise. */
  moves?: boolean;
  /** Drawn before the panel, and after it. */
  under?: () => void;
  over?: () => void;
  /** One frame of a screen that also draws its panel itself. */
  frame?: () => void;
}

/** Buttons over a screen that stands still: a pause. */
export type OverlayPlan = Pick<ScreenPlan, 'report' | 'rects' | 'art'> & { buttons?: Buttons };
