import { EVENTS, type EventName, REASONS, SCREENS } from '../../shell/sdk-names.ts';

type Kind = 'text' | 'number' | 'reason';

// The data that each event must have. Events that aren't listed need none.
const FIELDS: Partial<Record<EventName, Record<string, Kind>>> = {
  EVENT_CUSTOM: {},
  EVENT_LEVELSTART: { levelName: 'text' },
  EVENT_LEVELRESTART: { levelName: 'text' },
  EVENT_LEVELSUCCESS: { levelName: 'text' },
  EVENT_LEVELFAIL: { levelName: 'text', reason: 'reason' },
  EVENT_LEVELSCORE: { levelName: 'text', levelScore: 'number' },
  EVENT_LIVESCORE: { liveScore: 'number' },
  EVENT_TOTALSCORE: { totalScore: 'number' },
  EVENT_VOLUMECHANGE: { bgmVolume: 'number', sfxVolume: 'number' },
};

/**
 * NaN is refused as a number, but infinite values pass.
 */
const fits = (value: unknown, kind: Kind) =>
  kind === 'text'
    ? typeof value === 'string'
    : kind === 'number'
      ? typeof value === 'number' && !Number.isNaN(value)
      : (REASONS as readonly unknown[]).includes(value);

/** What is wrong with a reported event; null if it is valid. */
export function eventFault(name: unknown, record: unknown): string | null {
  if (!(EVENTS as readonly unknown[]).includes(name)) return `no event is called ${String(name)}`;
  const isRecord = typeof record === 'object' && record !== null && !Array.isArray(record);
  if (record !== undefined && !isRecord) return 'the record is no object';
  const fields = FIELDS[name as EventName];
  // Events without an entry accept any object, or none at all.
  if (!fields) return null;
  const values = (record ?? {}) as Record<string, unknown>;
  // This is the only demand on EVENT_CUSTOM, whose field list is empty: `{}` or no record fails,
  // `{ a: 1 }` passes.
  if (Object.keys(values).length === 0) return 'the record is empty';
  // Extra fields are ignored. EVENT_LEVELSCORE with levelName "3" and levelScore "70" gives
  // "missing or mistyped: levelScore".
  const wrong = Object.keys(fields).filter((field) => !fits(values[field], fields[field]!));
  return wrong.length ? `missing or mistyped: ${wrong.join(', ')}` : null;
}

/** What is wrong with a reported screen; null if it is valid. */
export function screenFault(name: unknown, title: unknown): string | null {
  if (!(SCREENS as readonly unknown[]).includes(name)) return `no screen is called ${String(name)}`;
  if (title !== undefined && typeof title !== 'string') return 'the title is no text';
  // An empty title counts as none.
  return name === 'SCREEN_OTHER' && !title ? 'this screen needs a title' : null;
}
