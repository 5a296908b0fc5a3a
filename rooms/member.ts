import type { Client } from '@colyseus/core';
import { Post } from '../platform/rooms/post.ts';
import type { Player } from '../platform/rooms/room.ts';

type Letter = readonly [from: number, tag: string, data: unknown];

/** Somebody in a room, also while his line is cut. */
export class Member {
  readonly post = new Post<Letter>();
  /** What he has sent of late, in letters. */
  sent = 0;
  /** Seconds since all had come, his game has said something, or he was on a new line. */
  silence = 0;
  isAway = false;
  /** The secrets by which he comes back: one for each line that he has had, the newest last. */
  readonly tokens: string[] = [];
  private hasHeard = false;

  constructor(
    readonly number: number,
    readonly alias: string,
    /** Undefined while it is cut. */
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

  /** What comes anew all the time has no number: it isn't kept. */
  tell(letter: Letter, isKept: boolean): void {
    this.send('told', [...letter, isKept ? this.post.number(letter) : 0]);
  }

  /** He is on a new line: what the cut has swallowed goes first. */
  resume(client: Client, heard: number): void {
    this.client = client;
    this.silence = 0;
    this.send('resumed', this.post.heard);
    for (const [number, letter] of this.post.after(heard)) this.send('told', [...letter, number]);
  }

  /** He knows by it that his line is alive. */
  beat(): void {
    if (!this.hasHeard) this.client?.send('beat');
    this.hasHeard = false;
  }
}
