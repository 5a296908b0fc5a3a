import { WHOLE_WINDOW } from '../../platform/whole-window.ts';
import type { OwnPage } from '../../shell/manifest.ts';
import type { SdkPage } from '../../shell/sdk-pages.ts';
import { waitingRing } from '../../shell/waiting-ring.ts';

// Keeps the page below a phone's camera (no `viewport-fit=cover`), because clocks and scores are at the upper edge.
const VIEWPORT = 'width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1, user-scalable=no';

/**
 * The start page of these games: a canvas over the whole window. The page starts the game itself, and shows a spinner
 * until the first screen appears. `pictures` are files that the first screen needs: the page loads them at once, before
 * the game is ready to ask for them.
 */
export const eventSheetPage = (title: string, around: string, pictures: readonly string[] = []): OwnPage => ({
  kind: 'own',
  title,
  viewport: VIEWPORT,
  style: `body { background: ${around}; }
#content { ${WHOLE_WINDOW} }
${waitingRing('#content:empty')}`,
  body: '<div id="content"></div>',
  ready: [...pictures.map((name) => `new Image().src = ${JSON.stringify(name)};`), 'startGame();'].join('\n'),
});

/** The same page for a game that the distribution SDK starts. */
export const eventSheetSdkPage = (title: string, packageId: string, around: string): SdkPage => ({
  kind: 'sdk',
  title,
  packageId,
  start: { call: 'startGame' },
  surface: 'container',
  viewport: VIEWPORT,
  around,
  waiting: true,
});
