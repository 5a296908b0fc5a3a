import type { OpenGame } from '../bed/open-game.ts';
import { start, type Trial, type Tried } from './trial.ts';

type Texts = Record<string, string>;

const HOST = 'host:';
const stored = (open: OpenGame) => open.read<Texts>('({ ...localStorage })');
const ofHost = (texts: Texts): Texts =>
  Object.fromEntries(
    Object.entries(texts).flatMap(([key, text]) => (key.startsWith(HOST) ? [[key.slice(HOST.length), text]] : [])),
  );

/** What a game has stored after a short visit with these records. */
async function visit(tried: Tried, texts: Texts): Promise<Texts> {
  const open = await tried.open({ stored: texts });
  await open.until(tried.way.ready, 60);
  await tried.way.toPlay(open);
  await tried.way.play?.(open);
  const found = await stored(open);
  await open.close();
  return found;
}

const replaceAll = (value: unknown, by: unknown): unknown =>
  Array.isArray(value)
    ? value.map((inner) => replaceAll(inner, by))
    : value && typeof value === 'object'
      ? Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, replaceAll(inner, by)]))
      : by;

/** The text's own form with other values in it, where it has one. */
function inItsForm(text: string, by: unknown): string {
  try {
    return JSON.stringify(replaceAll(JSON.parse(text), by));
  } catch {
    return text.replace(/[^,;|:]+/g, String(by));
  }
}

const RUBBISH: Record<string, (text: string) => string> = {
  nothing: () => '',
  'the word null': () => 'null',
  'an empty record': () => '{}',
  'an empty list': () => '[]',
  'a text cut off': (text) => text.slice(0, text.length / 2),
  'far too long a text': () => '9'.repeat(100_000),
  'nulls inside': (text) => inItsForm(text, null),
  'words inside': (text) => inItsForm(text, 'constructor'),
  'numbers below zero inside': (text) => inItsForm(text, -1),
  'huge numbers inside': (text) => inItsForm(text, 1e21),
  'parts of numbers inside': (text) => inItsForm(text, 0.5),
};

const rubbish: Trial = {
  name: 'rubbish in the records',
  async run(tried) {
    const texts = await visit(tried, {});
    const faults: string[] = [];
    for (const [what, make] of Object.entries(RUBBISH)) {
      const spoilt = Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, make(text)]));
      const found = await start(tried, what, { stored: spoilt });
      faults.push(...found.map((fault) => `${what}: ${fault}`));
    }
    return faults;
  },
};

/** The host's store is there only after the game has begun without it: nothing of it may be lost. */
const lateStore: Trial = {
  name: 'the SDK 17 s late, with the player’s records',
  async run(tried) {
    if (tried.game.page.kind !== 'sdk') return [];
    const fresh = await visit(tried, {});
    // Somebody who has played longer: whatever numbers there are, but higher.
    const played = Object.fromEntries(
      Object.entries(fresh).map(([key, text]) => [key, text.replace(/\d+/g, (n) => String(Number(n) + 1))]),
    );
    const kept = await visit(tried, played);
    const inHost = Object.fromEntries(Object.entries(played).map(([key, text]) => [HOST + key, text]));
    const options = {
      stored: inHost,
      query: 'ads=none&ownStore',
      fate: (address: string) => (address.includes('/gameapi/') ? 17 : undefined),
    };
    return start(tried, 'late store', options, async (open) => {
      await tried.way.toPlay(open);
      await open.until('window.hostRecord', 30);
      await tried.way.play?.(open);
      const now = ofHost(await stored(open));
      // A record that a game refuses as false tells nothing.
      const lost = Object.keys(played).filter(
        (key) => kept[key] !== fresh[key] && now[key] !== played[key] && (now[key] ?? fresh[key]) === fresh[key],
      );
      return lost.map((key) => `the record ${key} is lost: it was ${played[key]}, and is ${now[key]}`);
    });
  },
};

const refuse = () =>
  Object.defineProperty(window, 'localStorage', {
    get() {
      throw new Error('refused');
    },
  });

const refused: Trial = {
  name: 'storage refused',
  // The first screen may tell of it: a tap goes to that notice.
  run: (tried) =>
    start(tried, 'storage refused', { before: refuse }, (open) => open.tap(tried.width / 2, tried.height / 2)),
};

export const records: Trial[] = [rubbish, lateStore, refused];
