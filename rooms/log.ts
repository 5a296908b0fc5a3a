const MINUTE = 60_000;
/** Of a message that differs from others only in names and numbers. */
const PARTS = /"[^"]*"|'[^']*'|[\w-]*\d[\w-]*/g;
/** Players who search and leave, or come back too late, are everyday life; of a port in use the caller hears himself. */
const UNTOLD = /^Error: (seat reservation expired|listen EADDRINUSE)/;
/** This many different things a minute; all others count as one. */
const MOST = 100;

/** Says each thing once a minute, and how often it has happened meanwhile. */
export class CalmLog {
  private readonly counts = new Map<string, number>();

  constructor(private readonly write: (text: string) => void = (text) => console.error(text)) {}

  readonly error = (...parts: unknown[]): void => this.say(parts);
  readonly warn = this.error;
  /** Hints for whoever develops the library. */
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

/** What nobody waits for may fail, as when Redis is away: it ends nothing. A library of the server's would tell each time. */
export function tellLost(log: CalmLog): void {
  process.on('unhandledRejection', (reason) => log.error(reason));
  process.on('newListener', (event, listener) => {
    if (event === 'unhandledRejection') setImmediate(() => process.off(event, listener));
  });
}
