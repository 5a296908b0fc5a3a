/** How to join a room. Players meet if they ask for the same game, size and name. */
export interface RoomPlan {
  game: string;
  /** Number of players in a full room. */
  size: number;
  /** Without a name, any room will do. */
  name?: string;
  /** 'any' joins a room, or opens one if there is none; 'open' always opens a new one; 'find' only joins. */
  how?: 'any' | 'open' | 'find';
  /** This player's name, as shown to the others. */
  alias?: string;
}

export interface Player {
  /** Players are numbered in the order in which they came, from 1. */
  number: number;
  alias: string;
  /** The connection is lost, or the game doesn't respond. A player who isn't back within seconds has left. */
  isAway?: boolean;
}

/** Callbacks for everything that happens in a room, called in the order in which it was sent. */
export interface RoomListener {
  arrived?(player: Player): void;
  left?(player: Player): void;
  /** Another player's message; the service has checked who sent it. */
  told?(from: number, tag: string, data: unknown): void;
  /** This device has lost its seat, usually because it didn't come back in time. */
  closed?(): void;
  /** This device was still alone and has searched again: it may now be in another room and have another number. */
  moved?(): void;
}

/** A room of players on several devices. */
export interface Room {
  readonly name: string;
  /** This device's own number. */
  readonly me: number;
  /** All players in the room, including this one, ordered by number. */
  readonly players: readonly Player[];
  /** Sends a message to all other players, or to one. It arrives even if the connection is lost in the meantime. */
  send(tag: string, data: unknown, to?: number): void;
  /** Sends data that is soon replaced by newer data, such as positions. It isn't sent again if it gets lost. */
  stream(tag: string, data: unknown): void;
  leave(): void;
}

/** The room server answers, but has no such room. */
export class NoSuchRoom extends Error {}

export interface Rooms {
  /** Rejects with `NoSuchRoom`, or with another error if there is no room server. */
  join(plan: RoomPlan, listener: RoomListener): Promise<Room>;
}

/**
 * Sends data that changes all the time, such as positions, at a limited rate: only the newest value counts. In a full
 * room every game keeps one running, because a player who sends nothing counts as away.
 */
export class Stream {
  private wait = 0;

  constructor(
    private readonly room: Pick<Room, 'stream'>,
    private readonly tag: string,
    private readonly perSecond = 15,
  ) {}

  /** Call it on every step, with the step's length. */
  offer(seconds: number, data: () => unknown): void {
    this.wait -= seconds;
    if (this.wait > 0) return;
    this.wait = Math.max(0, this.wait + 1 / this.perSecond);
    this.room.stream(this.tag, data());
  }
}
