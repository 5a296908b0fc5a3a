import { WHOLE_WINDOW } from '../../platform/whole-window.ts';
import type { HostSettings } from './settings.ts';

const wait = (seconds: number) => new Promise((done) => setTimeout(done, seconds * 1000));

/** Seconds between two adverts: games ask for one after a match, and again when the player leaves the result. */
const CALM = 30;
let calmUntil = 0;

/** Covers the game for a moment, as an advert does. Rejects when it fails. */
export async function showAdvert({ ads, adSeconds }: HostSettings): Promise<void> {
  if (ads === 'hang') return new Promise(() => undefined);
  if (Date.now() < calmUntil) return;
  const cover = document.createElement('div');
  cover.id = 'host-advert';
  cover.textContent = 'Advert';
  cover.style.cssText =
    `${WHOLE_WINDOW}z-index:99999;display:grid;place-items:center;background:#101c58;color:#ffd426;` +
    'font:700 32px system-ui,sans-serif';
  document.body.appendChild(cover);
  await wait(ads === 'fail' ? 0.3 : adSeconds);
  cover.remove();
  calmUntil = Date.now() + CALM * 1000;
  if (ads === 'fail') throw new Error('the advert failed');
}
