// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { Reasons } from '../platform/reasons.ts';
import { hearHost } from './host-pause.ts';
import { pageOf } from './page.ts';
import { startScript } from './page-scripts.ts';
import { canvasPage, type SdkPage } from './sdk-pages.ts';

type Page = Record<string, unknown> & { qorvela_gameJS: [string, () => void] };
const page = window as unknown as Page;

/** Runs a page's start script and returns the entry of its start list. */
function start(sdk: SdkPage): () => void {
  document.head.innerHTML = '<script></script>';
  new Function(startScript(sdk))();
  return page.qorvela_gameJS[1];
}

test("a page's start script loads the SDK's loader first, with the page's whole address as a parameter", () => {
  (window as unknown as { happyDOM: { setURL(url: string): void } }).happyDOM.setURL(
    'https://host.example/game132/index.html?a=1&b=2#top',
  );
  start(canvasPage('Title', 'package-id'));
  expect(document.head.querySelector('script')!.getAttribute('src')).toBe(
    'html5games/gameapi/v1.js?e=https%3A%2F%2Fhost.example%2Fgame132%2Findex.html%3Fa%3D1%26b%3D2%23top',
  );
  expect([page.qorvela_gameID, page.qorvela_gameJS[0]]).toEqual(['package-id', 'js/all.js']);
});

test("the host's pause mutes the drag racing game until the host ends it, and the player's own mute stays", () => {
  const call = (name: string) => (page[`qorvela_${name}`] as () => void)();
  const audio = { muted: false };
  page.gameAudio = audio;
  start(canvasPage('Title', 'package-id', { start: { hooks: true } }))();
  call('onPauseRequested');
  call('resume'); // the page becomes visible again during the host's pause
  expect(audio.muted).toBe(true);
  call('onResumeRequested');
  expect(audio.muted).toBe(false);

  audio.muted = true;
  call('onPauseRequested');
  call('onResumeRequested');
  expect(audio.muted).toBe(true);
});

test("if the host ends its pause before the game starts, the game doesn't start paused", () => {
  const causes = new Reasons<'host'>();
  const begin = start(canvasPage('Title', 'package-id', { start: { hooks: true } }));
  const call = (name: string) => (page[`qorvela_${name}`] as () => void)();
  call('onPauseRequested');
  hearHost(causes);
  expect(causes.has('host')).toBe(true);
  call('onResumeRequested');
  begin();
  expect(causes.has('host')).toBe(false);
});

test("a page's security policy allows the host's scripts, and its title isn't trimmed", () => {
  const html = pageOf({ page: canvasPage('Quick ', 'package-id') });
  expect(html).toMatch(/Content-Security-Policy.*script-src \* data: blob: 'unsafe-inline' 'unsafe-eval';/s);
  expect(html).toContain('<title>Quick </title>');
});
