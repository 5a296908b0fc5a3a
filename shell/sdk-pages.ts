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
  /** No start list: the page itself loads the bundle after so many milliseconds, then calls the function. */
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
  /** Dragging must not scroll or zoom the page. */
  guardTouch?: boolean;
  /** The start script stands at the top of the body, not in the head. */
  startInBody?: boolean;
  /** Declares the board games' own font. */
  gameSans?: boolean;
}

// The colour spares the player a white flash before the picture is there.
const SHARED_BACKGROUND = 'url("../bg.png") 0 0 / 100% 100vh no-repeat #0b1030';
const CANVAS = 'initial-scale=1.0,maximum-scale=1.01, minimal-ui';
const BOARD = 'width=device-width,initial-scale=1,maximum-scale=1,minimum-scale=1,minimal-ui';

const canvasPage = (title: string, packageId: string, more: Partial<SdkPage> = {}): SdkPage => ({
  kind: 'sdk',
  title,
  packageId,
  start: { call: 'extGameLoad' },
  surface: 'canvas',
  viewport: CANVAS,
  around: SHARED_BACKGROUND,
  ...more,
});

const boardPage = (title: string, packageId: string, surface: SdkPage['surface']): SdkPage => ({
  kind: 'sdk',
  title,
  packageId,
  start: { embed: [0, 0, '000000'] },
  surface,
  viewport: BOARD,
  guardTouch: true,
  gameSans: true,
});

/** The games that start through the distribution SDK, by folder. */
export const SDK_PAGES = {
  game110: {
    kind: 'sdk',
    title: 'Tarrowmere',
    packageId: 'tarrowmere',
    start: { embed: [0, 0, 'E4631D'] },
    surface: 'container',
    viewport: 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no',
    around: SHARED_BACKGROUND,
    guardTouch: true,
  },
  game112: canvasPage('Velkaris', 'velkaris'),
  game117: canvasPage('Quenvar ', 'quenvar', { startInBody: true }),
  game124: canvasPage('Haldorix', 'haldorix', { start: { hooks: true } }),
  game132: canvasPage('Pellinor', 'pellinor-game'),
  game223: canvasPage('Brakkenfel', 'brakkenfel-game', { around: 'url("images/bg.jpg") repeat' }),
  game226: {
    kind: 'sdk',
    title: 'Ystrelle',
    packageId: 'ystrelle-game',
    start: { script: 'assets/src/16boot.js' },
    surface: 'mygame',
    viewport:
      'width=device-width, initial-scale=1.0, maximum-scale=1.0, minimum-scale=1.0, user-scalable=no, minimal-ui',
  },
  game229: canvasPage('Fennwick', 'fennwick-game', {
    viewport:
      'width=device-width, user-scalable=no, initial-scale=1.0, minimum-scale=1.0, maximum-scale=1.0, minimal-ui',
    around: undefined,
  }),
  game230: boardPage('Moravel', 'moravel', 'container'),
  game232: boardPage('Sorrelby', 'sorrelby', 'wrapped container'),
  game235: boardPage('Tobrenn', 'tobrenn', 'wrapped container'),
  game249: {
    kind: 'sdk',
    title: 'Brightmoor',
    packageId: 'pommerlyn',
    start: { embed: [800, 500, '475829'] },
    surface: 'container',
    viewport: 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no',
    around: '#475829',
    guardTouch: true,
  },
  game250: {
    kind: 'sdk',
    title: 'Zelvanto',
    packageId: 'zelvanto',
    start: { after: 2000, call: 'Spiel_Init' },
    surface: 'none',
    viewport:
      'width=device-width, height=device-height, initial-scale=1, maximum-scale=1.01, minimum-scale=1, minimal-ui',
  },
} satisfies Record<string, SdkPage>;
