/*
 * Puts the SDK's objects on the window and then runs the game's start list, so the game finds them
 * when it begins. Most calls pass through one shared record, which the panel and tests read from
 * `hostRecord`. Reported events and screens are checked against the contract first, and the end of
 * a level also brings an advert, with the same pause and resume as a direct `showAd`.
 */
import { EVENTS, SCREENS } from '../../shell/sdk-names.ts';
import { loadScript, runStartList, type StartList } from '../../shell/start-list.ts';
import { showAdvert } from './advert.ts';
import { CallRecord } from './calls.ts';
import { eventFault, screenFault } from './contract.ts';
import { readSettings } from './settings.ts';

// The development host's stand-in for the distribution SDK: the whole contract, with a record of all calls.

interface GamePage {
  qorvela_gameJS?: StartList;
  qorvela_onPauseRequested?(): void;
  qorvela_onResumeRequested?(): void;
}

const page = window as unknown as GamePage & Record<string, unknown>;
const settings = readSettings(location.href);
const record = new CallRecord();
/**
 * `currentScript` is set only while the script first runs, so it can't be read later from a
 * callback.
 */
const given = new URL((document.currentScript as HTMLScriptElement).src).searchParams.get('e');
record.add('loader', given);

function ask(hook: 'qorvela_onPauseRequested' | 'qorvela_onResumeRequested'): void {
  record.add(hook);
  page[hook]?.();
}

/**
 * With 'none' the game isn't paused and the callback runs at once. With 'hang' the game is paused
 * and neither callback nor resume follows. With 'fail' both still happen, and the promise then
 * rejects.
 */
async function showAd(callback?: () => void, force = false): Promise<void> {
  record.add('showAd', force);
  if (settings.ads === 'none') return callback?.();
  ask('qorvela_onPauseRequested');
  try {
    await showAdvert(settings);
  } finally {
    // The host app answers first and resumes the game a moment later: the answer reaches a game that is still paused.
    callback?.();
    setTimeout(() => ask('qorvela_onResumeRequested'), 50);
  }
}

function trackEvent(name: unknown, values?: unknown): Promise<void> {
  const fault = eventFault(name, values);
  // As an async function it turns a fault into a rejection, which `follow` notes as 'refused'.
  const answer = async () => {
    if (fault) throw new Error(fault);
    // The answer to these two events waits until the advert is over, and a failed advert refuses
    // it.
    if (name === 'EVENT_LEVELSUCCESS' || name === 'EVENT_LEVELFAIL') await showAd();
  };
  // The arguments run from left to right, so the event stands in the record before the `showAd`
  // that it causes.
  const answered = record.follow(record.add('trackEvent', name, ...(values === undefined ? [] : [values])), answer());
  // Handling the rejection here keeps a game that ignores the promise from causing an unhandled
  // one; a game that uses it still sees the failure.
  answered.catch((error) => console.warn(`trackEvent ${String(name)}:`, error.message));
  return answered;
}

let pageTitle = '';
function trackScreen(name: unknown, title?: unknown): Promise<void> {
  const fault = screenFault(name, title);
  // A refused screen leaves the former title, while a valid one without a title clears it.
  if (!fault) pageTitle = typeof title === 'string' ? title : '';
  const answered = record.follow(
    record.add('trackScreen', name, ...(title === undefined ? [] : [title])),
    fault ? Promise.reject(new Error(fault)) : Promise.resolve(),
  );
  answered.catch((error) => console.warn(`trackScreen ${String(name)}:`, error.message));
  return answered;
}

const placeOf = (key: string) => (settings.ownStore ? `host:${key}` : key);
/**
 * Keys that the game has read, written or removed since the page loaded. Each key can therefore be
 * reported as overwritten once at most.
 */
const known = new Set<string>();
/** Called before a stored text changes: records the call, and whether the game overwrites a text without reading it. */
function noteChange(call: string, key: string, ...values: string[]): void {
  record.add(call, key, ...values);
  // This looks at the text still in storage, so it must run before the change itself.
  if (!known.has(key) && localStorage.getItem(placeOf(key)) !== null) record.overwritten.push(key);
  known.add(key);
}
const store = {
  getItem(key: string) {
    known.add(key);
    return localStorage.getItem(placeOf(key));
  },
  setItem(key: string, text: string) {
    noteChange('setItem', key, text);
    localStorage.setItem(placeOf(key), text);
  },
  removeItem(key: string) {
    noteChange('removeItem', key);
    localStorage.removeItem(placeOf(key));
  },
};

page.qorvela_analytics = {
  ...Object.fromEntries([...EVENTS, ...SCREENS].map((name) => [name, name])),
  trackEvent,
  trackScreen,
  trackStats: (key: unknown, value?: unknown) => void record.add('trackStats', key, value),
  getPageTitle: () => pageTitle,
};
page.qorvela = {
  // The failure is swallowed, so the game learns only through its callback that the advert is
  // over, not how it ended.
  showAd: (callback?: () => void, force?: boolean) => void showAd(callback, force).catch(() => undefined),
  moreGamesLink: () => void record.add('moreGamesLink'),
  getMoreGamesButtonImage: () => settings.moreGames,
  hasFeature: (name: string) => name === 'standalone',
  getAppLink: () => '',
  getOrientation: () => settings.orientation || (window.innerHeight > window.innerWidth ? 'portrait' : 'landscape'),
  onOrientationChange: (listener: () => void) => window.addEventListener('resize', listener),
  log: (text: string) => void record.add('log', text),
  __: () => '',
  language: settings.language,
  loadScript: (path: string, done: () => void) => void loadScript(path).then(done),
  localStorage: store,
};
if (settings.moreGames) page.qorvela_mgb_url = settings.moreGames;
if (settings.sizeBridge)
  page.iOSjs = {
    getCurSize: () => ({ width: window.innerWidth, height: window.innerHeight }),
    setResFunction: (listener: () => void) => window.addEventListener('resize', listener),
  };
page.hostRecord = record;
page.hostPause = () => ask('qorvela_onPauseRequested');
page.hostResume = () => ask('qorvela_onResumeRequested');

runStartList(page.qorvela_gameJS).catch((error) => console.error('the game does not start', error));
