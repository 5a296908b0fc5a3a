import type { Client, Room as Line } from 'colyseus.js';
import { Post } from './post.ts';
import { NoSuchRoom, type Player, type Room, type RoomListener, type RoomPlan } from './room.ts';

// Times are in seconds.

/** Longest wait for a room, and for one attempt to reconnect. */
const PATIENCE = 8;
const ATTEMPT = 3;
const TICK = 0.5;
/** The server sends something twice a second. After this much silence the connection is dead, even without an event. */
const SILENT = 2.5;
/** How long the server keeps a seat, and how long a new room is searched for. */
const KEPT = 10;
const SEARCH = 30;

/** Error codes of the server: no room was found, and the seat's room no longer exists. */
const NONE_FOUND = 4211;
const NO_ROOM = 4212;
/**
 * Error code: the seat isn't free yet, as the server holds the old connection. After `REFUSALS` of these it is lost.
 */
const REFUSED = 4214;
const REFUSALS = 4;
/** Codes with which the server closes a connection for good. */
const ENDS = [4000, 4100];

const WAYS = { any: 'joinOrCreate', open: 'create', find: 'join' } as const;

/** The server's first message to a player who joins. */
interface Welcome {
  me: number;
  name: string;
  players: Player[];
}

type Letter = readonly [tag: string, data: unknown, to: number | null];

const pause = (seconds: number) => new Promise((go) => setTimeout(go, seconds * 1000));

/** Waits this many seconds for a connection. One that comes later is closed, because nobody uses it. */
async function soon(coming: Promise<Line>, seconds: number, hasLeft: boolean): Promise<Line> {
  let isLate = false;
  coming.then((line) => (isLate ? line.leave(hasLeft) : 0)).catch(() => undefined);
  const late = pause(seconds).then(() => {
    isLate = true;
    throw new Error('the room server does not answer');
  });
  // If the connection was in time, nothing else handles this rejection.
  late.catch(() => undefined);
  return Promise.race([coming, late]);
}

