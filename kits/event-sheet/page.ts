import type { OwnPage } from '../../shell/manifest.ts';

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
.loading::before { content: ''; position: absolute; left: 50%; top: 50%; width: 44px; height: 44px; margin: -27px;
  border: 5px solid #ffffff2e; border-top-color: #ffb422; border-radius: 50%; animation: turn 0.9s linear infinite; }
.loading canvas { visibility: hidden; }
@keyframes turn { to { transform: rotate(1turn); } }`,
  body: '<div id="game" class="loading"></div>',
  ready: 'startGame(document.getElementById("game"));',
});
