import type { SdkPage, Start } from './sdk-pages.ts';

// The pages' inline scripts, as text. They run before anything else is loaded.

const text = (value: unknown) => JSON.stringify(value);

/** Keeps dragging from scrolling or zooming the page. Only a listener that isn't passive can prevent that. */
export const TOUCH_GUARD = `window.addEventListener("touchmove", function (event) {
  if (event.cancelable) event.preventDefault();
}, { passive: false });`;

/** For pages with `hooks`: the function with which their game asks for full screen. It does nothing. */
export const NO_FULLSCREEN = 'function launchFullscreen(element) { return false; }';

/** Notes the host's pause requests until the game has its own functions for them. */
const NOTE_PAUSES = `window.qorvela_onPauseRequested = function () { window.hostPaused = true; };
window.qorvela_onResumeRequested = function () { window.hostPaused = false; };`;

const PAGE_HOOKS = `
    var pauseGame = window.qorvela_onPauseRequested, resumeGame = window.qorvela_onResumeRequested;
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
    window.qorvela_onPauseRequested = function () { window.qorvela_paused = true; window.qorvela_pause(); pauseGame(); };
    window.qorvela_onResumeRequested = function () { window.qorvela_paused = false; window.qorvela_resume(); resumeGame(); };
    if (window.hostPaused) window.qorvela_onPauseRequested();
    ["visibilitychange", "mozvisibilitychange", "webkitvisibilitychange", "msvisibilitychange"].forEach(function (name) {
      document.addEventListener(name, function () { hidden() ? window.qorvela_pause() : window.qorvela_resume(); });
    });`;

/**
 * A function that starts the game only once, however often the host calls it. It throws if the bundle isn't loaded yet,
 * and may then be called again.
 */
const once = (code: string) => `(function () {
  var started = false;
  return function () {
    if (started) return;
    ${code}
    started = true;
  };
})()`;

/** The entry after the bundle in the start list; null if the page itself starts the game. */
function startEntry(start: Start): string | null {
  if ('after' in start) return null;
  if ('call' in start) return once(`${start.call}();`);
  if ('script' in start) return text(start.script);
  if ('hooks' in start) return once(PAGE_HOOKS);
  const [width, height, background] = start.embed;
  return once(`embedGame(document.getElementById("content"), ${width}, ${height}, ${text(background)});`);
}

/** Loads the bundle, again after each network error, then calls `start`. */
const LOAD_BUNDLE = `(function ask() {
      var script = document.createElement("script");
      script.src = "js/all.js";
      script.onload = start;
      script.onerror = function () { setTimeout(ask, 1000); };
      document.head.appendChild(script);
    })();`;

/** Loads the bundle after a delay, with the SDK's script loader if that works, and starts the game once. */
const startAfter = (milliseconds: number, call: string) => `setTimeout(function () {
  var start = ${once(`${call}();`)};
  function load() {
    if (window.${call}) return start();
    ${LOAD_BUNDLE}
  }
  if (!window.qorvela || !window.qorvela.loadScript) return load();
  try {
    var answer = window.qorvela.loadScript("js/all.js", start);
    if (answer && answer.then) answer.then(start, load);
    setTimeout(load, 5000);
  } catch (error) { load(); }
}, ${milliseconds});`;

/**
 * Loads the SDK's loader, with the page's whole address as a parameter. If the loader can't be loaded, throws, loses
 * the bundle or doesn't load it in time, our inert SDK starts the game. If the real SDK does so later, nothing happens
 * twice: scripts and start function run only once.
 */
const CALL_LOADER = `(function () {
  function load(address) {
    var script = document.createElement("script");
    script.src = address;
    var first = document.getElementsByTagName("script")[0];
    first.parentNode.insertBefore(script, first);
    return script;
  }
  function goOnAlone() {
    var begun = window.gameScripts || document.querySelector('script[src*="js/all.js"]');
    if (!begun) load("js/inert-sdk.js").onerror = function () { setTimeout(goOnAlone, 1000); };
  }
  var loader = load("html5games/gameapi/v1.js?e=" + encodeURIComponent(location.href));
  loader.onerror = goOnAlone;
  window.addEventListener("error", function (event) {
    // A phone that changes its network loses what is on its way.
    var lostBundle = /js\\/all\\.js/.test(event.target.src);
    if (lostBundle) event.target.remove();
    if (lostBundle || event.filename === loader.src) goOnAlone();
  }, true);
  setTimeout(goOnAlone, 15000);
})();`;

/** Starts a game whose page has loaded the bundle itself. If that failed, loads the bundle again. */
export const startLoaded = (code: string) => `document.addEventListener("DOMContentLoaded", function start() {
  if (!window.gameScripts) {
    ${LOAD_BUNDLE}
    return;
  }
${code}
});`;

/** Sets the game's ID and start list, then loads the SDK's loader. */
export function startScript({ packageId, start }: SdkPage): string {
  const entry = startEntry(start);
  return [
    `window.qorvela_gameID = ${text(packageId)};`,
    ...(entry ? [`window.qorvela_gameJS = ["js/all.js", ${entry}];`] : []),
    NOTE_PAUSES,
    ...('after' in start ? [startAfter(start.after, start.call)] : []),
    CALL_LOADER,
  ].join('\n');
}
