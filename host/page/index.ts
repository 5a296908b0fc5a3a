import { highscores } from './highscores.ts';
import { openPanel } from './panel.ts';

// Added to each page that the development host serves: it reloads the page after a change, and opens the host's panel
// if the address asks for it.

/** The state of the collection when the page was served. */
const shown = new URL((document.currentScript as HTMLScriptElement).src).searchParams.get('state');
let changes: EventSource | undefined;

/** A browser allows few open connections to one host, so only the visible page has one. */
function listen(): void {
  changes?.close();
  if (document.hidden) return;
  changes = new EventSource('/changes');
  changes.onmessage = ({ data }) => {
    if (data !== shown) location.reload();
  };
}
document.addEventListener('visibilitychange', listen);
listen();

if (!('simpleHighscoreAPI' in window)) Object.assign(window, { simpleHighscoreAPI: highscores });

if (new URL(location.href).searchParams.has('panel')) window.addEventListener('load', openPanel);