/** A seat in a room of the room server. When the connection is lost, the seat stays, and a new connection is made. */
export class ServerRoom implements Room {
  name = '';
  me = 0;
  private seated: readonly Player[] = [];
  /** Undefined while disconnected. */
  private line: Line | undefined;
  private post = new Post<Letter>();
  private silence = 0;
  /** Seconds until this player, if still alone, searches again. */
  private wait = 0;
  /** Whether the room has been full. Nobody else can join it then. */
  private wasFull = false;
  private isOut = false;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly client: Client,
    private readonly plan: RoomPlan,
    private readonly listener: RoomListener,
    private readonly alone: number,
  ) {}

  get players(): readonly Player[] {
    const { seated, line, me } = this;
    return line ? seated : seated.map((player) => (player.number === me ? { ...player, isAway: true } : player));
  }

  send(tag: string, data: unknown, to?: number): void {
    if (this.isOut) return;
    const letter: Letter = [tag, data ?? null, to ?? null];
    const number = this.post.number(letter);
    this.line?.send('tell', [...letter, number]);
  }

  stream(tag: string, data: unknown): void {
    this.line?.send('tell', [tag, data ?? null, null, 0]);
  }

  leave(): void {
    this.isOut = true;
    clearInterval(this.timer);
    void this.line?.leave();
    this.line = undefined;
  }

  /** Joins a room, or rejects. */
  async enter(how: keyof typeof WAYS = 'any'): Promise<void> {
    const { game, size, name = '', alias = '' } = this.plan;
    const line = await soon(this.client[WAYS[how]]('match', { game, size, alias, called: name }), PATIENCE, true).catch(
      (error: { code?: number }) => {
        throw error.code === NONE_FOUND ? new NoSuchRoom() : error;
      },
    );
    this.post = new Post();
    this.hear(line);
    const welcome = await new Promise<Welcome>((come, fail) => {
      line.onMessage('welcome', come);
      line.onError((_, text) => fail(new Error(text ?? 'the room server refuses')));
      line.onLeave(() => fail(new Error('the room server has closed the line')));
      void pause(PATIENCE).then(() => fail(new Error('the room server does not answer')));
    }).catch((error) => {
      void line.leave();
      throw error;
    });
    this.me = welcome.me;
    this.name = welcome.name;
    this.seated = welcome.players;
    this.wasFull = welcome.players.length >= size;
    // The time is random, because two players who search again at the same moment would miss each other again.
    this.wait = this.alone * (1 + Math.random() / 2);
    if (this.isOut) return void line.leave();
    this.use(line);
    this.timer ??= setInterval(() => this.tick(), TICK * 1000);
  }

  private use(line: Line): void {
    this.line = line;
    this.silence = 0;
  }

  private hear(line: Line): void {
    const { listener } = this;
    const on = <T>(type: string, act: (message: T) => void) =>
      line.onMessage(type, (message: T) => {
        this.silence = 0;
        if (line === this.line) act(message);
      });
    on('beat', () => undefined);
    on('players', (players: Player[]) => this.seat(players));
    on('told', ([from, tag, data, number]: [number, string, unknown, number]) => {
      if (this.post.takes(number)) listener.told?.(from, tag, data);
    });
    line.onLeave((code) => {
      if (line === this.line) this.lost(line, ENDS.includes(code));
    });
  }

  private seat(players: readonly Player[]): void {
    const before = this.seated;
    this.seated = players;
    this.wasFull ||= players.length >= this.plan.size;
    const isIn = (list: readonly Player[], { number }: Player) => list.some((one) => one.number === number);
    for (const player of players) if (!isIn(before, player)) this.listener.arrived?.(player);
    for (const player of before) if (!isIn(players, player)) this.listener.left?.(player);
  }

  private tick(): void {
    const { line } = this;
    if (!line) return;
    this.silence += TICK;
    if (this.silence > SILENT) {
      line.connection.close();
      this.lost(line, false);
      return;
    }
    if (this.wasFull || this.seated.length > 1) return;
    this.wait -= TICK;
    if (this.wait > 0) return;
    this.line = undefined;
    // Leave first, or the search would find the same room again.
    void Promise.race([line.leave(), pause(ATTEMPT)]).then(() => this.lookAnew());
  }

  private lost(line: Line, isForGood: boolean): void {
    this.line = undefined;
    if (!isForGood) void this.comeBack(line.reconnectionToken);
    else this.giveUp();
  }

  /** Tries to reconnect for as long as the server keeps the seat. */
  private async comeBack(token: string): Promise<void> {
    let refusals = 0;
    for (const end = Date.now() + KEPT * 1000; Date.now() < end && !this.isOut; await pause(TICK))
      try {
        const line = await soon(this.client.reconnect(token), ATTEMPT, false);
        if (this.isOut) return void line.leave();
        if (await this.resume(line)) return;
        void line.leave(false);
      } catch (error) {
        const { code } = error as { code?: number };
        if (code === NO_ROOM || (code === REFUSED && ++refusals > REFUSALS)) break;
      }
    if (!this.isOut) this.giveUp();
  }

  /** Each end reports the last message that it has received; the other one then sends the lost ones again. */
  private resume(line: Line): Promise<boolean> {
    this.hear(line);
    return new Promise((settle) => {
      let isLate = false;
      const late = setTimeout(() => {
        isLate = true;
        settle(false);
      }, ATTEMPT * 1000);
      line.onMessage('resumed', (heard: number) => {
        if (isLate) return;
        clearTimeout(late);
        for (const [number, letter] of this.post.after(heard)) line.send('tell', [...letter, number]);
        this.use(line);
        settle(true);
      });
      line.send('resume', this.post.heard);
    });
  }

  /** The seat is lost. A player whose room was never full searches for another one. */
  private giveUp(): void {
    if (!this.wasFull) return void this.lookAnew();
    this.leave();
    this.listener.closed?.();
  }

  private async lookAnew(): Promise<void> {
    for (const end = Date.now() + SEARCH * 1000; Date.now() < end && !this.isOut; await pause(2))
      try {
        await this.enter();
        if (!this.isOut) this.listener.moved?.();
        return;
      } catch {
        // The server, or its Redis, may be back soon.
      }
    if (this.isOut) return;
    this.leave();
    this.listener.closed?.();
  }
}
