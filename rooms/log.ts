const MINUTE = 60_000;
/** The names and numbers in a message. Messages that differ only in these count as one. */
const PARTS = /"[^"]*"|'[^']*'|[\w-]*\d[\w-]*/g;
/** Errors that aren't logged: players often stop searching or come too late, and the caller reports a port in use. */
const UNTOLD = /^Error: (seat reservation expired|listen EADDRINUSE)/;
/** Number of different messages logged per minute; all others count as one. */
const MOST = 100;

/** Logs each message once a minute, with the number of times it was repeated. */
export class CalmLog {
  private readonly counts = new Map<string, number>();

  constructor(private readonly write: (text: string) => void = (text) => console.error(text)) {}

  readonly error = (...parts: unknown[]): void => this.say(parts);
  readonly warn = this.error;
  /** Hints for developers of the library aren't logged. */
  readonly info = (): void => undefined;
  readonly debug = this.info;
  readonly trace = this.info;

  private say(parts: readonly unknown[]): void {
    const text = parts.map((part) => (part instanceof Error ? (part.stack ?? part.message) : String(part))).join(' ');
    if (UNTOLD.test(text)) return;
    const [line = ''] = text.split('\n');
    const kind = line.replace(PARTS, '…');
    const key = this.counts.has(kind) || this.counts.size < MOST ? kind : 'other things';
    const count = this.counts.get(key);
    this.counts.set(key, (count ?? 0) + 1);
    if (count !== undefined) return;
    this.write(text);
    this.countFrom(key, line);
  }

  private countFrom(key: string, line: string): void {
    setTimeout(() => {
      const more = this.counts.get(key)! - 1;
      this.counts.delete(key);
      if (more > 0) this.write(`${line} (${more} more in a minute)`);
    }, MINUTE).unref();
  }
}

/**
 * Logs unhandled rejections instead of ending the process: they happen while Redis is away. A library that the server
 * uses adds its own listener, which would log every single one, so that is removed.
 */
export function tellLost(log: CalmLog): void {
  process.on('unhandledRejection', (reason) => log.error(reason));
  process.on('newListener', (event, listener) => {
    if (event === 'unhandledRejection') setImmediate(() => process.off(event, listener));
  });
}
