/** How a page starts its game once the distribution SDK has loaded the bundle. */
export type Start =
  /** Calls a function of the bundle. */
  | { call: string }
  /** Embeds the display list into the page's container; size 0 means the container's own. */
  | { embed: [width: number, height: number, background: string] }
  /** The bundle starts itself; the page adds pause, resume and visibility functions of its own. */
  | { hooks: true }
  /** A further script, loaded after the bundle. */
  | { script: string }
  /** No start list: the page itself loads the bundle after this many milliseconds, then calls the function. */
  | { after: number; call: string };

export interface SdkPage {
  kind: 'sdk';
  title: string;
  packageId: string;
  start: Start;
  /** What the game draws into. */
  surface: 'canvas' | 'container' | 'wrapped container' | 'mygame' | 'none';
  viewport: string;
  /** Background around the game, as a CSS value. */
  around?: string;
  /** Shows a spinner until the game has put its canvas into the container. */
  waiting?: boolean;
  /** Dragging must not scroll or zoom the page. */
  guardTouch?: boolean;
  /** The page has no content security policy: the host alone decides what it may load. */
  leavesPolicy?: boolean;
  /** The start script stands at the end of the body, not in the head. */
  startInBody?: boolean;
  /** Declares the board games' own font. */
  gameSans?: boolean;
}

// The colour avoids a white flash before the picture is loaded.
export const SHARED_BACKGROUND = 'url("../bg.png") 0 0 / 100% 100vh no-repeat #0b1030';
const CANVAS = 'initial-scale=1.0,maximum-scale=1.01, minimal-ui';
const BOARD = 'width=device-width,initial-scale=1,maximum-scale=1,minimum-scale=1,minimal-ui';

/** A page of the canvas studio's games. */
export const canvasPage = (title: string, packageId: string, more: Partial<SdkPage> = {}): SdkPage => ({
  kind: 'sdk',
  title,
  packageId,
  start: { call: 'extGameLoad' },
  surface: 'canvas',
  viewport: CANVAS,
  around: SHARED_BACKGROUND,
  ...more,
});

/** A page of the board games. */
export const boardPage = (title: string, packageId: string, surface: SdkPage['surface']): SdkPage => ({
  kind: 'sdk',
  title,
  packageId,
  start: { embed: [0, 0, '000000'] },
  surface,
  viewport: BOARD,
  guardTouch: true,
  gameSans: true,
  around: '#1a1d42',
  waiting: true,
});
