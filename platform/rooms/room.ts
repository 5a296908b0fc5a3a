/** How to come into a room. Players meet who ask for the same game, size and name. */
export interface RoomPlan {
  game: string;
  /** As many players as it takes; then it is full. */
  size: number;
  /** Without one any room will do. */
  name?: string;
  /** Any room, one's own where there is none ('any'); a new one; or one that is there ('find'). */
  how?: 'any' | 'open' | 'find';
  /** What the others call this player. */
  alias?: string;
}

export interface Player {
  /** By when they came, from 1. */
  number: number;
  alias: string;
  /** His line is cut or his game stands still. He has some seconds to come back, then he has left. */
  isAway?: boolean;
}

/** What happens in a room. Everything comes in the order in which it was sent. */
export interface RoomListener {
  arrived?(player: Player): void;
  left?(player: Player): void;
  /** Another player's message; the service has checked who sent it. */
  told?(from: number, tag: string, data: unknown): void;
  /** This device is out: it didn't come back in time. */
  closed?(): void;
  /** Still alone, this device has looked for others anew: it may sit in another room now, with another number. */
  moved?(): void;
}

/** A room of players on several devices. */
export interface Room {
  readonly name: string;
  /** This device's own number. */
  readonly me: number;
  /** All who are in it now, this device too, by their numbers. */
  readonly players: readonly Player[];
  /** To all others, or to one of them. It arrives, also if the line is cut meanwhile. */
  send(tag: string, data: unknown, to?: number): void;
  /** What comes anew all the time: once it is late, nobody needs it. */
  stream(tag: string, data: unknown): void;
  leave(): void;
}

/** There is a service, but no room that somebody asks for. */
export class NoSuchRoom extends Error {}

export interface Rooms {
  /** Fails with `NoSuchRoom`, or with any other error where there is no service. */
  join(plan: RoomPlan, listener: RoomListener): Promise<Room>;
}

/**
 * Sends what changes all the time, as positions do, but only so often: the newest value counts. In a full room each game
 * has one that never ends: who falls silent is away.
 */
export class Stream {
  private wait = 0;

  constructor(
    private readonly room: Pick<Room, 'stream'>,
    private readonly tag: string,
    private readonly perSecond = 15,
  ) {}

  /** On every step, with how long it took. */
  offer(seconds: number, data: () => unknown): void {
    this.wait -= seconds;
    if (this.wait > 0) return;
    this.wait = Math.max(0, this.wait + 1 / this.perSecond);
    this.room.stream(this.tag, data());
  }
}
