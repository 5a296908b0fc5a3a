import type { Client } from '@colyseus/core';
import { Post } from '../platform/rooms/post.ts';
import type { Player } from '../platform/rooms/room.ts';

type Letter = readonly [from: number, tag: string, data: unknown];

/** A player in a room, also while disconnected. */
export class Member {
  readonly post = new Post<Letter>();
  /** Characters sent since the last check. */
  sent = 0;
  /** Seconds since the player's last message, since the room became full, or since the player reconnected. */
  silence = 0;
  isAway = false;
  /** Tokens with which the player can reconnect: one for each connection so far, the newest last. */
  readonly tokens: string[] = [];
  private hasHeard = false;

  constructor(
    readonly number: number,
    readonly alias: string,
    /** Undefined while disconnected. */
    public client: Client | undefined,
  ) {}

  get player(): Player {
    const { number, alias, isAway } = this;
    return { number, alias, isAway };
  }

  send(type: string, message?: unknown): void {
    this.hasHeard = true;
    this.client?.send(type, message);
  }

  /** Sends another player's message. Streamed ones (not `isKept`) have number 0 and are never repeated. */
  tell(letter: Letter, isKept: boolean): void {
    this.send('told', [...letter, isKept ? this.post.number(letter) : 0]);
  }

  /** Continues on a new connection, and first repeats the messages that were lost. */
  resume(client: Client, heard: number): void {
    this.client = client;
    this.silence = 0;
    this.send('resumed', this.post.heard);
    for (const [number, letter] of this.post.after(heard)) this.send('told', [...letter, number]);
  }

  /** Sends a sign of life if nothing else was sent: the player's device then knows that the connection works. */
  beat(): void {
    if (!this.hasHeard) this.client?.send('beat');
    this.hasHeard = false;
  }
}
