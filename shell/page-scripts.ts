import type { SdkPage, Start } from './sdk-pages.ts';

// The small scripts that stand in the pages themselves, as text: nothing is loaded yet when they run.

const text = (value: unknown) => JSON.stringify(value);

/** Dragging must not scroll or zoom the page; only a listener that isn't passive may say so. */
export const TOUCH_GUARD = `window.addEventListener("touchmove", function (event) {
  if (event.cancelable) event.preventDefault();
}, { passive: false });`;

/** Phones never go to full screen in this game. */
export const NO_FULLSCREEN = 'function launchFullscreen(element) { return false; }';

const PAGE_HOOKS = `function () {
    function hidden() {
      return !!(document.hidden || document.mozHidden || document.webkitHidden || document.msHidden);
    }
    window.qorvela_pause = function () {
      var audio = window.gameAudio;
      if (audio && !audio.muted) { audio.muted = true; window.qorvela_muted = true; }
    };
    window.qorvela_resume = function () {
      if (window.qorvela_paused || !window.qorvela_muted) return;
      if (window.gameAudio) window.gameAudio.muted = false;
      window.qorvela_muted = false;
    };
    window.qorvela_onPauseRequested = function () { window.qorvela_paused = true; window.qorvela_pause(); };
    window.qorvela_onResumeRequested = function () { window.qorvela_paused = false; window.qorvela_resume(); };
    ["visibilitychange", "mozvisibilitychange", "webkitvisibilitychange", "msvisibilitychange"].forEach(function (name) {
      document.addEventListener(name, function () { hidden() ? window.qorvela_pause() : window.qorvela_resume(); });
    });
  }`;

/** The entry of the start list after the bundle; none for a game that its page starts itself. */
function startEntry(start: Start): string | null {
  if ('after' in start) return null;
  if ('call' in start) return `function () { ${start.call}(); }`;
  if ('script' in start) return text(start.script);
  if ('hooks' in start) return PAGE_HOOKS;
  const [width, height, background] = start.embed;
  return `function () { embedGame(document.getElementById("content"), ${width}, ${height}, ${text(background)}); }`;
}

/** Loads the bundle after a while whatever the SDK does, with its script loader where there is one, and starts once. */
const startAfter = (milliseconds: number, call: string) => `setTimeout(function () {
  var started = false;
  function start() { if (!started) { started = true; ${call}(); } }
  try {
    if (window.qorvela && window.qorvela.loadScript) { window.qorvela.loadScript("js/all.js", start); return; }
  } catch (error) { console.warn(error); }
  var script = document.createElement("script");
  script.src = "js/all.js";
  script.onload = start;
  document.head.appendChild(script);
}, ${milliseconds});`;

/** Names the game and what starts it, then calls the SDK's loader with the page's whole address. */
export function startScript({ packageId, start }: SdkPage): string {
  const entry = startEntry(start);
  return [
    `window.qorvela_gameID = ${text(packageId)};`,
    ...(entry ? [`window.qorvela_gameJS = ["js/all.js", ${entry}];`] : []),
    ...('after' in start ? [startAfter(start.after, start.call)] : []),
    `(function () {
  function load(address, failed) {
    var script = document.createElement("script");
    script.src = address;
    script.onerror = failed;
    var first = document.getElementsByTagName("script")[0];
    first.parentNode.insertBefore(script, first);
  }
  load("html5games/gameapi/v1.js?e=" + encodeURIComponent(location.href), function () { load("js/inert-sdk.js"); });
})();`,
  ].join('\n');
}
