import { start, type Trial, type Tried } from './trial.ts';

type Texts = Record<string, string>;

/** Plays for a moment with these records, and returns what the game has stored then. */
async function visit(tried: Tried, texts: Texts): Promise<Texts> {
  const open = await tried.open({ stored: texts });
  await open.until(tried.way.ready, 60);
  await tried.way.toPlay(open);
  await tried.way.play?.(open);
  const found = await open.read<Texts>('({ ...localStorage })');
  await open.close();
  return found;
}

const replaceAll = (value: unknown, by: unknown): unknown =>
  Array.isArray(value)
    ? value.map((inner) => replaceAll(inner, by))
    : value && typeof value === 'object'
      ? Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, replaceAll(inner, by)]))
      : by;

/** Replaces all values in a stored text, but keeps its structure. */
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

/** The host's store appears only after the game has started without it. The records in it must not get lost. */
const lateStore: Trial = {
  name: 'the SDK 17 s late, with the player’s records',
  async run(tried) {
    if (tried.game.page.kind !== 'sdk') return [];
    const texts = Object.entries(await visit(tried, {}));
    const stored = Object.fromEntries(texts.map(([key, text]) => [`host:${key}`, text]));
    let overwritten: string[] = [];
    const play = (seconds: number) =>
      start(
        tried,
        'late store',
        {
          stored,
          query: 'ads=none&ownStore',
          fate: (address) => (address.includes('/gameapi/') ? seconds : undefined),
        },
        async (open) => {
          await tried.way.toPlay(open);
          await open.until('window.hostRecord', 60);
          await tried.way.play?.(open);
          await tried.way.save?.(open);
          overwritten = await open.read('hostRecord.overwritten');
        },
      );
    const faults = await play(17);
    const late = overwritten;
    // Some texts are only written, for the host, and never read. A start without delay shows which.
    if (late.length) await play(0);
    const lost = late.filter((key) => !overwritten.includes(key));
    return [...faults, ...lost.map((key) => `${key} is written over without having been read`)];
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
  // The first screen may show a message about the refused storage. The tap closes it.
  run: (tried) =>
    start(tried, 'storage refused', { before: refuse }, (open) => open.tap(tried.width / 2, tried.height / 2)),
};

export const records: Trial[] = [rubbish, lateStore, refused];
