import type { OwnPage } from '../../shell/manifest.ts';
import { waitingRing } from '../../shell/waiting-ring.ts';

/**
 * The start page of these games: a canvas over the whole window, started by the page itself. A ring turns until the
 * first screen is there.
 */
export const eventSheetPage = (title: string, around: string): OwnPage => ({
  kind: 'own',
  title,
  viewport:
    'width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1, user-scalable=no, viewport-fit=cover',
  style: `body { background: ${around}; }
#game { position: fixed; inset: 0; }
${waitingRing('.loading')}
.loading canvas { visibility: hidden; }`,
  body: '<div id="game" class="loading"></div>',
  ready: 'startGame(document.getElementById("game"));',
});
